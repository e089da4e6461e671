/*
 * Tests the map page as a whole: the real page with its layer and planner services runs against a
 * fake map library, mocked fetch services and positions sent by hand. `setUp` creates the page and
 * returns helpers that play Ionic's part, because nothing else calls the page's lifecycle methods
 * here. A test typically sends a position, an answer or a map event, lets the fake clock run, and
 * then reads the resulting layers, camera moves or requests. Network, position and fetch mocks are
 * shared by all tests, so `beforeEach` puts them back first.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { provideTranslateService } from '@ngx-translate/core';
import { BehaviorSubject } from 'rxjs';
import { GATEWAY } from '@core/api/client/gateway.token';
import { DeparturesFetchService } from '@core/api/departures/departures-fetch.service';
import { JourneysFetchService } from '@core/api/journeys/journeys-fetch.service';
import { PoiFetchService } from '@core/api/poi/poi-fetch.service';
import { AddressMapSource, AddressMapType, type AddressMap } from '@core/foundation/addresses/address-map';
import { UserAddressesService } from '@core/foundation/addresses/user-addresses.service';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { provideTexts } from '@core/foundation/language/i18n.fixture';
import { ModalService } from '@core/foundation/modals/modal.service';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { aNetwork, provideNetwork } from '@core/foundation/network/network.fixture';
import { PoisStateService } from '@core/foundation/points-of-interest/pois-state.service';
import type { DevicePosition } from '@core/foundation/position/device-position';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { MapLibraryService } from '@core/map/canvas/map-library.service';
import { FakeMap, fakeLibrary } from '@core/map/canvas/map.fixture';
import type { Line } from '@core/schedules/timetable/line';
import { mapLink, type MapPageState } from './map-link';
import { MapQuenvoPage } from './map-quenvo.page';
import { PageMapService } from './layers/page-map.service';
import { PlannerModeService } from './planner-mode.service';

const bikes = { id: 'pedralo/bicycle_rental', source: 'pedralo', category: 'bicycle_rental', type: 'mobility', error: null };
/**
 * A signal, so that a test can switch the network between two visits of the same page.
 */
const currentNetwork = signal(aNetwork());
const stop = { id: 'gare', name: 'Gare', coord: [5.3, 47.01], type: AddressMapType.StopArea } as AddressMap;
/**
 * The page reads `value` at once to find where the map begins, and later positions arrive through
 * the stream. Null means that no position is known yet.
 */
const currentPosition = new BehaviorSubject<DevicePosition | null>(null);
const getMainDepartures = vi.fn();
const getPOIStationsInRectangle = vi.fn();
const getTrips = vi.fn();

/**
 * The latitude doubles as the timestamp, so positions at different latitudes also differ in time.
 */
const at = (latitude: number): DevicePosition => ({
  coords: { latitude, longitude: 5.3, accuracy: 0 },
  timestamp: latitude,
});
/**
 * Runs the timers due within 400 ms of fake time and lets promises resolve in between. Without it,
 * assertions would run before the map and the answers are there.
 */
const settle = () => vi.advanceTimersByTimeAsync(400);

function setUp() {
  const fixture = TestBed.createComponent(MapQuenvoPage);
  const page = fixture.componentInstance;
  const { injector } = fixture.debugElement;
  // The page provides these services itself, so they must come from its own injector to be the
  // instances that it uses.
  const [planner, { map, isItinerary, selectedAddress }] = [injector.get(PlannerModeService), injector.get(PageMapService)];
  const router = TestBed.inject(Router);
  // Opens the page as another screen would. The state has to be handed over before
  // `ionViewWillEnter`, which reads it to choose the start, the place and the planner.
  const enter = async (given: MapPageState = {}) => {
    await TestBed.inject(PagesService).open(mapLink, given);
    page.ionViewWillEnter();
    await settle();
  };
  // Navigates without `PagesService.open`, so there is no new opening and the page takes the visit
  // for a return.
  const comeBack = async () => {
    await router.navigateByUrl('/map-quenvo');
    page.ionViewWillEnter();
    await settle();
  };
  // Looks up the latest map at each call, because every visit and every reset makes a new one.
  const shown = () => [...FakeMap.last.layers.keys()];
  return { page, planner, map, isItinerary, selectedAddress, router, enter, comeBack, shown };
}

// The mocks get default answers: one stop, and no stations. `getTrips` gets none, so a test that
// chooses lines must supply its own.
beforeEach(() => {
  vi.useFakeTimers();
  currentPosition.next(null);
  currentNetwork.set(aNetwork());
  const stopAreas = { stopAreas: [stop] };
  getMainDepartures.mockReset().mockResolvedValue({ data: { network: { navitia: { stopAreas } } } });
  getPOIStationsInRectangle.mockReset().mockResolvedValue({});
  getTrips.mockReset();
  const geolocation = { currentPosition, watchPosition: async () => undefined };
  TestBed.configureTestingModule({
    providers: [
      provideRouter(['map-quenvo', 'schedules/detail-stop'].map((path) => ({ path, children: [] }))),
      provideTranslateService(),
      provideTexts(),
      { provide: GATEWAY, useValue: () => new Promise(() => undefined) },
      { provide: DeparturesFetchService, useValue: { getMainDepartures } },
      { provide: PoiFetchService, useValue: { getPOIStationsInRectangle } },
      { provide: JourneysFetchService, useValue: { getTrips } },
      { provide: EnvService, useValue: { getEnv: () => ({ mapboxConfig: {} }) } },
      provideNetwork(currentNetwork),
      { provide: GeolocationService, useValue: geolocation },
      { provide: MapLibraryService, useValue: fakeLibrary() },
      { provide: ToasterService, useValue: { enabled: vi.fn() } },
      { provide: AnalyticsService, useValue: { sendEvent: async () => undefined } },
      ...[ModalService, NavController, UserAddressesService].map((provide) => ({ provide, useValue: {} })),
    ],
  });
  // Has to follow `configureTestingModule`, since the first `inject` fixes the providers.
  TestBed.inject(PoisStateService).setState([{ ...bikes, active: true, marker: 'a.png', cluster: 'b.png' } as never]);
});
afterEach(() => void vi.useRealTimers());

it('shows the stops around the passenger once the position is known, and others after a walk', async () => {
  const { enter, shown } = setUp();
  await enter();
  expect(shown()).toEqual([]);
  currentPosition.next(at(47.02));
  await settle();
  expect([shown(), FakeMap.last.moves]).toEqual([['mobilities', 'current-location'], [{ center: [5.3, 47.02] }]]);
  // Both positions arrive before the clock runs, about 110 m and 1.1 km north of the first.
  // Together they cause one more request, which makes 2, while the camera stays where the first
  // position put it.
  currentPosition.next(at(47.021));
  currentPosition.next(at(47.03));
  await settle();
  expect([getMainDepartures.mock.calls.length, FakeMap.last.moves.length]).toEqual([2, 1]);
});

it('loads failed stops again when the map is moved, and reports the failure only once', async () => {
  const { enter, shown } = setUp();
  currentPosition.next(at(47.02));
  // Two failures are queued: one for the request on entering, one for the first move. The second
  // move gets the default answer.
  getMainDepartures.mockRejectedValueOnce(new Error('no network')).mockRejectedValueOnce(new Error('no network'));
  await enter();
  // Each list holds the layers expected besides the position after one more move: none after the
  // second failure, then the stops.
  for (const stops of [[], ['mobilities']]) {
    FakeMap.last.fire('moveend');
    await settle();
    expect(shown()).toEqual(expect.arrayContaining(['current-location', ...stops]));
  }
  expect(TestBed.inject(ToasterService).enabled).toHaveBeenCalledTimes(1);
});

it('centres the map on the passenger if the position arrives while the map is loading', async () => {
  // `enter` would wait until the map is loaded. Here the position must come after the start was
  // chosen without a centre, but before the map is ready.
  const { page } = setUp();
  page.ionViewWillEnter();
  currentPosition.next(at(47.02));
  await settle();
  expect(FakeMap.last.moves).toEqual([{ center: [5.3, 47.02] }]);
});

it('doesn’t centre the map once the passenger has moved it', async () => {
  const { enter } = setUp();
  await enter();
  // MapLibre sets `originalEvent` only on moves caused by the passenger's input, which tells them
  // from moves made by code.
  FakeMap.last.fire('movestart', { originalEvent: {} });
  currentPosition.next(at(47.02));
  await settle();
  expect(FakeMap.last.moves).toEqual([]);
});

it('opens with the planner if asked for, and at a return with the map around the passenger', async () => {
  const { page, enter, comeBack, isItinerary } = setUp();
  currentPosition.next(at(47.02));
  await enter({ isItinerary: true });
  expect(isItinerary()).toBe(true);
  // Leaving with the planner open stores no camera, so the return falls back to the passenger's
  // position instead of the view of the journey.
  page.ionViewDidLeave();
  await comeBack();
  expect(isItinerary()).toBe(false);
  expect(FakeMap.last.options).toMatchObject({ center: [5.3, 47.02] });
});

it('takes a chosen stop as the destination, but not a line, and shows the stops again afterwards', async () => {
  const { enter, planner, selectedAddress } = setUp();
  currentPosition.next(at(47.02));
  await enter();
  const addAddressToGo = vi.fn();
  for (const place of [{ type: AddressMapType.Line, name: 'Ligne A' } as AddressMap, stop]) {
    selectedAddress.set(place);
    await planner.toggleItinerary(true);
    // Stands in for the planner's panel, which appears only after the planner is opened. The
    // destination can be handed over only once it is set.
    planner.panel.set({ addAddressToGo, goOn: vi.fn(), chooseMode: vi.fn() });
    await settle();
    await planner.toggleItinerary(false);
  }
  expect(addAddressToGo.mock.calls).toEqual([[stop]]);
  // Stops are drawn at 0.2 while a place is selected, so 1 shows that the stop chosen before no
  // longer dims them.
  expect(FakeMap.last.paint.get('mobilities circle-opacity')).toBe(1);
});

it('doesn’t move the map when the passenger walks after planning a journey', async () => {
  const { enter, planner, map } = setUp();
  currentPosition.next(at(47.02));
  await enter();
  await planner.toggleItinerary(true);
  await map()?.resetAll();
  await planner.toggleItinerary(false);
  await settle();
  // Counted only now, so that moves made while planning don't matter.
  const moves = FakeMap.last.moves.length;
  currentPosition.next(at(47.021));
  await settle();
  expect(FakeMap.last.moves).toHaveLength(moves);
});

it('opens the page of the requested stop, and shows that stop on the map at a return', async () => {
  const { page, router, enter, comeBack, shown } = setUp();
  const data = { ...stop, source: AddressMapSource.HomeSwiper };
  // No position is sent in this test, so no stops are loaded and the selected place is the only
  // layer at the return.
  await enter({ type: AddressMapType.StopArea, data });
  expect(router.url).toBe('/schedules/detail-stop');
  page.ionViewDidLeave();
  await comeBack();
  expect([router.url, shown()]).toEqual(['/map-quenvo', ['item-selected']]);
});

it('creates a new map after a reset, and still follows the passenger', async () => {
  const { enter, shown } = setUp();
  await enter();
  const former = FakeMap.last;
  // `ionViewWillEnter` isn't called, as the page is already in front. The page notices the reset
  // through the router's events and begins anew by itself.
  await TestBed.inject(PagesService).open(mapLink, { reset: true });
  await settle();
  expect(FakeMap.last).not.toBe(former);
  currentPosition.next(at(47.02));
  await settle();
  expect(shown()).toEqual(['mobilities', 'current-location']);
});

describe('the stations on the map', () => {
  // Builds an answer from pairs of id and available bikes, each station with a capacity of 10.
  const answer = (...stations: [id: string, bikes: number][]) => {
    const pois = stations.map(([id, availableSlots]) => ({
      ...{ id, coord: [5.3, 47], poiCategory: bikes, data: { availableSlots, capacity: 10 } },
    }));
    return { data: { network: { navitia: { area: { pois } } } } };
  };
  const drawn = () => {
    const { features } = FakeMap.last.sources.get(bikes.id)?.data as { features: { properties: object }[] };
    return features.map(({ properties }) => properties);
  };
  const move = async () => {
    FakeMap.last.fire('moveend');
    await settle();
  };
  // Whether the last request left out an area that was loaded before.
  const isExcluding = () => 'swCornerCoordExclude' in getPOIStationsInRectangle.mock.lastCall![0].rectangle;

  it('keep those loaded before with their latest counts, and load only new areas', async () => {
    const { enter } = setUp();
    getPOIStationsInRectangle.mockResolvedValueOnce(answer(['1', 5], ['2', 5]));
    await enter();
    getPOIStationsInRectangle.mockResolvedValueOnce(answer(['1', 0]));
    await move();
    // Station 1 had 5 bikes and now has 0, which is drawn as -1 rather than 0. Station 2 is
    // missing from the second answer but is kept, with 5 of 10 as 50.
    expect(drawn()).toMatchObject([
      { id: '1', percentCapacity: -1 },
      { id: '2', percentCapacity: 50 },
    ]);
    expect(isExcluding()).toBe(true);
  });

  // No service is called `menu`, so the active ones stay. `citiz` is shown although it is
  // inactive, because the link asks for it.
  it.each([
    ['menu', ['pedralo']],
    ['pedralo', ['pedralo']],
    ['citiz', ['citiz']],
  ])('are those of the requested service if it has any: %s', async (service, sources) => {
    const { enter } = setUp();
    const cars = { ...bikes, id: 'citiz/car', source: 'citiz', active: false };
    TestBed.inject(PoisStateService).setState([{ ...bikes, active: true }, cars] as never[]);
    await enter({ service });
    expect(getPOIStationsInRectangle.mock.lastCall![0].sources).toEqual(sources);
  });

  it('update the count of bikes in the open panel, and remove it once it is outdated', async () => {
    vi.spyOn(console, 'error').mockReturnValue();
    const { enter, selectedAddress } = setUp();
    getPOIStationsInRectangle.mockResolvedValueOnce(answer(['1', 5]));
    await enter();
    selectedAddress.set({ id: '1', type: AddressMapType.POI, data: { availableSlots: 5 } } as never);
    const left = () => (selectedAddress()?.data as { availableSlots?: number }).availableSlots;
    getPOIStationsInRectangle.mockResolvedValueOnce(answer(['1', 2]));
    await move();
    expect(left()).toBe(2);
    // Fails from here on. The first failed move keeps the count of 2, which is still recent.
    getPOIStationsInRectangle.mockRejectedValue(new Error('no network'));
    await move();
    expect(left()).toBe(2);
    // Puts the clock an hour ahead without running timers, so the count is outdated when the next
    // request fails.
    vi.setSystemTime(Date.now() + 3_600_000);
    await move();
    expect(left()).toBeNull();
  });

  it('are all loaded again after a failure', async () => {
    vi.spyOn(console, 'error').mockReturnValue();
    const { enter } = setUp();
    getPOIStationsInRectangle.mockRejectedValueOnce(new Error('no network'));
    await enter();
    await move();
    // A failed area doesn't count as loaded, so the next request must not leave it out.
    expect(isExcluding()).toBe(false);
  });
});

it('draws the chosen lines, loads each once, and draws them again at the next visit on the same network', async () => {
  const { page, enter, shown } = setUp();
  await enter();
  const aLine = (id: string) => ({ id }) as Line;
  const choose = (...ids: string[]) => page.filterInteractiveMap(ids.map(aLine));
  // Holds back each answer until the test releases it, which lets lines arrive in a chosen order.
  const waiting: Record<string, () => void> = {};
  getTrips.mockImplementation(({ line: id }: { line: string }) => {
    const line = { id, color: '000000', commercialMode: { id: 'BUS' } };
    const shape = { geojson: { coordinates: [stop.coord] } };
    const trips = { routes: [{ line }], shapes: [shape], stops: [], trips: [{}] };
    return new Promise((done) => (waiting[id] = () => done({ data: { network: { navitia: { trips } } } })));
  });
  void choose('1', '2');
  // Works without waiting only because `filterInteractiveMap` requests the lines before its first
  // pause.
  waiting['1']();
  await settle();
  void choose('1', '3');
  waiting['3']();
  waiting['2']();
  await settle();
  expect(shown()).toEqual(['1', '3', 'stops_1', 'stops_3']);
  expect(getTrips).toHaveBeenCalledTimes(3);

  page.ionViewDidLeave();
  await enter();
  expect([shown(), getTrips.mock.calls.length]).toEqual([['1', '3', 'stops_1', 'stops_3'], 3]);
  page.ionViewDidLeave();
  // Chosen lines belong to one network, so another one starts with an empty map.
  currentNetwork.set(aNetwork({ id: 'aubrane' }));
  await enter();
  expect(shown()).toEqual([]);
});

it('opens the planner’s search for a link that asks for it, but not at a return', async () => {
  const { page, planner, router } = setUp();
  // Uses the router because `isIti` is read from the URL, where its presence alone counts. The
  // second call is a return, which skips whatever the page was opened for.
  const begin = async () => {
    await router.navigateByUrl('/map-quenvo?isIti=true');
    page.ionViewWillEnter();
    await settle();
    return planner.isFocus();
  };
  expect(await begin()).toBe(true);
  page.ionViewDidLeave();
  expect(await begin()).toBe(false);
});
