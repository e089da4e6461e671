import type { TabDefinition } from './tab-definition';

/** Keys under which screens store their last chosen tab, in the record TABS of the local database. */
export enum TabStorageKey {
  FAVORITES_HOME = 'favoritesHome',
  NEAREST_HOME = 'nearestHome',
  /** Shared with `NEAREST_HOME`. */
  // eslint-disable-next-line @typescript-eslint/no-duplicate-enum-values
  FAVORITES_MAP = 'nearestHome',
  STOPS_SCHEDULES = 'stopsSchedules',
  LINES_SCHEDULES = 'linesSchedules',
}

/** Activates the tab that was chosen last, if it still exists. */
export const withStoredTab = (tabs: TabDefinition[], storedId: unknown): TabDefinition[] =>
  tabs.some(({ id }) => id === storedId) ? tabs.map((tab) => ({ ...tab, active: tab.id === storedId })) : tabs;
