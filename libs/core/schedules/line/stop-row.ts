import { DataFreshness } from '@core/api/schema.generated';
import { toLocalTime } from '@core/foundation/language/local-time';
import type { PtDateTime, StopSchedule } from '@core/schedules/timetable/route-schedule';

type Connection = StopSchedule['stopPoint']['stopArea']['lines'][number];

const SHORT_CODE = 2;

/**
 * Connecting lines for which there is room below a stop's name. `hasMore`: the stop has further ones. Lines without a code are left
 * out, since the answer has no name for them either.
 */
export function findConnections(
  { lines }: { lines: Connection[] },
  shownLineId: string,
): { badges: Connection[]; hasMore: boolean } {
  const [first, second] = lines.filter(({ code }) => code);
  const hasRoom = second && (second.code.length <= SHORT_CODE || lines.length <= 3);
  const badges = [first, ...(hasRoom ? [second] : [])].filter((line) => line && line.id !== shownLineId);
  return { badges, hasMore: lines.length > 2 };
}

/** The trip's times at a stop, as "HH:mm". Null if the trip doesn't serve the stop. */
export function findStopTimes(passage: PtDateTime | undefined): { planned: string; live: string | null } | null {
  const { baseDateTime, rtDateTime, dataFreshness } = passage?.arrival ?? {};
  // A vehicle that skips the stop, though it was planned, has no live time.
  if (!baseDateTime || !rtDateTime) return null;
  const live = dataFreshness === DataFreshness.REALTIME ? rtDateTime : null;
  const write = (time: string) => toLocalTime(time).toFormat('HH:mm');
  return { planned: write(baseDateTime), live: live ? write(live) : null };
}
