import { DataFreshness } from '@core/api/schema.generated';
import { toLocalTime } from '@core/foundation/language/local-time';
import type { PtDateTime, StopSchedule } from '@core/schedules/timetable/route-schedule';

type Connection = StopSchedule['stopPoint']['stopArea']['lines'][number];

const SHORT_CODE = 2;

/** The other lines for which there is room beside a stop's name; `hasMore` when the stop has further ones. */
export function findConnections(
  { lines }: { lines: Connection[] },
  shownLineId: string,
): { badges: Connection[]; hasMore: boolean } {
  const [first, second] = lines;
  const hasRoom = second && (second.code.length <= SHORT_CODE || lines.length <= 3);
  const badges = [first, ...(hasRoom ? [second] : [])].filter((line) => line && line.id !== shownLineId);
  return { badges, hasMore: lines.length > 2 };
}

/** What a stop's row tells of the shown trip, as "HH:mm"; nothing when the trip doesn't serve it. */
export function findStopTimes(passage: PtDateTime | undefined): { planned: string; live: string | null } | null {
  const { baseDateTime, rtDateTime, dataFreshness } = passage?.arrival ?? {};
  if (!baseDateTime) return null;
  const live = dataFreshness === DataFreshness.REALTIME ? rtDateTime : null;
  const write = (time: string) => toLocalTime(time).toFormat('HH:mm');
  return { planned: write(baseDateTime), live: live ? write(live) : null };
}
