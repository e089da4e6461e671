import { TOWN } from '../town/ground.ts';

export const [MINUTE, HOUR, DAY] = [60_000, 3_600_000, 86_400_000];

const clock = new Intl.DateTimeFormat('en', { timeZone: TOWN.timezone, timeZoneName: 'longOffset' });
const offsets = new Map<number, number>();

/** Offset of the town's time zone. It changes only on a full hour. */
function offsetAt(instant: number): number {
  const hour = Math.floor(instant / HOUR);
  const known = offsets.get(hour);
  if (known !== undefined) return known;
  const [, sign, hours, minutes] = /GMT([+-])(\d\d):(\d\d)/.exec(clock.format(instant)) ?? [];
  const offset = (Number(hours ?? 0) * HOUR + Number(minutes ?? 0) * MINUTE) * (sign === '-' ? -1 : 1);
  offsets.set(hour, offset);
  return offset;
}

const twoDigits = (number: number) => String(number).padStart(2, '0');

/** Writes an instant in the town's time: "2026-03-14T17:42:00+01:00". */
export function toText(instant: number): string {
  const offset = offsetAt(instant);
  const minutes = Math.abs(offset) / MINUTE;
  const zone = `${offset < 0 ? '-' : '+'}${twoDigits(Math.floor(minutes / 60))}:${twoDigits(minutes % 60)}`;
  return new Date(instant + offset).toISOString().slice(0, 19) + zone;
}

/** Reads a time. Without an offset it is in the town's time zone. */
export function toInstant(text: string): number {
  if (/(Z|[+-]\d\d:?\d\d)$/.test(text)) return Date.parse(text);
  const asIfUniversal = Date.parse(`${text.replace(' ', 'T')}Z`);
  return asIfUniversal - offsetAt(asIfUniversal - offsetAt(asIfUniversal));
}

/** Number of days since 1970-01-01 in the town's time zone. */
export const dayOf = (instant: number) => Math.floor((instant + offsetAt(instant)) / DAY);

export const dateOf = (day: number) => new Date(day * DAY).toISOString().slice(0, 10);

/**
 * Twelve hours before noon: midnight, except on the two days on which clocks change. Timetables count from here, so that the bus
 * of 5:10 leaves at 5:10 on those days too.
 */
export const startOfDay = (day: number) => toInstant(`${dateOf(day)}T12:00:00`) - 12 * HOUR;

export type KindOfDay = 'weekday' | 'saturday' | 'sunday';

export const kindOf = (day: number): KindOfDay => (['saturday', 'sunday'] as const)[(day + 4 + 1) % 7] ?? 'weekday';
