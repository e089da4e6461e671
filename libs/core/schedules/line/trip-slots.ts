import type { DateTime } from 'luxon';
import { toLocalTime, type Time } from '@core/foundation/language/local-time';

/** Where further trips are looked for. */
export type Side = 'previous' | 'next';

const SLOT_HOURS = 2;
const SLOTS = 24 / SLOT_HOURS;
/** Night service belongs to the evening before. */
const NIGHT_ENDS_AT = 4;

/** By the clock on the wall: where an hour is missing or comes twice, slots still begin at even hours. */
const startOf = (day: DateTime, slot: number): DateTime =>
  day
    .startOf('day')
    .plus({ days: Math.floor(slot / SLOTS) })
    .set({ hour: ((slot + SLOTS) % SLOTS) * SLOT_HOURS });

/** The number of its two-hour slot in the day, from 0. On the night when summer time begins, the second one starts at three. */
export const slotNumber = ({ hour }: DateTime): number => Math.floor(hour / SLOT_HOURS);

/** The beginning of the two-hour slot in which that time lies. */
export function slotStart(time: Time): DateTime {
  const local = toLocalTime(time);
  return startOf(local, slotNumber(local));
}

/** Two, but on the nights when the clocks change. */
export const hoursOf = (slot: DateTime): number => startOf(slot, slotNumber(slot) + 1).diff(slot, 'hours').hours;

/** The slot beside this one. The trips around a day begin with those still under way at midnight and end with its night. */
export function slotBeside(slot: DateTime, side: Side, day: DateTime): DateTime | null {
  const beside = startOf(slot, slotNumber(slot) + (side === 'next' ? 1 : -1));
  const begin = day.minus({ hours: NIGHT_ENDS_AT }).startOf('day').minus({ hours: SLOT_HOURS });
  const end = day.startOf('day').plus({ days: 1, hours: NIGHT_ENDS_AT });
  return beside >= begin && beside < end ? beside : null;
}
