import { isServed, type RouteSchedule, type StopSchedule } from '@core/schedules/timetable/route-schedule';

/** A vehicle that was tapped on the page of a stop. */
export interface StopInfos {
  stopPoint: { id?: string };
  /** Planned time at the stop. Null asks for the next vehicle. */
  stopTime: string | null;
  direction: { id: string };
}

const isToCome = (time: string | null | undefined): boolean => !!time && Date.parse(time) > Date.now();

/** Index of the next trip at a stop, -1 if there is none. */
export const nextTripAt = ({ dateTimes }: StopSchedule): number =>
  dateTimes.findIndex(({ arrival }) => isToCome(arrival.rtDateTime));

/** Whether the vehicle still has to reach its last stop. */
export const isToArrive = (stops: StopSchedule[], trip: number): boolean =>
  isToCome(lastStopOf(stops, trip)?.dateTimes[trip].arrival.rtDateTime);

/** Index of the trip with this planned time at the stop, -1 if there is none. */
export function findTappedTrip({ dateTimes }: StopSchedule, stopTime: string): number {
  const time = Date.parse(stopTime);
  return dateTimes.findIndex(({ arrival }) => Date.parse(arrival.baseDateTime ?? '') === time);
}

/** Index of the direction that ends where the tapped vehicle goes, else 0. */
export function findTappedDirection(schedules: RouteSchedule[], { direction }: StopInfos): number {
  const ends = schedules.map(({ stopSchedules }) => stopSchedules.at(-1)?.stopPoint.stopArea.id);
  return Math.max(ends.indexOf(direction.id), 0);
}

/** First stop that the trip serves: not every vehicle runs the whole line. */
export const firstStopOf = (stops: StopSchedule[], trip: number): StopSchedule | undefined =>
  stops.find((stop) => isServed(stop, trip));

export const lastStopOf = (stops: StopSchedule[], trip: number): StopSchedule | undefined =>
  stops.findLast((stop) => isServed(stop, trip));
