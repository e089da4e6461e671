import { isServed, type RouteSchedule, type StopSchedule } from '@core/schedules/timetable/route-schedule';

/** The vehicle that a passenger has tapped at a stop. */
export interface StopInfos {
  stopPoint: { id?: string };
  /** By the plan. */
  stopTime: string | null;
  direction: { id: string };
}

const isToCome = (time: string | null | undefined): boolean => !!time && Date.parse(time) > Date.now();

/** The next trip to come by that stop, -1 when there is none. */
export const nextTripAt = ({ dateTimes }: StopSchedule): number =>
  dateTimes.findIndex(({ arrival }) => isToCome(arrival.rtDateTime));

/** Its vehicle is on its way, or hasn't left yet. */
export const isToArrive = (stops: StopSchedule[], trip: number): boolean =>
  isToCome(lastStopOf(stops, trip)?.dateTimes[trip].arrival.rtDateTime);

/** -1 when the vehicle isn't among these trips. */
export function findTappedTrip({ dateTimes }: StopSchedule, stopTime: string): number {
  const time = Date.parse(stopTime);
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
