/*
 * Checks which journey planner a search goes to, what it is asked, and how the answers are fitted
 * to a wanted time of arrival. Each planner is replaced by a fake that records its name and
 * variables in `sent` and returns a fixed answer. The configuration and the clock are set for each
 * test, so the results don't depend on the machine or the day.
 */
import { TestBed } from '@angular/core/testing';
import { BehaviorSubject } from 'rxjs';
import { JourneysFetchService } from '@core/api/journeys/journeys-fetch.service';
import { DatetimeRepresents, GeoveloProfile } from '@core/api/schema.generated';
import { ConfigService } from '@core/foundation/config/config.service';
import { DefaultConfig, type ConfigKey } from '@core/foundation/config/default-config';
import { aNetwork, provideNetwork } from '@core/foundation/network/network.fixture';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { PreferencesService } from '@core/journeys/preferences/preferences.service';
import type { ItineraryParams } from './itinerary-params';
import { ItineraryService } from './itinerary.service';

/**
 * The two shapes in which a place can carry its coordinates. Both have to reach the planner as a
 * plain pair.
 */
const [from, to] = [{ coord: [5, 47] }, { coord: { coordinates: [6, 48] } }];
const NOW = '2026-03-18T08:00:00+01:00';
const sent = vi.fn();
const toast = vi.fn();
/**
 * Overrides the default configuration key by key. The fake looks it up at each call, so a test can
 * still change or replace it after the service has been created.
 */
let config: Partial<Record<ConfigKey, unknown>>;
let service: ItineraryService;

const answer = (name: string, data: object) => async (variables: object) => {
  sent(name, variables);
  return { data };
};
/**
 * The journey and its only section have the same times, which shows whether both are moved.
 */
const bike = (departure: string, arrival: string) => ({
  ...{ departureDateTime: departure, arrivalDateTime: arrival },
  sections: [{ departureDateTime: departure, arrivalDateTime: arrival }],
});

beforeEach(() => {
  // The expected times are written with the offset of Paris in winter, +01:00, so the time zone is
  // fixed too.
  vi.stubEnv('TZ', 'Europe/Paris');
  // Only the date is faked. Real timers keep running, so asynchronous code isn't held up.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(NOW) });
  vi.resetAllMocks();
  config = {};
  const bikes = { journeys: [bike('2026-03-18T09:00:00+01:00', '2026-03-18T09:20:00+01:00')] };
  const cars = { journeys: [{ arrivalDateTime: '2026-03-18T08:59:00+01:00' }, { arrivalDateTime: '2026-03-18T09:01:00+01:00' }] };
  const preferences = {
    geovelo: { eBike: true, profile: GeoveloProfile.EXPERT },
    karos: { departureRadius: 5, arrivalRadius: 20, deltaTime: 3600 },
  };
  TestBed.configureTestingModule({
    providers: [
      {
        provide: JourneysFetchService,
        useValue: {
          getNavitiaJourney: answer('navitia', { routePlanner: { navitia: null } }),
          getFluoJourney: answer('fluo', { routePlanner: { fluo: null } }),
          getOTPJourney: answer('otp', { network: { otp: { journeys: null } } }),
          getGeoveloJourney: answer('geovelo', { itineraryCalculator: { geovelo: bikes } }),
          getKarosJourney: answer('karos', { itineraryCalculator: { karos: cars } }),
        },
      },
      { provide: PreferencesService, useValue: { preferences$: new BehaviorSubject(preferences) } },
      provideNetwork(aNetwork({ id: 'here' })),
      { provide: ToasterService, useValue: { enabled: toast } },
      { provide: ConfigService, useValue: { getConfig: (key: ConfigKey) => config[key] ?? DefaultConfig[key] } },
    ],
  });
  service = TestBed.inject(ItineraryService);
});
afterEach(() => {
  vi.unstubAllEnvs();
  vi.useRealTimers();
});

const filter = (id: string) => ({ filter: { id, text: '' } });

// Each row gives the configured planner, the modes, the options, the planner that must be asked
// and the variables it must get. The modes "geovelo" and "covoit" overrule the configured planner,
// even next to "BUS". Walking time goes in as minutes and out as seconds: 25 becomes 1500, and
// without a choice 1800 is sent.
it.each<[string, string[], Partial<ItineraryParams> | undefined, string, object]>([
  ['navitia', ['ALL'], undefined, 'navitia', { modes: [], algorithmType: 'DEFAULT', maxWalkingDurationToPoint: 1800 }],
  [
    'navitia',
    ['BUS', 'BIKE'],
    { hasWheelchair: true, walkingDuration: 25 },
    'navitia',
    { modes: ['BUS'], allowBss: false, maxWalkingDurationToPoint: 1500 },
  ],
  [
    'navitia',
    [],
    filter('ARRIVAL_FASTEST'),
    'navitia',
    { algorithmType: 'DEFAULT', sort: { orderBy: 'FASTEST_ARRIVAL', sortOrder: 'ASC' } },
  ],
  ['fluo', ['BUS'], filter('MIN_WALKING'), 'fluo', { modes: ['BUS'], algorithmType: 'MIN_WALKING', allowBss: true }],
  [
    'otp',
    ['BUS', 'RAIL'],
    filter('ARRIVAL_FASTEST'),
    'otp',
    { network: 'here', modes: ['BUS', 'RAIL', 'MONORAIL'], sort: { orderBy: 'FASTEST_ARRIVAL' } },
  ],
  ['otp', ['BUS'], filter('MIN_TRANSFERS'), 'otp', { modes: ['WALK'], sort: { orderBy: 'LESS_CHANGES' } }],
  ['otp', [], { hasWheelchair: true }, 'otp', { modes: ['TRANSIT', 'WALK_DIRECT', 'WALK', 'FLEX', 'RAIL', 'MONORAIL'] }],
  ['otp', ['geovelo'], { hasWheelchair: true }, 'geovelo', { eBike: true, cyclingProfile: 'EXPERT', departureDate: NOW }],
  ['navitia', ['covoit', 'BUS'], undefined, 'karos', { departureRadius: 5, arrivalRadius: 20, timeDelta: 3600, date: NOW }],
])('sends a search (planner %s, modes %j, options %j) to %s', async (type, modes, params, planner, variables) => {
  config['itinerary.type'] = type;
  await service.provideItinerary(from, to, params, true, modes);
  // Further variables may be sent, but lists and sort orders that are named in a row have to match
  // entirely. "Exactly once" also rules out that a second planner is asked.
  expect(sent).toHaveBeenCalledExactlyOnceWith(planner, expect.objectContaining({ from: [5, 47], to: [6, 48], ...variables }));
});

// The clock stands at 08:00 on 18 March. 07:59 on the next day is 23 hours and 59 minutes ahead
// and is refused; 08:00 is exactly 24 hours ahead and is accepted. With "TRANSIT" among the modes,
// even a search for the present moment is sent.
it.each([
  [['FLEX'], '2026-03-19T07:59:00+01:00', false],
  [['FLEX'], '2026-03-19T08:00:00+01:00', true],
  [['FLEX', 'TRANSIT'], '2026-03-18T08:00:00+01:00', true],
])('searches for the modes %j at %s: %s, since rides on demand are booked a day before', async (modes, date, isAsked) => {
  config = { 'itinerary.type': 'otp', 'itinerary.tad.conditions': true };
  const journeys = service.provideItinerary(from, to, {}, false, modes, date);
  await (isAsked ? journeys : expect(journeys).rejects.toThrow('24h'));
  // A refused search shows one toast and never reaches a planner.
  expect([sent.mock.calls.length, toast.mock.calls.length]).toEqual(isAsked ? [1, 0] : [0, 1]);
});

it('moves bike and car journeys so that they arrive at the chosen time', async () => {
  const params = { calendarTypeOption: DatetimeRepresents.ARRIVAL };
  const ask = (mode: string) => service.provideItinerary(from, to, params, false, [mode], '2026-03-18T09:00:00+01:00');
  const [ride] = (await ask('geovelo'))?.journeys ?? [];
  // The planner's ride lasts from 09:00 to 09:20, which is 20 minutes late for 09:00. Everything
  // moves back by these 20 minutes, so the ride keeps its length and its section stays in step
  // with it.
  for (const part of [ride, ride.sections[0]]) {
    // Cuts the hours and minutes out of the ISO time: "2026-03-18T08:40:00+01:00" gives "08:40".
    const times = [part.departureDateTime, part.arrivalDateTime].map((time) => time.slice(11, 16));
    expect(times).toEqual(['08:40', '09:00']);
  }
  // Car journeys are filtered and not moved: the one that arrives at 08:59 stays, the one at 09:01
  // is dropped.
  expect((await ask('covoit'))?.journeys).toHaveLength(1);
});
