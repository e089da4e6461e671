import { getKeyForHoursTheoricOrRealtime, type StopSchedule } from '@core/schedules/timetable/route-schedule';

/**
 * Last stop that the vehicle has reached, and how far it is from there. Stops that the trip doesn't serve don't count as rows.
 */
export interface CurrentStop {
  /** Seconds since the vehicle reached the stop. */
  separateFromNow: number;
  /** Share of the travel time to the next stop that has passed, in percent. */
  percentSection: number;
  /** Number of rows above the stop. */
  indexStop: number;
  /** Number of rows to the next stop. More than one if several stops have the same time. */
  indexNextStop: number;
}

/** Null before the first stop's time, and from the last stop's time on. */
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

/** Position of the vehicle in rows: 1.5 is half way from the second stop to the third. */
export const vehicleOffset = ({ indexStop, percentSection, indexNextStop }: CurrentStop): number =>
  indexStop + (percentSection / 100) * indexNextStop;

/** Converts a position in rows to pixels. Rows differ in height, so `middles` has the middle of each. */
export function findBetween(middles: number[], offset: number): number {
  const row = Math.floor(offset);
  const [from, to = from] = middles.slice(row, row + 2);
  return from + (offset - row) * (to - from);
}
