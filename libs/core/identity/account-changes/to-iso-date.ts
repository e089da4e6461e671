import { DateTime } from 'luxon';

/** A date as forms hold it, typed (DD/MM/YYYY) or picked (ISO), becomes YYYY-MM-DD; null when it is none. */
export function toIsoDate(date?: string | null): string | null {
  if (!date) return null;
  const typed = DateTime.fromFormat(date, 'dd/MM/yyyy');
  return (typed.isValid ? typed : DateTime.fromISO(date.slice(0, 10))).toISODate();
}
