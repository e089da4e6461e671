import type {
  DeparturesFavoritesLineQuery,
  DeparturesStopAreasQuery,
  MainDeparturesQuery,
} from '@core/api/departures/departures.generated';
import type { FragmentPoiStationsFragment } from '@core/api/fragments.generated';
import type { NavitiaOf } from '@core/api/navitia-of';
import type { AddressLine, AddressMapType } from '@core/foundation/addresses/address-map';

/** Stops around a position, the nearest first. */
export type StopAreasAround = NonNullable<NavitiaOf<MainDeparturesQuery>['stopAreas']>;
export type StopAreaAround = StopAreasAround['stopAreas'][number];

/** What lists of the passenger's surroundings show of each element. */
interface Nearest<Time = string> {
  /** Time of the request. */
  dateTime: Time;
  /** Distance in metres. Null if the passenger's position is unknown. */
  distance: number | null;
}

export interface NearestStop extends StopAreaAround, Nearest {
  type: 'stops';
  /** Ids of the modes that leave from this stop. */
  typeTab: string[];
}

export interface NearestPoi extends Omit<FragmentPoiStationsFragment, 'distance'>, Nearest<Date> {
  /** The source of the point of interest. */
  type: string;
  typeTab: string[];
}

export type NearestElement = NearestStop | NearestPoi;

export type FavoriteStop = NavitiaOf<DeparturesStopAreasQuery>['stopAreas']['stopAreas'][number] & Nearest & { type: 'stops' };

type StopOfLine = NavitiaOf<DeparturesFavoritesLineQuery>['stopAreas']['stopAreas'][number];

/** A favourite line, with the stop where the passenger gets on. The stop is null if the line has none nearby. */
export type FavoriteLine = AddressLine & { type: 'lines' } & (
    { stopArea: StopOfLine; distance: number | null } | { stopArea: null; name?: string }
  );

/** Departures in the order of the favourites. Undefined if one couldn't be loaded, null if the network has no such stop. */
export interface FavoriteDepartures {
  [AddressMapType.StopArea]: (FavoriteStop | null | undefined)[];
  [AddressMapType.Line]: (FavoriteLine | undefined)[];
}
