import { FAVORITE_TABS } from './screen-tabs';
import { withStoredTab } from './stored-tab';

it.each([
  ['Line', 'Line'],
  ['a-service-that-left', 'StopArea'],
  [undefined, 'StopArea'],
])('opens, with "%s" stored, the tab "%s"', (stored, opened) => {
  expect(withStoredTab(FAVORITE_TABS, stored).filter(({ active }) => active)).toMatchObject([{ id: opened }]);
  expect(FAVORITE_TABS[0].active).toBe(true);
});
