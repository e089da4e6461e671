/*
 * Tests the nearby cards through the rendered page, with the position, the loading of elements and
 * the stored surroundings replaced by mocks. Each test prepares the mocks, calls `open`, and then
 * moves the fake clock with `settle`, which also lets pending promises finish. Time passes only in
 * this way, so the refreshes every 30 seconds and the age limits can be checked exactly. The
 * network and the position are live sources that a test can change while the component is open.
 */
import { inputBinding, signal, type WritableSignal } from '@angular/core';
import { DeferBlockBehavior, TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { BehaviorSubject } from 'rxjs';
import { TabMemoryService } from '@core/design/tabs/tab-memory.service';
import { provideTexts } from '@core/foundation/language/i18n.fixture';
import { PagesService } from '@core/foundation/navigation/pages.service';
import type { Network } from '@core/foundation/network/network';
import { aNetwork, provideNetwork } from '@core/foundation/network/network.fixture';
import type { DevicePosition } from '@core/foundation/position/device-position';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import { HomeCardLinkService } from '@core/home/cards/home-card-link.service';
import { aDeparture, aStop } from '@core/home/cards/home-element.fixture';
import { LastSeenService } from '@core/home/home-page/last-seen.service';
import { NearbyElementsService } from './nearby-elements.service';
import { SwiperHomeComponent } from './swiper-home.component';

/** A position this many metres north of the first one. */
const at = (metres: number): DevicePosition => ({
  coords: { longitude: 5, latitude: 47 + metres / 111_195, accuracy: 10 },
  timestamp: 0,
});
/**
 * The name also serves as the id, so that a test can recognise a stop by either.
 */
const stops = (...names: string[]) => names.map((name) => aStop({ id: name, name, departures: [aDeparture(20)] }));

const find = vi.fn();
const getCurrentPosition = vi.fn();
const keep = vi.fn();
const openOnMap = vi.fn();
let currentPosition: BehaviorSubject<DevicePosition | null>;
/**
 * What the stored surroundings return. The mock ignores the age limit passed to it, so the
 * component's own check of the age is what gets tested.
 */
let seen: unknown;
let network: WritableSignal<Network>;

/**
 * Call it after the mocks are prepared, as the first load already runs in here.
 */
async function open() {
  const inScreen = signal(true);
  const fixture = TestBed.createComponent(SwiperHomeComponent, { bindings: [inputBinding('inScreen', inScreen)] });
  const host = fixture.nativeElement as HTMLElement;
  const settle = (ms = 50) => vi.advanceTimersByTimeAsync(ms);
  await settle();
  const names = () => [...host.querySelectorAll('app-carding-swiper-home h3')].map((name) => name.textContent);
  // Undefined as long as no message is shown, which covers both cards and skeletons.
  const problem = () => host.querySelector('app-no-data h2')?.textContent.trim();
  const press = async (selector: string) => {
    host.querySelector<HTMLElement>(selector)?.click();
    await settle();
  };
  return { host, inScreen, settle, names, problem, press };
}

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-03-18T10:00:00') });
  // The mocks are shared by all tests; without the reset, answers and call counts would carry
  // over.
  for (const mock of [find, getCurrentPosition, keep, openOnMap]) mock.mockReset();
  currentPosition = new BehaviorSubject<DevicePosition | null>(at(0));
  seen = undefined;
  // Two modes besides the tab for all: the tabs are shown only if there are more than two.
  const modes = ['BUS', 'TRAMWAY'].map((id, position) => ({ id, name: id, position }));
  network = signal(aNetwork({ navitia: { coverageId: '', datasetId: null, commercialModes: modes } as never }));
  TestBed.configureTestingModule({
    deferBlockBehavior: DeferBlockBehavior.Manual,
    providers: [
      provideTranslateService(),
      provideTexts(),
      provideNetwork(network),
      { provide: GeolocationService, useValue: { currentPosition, getCurrentPosition, getIfGPSisAvailable: async () => true } },
      { provide: NearbyElementsService, useValue: { find } },
      { provide: LastSeenService, useValue: { keep, get: () => seen } },
      { provide: HomeCardLinkService, useValue: { openOnMap } },
      { provide: PagesService, useValue: {} },
      { provide: TabMemoryService, useValue: { store: async () => undefined } },
    ],
  });
});
afterEach(() => void vi.useRealTimers());

it('refreshes the nearby departures regularly and after 50 m, keeps the old ones meanwhile, and pauses while hidden', async () => {
  find.mockResolvedValue(stops('Gare'));
  const { inScreen, settle, names, problem } = await open();
  // 49 m from the place of the first load is too little for a new one; 51 m, further down, is
  // enough.
  currentPosition.next(at(49));
  await settle();
  expect([names(), find.mock.calls.length]).toEqual([['Arrêt Gare'], 1]);

  // A failed load must neither remove the cards nor show a message while the old result is recent
  // enough.
  find.mockResolvedValue(null);
  currentPosition.next(at(51));
  await settle();
  expect([names(), problem(), find.mock.calls.length]).toEqual([['Arrêt Gare'], undefined, 2]);
  find.mockResolvedValue(stops('Port'));
  await settle(30_000);
  expect([names(), find.mock.calls.length]).toEqual([['Arrêt Port'], 3]);

  inScreen.set(false);
  currentPosition.next(at(900));
  // Twice the refresh interval and 900 m away: either would cause a load if the page were in view.
  await settle(60_000);
  expect(find.mock.calls.length).toBe(3);
  inScreen.set(true);
  await settle();
  // On the return, the load uses the position reached meanwhile, not the one from before the
  // pause.
  expect(find.mock.lastCall?.[1]).toEqual(at(900));
});

it('shows whether the position, the connection or departures are missing, and offers a retry', async () => {
  currentPosition.next(null);
  getCurrentPosition.mockResolvedValue(null);
  const { problem, press, names } = await open();
  expect(problem()).toBe('widget.noPosition');
  // The new position arrives through `currentPosition`; the promise itself resolves to undefined.
  getCurrentPosition.mockImplementation(async () => currentPosition.next(at(0)));
  find.mockResolvedValue(null);
  await press('app-no-data button');
  expect(problem()).toBe('schedule.notLoaded');
  // An empty list is an answer, so the message differs from the one for null.
  find.mockResolvedValue([]);
  await press('app-no-data button');
  expect(problem()).toBe('widget.nearestEmpty');
  expect(names()).toEqual([]);
});

it('shows loading instead of an old failure when the app returns the next morning', async () => {
  // The first load succeeds, the second fails, and all later ones stay pending, which keeps the
  // component loading.
  find
    .mockResolvedValueOnce(stops('Gare'))
    .mockResolvedValueOnce(null)
    .mockReturnValue(new Promise(() => undefined));
  const { names, problem, settle } = await open();
  await settle(30_000);
  // The failure after 30 seconds is hidden by the cards, which are still recent.
  expect([names(), find.mock.calls.length]).toEqual([['Arrêt Gare'], 2]);
  // 21 hours later the cards are past the limit of ten minutes. Without them the old failure would
  // show, were it not for the new load.
  vi.setSystemTime('2026-03-19T07:00:00');
  document.dispatchEvent(new Event('visibilitychange'));
  await settle();
  expect([names(), problem(), find.mock.calls.length > 2]).toEqual([[], undefined, true]);
});

it('shows that the position is unknown if the phone’s question stays unanswered for ten seconds', async () => {
  currentPosition.next(null);
  // A promise that doesn't settle stands for a permission prompt that nobody answers.
  getCurrentPosition.mockReturnValue(new Promise(() => undefined));
  const { problem, settle } = await open();
  expect(problem()).toBeUndefined();
  await settle(10_000);
  expect(problem()).toBe('widget.noPosition');
});

it('shows the last nearby stops without times at the start, for up to ten minutes', async () => {
  find.mockReturnValue(new Promise(() => undefined));
  // This departure is over, but the one at Gare isn't. The card therefore stays: skeletons replace
  // the cards only when all departures have left.
  const left = aStop({ id: 'Port', name: 'Port', departures: [aDeparture(-2)] });
  // 550 seconds old, so still under the limit of 600. The 60 seconds at the end of the test bring
  // it to 610, and the cards disappear.
  seen = { at: Date.now() - 550_000, elements: [left, ...stops('Gare')] };
  const { host, names, settle } = await open();
  expect(names()).toEqual(['Arrêt Port', 'Arrêt Gare']);
  // Older than a minute with a load pending, the departures count as old, so no times may appear.
  expect(host.querySelector('app-carding-swiper-home')?.textContent).not.toMatch(/min|notLoaded/);
  await settle(60_000);
  expect(names()).toEqual([]);
});

it('opens the stop in view from the small map, also after the order has changed', async () => {
  find.mockResolvedValue(stops('Gare', 'Port'));
  const { host, press, settle } = await open();
  // The second bullet shows that both cards are there before the order changes.
  const [, second] = host.querySelectorAll<HTMLElement>('.bullets button');
  expect(second).toBeDefined();
  await press('.over');
  // The service that opens the map is imported on the first click, which advancing the fake clock
  // alone may not complete.
  await vi.dynamicImportSettled();
  expect(openOnMap).toHaveBeenLastCalledWith(expect.objectContaining({ id: 'Gare' }));
  find.mockResolvedValue(stops('Port', 'Gare'));
  await settle(30_000);
  await press('.over');
  // The carousel still stands at the first card, which is now Port, so the click has to follow the
  // new list.
  expect(openOnMap).toHaveBeenLastCalledWith(expect.objectContaining({ id: 'Port' }));
});

it('keeps the chosen mode when the network is reloaded, and resets it on another network', async () => {
  find.mockResolvedValue(stops('Gare'));
  const { press, settle } = await open();
  const asked = () => (find.mock.lastCall?.[0] as { id: string }).id;
  // The second tab is BUS, after the tab for all.
  await press('app-ds-tabs-carding .column:nth-child(2) button');
  expect(asked()).toBe('BUS');
  // A new object with the same id, as after a reload of the network's record.
  network.update((one) => ({ ...one }));
  // Waits for the next refresh, so that `asked` reads a request made after the reload.
  await settle(30_000);
  expect(asked()).toBe('BUS');
  network.update((one) => ({ ...one, id: 'aubrane' }));
  // No refresh is due yet: the changed network id alone starts this load.
  await settle();
  expect(asked()).toBe('ALL');
});

it('loads the nearby departures at once when the connection returns', async () => {
  find.mockResolvedValue(null);
  const { settle, names, problem } = await open();
  expect(problem()).toBeDefined();
  find.mockResolvedValue(stops('Gare'));
  window.dispatchEvent(new Event('online'));
  // Far less than the 30 seconds of a refresh, so the load must come from the `online` event.
  await settle();
  expect(names()).toEqual(['Arrêt Gare']);
});
