import { toLocalTime, type Time } from '@core/foundation/language/local-time';

/** As date fields write it; what is null has no limit. */
export interface Period {
  start: string | null;
  end: string | null;
}

/** Its first and its last day count whole. */
export function isWithin(time: Time, { start, end }: Period): boolean {
  const moment = toLocalTime(time);
  return (!start || moment >= toLocalTime(start).startOf('day')) && (!end || moment <= toLocalTime(end).endOf('day'));
}
