import { pageLink } from '@core/foundation/navigation/page-link';

export interface NotificationsPageState {
  /** Only the news of these lines; the hidden ones are other names for the same. */
  searchParams?: { lines?: string[]; hiddenLines?: string[] };
  /** The way back leads to the journey on the map. */
  comingFromItineraryAlert?: boolean;
}

export const notificationsLink = pageLink<NotificationsPageState>('/notifications');

/** What concerns all of them. */
export const EVERY_LINE = '*';

/** The funicular has no code. */
export const searchNewsOf = (lines: { code?: string | null; name?: string | null }[]) => ({
  lines: lines.flatMap(({ code, name }) => code || name || []),
  hiddenLines: [...lines.flatMap(({ name }) => name || []), EVERY_LINE],
});
