import type { NavitiaOf } from '@core/api/navitia-of';
import type { RouteByLineQuery } from '@core/api/routes/routes.generated';
import { DataFreshness } from '@core/api/schema.generated';

/** A line's trips in one direction. */
export type RouteSchedule = NavitiaOf<RouteByLineQuery>['routeSchedules']['routeSchedules'][number];
/** A stop with its times. At each stop, the time with index n belongs to trip n. */
export type StopSchedule = RouteSchedule['stopSchedules'][number];
export type PtDateTime = StopSchedule['dateTimes'][number];
export type Schedule = PtDateTime['arrival'];

export const isServed = ({ dateTimes }: StopSchedule, trip: number): boolean => !!dateTimes[trip]?.arrival.baseDateTime;

/** Key of the time that counts: live or planned. Null if the source of the times is unknown. */
export function getKeyForHoursTheoricOrRealtime({ dataFreshness }: Schedule): 'rtDateTime' | 'baseDateTime' | null {
  if (dataFreshness === DataFreshness.REALTIME) return 'rtDateTime';
  return dataFreshness === DataFreshness.BASE_SCHEDULE ? 'baseDateTime' : null;
}

const NO_TIME: Schedule = { baseDateTime: null, rtDateTime: null, dataFreshness: DataFreshness.BASE_SCHEDULE };

/** Finds a stop in another schedule of the line. Looks at the same index first, since a line may serve a stop twice. */
function findSameStop({ stopSchedules }: RouteSchedule, { stopPoint }: StopSchedule, place: number): StopSchedule | undefined {
  const isSame = (other?: StopSchedule) => other?.stopPoint.stopArea.id === stopPoint.stopArea.id;
  return isSame(stopSchedules[place]) ? stopSchedules[place] : stopSchedules.find(isSame);
}

/**
 * Adds the trips of another answer before or after the shown ones. `added` is the number of new trips. Stops missing in the
 * answer aren't served by the new trips.
 */
export function joinTrips(
  shown: RouteSchedule,
  more: RouteSchedule,
  side: 'previous' | 'next',
): { schedule: RouteSchedule; added: number } {
  const known = new Set(shown.trips.map(({ id }) => id));
  const fresh = more.trips.flatMap(({ id }, trip) => (known.has(id) ? [] : [trip]));
  const join = <T>(own: T[], others: T[]) => (side === 'next' ? [...own, ...others] : [...others, ...own]);
  const stopSchedules = shown.stopSchedules.map((stop, place) => {
    const same = findSameStop(more, stop, place);
    const times = fresh.map((trip) => same?.dateTimes[trip] ?? { arrival: NO_TIME, departure: NO_TIME });
    return { ...stop, dateTimes: join(stop.dateTimes, times) };
  });
  const trips = join(
    shown.trips,
    fresh.map((trip) => more.trips[trip]),
  );
  return { schedule: { ...shown, trips, stopSchedules }, added: fresh.length };
}

/** Updates the times of the shown trips. Their number and order stay. */
export function updateTrips(shown: RouteSchedule, news: RouteSchedule): RouteSchedule {
  const trips = shown.trips.map(({ id }) => news.trips.findIndex((trip) => trip.id === id));
  const stopSchedules = shown.stopSchedules.map((stop, place) => {
    const same = findSameStop(news, stop, place);
    return { ...stop, dateTimes: stop.dateTimes.map((times, trip) => same?.dateTimes[trips[trip]] ?? times) };
  });
  return { ...shown, stopSchedules };
}
