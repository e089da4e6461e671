import { getKeyForHoursTheoricOrRealtime, type StopSchedule } from '@core/schedules/timetable/route-schedule';

/** Pixels. A stop that the shown trip doesn't serve has no row. */
export const STOP_ROW_HEIGHT = 80;

/** The stop that the vehicle has reached last, and how far it has gone from there. */
export interface CurrentStop {
  /** Seconds since the vehicle was there. */
  separateFromNow: number;
  /** Of the way to the next stop, in time. */
  percentSection: number;
  /** Rows above this stop. */
  indexStop: number;
  /** Rows to the end of the way: more than one when the vehicle is at several stops at the same second. */
  indexNextStop: number;
}

/** Null before the trip's first stop and from its last one on. */
export function findCurrentStop(stops: StopSchedule[], trip: number, now = Date.now()): CurrentStop | null {
  const times = stops.flatMap(({ dateTimes }) => {
    const arrival = dateTimes[trip]?.arrival;
    const key = arrival && getKeyForHoursTheoricOrRealtime(arrival);
    const time = key && arrival[key];
    return time ? [Date.parse(time)] : [];
  });
  const reached = times.findLast((time) => time <= now);
  if (reached === undefined) return null;
  const indexStop = times.indexOf(reached);
  const next = times.findIndex((time, index) => index > indexStop && time > reached);
  if (next < 0) return null;
  return {
    separateFromNow: (now - reached) / 1000,
    percentSection: ((now - reached) / (times[next] - reached)) * 100,
    indexStop,
    indexNextStop: next - indexStop,
  };
}

/** How far the vehicle's marker stands below the first row. */
export const vehicleOffset = ({ indexStop, percentSection, indexNextStop }: CurrentStop): number =>
  STOP_ROW_HEIGHT * (indexStop + (percentSection / 100) * indexNextStop);
