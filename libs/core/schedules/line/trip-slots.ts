import type { DateTime } from 'luxon';
import { toLocalTime, type Time } from '@core/foundation/language/local-time';

/** Where further trips are looked for. */
export type Side = 'previous' | 'next';

export const SLOT_HOURS = 2;
/** Night service belongs to the evening before. */
const NIGHT_ENDS_AT = 4;

/** The beginning of the two-hour slot in which that time lies. */
export function slotStart(time: Time): DateTime {
  const local = toLocalTime(time);
  return local.startOf('day').set({ hour: local.hour - (local.hour % SLOT_HOURS) });
}

/** The slot beside this one. The trips of a day begin with those still under way at midnight and end with its night. */
export function slotBeside(slot: DateTime, side: Side, day: DateTime): DateTime | null {
  const beside = slot.plus({ hours: side === 'next' ? SLOT_HOURS : -SLOT_HOURS });
  const midnight = day.startOf('day');
  const isOfDay = beside >= midnight.minus({ hours: SLOT_HOURS }) && beside < midnight.plus({ days: 1, hours: NIGHT_ENDS_AT });
  return isOfDay ? beside : null;
}
