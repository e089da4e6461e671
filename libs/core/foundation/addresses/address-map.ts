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

/** A place in the one form that the map, lists, the planner and favourites share. */
export interface AddressMap {
  type: AddressMapType;
  source: AddressMapSource;
  /** Whether the map opens with the planner and looks for a journey to this place at once. */
  defaultIti?: boolean;
  id?: string;
  name?: string;
  /** [longitude, latitude]; a line has none. */
  coord?: number[];
  hasPMRAccess?: boolean;
  line?: AddressLine;
  poiCategory?: AddressPoiCategory;
  data?: FragmentPoiStationsFragment['data'];
  /** In metres. */
  distance?: number | null;
  address?: string;
  geocoderPoi?: GeocoderResult['poi'];
  /** Only for a favourite trip. */
  fullValue?: FavoriteFullValue;
}

export interface AddressLine {
  id?: string;
  name?: string;
  code?: string;
  color?: string;
  textColor?: string;
  commercialMode?: { id: string; name?: string };
  /** Start of the two-hour slot for which the line's timetable was opened. */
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

/** A favourite place or trip, as the server keeps it. */
export interface FavoriteFullValue extends Partial<Trip> {
  label: string;
  value: string;
  coords?: Coord;
  /** The commercial mode of a line. */
  mode?: string;
  /** Category and source of a point of interest. */
  type?: string;
  source?: string;
}
