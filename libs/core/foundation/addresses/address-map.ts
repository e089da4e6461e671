import type { FragmentPoiStationsFragment } from '@core/api/fragments.generated';
import type { GeocoderResult } from '@core/foundation/geocoding/geocoder-result';

export enum AddressMapType {
  Position = 'Position',
  POI = 'POI',
  STOP = 'STOP',
  StopArea = 'StopArea',
  StopLine = 'StopLine',
  Geocoder = 'Geocoder',
  UserAddress = 'UserAddress',
  Line = 'Line',
  Mobility = 'mobility',
  Itinerary = 'ITINERARY',
}

/** The screen or list that a place comes from. */
export enum AddressMapSource {
  HomeCTA = 'HomeCTA',
  HomeSwiper = 'HomeSwiper',
  StopArea = 'StopArea',
  POI = 'POI',
  Line = 'Line',
  Favorite = 'Favorite',
  Map = 'Map',
}

/** The gateway writes some positions as GeoJSON, others as [longitude, latitude]. */
export type Coord = { coordinates: number[] } | number[];

/** Any place of the app, in the one form that maps, lists, planner and favourites exchange. */
export interface AddressMap {
  type: AddressMapType;
  source: AddressMapSource;
  /** The map opens with the planner, which looks for the way there at once. */
  defaultIti?: boolean;
  id?: string;
  name?: string;
  /** [longitude, latitude]; a line has none. */
  coord?: number[];
  hasPMRAccess?: boolean;
  line?: AddressLine;
  poiCategory?: AddressPoiCategory;
  data?: FragmentPoiStationsFragment['data'];
  /** Metres. */
  distance?: number | null;
  address?: string;
  geocoderPoi?: GeocoderResult['poi'];
  /** Of a favourite trip. */
  fullValue?: FavoriteFullValue;
}

export interface AddressLine {
  id?: string;
  name?: string;
  code?: string;
  color?: string;
  textColor?: string;
  commercialMode?: { id: string; name?: string };
  /** Begin of the two hours for which the line was opened. */
  slot?: string;
}

export interface AddressPoiCategory {
  source: string;
  category: string;
  icon?: string;
  mobilityType?: 'interest' | 'mobility';
  displayDistanceMin?: number | null;
  displayDistanceMax?: number | null;
}

export interface Trip {
  departure: AddressMap;
  arrival: AddressMap;
}

/** What the server keeps of a favourite place or trip. */
export interface FavoriteFullValue extends Partial<Trip> {
  label: string;
  value: string;
  coords?: Coord;
  /** Commercial mode. */
  mode?: string;
  /** Category and source of a point of interest. */
  type?: string;
  source?: string;
}
