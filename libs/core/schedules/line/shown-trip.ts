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

/**
 * Index of the tapped vehicle's direction: the only one with the tapped time at the stop, else the one in which the vehicle's end
 * comes after the stop. This end needn't be the last stop, since a line may have several ends.
 */
export function findTappedDirection(schedules: RouteSchedule[], { stopPoint, stopTime, direction }: StopInfos): number {
  const idOf = (stop: StopSchedule) => stop.stopPoint.stopArea.id;
  const isInTime = (stop: StopSchedule) => idOf(stop) === stopPoint.id && !!stopTime && findTappedTrip(stop, stopTime) >= 0;
  const inTime = schedules.filter(({ stopSchedules }) => stopSchedules.some(isInTime));
  if (inTime.length === 1) return schedules.indexOf(inTime[0]);
  const routes = schedules.map(({ stopSchedules }) => stopSchedules.map(idOf));
  const ahead = routes.findIndex((ids) => ids.some((id, at) => id === stopPoint.id && ids.indexOf(direction.id, at + 1) > 0));
  return Math.max(ahead < 0 ? routes.findIndex((ids) => ids.at(-1) === direction.id) : ahead, 0);
}

/** First stop that the trip serves: not every vehicle runs the whole line. */
export const firstStopOf = (stops: StopSchedule[], trip: number): StopSchedule | undefined =>
  stops.find((stop) => isServed(stop, trip));

export const lastStopOf = (stops: StopSchedule[], trip: number): StopSchedule | undefined =>
  stops.findLast((stop) => isServed(stop, trip));
