import type {
  DeparturesFavoritesLineQuery,
  DeparturesStopAreasQuery,
  MainDeparturesQuery,
} from '@core/api/departures/departures.generated';
import type { FragmentPoiStationsFragment } from '@core/api/fragments.generated';
import type { AddressLine, AddressMapType } from '@core/foundation/addresses/address-map';

type NavitiaOf<Query extends { network: { navitia: unknown } | null }> = NonNullable<Query['network']>['navitia'];

/** Stops around a position, the nearest first. */
export type StopAreasAround = NonNullable<NavitiaOf<MainDeparturesQuery>['stopAreas']>;
export type StopAreaAround = StopAreasAround['stopAreas'][number];

/** What the lists of a passenger's surroundings show of any element. */
interface Nearest<Time = string> {
  /** When it was asked for. */
  dateTime: Time;
  /** Metres; null when it isn't known where the passenger is. */
  distance: number | null;
}

export interface NearestStop extends StopAreaAround, Nearest {
  type: 'stops';
  /** The modes that leave from there. */
  typeTab: string[];
}

export interface NearestPoi extends Omit<FragmentPoiStationsFragment, 'distance'>, Nearest<Date> {
  /** Its source. */
  type: string;
  typeTab: string[];
}

export type NearestElement = NearestStop | NearestPoi;

export type FavoriteStop = NavitiaOf<DeparturesStopAreasQuery>['stopAreas']['stopAreas'][number] & Nearest & { type: 'stops' };

type StopOfLine = NavitiaOf<DeparturesFavoritesLineQuery>['stopAreas']['stopAreas'][number];

/** A line with the stop where the passenger gets on, or null where it doesn't come near. */
export type FavoriteLine = AddressLine & { type: 'lines' } & (
    { stopArea: StopOfLine; distance: number | null } | { stopArea: null; name?: string }
  );

/** In the order of the favourites; undefined where one can't be had, null where the network has no such stop. */
export interface FavoriteDepartures {
  [AddressMapType.StopArea]: (FavoriteStop | null | undefined)[];
  [AddressMapType.Line]: (FavoriteLine | undefined)[];
}
