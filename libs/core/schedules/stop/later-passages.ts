import type { StopDeparturesByLineQuery } from '@core/api/departures/departures.generated';
import type { SlottedPassage } from '@core/design/display/time-slots';
import { daysFromToday, toLocalTime } from '@core/foundation/language/local-time';
import { writeDate } from '@core/foundation/language/write-date';

/** A line's departure at a stop, some time ahead. */
export type LaterPassage = NonNullable<StopDeparturesByLineQuery['network']>['navitia']['departures']['departures'][number];

/** The passages of one two-hour slot of one day. */
export interface PassageGroup {
  idInterval: string;
  /** The slot's text. */
  interval: string;
  passage: SlottedPassage<LaterPassage>[];
  /** Stands above a day's first group, except for today's: a translation key, or the date. */
  otherDate: string | null;
}

/** Adds passages, the soonest first, to the groups shown; the day is that of the plan, as the slot is. */
export function groupPassages(shown: PassageGroup[], passages: SlottedPassage<LaterPassage>[]): PassageGroup[] {
  const groups = shown.map((group) => ({ ...group, passage: [...group.passage] }));
  for (const item of passages) {
    const { arrival } = item.element.stopDateTime;
    const day = toLocalTime(arrival.baseDateTime ?? '');
    const dayId = day.toFormat('MM-dd');
    const idInterval = `${dayId}_${item.interval.back}`;
    const group = groups.find((one) => one.idInterval === idInterval);
    if (group) {
      group.passage.push(item);
      continue;
    }
    const days = daysFromToday(day);
    const isNewDay = days !== 0 && !groups.some((one) => one.idInterval.startsWith(dayId));
    const name = days === 1 ? 'detailStop.tomorrow' : writeDate(day, 'dd/MM');
    groups.push({ idInterval, interval: item.interval.text, passage: [item], otherDate: isNewDay ? name : null });
  }
  return groups;
}

/** The next page begins a minute after the last vehicle of this one; null when it brought none. */
export function findNextPageStart(page: LaterPassage[]): string | null {
  const times = page.flatMap(({ stopDateTime: { arrival } }) => (arrival.rtDateTime ? [toLocalTime(arrival.rtDateTime)] : []));
  const latest = times.reduce((last, time) => (time > last ? time : last), times[0]);
  return latest?.plus({ minutes: 1 }).toISO() ?? null;
}
