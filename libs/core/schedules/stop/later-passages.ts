import type { StopDeparturesByLineQuery } from '@core/api/departures/departures.generated';
import type { NavitiaOf } from '@core/api/navitia-of';
import type { SlottedPassage } from '@core/design/display/time-slots';
import { daysFromToday, toLocalTime } from '@core/foundation/language/local-time';
import { writeDate } from '@core/foundation/language/write-date';

/** A departure in the list of a line's later ones. */
export type LaterPassage = NavitiaOf<StopDeparturesByLineQuery>['departures']['departures'][number];

/** Departures within a two-hour slot of a day. */
export interface PassageGroup {
  idInterval: string;
  /** Text of the slot, such as "8h / 10h". */
  interval: string;
  passage: SlottedPassage<LaterPassage>[];
  /** Heading above the first group of a day: a translation key or the date. Null for other groups and for today. */
  otherDate: string | null;
}

/** Adds sorted departures to the groups by day and slot. Both follow the planned time. */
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

/** Start of the next page: a minute after the last departure of this one. Null if the page is empty. */
export function findNextPageStart(page: LaterPassage[]): string | null {
  const times = page.flatMap(({ stopDateTime: { arrival } }) => (arrival.rtDateTime ? [toLocalTime(arrival.rtDateTime)] : []));
  const latest = times.reduce((last, time) => (time > last ? time : last), times[0]);
  return latest?.plus({ minutes: 1 }).toISO() ?? null;
}
