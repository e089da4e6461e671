/*
 * Tests the map component as a whole on a `FakeMap`, from its start and retry to groups, single
 * places, taps and line opacity. `open` creates the component and lets the clock run until the map
 * is ready; the tests then call its methods and compare what `FakeMap.last` holds. Timers are
 * fake, so a delay passes only when a test advances the clock.
 */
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
  // Longer than the 250 ms for which `create` holds back the map to let the page arrive.
  await vi.advanceTimersByTimeAsync(300);
  return { component: fixture.componentInstance, host, isReady };
}

beforeEach(() => {
  vi.useFakeTimers();
  // The reset also drops a single rejection that an earlier test may have left unused.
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

it('shows a failure if the map’s style can’t be loaded, and offers a retry', async () => {
  // Only the first call fails. The retry gets the empty style set in `beforeEach`, so it can
  // succeed.
  getStyle.mockRejectedValueOnce(new Error('no network'));
  const { host, isReady } = await open();
  expect([host.textContent?.includes('interactiveMap.notLoaded'), isReady.mock.calls.length]).toEqual([true, 0]);
  host.querySelector<HTMLElement>('app-no-data button')?.click();
  await vi.advanceTimersByTimeAsync(300);
  expect([host.querySelector('app-no-data'), isReady.mock.calls.length]).toEqual([null, 1]);
});

// The rows lie at the edges of the steps: 0 already gets "_25", while "_0" is for a value below
// zero, here -1. 99 still shares its picture with 66, and 100 gets the full one.
it.each([
  [-1, '_0'],
  [0, '_25'],
  [33, '_50'],
  [66, '_75'],
  [99, '_75'],
  [100, '_100'],
])('draws a station that is %i percent full with the gauge "%s"', (percent, suffix) => expect(gaugeSuffix(percent)).toBe(suffix));

describe('groups of places on the map', () => {
  const parking = 'open-street-map/parking';
  const stations = [{ id: '1', coord: [5, 47], poiCategory: {} }] as unknown as AddressMap[];
  const type = { marker: 'marker.png', cluster: 'cluster.png' } as PoiCategoryConfig;
  const shown = () => [...FakeMap.last.layers.keys()];

  // The id of the first group is the beginning of the second's, so removing every layer that
  // begins with it would take both.
  it('are removed without another group whose name begins in the same way', async () => {
    const { component } = await open();
    await component.addClusters(stations, parking, true, 1, type);
    await component.addClusters(stations, `${parking}_pmr`, true, 1, type);
    component.removeCluster(parking);
    // Sources leave 250 ms after their layers, so the check has to wait longer than that.
    await vi.advanceTimersByTimeAsync(300);
    expect(shown()).toEqual(['_point', '_clusters', '_cluster-count'].map((layer) => `${parking}_pmr${layer}`));
    expect([...FakeMap.last.sources.keys()]).toEqual([`${parking}_pmr`]);
  });

  it('stay if drawn again right after their removal, and don’t appear if their picture comes too late', async () => {
    const { component } = await open();
    await component.addClusters(stations, parking, true, 1, type);
    component.removeCluster(parking);
    // Comes within those 250 ms, so the source has to survive although its removal was already
    // planned.
    await component.addClusters(stations, parking, true, 1, type);
    await vi.advanceTimersByTimeAsync(300);
    expect(shown()).toHaveLength(3);

    // Not awaited, so that the removal happens while the drawing is still under way. The three
    // layers counted at the end are those of the parking group.
    const late = component.addPoiInterest(stations, 'open-street-map/cafe', true, 1, type);
    component.removeCluster('open-street-map/cafe');
    await late;
    await vi.advanceTimersByTimeAsync(300);
    expect(shown()).toHaveLength(3);
  });

  it('are drawn at the next try if their picture couldn’t be loaded', async () => {
    const { component } = await open();
    // Fails at each call until `mockRestore`. `addClusters` must still resolve, and must not
    // remember the failure.
    const load = vi.spyOn(FakeMap.last, 'loadImage').mockRejectedValue(new Error('no network'));
    await component.addClusters(stations, parking, true, 1, type);
    expect(shown()).toEqual([]);
    load.mockRestore();
    await component.addClusters(stations, parking, true, 1, type);
    expect(shown()).toHaveLength(3);
  });
});

it('draws the place chosen last, even if the picture of a former one arrives later', async () => {
  const { component } = await open();
  // Starts a drawing that has to wait for its picture. It is awaited only after the second place
  // is drawn, and by then must have been given up, or [1, 1] would replace [2, 2].
  const late = component.addItem({ coord: [1, 1] }, 'item-selected', 1, '', '', 6, 0, 'late.png', { layout: {} });
  await component.resetLayers('item-selected');
  await component.addItem({ coord: [2, 2] }, 'item-selected');
  await late;
  expect(FakeMap.last.sources.get('item-selected')).toMatchObject({ data: { geometry: { coordinates: [2, 2] } } });
});

it('excludes the area loaded within the last minute from the next request', async () => {
  const { component } = await open();
  // Each call with `true` counts as a request, so it also changes what the next one leaves out.
  const excluded = () => component.getMapBounds(true)?.swCornerCoordExclude;
  expect(excluded()).toBeUndefined();
  // Moves the view, so that the former corner [5, 47] can be told from the present one, [5.5, 47].
  FakeMap.last.box.west = 5.5;
  expect(component.getMapBounds()).not.toHaveProperty('swCornerCoordExclude');
  await vi.advanceTimersByTimeAsync(40_000);
  expect(excluded()).toEqual([5, 47]);
  // Part of the last box was loaded more than a minute ago, so none of it is left out.
  await vi.advanceTimersByTimeAsync(30_000);
  expect(excluded()).toBeUndefined();
});

// Only the latitude differs. At 47.1 the passenger's own position is the centre, at 43 it is [5,
// 47].
it.each([
  ['near the network', 47.1, [5.3, 47.1]],
  ['far away', 43, [5, 47]],
])('centres the map on the passenger or on the network if the passenger is %s', async (_, latitude, center) => {
  const { component } = await open();
  component.centerToLocation({ coords: { longitude: 5.3, latitude, accuracy: 10 }, timestamp: 0 });
  expect(FakeMap.last.moves).toEqual([{ center }]);
});

it('reports the tapped or the nearest place on the map, and zooms into a cluster', async () => {
  const { component } = await open();
  const tapped = vi.fn();
  // The x coordinate is also the distance in pixels from the tap, which is made at (0, 0).
  const feature = (id: string, x: number, properties = {}) => ({ layer: { id }, properties, geometry: { coordinates: [x, 0] } });
  const [ground, stop, far] = [feature('streets', 0), feature('mobilities', 12), feature('mobilities', 18)];
  component.clickMap(['mobilities'], tapped);
  const tap = async (under: object[], around: object[] = under) => {
    Object.assign(FakeMap.last, { under, around });
    FakeMap.last.fire('click', { point: { x: 0, y: 0 } });
    // Lets promises settle that the click has started, such as the question for a cluster's zoom.
    await vi.advanceTimersByTimeAsync(0);
  };
  // Both places are under the finger, so the upper one counts. The ground lies above them, but its
  // layer isn't among those asked for.
  await tap([ground, stop, far]);
  // Only ground is under the finger, so the surroundings decide by distance: 12 pixels win against
  // 18, although the farther place is listed first.
  await tap([ground], [far, ground, stop]);
  await tap([ground]);
  expect(tapped.mock.calls).toEqual([[stop], [stop], [null]]);
  await component.addItem([], 'bikes');
  // The cluster lies above the stop, so the tap moves the camera to zoom 15, which the fake source
  // names, and `tapped` stays at three calls.
  await tap([{ ...feature('bikes_cluster-count', 3, { cluster_id: 7 }), source: 'bikes' }, stop]);
  expect([tapped.mock.calls.length, FakeMap.last.moves]).toEqual([3, [{ center: [3, 0], zoom: 15 }]]);
});

it('draws the chosen line above the others with its stops and vehicles, and dims those', async () => {
  const { component } = await open();
  // The ids are chosen so that "1" is also the beginning of "12", and the layers of both lines are
  // mixed.
  for (const id of ['stops_1', 'bus_1_0', 'bus_12_0', 'stops_12']) await component.addItem([], id);
  component.setLinesOpacity(false, [{ id: '1' }, { id: '12' }], { id: '1' });
  expect([...FakeMap.last.layers.keys()]).toEqual(['bus_12_0', 'stops_12', 'stops_1', 'bus_1_0']);
  expect(['1', '12'].map((id) => FakeMap.last.paint.get(`stops_${id} circle-opacity`))).toEqual([1, 0.1]);
});
