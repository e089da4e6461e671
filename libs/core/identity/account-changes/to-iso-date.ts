import { DateTime } from 'luxon';

/** Turns a date from a form, typed (DD/MM/YYYY) or picked (ISO 8601), into YYYY-MM-DD. Null if it isn't a date. */
export function toIsoDate(date?: string | null): string | null {
  if (!date) return null;
  const typed = DateTime.fromFormat(date, 'dd/MM/yyyy');
  return (typed.isValid ? typed : DateTime.fromISO(date.slice(0, 10))).toISODate();
}
