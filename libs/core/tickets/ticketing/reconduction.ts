import { localNow, toLocalTime } from '@core/foundation/language/local-time';
import { writeDate } from '@core/foundation/language/write-date';

const toStamp = (date: Date) => date.toISOString().replace(/[-:]|\.\d+/g, '');

/**
 * Returns the date on which a rule ("RRULE:…") renews something that ends at `dateUntil`, written for the passenger. Empty if the
 * rule doesn't renew it, or can't be read.
 */
export async function manageReconductionAuto(rule?: string | null, dateUntil?: string | null): Promise<string> {
  if (!rule) return '';
  const after = (dateUntil ? toLocalTime(dateUntil) : localNow()).toJSDate();
  try {
    const { RRuleTemporal } = await import('rrule-temporal');
    const rruleString = /DTSTART/.test(rule) ? rule : `DTSTART:${toStamp(after)}\nRRULE:${rule.replace(/^RRULE:/, '')}`;
    const next = new RRuleTemporal({ rruleString }).next(after);
    return next ? writeDate(new Date(next.epochMilliseconds), 'dd/MM/yyyy') : '';
  } catch (error) {
    console.warn(error);
    return '';
  }
}
