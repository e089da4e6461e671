import { DateTime, Duration } from 'luxon';
import { toLocalTime } from '@core/foundation/language/local-time';

export interface MonthGroup<T> {
  /** 0 is January. */
  id: number;
  text: string;
  items: (T & { duration?: Duration })[];
}
export interface YearGroup<T> {
  id: number;
  text: string;
  months: MonthGroup<T>[];
}

/** Adds the item to its month; groups keep the order in which their first item came. */
export function groupByYearMonth<T>(
  item: T,
  getDate: (item: T) => string,
  getRange?: (item: T) => { from: string; to?: string | null },
  years: YearGroup<T>[] = [],
  language = 'fr',
): YearGroup<T>[] {
  const date = toLocalTime(getDate(item));
  let year = years.find(({ id }) => id === date.year);
  if (!year) years.push((year = { id: date.year, text: date.toFormat('yyyy'), months: [] }));
  let month = year.months.find(({ id }) => id === date.month - 1);
  if (!month) {
    const text = date.setLocale(language === 'en' ? 'en' : 'fr').toFormat('LLLL');
    year.months.push((month = { id: date.month - 1, text, items: [] }));
  }
  month.items.push({ ...item, ...(getRange ? { duration: durationOf(getRange(item)) } : {}) });
  return years;
}

const durationOf = ({ from, to }: { from: string; to?: string | null }): Duration =>
  to ? DateTime.fromISO(to).diff(DateTime.fromISO(from)) : Duration.fromMillis(0);
