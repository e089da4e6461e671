import type { TownLine } from '../town/lines.ts';
import type { KindOfDay } from './town-time.ts';

/**
 * Hours of the service day, each with the minutes between two vehicles from then on. The last hour is the end of service. Hours
 * after midnight count on from 24.
 */
type Frequency = [hour: number, everyMinutes?: number][];

const FREQUENCIES = {
  tram: {
    weekday: [[4.75, 15], [6.5, 8], [7, 6], [9.25, 8], [16, 6], [19, 10], [21, 15], [24.75]],
    saturday: [[5, 15], [9, 8], [20, 15], [25.5]],
    sunday: [[6.5, 20], [10, 12], [20, 20], [24.5]],
  },
  frequent: {
    weekday: [[5, 20], [7, 8], [9.5, 12], [16, 8], [19, 15], [21, 30], [24.75]],
    saturday: [[5.5, 30], [9, 12], [19, 20], [21, 30], [24.75]],
    sunday: [[7, 30], [22]],
  },
  local: {
    weekday: [[5.75, 30], [7, 15], [9, 20], [16, 15], [19, 30], [21]],
    saturday: [[6.5, 30], [20]],
    sunday: [[9, 60], [19]],
  },
  shuttle: { weekday: [[9, 10], [19]], saturday: [[9, 10], [19]], sunday: [] },
  funicular: { weekday: [[6.5, 10], [22]], saturday: [[7.5, 10], [24]], sunday: [[9, 10], [20]] },
  night: { weekday: [[24.5, 60], [28]], saturday: [[24.5, 30], [29]], sunday: [] },
} satisfies Record<string, Record<KindOfDay, Frequency>>;

export type ServiceName = keyof typeof FREQUENCIES;

/** Departures of a line in minutes after the beginning of the service day. */
export function departureMinutes({ code, name, service }: TownLine, isReturn: boolean, kind: KindOfDay): number[] {
  const frequency: Frequency = FREQUENCIES[service][kind];
  // Shifts the departures, so that lines and directions don't all leave at the same minute.
  const word = code || name;
  const shift = ((word.charCodeAt(0) + word.length * 5 + (isReturn ? 7 : 0)) * 7) % 10;
  return frequency.flatMap(([hour, every], index) => {
    const end = (frequency[index + 1]?.[0] ?? hour) * 60;
    const count = every ? Math.ceil((end - hour * 60) / every) : 0;
    return Array.from({ length: count }, (_, step) => hour * 60 + shift + step * (every ?? 0)).map(beforeTheHour);
  });
}

/**
 * Avoids the last minute of an hour: the periods that the app asks for begin there or on the hour, and would both contain the
 * departure.
 */
const beforeTheHour = (minute: number) => (minute % 60 === 59 ? minute - 1 : minute);
