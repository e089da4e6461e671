import { FavoritePtObject } from '@core/api/schema.generated';
import {
  AddressMapSource,
  AddressMapType,
  type AddressLine,
  type AddressMap,
  type AddressPoiCategory,
  type Coord,
  type FavoriteFullValue,
  type Trip,
} from '@core/foundation/addresses/address-map';
import { describeCategory, readCoord, type LinePlace, type StopPlace } from '@core/foundation/addresses/convert-place';
import { labelTrip } from '@core/foundation/addresses/label-trip';
import type { PoiCategoryConfig } from '@core/foundation/points-of-interest/poi-category-config';

/** A favourite as the server stores it. Without an id it hasn't been saved yet. */
export interface SavedFavorite {
  id?: string;
  ptObject: FavoritePtObject;
  fullValue: FavoriteFullValue;
}

/** A stop, line, point of interest or favourite trip, in the form in which lists, pages and the map have it. */
export interface FavoritePlace {
  id?: string;
  name?: string | null;
  coord?: Coord | null;
  commercialMode?: { id: string } | null;
  line?: AddressLine | null;
  poiCategory?: AddressPoiCategory | null;
  fullValue?: FavoriteFullValue;
}

const KINDS: Partial<Record<AddressMapType, FavoritePtObject>> = {
  [AddressMapType.Line]: FavoritePtObject.LINE,
  [AddressMapType.POI]: FavoritePtObject.POI,
  [AddressMapType.Itinerary]: FavoritePtObject.ITINERARY,
};

export const TYPES: Record<FavoritePtObject, AddressMapType> = {
  [FavoritePtObject.STOP]: AddressMapType.StopArea,
  [FavoritePtObject.LINE]: AddressMapType.Line,
  [FavoritePtObject.POI]: AddressMapType.POI,
  [FavoritePtObject.ITINERARY]: AddressMapType.Itinerary,
};

/** Identifies a favourite by its kind and value, since one that isn't saved yet has no id. */
export const keyOf = ({ ptObject, fullValue }: SavedFavorite): string => `${ptObject} ${fullValue.value}`;

/**
 * Makes the record to be saved. `value` is what the place is looked up by later: a line's name, a trip's label, any other place's
 * id.
 */
export function describeFavorite(place: FavoritePlace | Trip, type: AddressMapType): SavedFavorite {
  if ('departure' in place) {
    const label = labelTrip(place);
    return { ptObject: FavoritePtObject.ITINERARY, fullValue: { label, value: label, ...place } };
  }
  const ptObject = place.poiCategory ? FavoritePtObject.POI : (KINDS[type] ?? FavoritePtObject.STOP);
  return { ptObject, fullValue: place.fullValue ?? describePlace(place, ptObject) };
}

function describePlace(place: FavoritePlace, ptObject: FavoritePtObject): FavoriteFullValue {
  const { id = '', coord, poiCategory } = place;
  const [label, coords] = [place.name ?? '', coord ?? undefined];
  const mode = (place.commercialMode ?? place.line?.commercialMode)?.id;
  if (ptObject === FavoritePtObject.LINE) return { label, value: label || id, mode };
  if (ptObject !== FavoritePtObject.POI) return { label, value: id, coords, mode };
  return { label, value: id, coords, type: poiCategory?.category, source: poiCategory?.source };
}

const FAVORITE = { source: AddressMapSource.Favorite, defaultIti: false };

export const convertStopAreaToAddressMap = ({ id, name, coord }: StopPlace): AddressMap => ({
  ...FAVORITE,
  type: AddressMapType.StopArea,
  id,
  name,
  coord: coord && readCoord(coord),
});

export const convertLineToAddressMap = (line: LinePlace): AddressMap => ({
  ...FAVORITE,
  type: AddressMapType.Line,
  id: line.id,
  name: line.name,
  line,
});

/** Makes the place that a look-up of the favourite would return. */
export function convertTapped(place: FavoritePlace, { ptObject }: SavedFavorite): AddressMap {
  const { id, coord, line, ...own } = place;
  const name = place.name ?? undefined;
  if (ptObject !== FavoritePtObject.LINE) return convertStopAreaToAddressMap({ id, name, coord: coord ?? undefined });
  return convertLineToAddressMap({ ...(line ?? own), id, name } as LinePlace);
}

export const convertItineraryToAddressMap = ({ id, fullValue }: SavedFavorite): AddressMap => ({
  ...FAVORITE,
  type: AddressMapType.Itinerary,
  id,
  fullValue,
});

export function convertPoiToAddressMap({ fullValue }: SavedFavorite, categories: PoiCategoryConfig[]): AddressMap {
  const { value: id, label: name, coords, type: category = '', source = '' } = fullValue;
  const poiCategory = describeCategory({ source, category }, categories);
  return { ...FAVORITE, type: AddressMapType.POI, id, name, coord: coords && readCoord(coords), poiCategory };
}
