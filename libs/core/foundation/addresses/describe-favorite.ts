import { FavoritePtObject } from '@core/api/schema.generated';
import type { AddressLine, AddressPoiCategory, Coord, FavoriteFullValue, Trip } from './address-map';
import { labelTrip } from './label-trip';

/** A stop, a line or a point of interest, as the gateway or the map gives it. */
export interface FavoritePlace {
  id?: string;
  name?: string;
  coord?: Coord;
  commercialMode?: { id: string };
  line?: AddressLine;
  poiCategory?: AddressPoiCategory;
}

/** A line is found again by its name, every other place by its id. */
export function describeFavorite(place: FavoritePlace | Trip, kind: FavoritePtObject): FavoriteFullValue {
  if ('departure' in place) {
    const label = labelTrip(place);
    return { label, value: label, ...place };
  }
  const { id = '', name = '', coord: coords, poiCategory } = place;
  const mode = (place.commercialMode ?? place.line?.commercialMode)?.id;
  if (kind === FavoritePtObject.LINE) return { label: name, value: name || id, mode };
  const { category: type, source } = poiCategory ?? {};
  return { label: name, value: id, coords, ...(kind === FavoritePtObject.POI ? { type, source } : { mode }) };
}
