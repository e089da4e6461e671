import type { FavoriteLine, FavoriteStop, NearestElement, NearestPoi, NearestStop } from '@core/map/nearby/nearest-element';

/** Kinds of card; a station's card is called after the service that runs it. */
export enum HomeCardType {
  TRAIN = 'TRAIN',
  LINE = 'lines',
  STOP = 'stops',
  RIDE_SHARING = 'covoit',
}

/** Trains have no lines that passengers know: their rows show where they go. */
export type RailwayStation = Omit<FavoriteStop, 'type'> & { type: HomeCardType.TRAIN };

/** What a card shows: something around the passenger, or a favourite. */
export type HomeElement = NearestElement | FavoriteStop | FavoriteLine | RailwayStation;
export type HomeStop = NearestStop | FavoriteStop | RailwayStation;
export type HomeDeparture = NearestStop['departures'][number] & { displayDirection?: string | null };

export const isPoi = (element: HomeElement): element is NearestPoi => 'poiCategory' in element;
export const isLine = (element: HomeElement): element is FavoriteLine => element.type === (HomeCardType.LINE as string);
export const isStop = (element: HomeElement): element is HomeStop => !isPoi(element) && !isLine(element);

/** Metres, when both ends are known. */
export const distanceOf = (element: HomeElement): number | null => ('distance' in element ? element.distance : null);

/** A favourite line has those of its nearest stop. */
export function departuresOf(element: HomeElement): HomeDeparture[] {
  if (isPoi(element)) return [];
  return (isLine(element) ? element.stopArea?.departures : element.departures) ?? [];
}

/** The way of each line is by far the largest part of an answer, and no card draws it. */
export const withoutShapes = <T extends HomeDeparture>(departures: readonly T[]): T[] =>
  departures.map((one) => ({ ...one, route: { ...one.route, line: { ...one.route.line, geojson: null } } }));
