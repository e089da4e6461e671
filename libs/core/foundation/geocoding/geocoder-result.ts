/*
 * Turns the answers of Navitia and Azure into one common shape of search hit, so that callers can
 * join both lists. Each reader takes one raw result, picks label, type and position, and keeps the
 * raw result itself in `rawData`. Navitia's label is taken as it is, while Azure's is put together
 * from the parts of the address.
 */
import { toNumbers } from '@core/foundation/position/metres-between';

interface AzureAddress {
  streetNumber?: string;
  streetName?: string;
  municipality?: string;
  postalCode?: string;
  countrySubdivision?: string;
  country?: string;
  countryCode?: string;
  freeformAddress?: string;
}

export interface AzureResult {
  type: string;
  entityType?: string;
  address: AzureAddress;
  position: LonLat;
  poi?: { name?: string; classifications?: { code: string }[] };
}

export interface AzureReverseAnswer {
  addresses: { address: AzureAddress & { buildingNumber?: string; street?: string; localName?: string } }[];
}

export interface NavitiaPlace {
  name: string;
  embedded_type: string;
  stop_area?: { coord: TextualLonLat };
}

interface LonLat {
  lon: number;
  lat: number;
}

/** Navitia writes its coordinates as texts. */
type TextualLonLat = Record<keyof LonLat, string | number>;

/** A search hit of any provider. */
export interface GeocoderResult {
  label: string;
  /** "stop_area" for a stop, "POI" for a point of interest. */
  type: string;
  /**
   * Missing for a Navitia place without `stop_area`.
   */
  position?: LonLat;
  poi?: { name: string; classificationsCode?: string };
  rawData: AzureResult | NavitiaPlace;
}

export const readNavitiaPlace = (place: NavitiaPlace): GeocoderResult => ({
  label: place.name,
  type: place.embedded_type,
  position: place.stop_area && readPosition(place.stop_area.coord),
  rawData: place,
});

function readPosition(coord: TextualLonLat): LonLat {
  const [lon, lat] = toNumbers([coord.lon, coord.lat]);
  return { lon, lat };
}

export function readAzureResult(result: AzureResult): GeocoderResult {
  const { type, position, poi } = result;
  const hit = { label: labelAddress(result), type, position, rawData: result };
  // Only points of interest get a `poi`; its name falls back to an empty text, and only the first
  // classification counts.
  if (type !== 'POI') return hit;
  return { ...hit, poi: { name: poi?.name ?? '', classificationsCode: poi?.classifications?.[0]?.code } };
}

/** Writes the label of an address. Its odd spaces have to stay: passengers have saved addresses with such labels. */
function labelAddress({ entityType, address }: AzureResult): string {
  // A missing part also drops its spaces and comma. With 12, Rue Haute, 67000, Strasbourg and
  // France the label is " 12 Rue Haute,  67000 Strasbourg,  France", with a space in front and two
  // after each comma.
  const part = (text: string | undefined, before: string, after: string) => (text ? before + text + after : '');
  // A municipality without `countrySubdivision` keeps its trailing comma and space, as in
  // "Strasbourg, ".
  if (entityType === 'Municipality') return part(address.freeformAddress, '', ', ') + part(address.countrySubdivision, '', '');
  return [
    part(address.streetNumber, ' ', ''),
    part(address.streetName, ' ', ', '),
    part(address.postalCode, ' ', ''),
    part(address.municipality, ' ', ', '),
    part(address.country, ' ', ''),
  ].join('');
}
