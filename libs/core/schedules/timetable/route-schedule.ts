import type { RouteByLineQuery } from '@core/api/routes/routes.generated';
import { DataFreshness } from '@core/api/schema.generated';

type Navitia = NonNullable<RouteByLineQuery['network']>['navitia'];

/** A line's trips in one direction. */
export type RouteSchedule = Navitia['routeSchedules']['routeSchedules'][number];
/** One stop and its times: the n-th belongs to the n-th trip, at every stop. */
export type StopSchedule = RouteSchedule['stopSchedules'][number];
export type PtDateTime = StopSchedule['dateTimes'][number];
export type Schedule = PtDateTime['arrival'];

export const isServed = ({ dateTimes }: StopSchedule, trip: number): boolean => !!dateTimes[trip]?.arrival.baseDateTime;

/** Which of its times a passage goes by; none where its origin is unknown. */
export function getKeyForHoursTheoricOrRealtime({ dataFreshness }: Schedule): 'rtDateTime' | 'baseDateTime' | null {
  if (dataFreshness === DataFreshness.REALTIME) return 'rtDateTime';
  return dataFreshness === DataFreshness.BASE_SCHEDULE ? 'baseDateTime' : null;
}

const NO_TIME: Schedule = { baseDateTime: null, rtDateTime: null, dataFreshness: DataFreshness.BASE_SCHEDULE };

/** A line may come by a stop twice: the same place counts first. */
function findSameStop({ stopSchedules }: RouteSchedule, { stopPoint }: StopSchedule, place: number): StopSchedule | undefined {
  const isSame = (other?: StopSchedule) => other?.stopPoint.stopArea.id === stopPoint.stopArea.id;
  return isSame(stopSchedules[place]) ? stopSchedules[place] : stopSchedules.find(isSame);
}

/**
 * Earlier or later trips beside those that are there already; `added` tells how many are new. A stop that the answer
 * lacks is one that the new trips don't serve.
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

/** The same trips in the same order, with the times that are known by now. */
export function updateTrips(shown: RouteSchedule, news: RouteSchedule): RouteSchedule {
  const trips = shown.trips.map(({ id }) => news.trips.findIndex((trip) => trip.id === id));
  const stopSchedules = shown.stopSchedules.map((stop, place) => {
    const same = findSameStop(news, stop, place);
    return { ...stop, dateTimes: stop.dateTimes.map((times, trip) => same?.dateTimes[trips[trip]] ?? times) };
  });
  return { ...shown, stopSchedules };
}
