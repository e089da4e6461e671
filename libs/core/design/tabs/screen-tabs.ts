/*
 * Defines the constant tab lists of the app's tab bars, built with createTab except where a list
 * needs other fields. The lists are shared by all importers, so a changed choice belongs in a
 * copy, as withStoredTab makes it. The options object is spread last in createTab and can
 * therefore replace the spoken name taken from the text.
 */
import { Sort } from '@core/api/schema.generated';
import { MobilityType } from '@core/foundation/points-of-interest/mobility-type';
import { IconEnum } from '@core/design/icons/icon-enum';
import { createTab as tab, type TabDefinition } from './tab-definition';

const { FAC, FAR } = IconEnum;

/** First in the filters by category. */
export const ALL_TAB = tab('ALL', 'other.all', true, { category: 'ALL' });

/**
 * Neither tab is active, so activeId returns undefined until one is chosen. A stored 'Line' makes
 * withStoredTab activate the first; an unknown id leaves both inactive.
 */
export const SCHEDULE_TABS = [tab('Line', 'schedule.lines', false), tab('StopArea', 'schedule.stops', false)];

export const AUTH_TABS = [
  tab('login', 'account.auth.credentials.header.login.tab', true),
  tab('register', 'account.auth.credentials.header.register.tab', false),
];

export const FAVORITE_TABS = [
  tab('StopArea', 'other.stops', true, { search: 'favourite.searchStop' }),
  tab('Line', 'other.lines', false, { search: 'favourite.searchLine' }),
];

export const SHOP_TABS = [
  tab('buy', 'quenvo.core.shop.buy.title', true, { disabled: false }),
  tab('wallet', 'quenvo.core.shop.wallet.title', false, { disabled: false, withNameService: true }),
];

/** The shop's tabs while there is no network. */
export const VALIDATION_TABS = [tab('validate', 'tickets.validation.title', true, { disabled: false })];

export const NOTIFICATION_TABS = [
  tab('INFORMATION', 'notifications.info', true, { disabled: false }),
  tab('ACTIVITY', 'notifications.activity', false, { disabled: false, withNameService: true }),
];

/**
 * Written as plain objects instead of with createTab, so these tabs have no ariaLabel.
 */
export const NOTIFICATION_PERIOD_TABS: TabDefinition[] = [
  { id: 'all', text: 'other.all', isClickable: true, active: true },
  { id: 'current', text: 'notifications.current', isClickable: true, active: false },
  { id: 'future', text: 'notifications.future', isClickable: true, active: false },
];

/** The ids are administrative levels, with which networks are searched. */
export const NETWORK_LEVEL_TABS = [
  tab(8, 'networkPicker.tabs.urban', true, { disabled: false }),
  tab(6, 'networkPicker.tabs.department', false, { disabled: false }),
  tab(4, 'networkPicker.tabs.region', false, { disabled: false }),
];

/**
 * The ids are the sort orders themselves. Sorting by name is active at first, although distance
 * comes first in the bar.
 */
export const NETWORK_SORT_TABS = [
  tab(Sort.DISTANCE_ASC, 'networkPicker.sort.distance', false),
  tab(Sort.ALPHA_ASC, 'networkPicker.sort.name', true),
];

/** Filters of the favourites on the map; all but the first show their icon alone. */
export const MAP_FILTER_TABS = [
  tab('ALL', 'other.all', true),
  tab('StopArea', '', false, { ariaLabel: 'other.stop', icon: FAC.STOP_TAB }),
  tab(MobilityType.BICYCLE_RENTAL, '', false, { ariaLabel: 'other.vlsStation', icon: FAC.VELO }),
  tab(MobilityType.PARKING, '', false, { ariaLabel: 'other.parking', icon: FAR.faParking }),
  tab('POI', '', false, { ariaLabel: 'other.poi', icon: FAR.faMapPin }),
];

/**
 * The only tab is already active, so a tap on it in DsTabsComponent emits nothing.
 */
export const HELP_TABS = [tab('new', 'help.newRequest', true)];
