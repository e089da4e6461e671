import { createTab } from '@core/design/tabs/tab-definition';
import { closeToWheelchairs, createModeTabs, initTabs, pickTab, readModeFilter, readModes } from './mode-filter';

const tabs = initTabs(['BUS', 'ALL', 'TRAMWAY', 'BIKE', 'geovelo'].map((id) => createTab(id, '', false)));
const tap = (ids: string[]) => ids.reduce(pickTab, tabs);

it.each([
  [[], []],
  [
    ['BUS', 'TRAMWAY'],
    ['BUS', 'TRAMWAY'],
  ],
  [['BUS', 'TRAMWAY', 'BUS'], ['TRAMWAY']],
  [['BUS', 'BUS'], ['BUS']],
  [['BUS', 'geovelo'], ['geovelo']],
  [['geovelo', 'geovelo'], []],
  [['geovelo', 'BUS'], ['BUS']],
  [['BUS', 'ALL'], []],
])('filters journeys, after taps on %j, by the modes %j', (ids, filter) => expect(readModeFilter(tap(ids))).toEqual(filter));

it.each([
  [['BIKE'], []],
  [['BIKE', 'BUS'], ['BUS']],
])('filters journeys for a wheelchair, after taps on %j, by the modes %j', (ids, filter) => {
  const open = closeToWheelchairs(tap(ids), true);
  expect(readModeFilter(open)).toEqual(filter);
  expect(closeToWheelchairs(open, false).some(({ disabled }) => disabled)).toBe(false);
});

it.each([
  [[], [], true],
  [['BUS'], ['BUS'], false],
  [['bicycle_rental', 'BUS'], ['BUS'], true],
  [['bicycle_rental'], ['BIKE'], true],
])('sends the filter %j as the modes %j, with shared bikes: %s', (filter, modes, allowBss) =>
  expect(readModes(filter)).toEqual({ modes, allowBss }),
);

it('lists the tab "all" first, then the network’s modes, and other planners last', () => {
  const mode = (source: string, position: number) => ({ type: 'CommercialModeEntity', label: source, source, position });
  const place = (label: string, position: number) => ({ type: 'PoiCategory', label, source: 'pedralo', position });
  const filters = [place('bicycle_rental', 9), mode('TRAMWAY', 2), place('parking', 1), mode('SLED', 0)];
  const configured = [createTab('geovelo', '', false), createTab('ALL', 'other.all', true)];
  const offered = createModeTabs(filters, { configured, bypassVlsFilters: false });
  expect(offered.map(({ id }) => id)).toEqual(['ALL', 'SLED', 'TRAMWAY', 'BIKE', 'geovelo']);
  expect(offered.map(({ icon }) => !!icon)).toEqual([false, false, true, true, false]);
});
