/*
 * Tests `JourneyService` against stubs for everything it injects, so neither a network nor a real
 * planner is needed. The stubs hand out objects that live outside the tests, and a test changes
 * the service's surroundings by writing into them. Only `open` is reset before each test: the page
 * address, the position and the calls of `provideItinerary` carry over to the tests that follow.
 */
import { TestBed } from '@angular/core/testing';
import { AddressType } from '@core/api/schema.generated';
import { AddressService } from '@core/foundation/addresses/address.service';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { GeocoderService } from '@core/foundation/geocoding/geocoder.service';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import { ItineraryService } from './itinerary.service';
import { JourneyService } from './journey.service';

const open = vi.fn();
const provideItinerary = vi.fn();
const environment = { url_tad: '' };
const currentPosition = { value: null as object | null };
let journeys: JourneyService;

beforeEach(() => {
  open.mockReset();
  // Keyed by longitude. 5.3 has no street and gives an empty list, while 6 makes the lookup fail,
  // so both ways of finding nothing can be tested. The `&` in the second street shows whether
  // addresses are encoded.
  const streets: Record<number, string> = { 5.1: '1 Rue du Port, Ostrel', 5.2: '2 Rue Molière & Fils' };
  const reverse_address = async (longitude: number) => {
    if (longitude === 6) throw new Error('no network');
    return { addresses: streets[longitude] ? [{ address: { freeformAddress: streets[longitude] } }] : [] };
  };
  const getAddressUser = async (type: AddressType) => (type === AddressType.HOME ? { coordinates: [5.2, 47] } : null);
  TestBed.configureTestingModule({
    providers: [
      { provide: BrowserService, useValue: { open } },
      { provide: EnvService, useValue: { getEnv: () => environment } },
      { provide: GeocoderService, useValue: { reverse_address } },
      { provide: AddressService, useValue: { getAddressUser } },
      { provide: GeolocationService, useValue: { currentPosition } },
      { provide: ItineraryService, useValue: { provideItinerary } },
    ],
  });
  journeys = TestBed.inject(JourneyService);
});
// The fake clock of the date test must not reach the tests after it.
afterEach(() => void vi.useRealTimers());

it.each([
  ['2026-03-28T00:00', true, false],
  ['2026-03-29T00:00', false, true],
  ['2026-03-29T23:59', false, true],
  ['2026-03-30T00:00', false, false],
  ['2026-03-27T23:59', false, false],
])('knows whether %s is today or tomorrow, also when the clocks change', (date, isToday, isTomorrow) => {
  // Only `Date` is faked, so real timers keep running. Where the clocks go forward on 29 March,
  // that day has 23 hours: midnight on 30 March is then just 23.5 hours away, yet it is not
  // tomorrow. Counting hours instead of calendar days would fail here.
  vi.useFakeTimers({ now: new Date('2026-03-28T23:30'), toFake: ['Date'] });
  expect([journeys.isToday(date), journeys.isTomorrow(date)]).toEqual([isToday, isTomorrow]);
});

it('opens the booking page for transport on demand, with both addresses if they are found', async () => {
  await journeys.openTADLink();
  expect(open).not.toHaveBeenCalled();
  environment.url_tad =
    'https://tad.test/?from=value_departure_address&to=value_destination_address&at=value_requested_departure_time';
  await journeys.openTADLink();
  await journeys.openTADLink([5.1, 47], [5.3, 47]);
  await journeys.openTADLink([5.1, 47], [6, 47]);
  // No ends, an end without an address and a failed lookup all open the configured page unchanged.
  expect(open.mock.calls).toEqual(Array(3).fill([environment.url_tad]));
  await journeys.openTADLink([5.1, 47], [5.2, 47], '2025-03-03T08:05');
  // `searchParams` decodes the values. Without encoding, the `&` would cut the second address
  // short, and the `+` of the offset would be read as a space.
  const asked = new URL(open.mock.lastCall?.[0]).searchParams;
  expect(asked.get('from')).toBe('1 Rue du Port, Ostrel');
  expect(asked.get('to')).toBe('2 Rue Molière & Fils');
  // The offset depends on the time zone of the machine, so only its form is checked.
  expect(asked.get('at')).toMatch(/^2025-03-03T08:05:00[+-]\d{4}$/);
});

it('finds the time of arrival at home if the address and the position are known', async () => {
  expect(await journeys.calulateJourneyTravelTime(AddressType.HOME)).toBeUndefined();
  currentPosition.value = { coords: { longitude: 5.1, latitude: 47 } };
  expect(await journeys.calulateJourneyTravelTime(AddressType.WORK)).toBeUndefined();
  // Neither a missing position nor a missing address may start a search.
  expect(provideItinerary).not.toHaveBeenCalled();

  const journey = { arrivalDateTime: '2026-03-18T14:05:00+01:00' };
  provideItinerary.mockResolvedValueOnce({ journeys: [journey] });
  const found = await journeys.calulateJourneyTravelTime(AddressType.HOME);
  expect(found).toEqual({ travelTime: journey.arrivalDateTime, journey });
  // Compares the two ends only, because the last argument is the current time and differs with
  // each run.
  expect(provideItinerary.mock.lastCall?.slice(0, 2)).toEqual([{ coord: [5.1, 47] }, { coord: [5.2, 47] }]);
  provideItinerary.mockResolvedValueOnce({ journeys: [] });
  // `toEqual` ignores properties that are undefined, so this means that both `travelTime` and
  // `journey` are undefined. A missing answer would give null as the time instead.
  expect(await journeys.calulateJourneyTravelTime(AddressType.HOME)).toEqual({});
});
