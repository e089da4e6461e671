import { getKeyForHoursTheoricOrRealtime, type StopSchedule } from '@core/schedules/timetable/route-schedule';

/** The stop that the vehicle has reached last, and how far it has gone from there. A stop that it doesn't serve has no row. */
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

/** How far the vehicle is along its line, in rows: 1.5 is half way from the second stop to the third. */
export const vehicleOffset = ({ indexStop, percentSection, indexNextStop }: CurrentStop): number =>
  indexStop + (percentSection / 100) * indexNextStop;

/** That place in pixels, where the rows have their middles. They are as high as their text. */
export function findBetween(middles: number[], offset: number): number {
  const row = Math.floor(offset);
  const [from, to = from] = middles.slice(row, row + 2);
  return from + (offset - row) * (to - from);
}
