/*
 * Checks that withStoredTab activates a stored tab, falls back to the default for an unknown or
 * missing id, and leaves the given list unchanged.
 */
import { withStoredTab } from './stored-tab';
import { createTab } from './tab-definition';

const TABS = [createTab('StopArea', 'stops', true), createTab('Line', 'lines', false)];

it.each([
  ['Line', 'Line'],
  ['a-service-that-left', 'StopArea'],
  [undefined, 'StopArea'],
])('opens the stored tab, or else the default one: "%s" opens "%s"', (stored, opened) => {
  expect(withStoredTab(TABS, stored).filter(({ active }) => active)).toMatchObject([{ id: opened }]);
  expect(TABS[0].active).toBe(true);
});
