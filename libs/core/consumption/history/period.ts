import { toLocalTime, type Time } from '@core/foundation/language/local-time';

/** First and last day, as date fields write them. Null means no limit. */
export interface Period {
  start: string | null;
  end: string | null;
}

/** Whether the time lies within the period, including the whole of its first and last day. */
export function isWithin(time: Time, { start, end }: Period): boolean {
  const moment = toLocalTime(time);
  return (!start || moment >= toLocalTime(start).startOf('day')) && (!end || moment <= toLocalTime(end).endOf('day'));
}
