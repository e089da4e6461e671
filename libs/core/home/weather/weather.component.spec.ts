/*
 * Tests the weather greeting through the rendered title, and the choice of special day and part of
 * the day directly. `greet` builds the component around signals that the tests change afterwards,
 * and `read` returns the title once rendering has settled. The weather service is replaced by the
 * shared mock `getWeather`, so each test has to set its answer before it calls `greet`.
 */
import { inputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideTexts } from '@core/foundation/language/i18n.fixture';
import { aPassenger } from '@core/foundation/passenger/passenger.fixture';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import type { UserState } from '@core/foundation/passenger/user-state';
import { aUser } from '@core/foundation/passenger/user-state.fixture';
import { LastSeenService } from '@core/home/home-page/last-seen.service';
import { provideTranslateService } from '@ngx-translate/core';
import { getDayPart } from './day-part';
import { findSpecialDay } from './special-days';
import { HomeWeatherComponent } from './weather.component';
import { type WeatherInfo, WeatherService } from './weather.service';

/**
 * Has no `at`, because the service doesn't supply one: the component adds it on loading.
 */
const RAIN: WeatherInfo = { icon: 'zibo-rain', text: 'Rain', temperature: 14 };
const getWeather = vi.fn<() => Promise<WeatherInfo | null>>();

beforeEach(() => {
  // Only `Date` is faked, so real timers still drive the waiting. The time has no zone and is read
  // as local, which makes it morning everywhere, on a day without a fixed greeting.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2027-03-18T08:00:00') });
  getWeather.mockReset();
});
afterEach(() => void vi.useRealTimers());

/**
 * The record starts as null even for a signed-in owner, so a test decides when it arrives. `kept`
 * holds what an earlier visit stored. Its `get` ignores the age limit passed by the component.
 */
async function greet(owner?: string, kept: Record<string, unknown> = {}) {
  const { owner: signedIn, providers } = aPassenger(owner);
  const user = signal<UserState | null>(null);
  const keep = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      provideTranslateService(),
      provideTexts(),
      ...providers,
      { provide: WeatherService, useValue: { getWeather } },
      { provide: UserRecordService, useValue: { current: user } satisfies Partial<UserRecordService> },
      { provide: LastSeenService, useValue: { get: (part: string) => kept[part], keep } },
    ],
  });
  const inScreen = signal(true);
  const fixture = TestBed.createComponent(HomeWeatherComponent, { bindings: [inputBinding('inScreen', inScreen)] });
  const host = fixture.nativeElement as HTMLElement;
  const read = async () => {
    await fixture.whenStable();
    return (host.querySelector('.title')?.textContent ?? '').replace(/\s+/g, ' ').trim();
  };
  return { read, signedIn, user, inScreen, keep };
}

// The last step signs out but leaves the record set: the name must still go, since `firstName`
// looks at the passenger first.
it('greets the passenger at once, and by name while their record is known', async () => {
  getWeather.mockResolvedValue(null);
  const { read, signedIn, user } = await greet('camille');
  expect(await read()).toBe('weather.morning');
  user.set(aUser());
  expect(await read()).toBe('weather.hey Camille,');
  signedIn.set(undefined);
  expect(await read()).toBe('weather.morning');
});

it('shows the weather of the last visit until a newer one is loaded, and loads it again at a return', async () => {
  // Holds the resolver of the latest request, so the test chooses when each answer arrives.
  let answer: (weather: WeatherInfo | null) => void = () => undefined;
  getWeather.mockImplementation(() => new Promise((resolve) => (answer = resolve)));
  const { read, inScreen, keep } = await greet('camille', { name: 'Camille', weather: { ...RAIN, at: Date.now() } });
  await vi.waitFor(async () => expect(getWeather).toHaveBeenCalledOnce());
  answer({ ...RAIN, text: 'Snow' });
  expect(await read()).toBe('weather.hey Camille, weather.Snow.text.morning');
  expect(keep).toHaveBeenCalledWith('weather', expect.objectContaining({ text: 'Snow' }));

  inScreen.set(false);
  // Lets the component see the page leave before it comes back.
  await read();
  // Eleven hours after the first request, well past the ten minutes, so the return must load
  // again.
  vi.setSystemTime(new Date('2027-03-18T19:00:00'));
  inScreen.set(true);
  await vi.waitFor(() => expect(getWeather).toHaveBeenCalledTimes(2));
  answer(null);
  // Without a new answer, the snow from 08:00 is too old to stay, and only the name is left.
  await vi.waitFor(async () => expect(await read()).toBe('weather.hey Camille,'));
});

// 04/04 belongs to an inactive entry and finds nothing. On 14/02 the fixed date wins over a
// birthday on the same day.
it.each([
  ['31/10', undefined, 'halloween'],
  ['04/04', undefined, undefined],
  ['14/02', '14/02', 'valentin'],
  ['18/03', '18/03', 'birthday'],
  ['18/03', '19/03', undefined],
])('finds the special day on %s with a birthday on %s: %s', (today, birthday, id) =>
  expect(findSpecialDay(today, birthday)?.id).toBe(id),
);

it.each([
  [5, 29, 'night'],
  [5, 30, 'morning'],
  [9, 30, 'afternoon'],
  [18, 30, 'evening'],
])('greets at %i:%i with "%s"', (hour, minute, part) => expect(getDayPart(new Date(2027, 0, 1, hour, minute))).toBe(part));
