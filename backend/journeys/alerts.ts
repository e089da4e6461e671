/*
 * Turns messages into the alerts of one ride. A message must be on display now and also be valid
 * at some moment of the ride, which are two separate periods.
 */
import { findMessages, toNotification } from '../notifications/messages.ts';
import type { SectionAlert } from '../schema.generated.ts';
import { toInstant } from '../timetable/town-time.ts';
import type { TownLine } from '../town/lines.ts';

/** Published messages about this line, or about all lines, that are valid at the time of the ride. */
export function alertsOn({ code, name }: TownLine, from: number, until: number, now: number): SectionAlert[] {
  // A missing start or end leaves the period open on that side. Periods that merely touch don't
  // overlap: a message that ends at 08:00 isn't shown for a ride from 08:00.
  const overlaps = (start: string | null | undefined, end: string | null | undefined, first: number, last: number) =>
    (!start || toInstant(start) < last) && (!end || toInstant(end) > first);
  return findMessages({ lines: [code, name, '*'] })
    .map((message) => toNotification(message, '', now))
    .filter(({ displayStart, displayEnd }) => overlaps(displayStart, displayEnd, now, now))
    .filter(({ start, end }) => overlaps(start, end, from, until))
    .map(({ title, content, start, end }) => ({
      alertHeaderText: title,
      alertDescriptionText: content,
      alertUrl: null,
      effectiveStartDate: start,
      effectiveEndDate: end,
    }));
}
