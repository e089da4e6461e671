import { isServed, type RouteSchedule, type StopSchedule } from '@core/schedules/timetable/route-schedule';

/** The vehicle that a passenger has tapped at a stop. */
export interface StopInfos {
  stopPoint: { id?: string };
  /** By the plan. */
  stopTime: string | null;
  direction: { id: string };
}

/** The next trip to come by that stop, the first of all when there is none. */
export function nextTripAt({ dateTimes }: StopSchedule, now = Date.now()): number {
  const soon = dateTimes.findIndex(({ arrival }) => !!arrival.rtDateTime && Date.parse(arrival.rtDateTime) > now);
  return Math.max(soon, 0);
}

/** The first trip that hasn't ended yet, the first of all when there is none. */
export function tripUnderWay(stops: StopSchedule[], now = Date.now()): number {
  const ends = (stops[0]?.dateTimes ?? []).map((_, trip) => lastStopOf(stops, trip)?.dateTimes[trip].arrival.rtDateTime);
  return Math.max(
    ends.findIndex((end) => !!end && Date.parse(end) > now),
    0,
  );
}

/** -1 when the vehicle isn't among these trips. */
export function findTappedTrip({ dateTimes }: StopSchedule, { stopTime }: StopInfos): number {
  const time = Date.parse(stopTime ?? '');
  return dateTimes.findIndex(({ arrival }) => Date.parse(arrival.baseDateTime ?? '') === time);
}

/** The direction that ends where the tapped vehicle goes, else the first. */
export function findTappedDirection(schedules: RouteSchedule[], { direction }: StopInfos): number {
  const ends = schedules.map(({ stopSchedules }) => stopSchedules.at(-1)?.stopPoint.stopArea.id);
  return Math.max(ends.indexOf(direction.id), 0);
}

/** Where the trip really begins and ends: not every vehicle runs the whole way. */
export const firstStopOf = (stops: StopSchedule[], trip: number): StopSchedule | undefined =>
  stops.find((stop) => isServed(stop, trip));

export const lastStopOf = (stops: StopSchedule[], trip: number): StopSchedule | undefined =>
  stops.findLast((stop) => isServed(stop, trip));
