import type { DateTime } from 'luxon';
import { localNow, toLocalTime } from '@core/foundation/language/local-time';

export interface DatePickerOptions {
  /** Earliest and latest date, ISO 8601. With only one of them, the range is 100 years long. */
  min?: string;
  max?: string;
  presentation?: 'date' | 'date-time' | 'month-year';
  /** Translation key of the title. */
  header?: string;
  /** Date on which the picker opens, ISO 8601. */
  value?: string;
  /** Whether the picker shows wheels rather than a calendar. */
  wheel?: boolean;
  /** Minutes that can be chosen, such as "0,30". */
  minuteValues?: string;
}

export type DateValue = string | Date | null | undefined;

const FORMATS: Record<string, string | undefined> = {
  date: 'dd/MM/yyyy',
  'date-time': 'dd/MM/yyyy HH:mm',
  'month-year': 'MM/yy',
};
const ISO_FORMAT = "yyyy-MM-dd'T'HH:mm:ssZZ";
/** Writes a time for `ion-datetime`, which knows no offsets and takes every time as that of the phone's clock. */
export const toPickerTime = (time: DateTime): string => time.toFormat("yyyy-MM-dd'T'HH:mm:ss");
const RANGE = { years: 100 };

/** Options for a date of birth: yesterday at the latest. The picker opens 18 years ago. */
export const birthdateOptions = (): DatePickerOptions => ({
  max: localNow().minus({ days: 1 }).toISODate() ?? undefined,
  value: localNow().minus({ years: 18 }).toISODate() ?? undefined,
  presentation: 'date',
  wheel: true,
});

/** Writes a date in the phone's time zone. A text that isn't a date is returned unchanged. */
export const formatPickedDate = (value: DateValue, presentation = 'date'): string => {
  if (!value) return '';
  const date = toLocalTime(value);
  if (!date.isValid) return String(value);
  return date.toFormat(FORMATS[presentation] ?? ISO_FORMAT);
};

export const completeRange = ({ min, max }: DatePickerOptions): { min?: string; max?: string } => ({
  min: min ?? (max && (toLocalTime(max).minus(RANGE).toISO() ?? undefined)),
  max: max ?? (min && (toLocalTime(min).plus(RANGE).toISO() ?? undefined)),
});
