import type { FavoriteLine, FavoriteStop, NearestElement, NearestPoi, NearestStop } from '@core/map/nearby/nearest-element';

/** Kinds of home cards. Cards of other stations have the id of the service that runs them as their type. */
export enum HomeCardType {
  TRAIN = 'TRAIN',
  LINE = 'lines',
  STOP = 'stops',
  RIDE_SHARING = 'covoit',
}

/** A railway station. Its rows show the train's direction instead of a line, since passengers don't know trains by line. */
export type RailwayStation = Omit<FavoriteStop, 'type'> & { type: HomeCardType.TRAIN };

/** Content of a home card: a stop or station around the passenger, or a favourite. */
export type HomeElement = NearestElement | FavoriteStop | FavoriteLine | RailwayStation;
export type HomeStop = NearestStop | FavoriteStop | RailwayStation;
export type HomeDeparture = NearestStop['departures'][number] & { displayDirection?: string | null };

export const isPoi = (element: HomeElement): element is NearestPoi => 'poiCategory' in element;
export const isLine = (element: HomeElement): element is FavoriteLine => element.type === (HomeCardType.LINE as string);
export const isStop = (element: HomeElement): element is HomeStop => !isPoi(element) && !isLine(element);

/** Distance to the passenger in metres. Null if either position is unknown. */
export const distanceOf = (element: HomeElement): number | null => ('distance' in element ? element.distance : null);

/** Departures of a stop. For a favourite line, those at its nearest stop; none for other stations. */
export function departuresOf(element: HomeElement): HomeDeparture[] {
  if (isPoi(element)) return [];
  return (isLine(element) ? element.stopArea?.departures : element.departures) ?? [];
}

/** Removes the lines' routes on the map: they are the largest part of the answer, and no home card needs them. */
export const withoutShapes = <T extends HomeDeparture>(departures: readonly T[]): T[] =>
  departures.map((one) => ({ ...one, route: { ...one.route, line: { ...one.route.line, geojson: null } } }));
