import { inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import type { AddressMap } from '@core/foundation/addresses/address-map';
import { provideNetwork } from '@core/foundation/network/network.fixture';
import type { PoiCategoryConfig } from '@core/foundation/points-of-interest/poi-category-config';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import { gaugeSuffix } from './gauge-picture';
import { MapLibraryService } from './map-library.service';
import { FakeMap, fakeLibrary } from './map.fixture';
import { QuenvoMapComponent } from './quenvo-map.component';

const getStyle = vi.fn();

async function open() {
  const isReady = vi.fn();
  const fixture = TestBed.createComponent(QuenvoMapComponent, { bindings: [inputBinding('mapId', () => 'map')] });
  fixture.componentInstance.mapIsInit.subscribe(isReady);
  const host = fixture.nativeElement as HTMLElement;
  await vi.advanceTimersByTimeAsync(300);
  return { component: fixture.componentInstance, host, isReady };
}

beforeEach(() => {
  vi.useFakeTimers();
  getStyle.mockReset().mockResolvedValue({});
  TestBed.configureTestingModule({
    providers: [
      provideTranslateService(),
      { provide: MapLibraryService, useValue: fakeLibrary(getStyle) },
      provideNetwork(),
      { provide: GeolocationService, useValue: { currentPosition: { value: null } } },
    ],
  });
});
afterEach(() => void vi.useRealTimers());

it('tells when its ground can’t be had, and tries again', async () => {
  getStyle.mockRejectedValueOnce(new Error('no network'));
  const { host, isReady } = await open();
  expect([host.textContent?.includes('interactiveMap.notLoaded'), isReady.mock.calls.length]).toEqual([true, 0]);
  host.querySelector<HTMLElement>('app-no-data button')?.click();
  await vi.advanceTimersByTimeAsync(300);
  expect([host.querySelector('app-no-data'), isReady.mock.calls.length]).toEqual([null, 1]);
});

it.each([
  [-1, '_0'],
  [0, '_25'],
  [33, '_50'],
  [66, '_75'],
  [99, '_75'],
  [100, '_100'],
])('draws a station that is %i %% full with the ring %s', (percent, suffix) => expect(gaugeSuffix(percent)).toBe(suffix));

describe('groups of points', () => {
  const parking = 'open-street-map/parking';
  const stations = [{ id: '1', coord: [5, 47], poiCategory: {} }] as unknown as AddressMap[];
  const type = { marker: 'marker.png', cluster: 'cluster.png' } as PoiCategoryConfig;
  const shown = () => [...FakeMap.last.layers.keys()];

  it('removes one group, not another whose name begins alike', async () => {
    const { component } = await open();
    await component.addClusters(stations, parking, true, 1, type);
    await component.addClusters(stations, `${parking}_pmr`, true, 1, type);
    component.removeCluster(parking);
    await vi.advanceTimersByTimeAsync(300);
    expect(shown()).toEqual(['_point', '_clusters', '_cluster-count'].map((layer) => `${parking}_pmr${layer}`));
    expect([...FakeMap.last.sources.keys()]).toEqual([`${parking}_pmr`]);
  });

  it('keeps a group that is drawn again at once, and leaves out one whose picture comes after it was removed', async () => {
    const { component } = await open();
    await component.addClusters(stations, parking, true, 1, type);
    component.removeCluster(parking);
    await component.addClusters(stations, parking, true, 1, type);
    await vi.advanceTimersByTimeAsync(300);
    expect(shown()).toHaveLength(3);

    const late = component.addPoiInterest(stations, 'open-street-map/cafe', true, 1, type);
    component.removeCluster('open-street-map/cafe');
    await late;
    await vi.advanceTimersByTimeAsync(300);
    expect(shown()).toHaveLength(3);
  });

  it('draws a group whose picture got lost as soon as it can be had', async () => {
    const { component } = await open();
    const load = vi.spyOn(FakeMap.last, 'loadImage').mockRejectedValue(new Error('no network'));
    await component.addClusters(stations, parking, true, 1, type);
    expect(shown()).toEqual([]);
    load.mockRestore();
    await component.addClusters(stations, parking, true, 1, type);
    expect(shown()).toHaveLength(3);
  });
});

it('draws what was chosen last, also when the picture of a former choice comes later', async () => {
  const { component } = await open();
  const late = component.addItem({ coord: [1, 1] }, 'item-selected', 1, '', '', 6, 0, 'late.png', { layout: {} });
  await component.resetLayers('item-selected');
  await component.addItem({ coord: [2, 2] }, 'item-selected');
  await late;
  expect(FakeMap.last.sources.get('item-selected')).toMatchObject({ data: { geometry: { coordinates: [2, 2] } } });
});

it('leaves out of a question what the last one brought, for a minute', async () => {
  const { component } = await open();
  const excluded = () => component.getMapBounds(true)?.swCornerCoordExclude;
  expect(excluded()).toBeUndefined();
  FakeMap.last.box.west = 5.5;
  expect(component.getMapBounds()).not.toHaveProperty('swCornerCoordExclude');
  await vi.advanceTimersByTimeAsync(40_000);
  expect(excluded()).toEqual([5, 47]);
  // Part of the last box was loaded more than a minute ago, so none of it is left out.
  await vi.advanceTimersByTimeAsync(30_000);
  expect(excluded()).toBeUndefined();
});

it.each([
  ['here', 47.1, [5.3, 47.1]],
  ['a country away', 43, [5, 47]],
])('shows the passenger, or the network to whoever is %s', async (_, latitude, center) => {
  const { component } = await open();
  component.centerToLocation({ coords: { longitude: 5.3, latitude, accuracy: 10 }, timestamp: 0 });
  expect(FakeMap.last.moves).toEqual([{ center }]);
});

it('gives back what a finger meant: the topmost point, else the nearest one, and opens a cluster', async () => {
  const { component } = await open();
  const tapped = vi.fn();
  const feature = (id: string, x: number, properties = {}) => ({ layer: { id }, properties, geometry: { coordinates: [x, 0] } });
  const [ground, stop, far] = [feature('streets', 0), feature('mobilities', 12), feature('mobilities', 18)];
  component.clickMap(['mobilities'], tapped);
  const tap = async (under: object[], around: object[] = under) => {
    Object.assign(FakeMap.last, { under, around });
    FakeMap.last.fire('click', { point: { x: 0, y: 0 } });
    await vi.advanceTimersByTimeAsync(0);
  };
  await tap([ground, stop, far]);
  await tap([ground], [far, ground, stop]);
  await tap([ground]);
  expect(tapped.mock.calls).toEqual([[stop], [stop], [null]]);
  await component.addItem([], 'bikes');
  await tap([{ ...feature('bikes_cluster-count', 3, { cluster_id: 7 }), source: 'bikes' }, stop]);
  expect([tapped.mock.calls.length, FakeMap.last.moves]).toEqual([3, [{ center: [3, 0], zoom: 15 }]]);
});

it('brings a chosen line to the top with its stops and vehicles, and dims the others', async () => {
  const { component } = await open();
  for (const id of ['stops_1', 'bus_1_0', 'bus_12_0', 'stops_12']) await component.addItem([], id);
  component.setLinesOpacity(false, [{ id: '1' }, { id: '12' }], { id: '1' });
  expect([...FakeMap.last.layers.keys()]).toEqual(['bus_12_0', 'stops_12', 'stops_1', 'bus_1_0']);
  expect(['1', '12'].map((id) => FakeMap.last.paint.get(`stops_${id} circle-opacity`))).toEqual([1, 0.1]);
});
