import { toLocalTime } from '@core/foundation/language/local-time';

export interface MonthGroup<T> {
  /** The month: 0 is January. */
  id: number;
  text: string;
  items: T[];
}
export interface YearGroup<T> {
  id: number;
  text: string;
  months: MonthGroup<T>[];
}

const latestFirst = (a: { id: number }, b: { id: number }) => b.id - a.id;

/** Groups items by year and month in the phone's time zone, the latest first. Within a month the items keep their order. */
export function groupByYearMonth<T>(items: T[], getDate: (item: T) => string, language: string): YearGroup<T>[] {
  const years: YearGroup<T>[] = [];
  for (const item of items) {
    const date = toLocalTime(getDate(item));
    let year = years.find(({ id }) => id === date.year);
    if (!year) years.push((year = { id: date.year, text: date.toFormat('yyyy'), months: [] }));
    let month = year.months.find(({ id }) => id === date.month - 1);
    if (!month) {
      const text = date.setLocale(language === 'en' ? 'en' : 'fr').toFormat('LLLL');
      year.months.push((month = { id: date.month - 1, text, items: [] }));
    }
    month.items.push(item);
  }
  for (const { months } of years) months.sort(latestFirst);
  return years.sort(latestFirst);
}
