import type { AddressType, Equipment, UserAdressInput } from '@core/api/schema.generated';
import type { FragmentAddressFragment, FragmentPoiStationsFragment } from '@core/api/fragments.generated';
import type { GeocoderResult } from '@core/foundation/geocoding/geocoder-result';
import type { PoiCategoryConfig } from '@core/foundation/points-of-interest/poi-category-config';
import { type AddressMapType, type AddressLine, type AddressMap, type AddressPoiCategory, type Coord } from './address-map';
import { isStopAreaAccessible } from './wheelchair-access';

export type UserAddress = FragmentAddressFragment;
export type PointOfInterest = FragmentPoiStationsFragment;

/** Whether this is the passenger's default address of that type, such as the one that the app offers as their home. */
export const isDefault = ({ associations }: Pick<UserAddress, 'associations'>, type: AddressType): boolean =>
  associations.some((one) => one.type === type && one.isDefault);

/**
 * Finds the address that the app uses for a purpose: the default one, or the first of that type if none is the default. Of
 * several defaults, one with coordinates: without them, no journey can lead there.
 */
export function findOfType<T extends Pick<UserAddress, 'associations' | 'coordinates'>>(
  addresses: readonly T[],
  type: AddressType,
): T | undefined {
  const rank = (one: T) => (isDefault(one, type) ? (one.coordinates ? 2 : 1) : 0);
  const ofType = addresses.filter(({ associations }) => associations.some((one) => one.type === type));
  return ofType.toSorted((a, b) => rank(b) - rank(a))[0];
}

export const readCoord = (coord: Coord): number[] => ('coordinates' in coord ? coord.coordinates : coord);

export interface StopPlace {
  id?: string;
  name?: string;
  coord?: Coord;
  stopPoints?: { name?: string; equipments?: readonly Equipment[] | null }[];
}

export interface LinePlace extends AddressLine {
  line?: LinePlace;
}

/** What each kind of place is converted from. */
export interface Places {
  [AddressMapType.StopArea]: StopPlace;
  [AddressMapType.Line]: LinePlace;
  [AddressMapType.UserAddress]: UserAddress;
  [AddressMapType.Geocoder]: GeocoderResult;
  [AddressMapType.POI]: Partial<PointOfInterest>;
}

type Own = Partial<AddressMap>;

export const convertStop = (stop: StopPlace): Own => ({
  coord: stop.coord && readCoord(stop.coord),
  name: stop.name,
  id: stop.id,
  hasPMRAccess: isStopAreaAccessible(stop),
});

export const convertUserAddress = ({ coordinates, street, zip, city }: UserAddress): Own => ({
  coord: coordinates ?? undefined,
  address: [street, zip, city].filter(Boolean).join(' '),
});

export const convertHit = ({ position, label, poi }: GeocoderResult): Own => ({
  coord: position && [position.lon, position.lat],
  address: label,
  ...(poi && { geocoderPoi: poi }),
});

/** Converts a search hit to an address for the account. */
export function readHit({ rawData, position }: GeocoderResult): UserAdressInput {
  const { streetNumber, streetName, municipality, postalCode, countrySubdivision } = 'address' in rawData ? rawData.address : {};
  return {
    street: [streetNumber, streetName].filter(Boolean).join(' '),
    city: municipality,
    zip: postalCode,
    state: countrySubdivision,
    coordinates: position && [position.lon, position.lat],
  };
}

export function convertLine(place: LinePlace): Own {
  const { id, code, color, textColor, commercialMode, slot } = place.line ?? place;
  return { name: place.name, id: place.id, line: { id, code, color, textColor, commercialMode, ...(slot && { slot }) } };
}

export const convertPoi = (poi: Partial<PointOfInterest>, configs: PoiCategoryConfig[]): Own => ({
  coord: poi.coord,
  data: poi.data,
  poiCategory: poi.poiCategory && describeCategory(poi.poiCategory, configs),
  distance: poi.distance,
  address: poi.data?.address ?? undefined,
  ...(poi.id && { id: poi.id }),
  ...(poi.name && { name: poi.name }),
});

/** Adds the network's icon and type to a category of points of interest. */
export function describeCategory(category: AddressPoiCategory, configs: PoiCategoryConfig[]): AddressPoiCategory {
  const config = configs.find(({ id }) => id === `${category.source}/${category.category}`);
  return {
    source: category.source,
    category: category.category,
    icon: config?.icon,
    mobilityType: config?.type,
    displayDistanceMin: category.displayDistanceMin,
    displayDistanceMax: category.displayDistanceMax,
  };
}
