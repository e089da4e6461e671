import { writeDate } from '@core/foundation/language/write-date';

/** Empty when there is none. */
export const ticketTime = (time: string | null | undefined, format: string): string => (time ? writeDate(time, format) : '');
