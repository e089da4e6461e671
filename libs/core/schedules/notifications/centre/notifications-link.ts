import { pageLink } from '@core/foundation/navigation/page-link';

export interface NotificationsPageState {
  /** Shows only the news of these lines. `lines` are also named above the list; `hiddenLines` are further names to search for. */
  searchParams?: { lines?: string[]; hiddenLines?: string[] };
  /** Whether the page was opened from a journey on the map. The back button then returns to that journey. */
  comingFromItineraryAlert?: boolean;
}

export const notificationsLink = pageLink<NotificationsPageState>('/notifications');

/** Name under which news for all lines is found. */
export const EVERY_LINE = '*';

/** Search for the news of some lines, by code and name. A line without a code, such as the funicular, is shown by its name. */
export const searchNewsOf = (lines: { code?: string | null; name?: string | null }[]) => ({
  lines: lines.flatMap(({ code, name }) => code || name || []),
  hiddenLines: [...lines.flatMap(({ name }) => name || []), EVERY_LINE],
});
