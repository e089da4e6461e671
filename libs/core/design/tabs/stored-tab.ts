import type { TabDefinition } from './tab-definition';

/** Where screens remember their last chosen tab, in the record of the local database under TABS. */
export enum TabStorageKey {
  FAVORITES_HOME = 'favoritesHome',
  NEAREST_HOME = 'nearestHome',
  /** Shared with the tab above. */
  // eslint-disable-next-line @typescript-eslint/no-duplicate-enum-values
  FAVORITES_MAP = 'nearestHome',
  STOPS_SCHEDULES = 'stopsSchedules',
  LINES_SCHEDULES = 'linesSchedules',
}

/** Opens the tab that was chosen last, when it still exists. */
export const withStoredTab = (tabs: TabDefinition[], storedId: unknown): TabDefinition[] =>
  tabs.some(({ id }) => id === storedId) ? tabs.map((tab) => ({ ...tab, active: tab.id === storedId })) : tabs;
