import { isServed, type StopSchedule } from '../timetable/route-schedule';

/** The next trip to come by that stop, the first of all when there is none. */
export function nextTripAt({ dateTimes }: StopSchedule, now = Date.now()): number {
  const soon = dateTimes.findIndex(({ arrival }) => !!arrival.rtDateTime && Date.parse(arrival.rtDateTime) > now);
  return Math.max(soon, 0);
}

/** Where the trip really begins and ends: not every vehicle runs the whole way. */
export const firstStopOf = (stops: StopSchedule[], trip: number): StopSchedule | undefined =>
  stops.find((stop) => isServed(stop, trip));

export const lastStopOf = (stops: StopSchedule[], trip: number): StopSchedule | undefined =>
  stops.findLast((stop) => isServed(stop, trip));
