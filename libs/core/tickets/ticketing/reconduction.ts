import { localNow, toLocalTime } from '@core/foundation/language/local-time';
import { writeDate } from '@core/foundation/language/write-date';

/**
 * Returns the start of a rule that has none: the minute after the end of what it renews. Written in the phone's time zone, since
 * in another one midnight may belong to another day of the month.
 */
function startAfter(dateUntil?: string | null): string {
  const start = dateUntil ? toLocalTime(dateUntil).plus({ minutes: 1 }).startOf('minute') : localNow();
  return `DTSTART;TZID=${start.zoneName}:${start.toFormat("yyyyMMdd'T'HHmmss")}`;
}

/**
 * Returns the date on which a rule ("RRULE:…") renews something that ends at `dateUntil`, written for the passenger. Empty if the
 * rule doesn't renew it, or can't be read.
 */
export async function manageReconductionAuto(rule?: string | null, dateUntil?: string | null): Promise<string> {
  if (!rule) return '';
  const after = (dateUntil ? toLocalTime(dateUntil) : localNow()).toJSDate();
  try {
    const { RRuleTemporal } = await import('rrule-temporal');
    const rruleString = /DTSTART/.test(rule) ? rule : `${startAfter(dateUntil)}\nRRULE:${rule.replace(/^RRULE:/, '')}`;
    const next = new RRuleTemporal({ rruleString }).next(after);
    return next ? writeDate(new Date(next.epochMilliseconds), 'dd/MM/yyyy') : '';
  } catch (error) {
    console.warn(error);
    return '';
  }
}
