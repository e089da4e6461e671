import { toLocalTime } from '@core/foundation/language/local-time';

/** Empty when there is none. */
export const ticketTime = (time: string | null | undefined, format: string): string =>
  time ? toLocalTime(time).toFormat(format) : '';
