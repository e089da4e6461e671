/*
 * Two constant tab lists for looking through networks: in one, each tab carries an administrative
 * level, in the other a sort order taken from the API schema.
 */
import { Sort } from '@core/api/schema.generated';
import { createTab as tab } from '@core/design/tabs/tab-definition';

/** The ids are OpenStreetMap's administrative levels, by which networks are searched. */
export const NETWORK_LEVEL_TABS = [
  tab(8, 'networkPicker.tabs.urban', true, { disabled: false }),
  tab(6, 'networkPicker.tabs.department', false, { disabled: false }),
  tab(4, 'networkPicker.tabs.region', false, { disabled: false }),
];

export const NETWORK_SORT_TABS = [
  tab(Sort.DISTANCE_ASC, 'networkPicker.sort.distance', false),
  tab(Sort.ALPHA_ASC, 'networkPicker.sort.name', true),
];
