/*
 * Drives the search with mocks for the planner, the ends and the recent trips, and reads its
 * signals. Each test queues answers, failures or open promises in provideItinerary, starts a
 * search and lets it settle before it compares. The clock stands still until a test moves it,
 * which decides what journeys have left. Real timers go on running, as settle() waits for one.
 */
import { TestBed } from '@angular/core/testing';
import { DatetimeRepresents, TransferType } from '@core/api/schema.generated';
import type { AddressMap, Trip } from '@core/foundation/addresses/address-map';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { provideTexts } from '@core/foundation/language/i18n.fixture';
import { aPassenger } from '@core/foundation/passenger/passenger.fixture';
import { RecentTripsService } from '@core/journeys/favorites/recent-trips.service';
import type { ItineraryParams } from '@core/journeys/planners/itinerary-params';
import { ItineraryService, OnDemandTooLate } from '@core/journeys/planners/itinerary.service';
import { aJourney, aSection } from '@core/journeys/results/journey.fixture';
import { JourneySearchService } from './journey-search.service';
import { TripEndsService } from './trip-ends.service';

const NOW = '2026-03-18T08:00:00+01:00';
/**
 * Places with a different x have different names and coordinates, so place(2) and place(3) are two
 * destinations.
 */
const place = (x: number) => ({ type: 'Geocoder', name: `place ${x}`, coord: [x, 47] }) as AddressMap;
const trip: Trip = { departure: place(1), arrival: place(2) };
const provideItinerary = vi.fn();
const addNewRecentTrips = vi.fn();
const locate = vi.fn();
const losePosition = vi.fn();
let service: JourneySearchService;
let passenger: ReturnType<typeof aPassenger>;

/**
 * The first tick runs waiting effects, the timeout lets promises that are ready finish, and the
 * second tick runs the effects of their results. The timeout works because just Date is faked.
 */
const settle = async () => {
  TestBed.tick();
  await new Promise((done) => setTimeout(done));
  TestBed.tick();
};
const leavingAt = (time: string) => aJourney({ departureDateTime: `2026-03-18T${time}+01:00` });

beforeEach(() => {
  // Also removes the implementations and answers left by the previous test, which is why locate
  // gets its default again below.
  vi.resetAllMocks();
  vi.stubEnv('TZ', 'Europe/Paris');
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(NOW) });
  locate.mockImplementation(async (ends: Trip) => ends);
  passenger = aPassenger('lise');
  TestBed.configureTestingModule({
    providers: [
      provideTexts(),
      ...passenger.providers,
      JourneySearchService,
      { provide: ItineraryService, useValue: { provideItinerary } },
      { provide: RecentTripsService, useValue: { addNewRecentTrips } },
      { provide: AnalyticsService, useValue: { sendEvent: vi.fn() } },
      { provide: TripEndsService, useValue: { locate, losePosition } },
      { provide: ConfigService, useValue: { getConfig: () => 'DEFAULT' } },
    ],
  });
  service = TestBed.inject(JourneySearchService);
});
afterEach(() => {
  vi.unstubAllEnvs();
  vi.useRealTimers();
});

// The clock stands at 08:00:00. A journey that left 61 seconds ago is dropped, while one that left
// 59 seconds ago is still listed. A trip whose journeys have all left is remembered all the same,
// but one for which the planner found none is not.
it.each([
  [['07:58:59', '07:59:01', '08:10:00'], 2, false, 1],
  [['07:50:00'], 0, true, 1],
  [[], 0, true, 0],
])('lists, of journeys at %j, the %d that haven’t left, with "none": %s', async (times, listed, isNone, remembered) => {
  provideItinerary.mockResolvedValue({ journeys: times.map(leavingAt) });
  service.getJourneys(trip);
  await settle();
  expect([service.resultJourney().length, service.noResult()]).toEqual([listed, isNone]);
  expect(addNewRecentTrips).toHaveBeenCalledTimes(remembered);
});

it('reports a failed search as a failure, and a ride that needed an earlier booking as no result', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  // The two rejections are used in this order, one for each search.
  provideItinerary.mockRejectedValueOnce(new Error('no line')).mockRejectedValueOnce(new OnDemandTooLate());
  service.getJourneys(trip);
  await settle();
  expect([service.answer.state(), service.noResult()]).toEqual(['failed', false]);
  service.getJourneys(trip);
  await settle();
  expect([service.answer.state(), service.noResult()]).toEqual(['loaded', true]);
});

it('ignores the answers of former and cancelled searches', async () => {
  const answers: ((answer: object) => void)[] = [];
  // Keeps each search open and stores its resolver, so that answers can arrive in any order. The
  // index is the number of the search, from 0.
  provideItinerary.mockImplementation(() => new Promise((done) => answers.push(done)));
  for (let count = 0; count < 2; count++) {
    service.getJourneys(trip);
    await settle();
  }
  // The second search is answered before the first. If the late, empty answer of the first one
  // counted, the list would end up empty.
  answers[1]({ journeys: [leavingAt('08:10:00')] });
  await settle();
  answers[0]({ journeys: [] });
  await settle();
  expect(service.resultJourney()).toHaveLength(1);

  service.getJourneys(trip);
  await settle();
  // Cancels the third search while it is open. Its answer must change neither the list nor the
  // recent trips, which stay at the one call made for the second search.
  service.drop();
  answers[2]({ journeys: [leavingAt('08:10:00')] });
  await settle();
  expect([service.answer.state(), service.resultJourney(), addNewRecentTrips.mock.calls.length]).toEqual(['idle', [], 1]);
});

describe('a passenger who returns to the app', () => {
  const times = () => service.resultJourney().map(({ departureTime }) => departureTime);
  // Returns two lists of times: the one seen at once, before anything new can have loaded, and the
  // one after the search has settled.
  const comeBackAt = async (time: string) => {
    vi.setSystemTime(new Date(`2026-03-18T${time}+01:00`));
    service.comeBack();
    const atOnce = times();
    await settle();
    return [atOnce, times()];
  };
  beforeEach(async () => {
    provideItinerary.mockResolvedValueOnce({ journeys: ['08:10:00', '08:40:00'].map(leavingAt) });
    service.getJourneys(trip);
    await settle();
  });

  it('sees the journeys that haven’t left yet, and then new ones if they can be loaded', async () => {
    vi.spyOn(console, 'error').mockReturnValue();
    // No search is made at this return: the three calls counted at the end are the first search
    // and those at 08:20 and 08:21.
    expect(await comeBackAt('08:05:00')).toEqual([
      ['08:10', '08:40'],
      ['08:10', '08:40'],
    ]);
    provideItinerary.mockRejectedValueOnce(new Error('tunnel'));
    // The 08:10 has left, and the failed search doesn't take away the 08:40.
    expect(await comeBackAt('08:20:00')).toEqual([['08:40'], ['08:40']]);
    provideItinerary.mockResolvedValueOnce({ journeys: [leavingAt('08:25:00')] });
    expect(await comeBackAt('08:21:00')).toEqual([['08:40'], ['08:25']]);
    expect(provideItinerary).toHaveBeenCalledTimes(3);
  });

  it.each([
    ['still sees a walk that they had chosen until it ends', 1, ['08:00'], []],
    ['no longer sees a walk that they hadn’t chosen', 0, [], []],
  ])('%s', async (_, index, on, after) => {
    vi.spyOn(console, 'error').mockReturnValue();
    const walk = {
      ...leavingAt('08:00:00'),
      arrivalDateTime: '2026-03-18T08:30:00+01:00',
      sections: [aSection({ transferType: TransferType.WALKING })],
    };
    // Every search after the first fails, so whatever is still listed comes from the first answer.
    // The walk has index 1.
    provideItinerary.mockResolvedValueOnce({ journeys: [leavingAt('08:10:00'), walk] }).mockRejectedValue(new Error('tunnel'));
    service.getJourneys(trip);
    await settle();
    service.choose(index);
    // At 08:20 the walk has begun but lasts until 08:30, so it stays if it was chosen. By 08:32 it
    // has ended and goes too.
    expect(await comeBackAt('08:20:00')).toEqual([on, on]);
    // A walk that is under way stays visible, but isn't offered as the best journey.
    expect(service.best()).toBeUndefined();
    expect(await comeBackAt('08:32:00')).toEqual([after, after]);
    expect([service.answer.state(), service.answer.value()]).toEqual(['failed', undefined]);
  });

  it('still sees the chosen walk among new journeys, but no other one that should have begun', async () => {
    const ownWay = (time: string, transferType: TransferType) => ({
      ...leavingAt(time),
      arrivalDateTime: '2026-03-18T08:30:00+01:00',
      sections: [aSection({ transferType })],
    });
    // Both began before the return at 08:20 and end at 08:30. The first one gets chosen, so the
    // second shows what happens to the other.
    const own = [ownWay('08:05:00', TransferType.WALKING), ownWay('08:06:00', TransferType.STREET_NETWORK)];
    provideItinerary.mockResolvedValueOnce({ journeys: [leavingAt('08:10:00'), ...own] });
    service.getJourneys(trip);
    await settle();
    service.choose(1);
    provideItinerary.mockResolvedValue({ journeys: [leavingAt('08:40:00'), ...own] });
    // The new answer contains both walks again. The chosen one is listed once, ahead of the 08:40,
    // and the one from 08:06 is left out.
    expect(await comeBackAt('08:20:00')).toEqual([['08:05'], ['08:05', '08:40']]);
    expect(service.activeIndex()).toBe(0);
    // Even an empty answer leaves the chosen walk in place.
    provideItinerary.mockResolvedValueOnce({ journeys: [] });
    expect(await comeBackAt('08:25:00')).toEqual([['08:05', '08:40'], ['08:05']]);
    // A search that the passenger starts anew forgets the choice, so the walk that began at 08:05
    // is dropped like any other.
    service.getJourneys(trip);
    await settle();
    expect(times()).toEqual(['08:40']);
  });

  it('sees the line that they had chosen again, but the best journey after another search', async () => {
    const byLineB = (time: string) => ({ ...leavingAt(time), sections: [aSection({ code: 'B' })] });
    provideItinerary.mockResolvedValueOnce({ journeys: [leavingAt('08:10:00'), byLineB('08:12:00'), leavingAt('08:40:00')] });
    service.getJourneys(trip);
    await settle();
    service.choose(1);
    // The chosen 08:12 has left by 08:20. Line B comes third in the new answer, hence index 2
    // rather than the first journey.
    provideItinerary.mockResolvedValue({ journeys: [leavingAt('08:25:00'), leavingAt('08:40:00'), byLineB('08:42:00')] });
    expect(await comeBackAt('08:20:00')).toEqual([['08:40'], ['08:25', '08:40', '08:42']]);
    expect(service.activeIndex()).toBe(2);
    service.getJourneys(trip);
    await settle();
    expect(service.activeIndex()).toBe(0);
  });

  it('no longer sees "no result" from an earlier search', async () => {
    // The failure on return has to replace the earlier "no result", as nothing is known about the
    // journeys at the new time.
    provideItinerary.mockResolvedValueOnce({ journeys: [] }).mockRejectedValue(new Error('tunnel'));
    service.getJourneys(trip);
    await settle();
    expect(service.noResult()).toBe(true);
    vi.spyOn(console, 'error').mockReturnValue();
    await comeBackAt('09:00:00');
    expect([service.noResult(), service.answer.state()]).toEqual([false, 'failed']);
  });

  it('sees new journeys once all have left, and is asked for the start if the position is unknown', async () => {
    // Without a position the search counts as failed and the ends are told once. The trip is kept,
    // so the next return can search again.
    locate.mockResolvedValueOnce(null);
    expect(await comeBackAt('09:00:00')).toEqual([[], []]);
    expect([service.answer.value(), service.answer.state(), losePosition.mock.calls.length]).toEqual([undefined, 'failed', 1]);
    provideItinerary.mockResolvedValueOnce({ journeys: [leavingAt('09:10:00')] });
    expect(await comeBackAt('09:01:00')).toEqual([[], ['09:10']]);
  });
});

it('searches for journeys from now on once the chosen time has passed', async () => {
  // The answer doesn't matter here, as the test looks at the arguments of the call.
  provideItinerary.mockResolvedValue(undefined);
  service.manageParams({
    withSpecificDate: true,
    calendarTypeOption: DatetimeRepresents.ARRIVAL,
    dateFromCalendar: '2026-03-18T09:00:00+01:00',
  });
  const ask = async () => {
    service.getJourneys(trip);
    await settle();
    const [, , params, , , date] = provideItinerary.mock.lastCall as [
      unknown,
      unknown,
      ItineraryParams,
      unknown,
      unknown,
      string,
    ];
    return [params.calendarTypeOption, date];
  };
  expect(await ask()).toEqual(['ARRIVAL', '2026-03-18T09:00:00+01:00']);
  // Five minutes after the chosen arrival, the search asks for a departure at 09:05, the present
  // time, and not at the 09:00 that was chosen.
  vi.setSystemTime(new Date('2026-03-18T09:05:00+01:00'));
  expect([await ask(), service.paramsIti().label]).toEqual([['DEPARTURE', '2026-03-18T09:05:00+01:00'], 'Partir maintenant']);
});

it('keeps the options of the last search in the next one, except for the time', async () => {
  provideItinerary.mockResolvedValue(undefined);
  service.manageParams({ hasWheelchair: true, withSpecificDate: true, dateFromCalendar: '2026-03-18T09:00:00+01:00' });
  service.getJourneys(trip);
  // Builds a service directly, as the injector would return the existing one. The new one can know
  // the options just from what the last search stored.
  const next = () => TestBed.runInInjectionContext(() => new JourneySearchService());
  const { hasWheelchair, withSpecificDate } = next().paramsIti();
  expect([hasWheelchair, withSpecificDate, next().hasOptions()]).toEqual([true, false, true]);
  // Without an owner, the stored options no longer apply.
  passenger.owner.set(undefined);
  expect([next().paramsIti().hasWheelchair, next().hasOptions()]).toEqual([false, false]);
});

it("keeps a car's emissions for further searches between the same places only", async () => {
  // Just the first answer has a car's emissions. They are rounded from 525.4 to 525, kept for the
  // second search to the same place, and back at 0 for another destination.
  provideItinerary.mockResolvedValueOnce({ journeys: [leavingAt('08:10:00')], carbonFootprintByCar: 525.4 });
  provideItinerary.mockResolvedValue({ journeys: [leavingAt('08:10:00')] });
  const grams = [];
  for (const arrival of [place(2), place(2), place(3)]) {
    service.getJourneys({ ...trip, arrival });
    await settle();
    grams.push(service.carboneFootPrintByCar());
  }
  expect(grams).toEqual([525, 525, 0]);
});
