import type { Icon } from '@core/design/icons/icon';

/** One tab of a tab bar. */
export interface TabDefinition {
  id: string | number;
  /** Translation key, or a plain label; empty for a tab that shows its icon alone. */
  text: string;
  /** Translation key of the spoken name. */
  ariaLabel?: string;
  icon?: Icon | string | null;
  /** Whether the tab is chosen. Exactly one tab of a list is. */
  active: boolean;
  disabled?: boolean;
  /** A number, shown in a badge. */
  length?: number;
  /** Translation key of the search field that goes with the tab. */
  search?: string;
  /** Service category that a favourites tab stands for. */
  category?: string;
  isClickable?: boolean;
  withNameService?: boolean;
}

/** Creates a tab whose spoken name is its text. */
export const createTab = (
  id: TabDefinition['id'],
  text: string,
  active: boolean,
  more: Partial<TabDefinition> = {},
): TabDefinition => ({
  id,
  text,
  ariaLabel: text,
  active,
  ...more,
});

/** Returns the id of the chosen tab. */
export const activeId = (tabs: TabDefinition[]): TabDefinition['id'] | undefined => tabs.find(({ active }) => active)?.id;
