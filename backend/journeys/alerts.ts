import { findMessages, toNotification } from '../notifications/messages.ts';
import type { SectionAlert } from '../schema.generated.ts';
import { toInstant } from '../timetable/town-time.ts';
import type { TownLine } from '../town/lines.ts';

/** What is told of the line, or of all lines, and holds while one rides. */
export function alertsOn({ code, name }: TownLine, from: number, until: number, now: number): SectionAlert[] {
  return findMessages({ lines: [code, name, '*'] })
    .map((message) => toNotification(message, '', now))
    .filter(({ start, end }) => (!start || toInstant(start) < until) && (!end || toInstant(end) > from))
    .map(({ title, content, start, end }) => ({
      alertHeaderText: title,
      alertDescriptionText: content,
      alertUrl: null,
      effectiveStartDate: start,
      effectiveEndDate: end,
    }));
}
