import { DataFreshness } from '@core/api/schema.generated';
import type { PtDateTime, RouteSchedule } from './route-schedule';

const DAY = '2026-03-18T';

/**
 * Makes the times of a trip at a stop: "10:05" is planned, "10:05>10:07" also has a live time, "" isn't served. The day is 18
 * March 2026, unless the time contains one.
 */
export function aCall(times: string): PtDateTime {
  const [planned, live] = times.split('>').map((time) => {
    if (!time || time.includes('T')) return time || null;
    return DAY + (time.length > 5 ? time : `${time}:00`);
  });
  const dataFreshness = live ? DataFreshness.REALTIME : DataFreshness.BASE_SCHEDULE;
  const schedule = { baseDateTime: planned, rtDateTime: live ?? planned, dataFreshness };
  return { arrival: schedule, departure: schedule };
}

/**
 * Makes a schedule from the times at each stop, by the stop's name. The id of a trip is its planned time at the first stop that
 * it serves.
 */
export function aRouteSchedule(stops: Record<string, string[]>): RouteSchedule {
  const rows = Object.entries(stops);
  const place = (id: string) => ({
    id,
    name: id,
    label: `${id} (Ostrel)`,
    coord: { type: 'Point' as const, coordinates: [5.3, 47] as [number, number] },
  });
  const trips = rows[0][1].map((_, trip) => ({ id: rows.find(([, times]) => times[trip])?.[1][trip].replace(/>.*/, '') ?? '' }));
  return {
    direction: rows.at(-1)?.[0] ?? '',
    geojson: null,
    trips,
    stopSchedules: rows.map(([name, times]) => ({
      stopPoint: { ...place(name), equipments: [], stopArea: { ...place(name), lines: [] } },
      dateTimes: times.map(aCall),
    })),
  };
}
