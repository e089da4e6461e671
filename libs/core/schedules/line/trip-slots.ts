import type { DateTime } from 'luxon';
import { toLocalTime, type Time } from '@core/foundation/language/local-time';

/** Side of the shown trip on which another one is looked for. */
export type Side = 'previous' | 'next';

const SLOT_HOURS = 2;
const SLOTS = 24 / SLOT_HOURS;
/** Hour until which night service belongs to the day before. */
const NIGHT_ENDS_AT = 4;

/**
 * Start of a slot by local time: an even hour, also on days when the clocks change. `slot` may be -1 or 12, for the day before or
 * after.
 */
const startOf = (day: DateTime, slot: number): DateTime =>
  day
    .startOf('day')
    .plus({ days: Math.floor(slot / SLOTS) })
    .set({ hour: ((slot + SLOTS) % SLOTS) * SLOT_HOURS });

/** Number of the two-hour slot in its day, from 0. On the night when summer time begins, slot 1 starts at three. */
export const slotNumber = ({ hour }: DateTime): number => Math.floor(hour / SLOT_HOURS);

/** Start of the two-hour slot that contains a time. */
export function slotStart(time: Time): DateTime {
  const local = toLocalTime(time);
  return startOf(local, slotNumber(local));
}

/** Length of a slot in hours: 2, except on the nights when the clocks change. */
export const hoursOf = (slot: DateTime): number => startOf(slot, slotNumber(slot) + 1).diff(slot, 'hours').hours;

/**
 * Returns the slot before or after, or null past the trips of the day. These begin with the ones still under way at midnight, and
 * end with the night service.
 */
export function slotBeside(slot: DateTime, side: Side, day: DateTime): DateTime | null {
  const beside = startOf(slot, slotNumber(slot) + (side === 'next' ? 1 : -1));
  const begin = day.minus({ hours: NIGHT_ENDS_AT }).startOf('day').minus({ hours: SLOT_HOURS });
  const end = day.startOf('day').plus({ days: 1, hours: NIGHT_ENDS_AT });
  return beside >= begin && beside < end ? beside : null;
}
