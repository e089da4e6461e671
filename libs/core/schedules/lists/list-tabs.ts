/*
 * Defines two sets of tabs for lines and stops; only the favourites' tabs carry a search text.
 */
import { createTab as tab } from '@core/design/tabs/tab-definition';

export const SCHEDULE_TABS = [tab('Line', 'schedule.lines', false), tab('StopArea', 'schedule.stops', false)];

export const FAVORITE_TABS = [
  tab('StopArea', 'other.stops', true, { search: 'favourite.searchStop' }),
  tab('Line', 'other.lines', false, { search: 'favourite.searchLine' }),
];
