/*
 * Tests the home buttons of `HomeCtaComponent`: the time of arrival on the button for home, and
 * what a tap on home or work leads to. `open` creates the component with stubs for its services,
 * and the mocks at the top record the calls that matter. The clock is fake and starts at 10:00, so
 * each expected time is the moment of planning plus the minutes given to `aJourney`. Nothing calls
 * `detectChanges`; the view catches up while `settle` advances the clock.
 */
import { inputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { BehaviorSubject } from 'rxjs';
import { PlaceAddressService } from '@core/account/addresses/place-address.service';
import { UserAddressesService } from '@core/foundation/addresses/user-addresses.service';
import { provideTexts } from '@core/foundation/language/i18n.fixture';
import { localNow } from '@core/foundation/language/local-time';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { aPassenger } from '@core/foundation/passenger/passenger.fixture';
import { aUser } from '@core/foundation/passenger/user-state.fixture';
import type { DevicePosition } from '@core/foundation/position/device-position';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import { LastSeenService } from '@core/home/home-page/last-seen.service';
import { AuthService } from '@core/identity/token/auth.service';
import { UserService } from '@core/identity/user/user.service';
import { JourneyService } from '@core/journeys/planners/journey.service';
import { MapLinkService } from '@core/map/map-page/map-link.service';
import { HomeCtaComponent } from './cta.component';

/**
 * A point straight north of `position`, as longitude and latitude. One degree of latitude is taken
 * as 111,195 metres, so 101 metres add about 0.0009 degrees.
 */
const north = (metres: number) => [5, 47 + metres / 111_195];
const position: DevicePosition = { coords: { longitude: 5, latitude: 47, accuracy: 10 }, timestamp: 0 };
const plan = vi.fn();
const place = vi.fn();
const openOnMap = vi.fn();
const openCredentials = vi.fn();

/** A journey that leaves and arrives in this many minutes. */
const aJourney = (departure: number, arrival: number) => {
  // Both times count from the fake clock at the moment of the call. At 10:00, `aJourney(5, 20)`
  // leaves at 10:05 and arrives at 10:20; `travelTime` holds that arrival, not a duration.
  const [departureDateTime, travelTime] = [departure, arrival].map((minutes) => localNow().plus({ minutes }).toISO());
  return { travelTime, journey: { departureDateTime, sections: [{}, {}] } };
};

/** Waits for the modules that a tap imports. */
async function settleImport(): Promise<void> {
  // An `import()` doesn't finish by advancing the fake clock, so it is awaited first. The 50 ms
  // then run the timers that the loaded code may have started.
  await vi.dynamicImportSettled();
  await vi.advanceTimersByTimeAsync(50);
}

async function open(metresFromHome?: number, owner?: string) {
  const passenger = aPassenger(owner);
  // Only a home address can exist here: `getDefault` gives null for any other type, so work is
  // unknown in each test.
  const home = metresFromHome === undefined ? null : { id: 'home', coordinates: north(metresFromHome) };
  TestBed.configureTestingModule({
    providers: [
      provideTranslateService(),
      provideTexts(),
      passenger.providers,
      { provide: UserAddressesService, useValue: { getDefault: (type: string) => (type === 'HOME' ? home : null) } },
      { provide: GeolocationService, useValue: { currentPosition: new BehaviorSubject(position) } },
      { provide: JourneyService, useValue: { calulateJourneyTravelTime: plan } },
      { provide: LastSeenService, useValue: { get: () => undefined, keep: () => undefined } },
      { provide: PlaceAddressService, useValue: { place } },
      { provide: MapLinkService, useValue: { open: openOnMap } },
      { provide: PagesService, useValue: {} },
      { provide: AuthService, useValue: { openCredentials } },
      { provide: UserService, useValue: { getReady: async () => aUser() } satisfies Partial<UserService> },
    ],
  });
  // A signal bound to the input lets a test move the component out of the screen and back.
  const inScreen = signal(true);
  const fixture = TestBed.createComponent(HomeCtaComponent, { bindings: [inputBinding('inScreen', inScreen)] });
  const host = fixture.nativeElement as HTMLElement;
  const settle = (ms = 50) => vi.advanceTimersByTimeAsync(ms);
  // These 3 seconds count in the later sums: a test starts at about 10:00:03, not at 10:00:00.
  await settle(3000);
  await settleImport();
  // The first button is skipped. The two others are looked up once, while `time` searches for its
  // `b` element at each call, since that comes and goes.
  const [, homeButton, workButton] = host.querySelectorAll('button');
  const time = () => homeButton.querySelector('b')?.textContent;
  return { passenger, inScreen, settle, time, homeButton, workButton };
}

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-03-18T10:00:00') });
  for (const mock of [plan, place, openOnMap, openCredentials]) mock.mockReset();
  // `mockReset` also removes the implementation, so it is set again for each test. Being a
  // function, it plans from the current time at each call, where a fixed value would always give
  // the same arrival.
  plan.mockImplementation(async () => aJourney(5, 20));
});
afterEach(() => void vi.useRealTimers());

// The two rows enclose the limit: at 100 metres no time is shown, at 101 it is.
it.each([
  [100, undefined],
  [101, '10:20'],
])('shows the time of arrival at home to a passenger who is %i m away: %s', async (metres, expected) => {
  const { time } = await open(metres, 'anna');
  expect(time()).toBe(expected);
});

it('shows the arrival of the next journey once one has left, and no time if there is none', async () => {
  const { inScreen, settle, time } = await open(2000, 'anna');
  // Now about 10:05:18. The first journey left shortly after 10:05, so a second one is planned,
  // which arrives 20 minutes later, at 10:25.
  await settle(5 * 60_000 + 15_000);
  expect([time(), plan.mock.calls.length]).toEqual(['10:25', 2]);
  plan.mockResolvedValue({ travelTime: undefined });
  // About 10:10:48, after the departure of the second journey. The third plan finds nothing, so
  // the time disappears.
  await settle(5 * 60_000 + 30_000);
  expect([time(), plan.mock.calls.length]).toEqual([undefined, 3]);
  inScreen.set(false);
  // The minute out of the screen brings the clock to about 10:11:48; the fourth plan, made on the
  // return, therefore arrives at 10:31.
  await settle(60_000);
  plan.mockImplementation(async () => aJourney(5, 20));
  inScreen.set(true);
  await settle();
  expect([time(), plan.mock.calls.length]).toEqual(['10:31', 4]);
  // The app returns the next morning.
  vi.setSystemTime(new Date('2026-03-19T07:00:00'));
  // `setSystemTime` moves the clock without running the timers in between, so the event has to
  // announce the return.
  document.dispatchEvent(new Event('visibilitychange'));
  await settle();
  expect(time()).toBe('07:20');
});

it('plans no journey while the app is hidden, and the next one at the return', async () => {
  const { settle, time } = await open(2000, 'anna');
  // The departure at 10:05 passes while the document counts as hidden, and the number of plans
  // must stay at one.
  const hidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true);
  await settle(5 * 60_000 + 15_000);
  expect(plan).toHaveBeenCalledOnce();
  // Has to come before the event, so that a handler that reads `document.hidden` finds the app
  // visible.
  hidden.mockRestore();
  document.dispatchEvent(new Event('visibilitychange'));
  await settle();
  expect([time(), plan.mock.calls.length]).toEqual(['10:25', 2]);
});

it('shows the next passenger their own time of arrival, never the former one’s', async () => {
  const { passenger, settle, time } = await open(2000, 'anna');
  // The new arrival, 30 minutes ahead, differs from the 10:20 of the first passenger, so a time
  // left over from them would be noticed.
  plan.mockImplementation(async () => aJourney(9, 30));
  passenger.owner.set(undefined);
  await settle();
  expect(time()).toBeUndefined();
  passenger.owner.set('ben');
  await settle();
  expect(time()).toBe('10:30');
});

it('plans the way to a known address, asks for an unknown one once, and asks a visitor to sign in', async () => {
  const { passenger, settle, homeButton, workButton } = await open(2000, 'anna');
  homeButton.click();
  await settle();
  await settleImport();
  expect(openOnMap.mock.lastCall).toMatchObject([{ id: 'home' }, 'UserAddress', 'HomeCTA', true]);
  // Both taps come before any time passes, so the second one arrives while the first is still
  // being handled. `place` may be called only once.
  for (const button of [workButton, workButton]) button.click();
  await settle();
  await settleImport();
  expect(place.mock.calls).toEqual([['WORK']]);
  // The same button now leads to the sign-in: `place` stays at its one call, and `openCredentials`
  // gets its first.
  passenger.owner.set(undefined);
  workButton.click();
  await settle();
  await settleImport();
  expect([place.mock.calls.length, openCredentials.mock.calls.length]).toEqual([1, 1]);
});
