/*
 * Puts one ticket that breaks no rule, with a few fields changed per case, through
 * `getTicketInformation` and `canValidateWithErrors`. The clock stands at 08:00 in Paris on 18
 * March 2026, and the dates in the cases lie around that moment. The first table covers the choice
 * of a state, the second the limits on validating again.
 */
import { CertificationLevelEnum, IsPhotoRequiredEnum } from '@core/api/schema.generated';
import type { RuledTicket } from './ticket-rules';
import { canValidateWithErrors, getTicketInformation } from './ticket-state';

const bought = '2026-03-01T09:20:00+01:00';
/**
 * Fields left out, such as `profiles` or `ageUntil`, switch their rules off, so a case breaks a
 * rule only through what it changes.
 */
const ticket = { enabled: true, createdAt: bought, dateFrom: '2026-03-01T00:00:00+01:00' } as RuledTicket;
/** A ticket that was just bought, on a phone whose clock is slow: by that clock, both times are in the future. */
const justMade = { createdAt: '2026-03-18T08:00:12+01:00', dateFrom: '2026-03-18T08:00:40+01:00' };
const rider = (changes: object) => ({ passengers: [{ profiles: [], ...changes }] }) as unknown as Partial<RuledTicket>;
const inUse = (validUntil: string) => ({ lastValidValidation: { validUntil } }) as unknown as Partial<RuledTicket>;
/**
 * An `ageUntil` of 25 includes the whole year of being 25: for a birth on 2000-03-18, the ticket
 * ends as 2026-03-18 begins. With `end-month`, a birthday on 1 March lets it run until 31 March
 * ends.
 */
const born = (birthdate: string, ageCanValidUntil?: string) => ({ ...rider({ birthdate }), ageUntil: 25, ageCanValidUntil });

beforeEach(() => {
  vi.stubEnv('TZ', 'Europe/Paris');
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-18T08:00:00+01:00') });
});
afterEach(() => {
  vi.unstubAllEnvs();
  vi.useRealTimers();
});

// Dates outweigh other broken rules: the blocked ticket for tomorrow is coming soon, not invalid.
// On the slow clock, the start at 08:00:40 is cut to 08:00:00, which is before the purchase at
// 08:00:12, so the ticket has begun. A start at 08:01:00 is after the purchase and has to wait.
it.each<[string, Partial<RuledTicket>, string]>([
  ['that can be used', {}, 'uncomposted'],
  ['without a first day', { dateFrom: null }, 'uncomposted'],
  ['that begins tomorrow and is blocked', { dateFrom: '2026-03-19T00:00:00+01:00', enabled: false }, 'coming-soon'],
  ['bought a moment ago on a phone whose clock is slow', justMade, 'uncomposted'],
  ['bought a moment ago for later', { ...justMade, dateFrom: '2026-03-18T08:01:00+01:00' }, 'coming-soon'],
  ['at the moment of its end', { dateUntil: '2026-03-18T08:00:00+01:00' }, 'uncomposted'],
  ['after its end', { dateUntil: '2026-03-18T07:59:59+01:00' }, 'completed'],
  ['that is blocked', { enabled: false }, 'invalid'],
  ['that is in use', inUse('2026-03-18T08:30:00+01:00'), 'under-validation'],
  ['that is no longer in use', inUse('2026-03-18T07:59:59+01:00'), 'uncomposted'],
  ['for one trip, used once', { maxValidations: 1, nbValidations: 1 }, 'uncomposted'],
  ['for one trip, used twice', { maxValidations: 1, nbValidations: 2 }, 'invalid'],
  ['for any number of trips', { maxValidations: -1, nbValidations: 99 }, 'uncomposted'],
  ['for two passengers, with one', { ...rider({}), minPassengers: 2, maxPassengers: 4 }, 'invalid'],
  ['for under 26, a day before the 26th birthday', born('2000-03-19'), 'uncomposted'],
  ['for under 26, on the 26th birthday', born('2000-03-18'), 'invalid'],
  ['for under 26 until the end of the birthday’s month', born('2000-03-01', 'end-month'), 'uncomposted'],
  ['for under 26, without a date of birth', { ...rider({}), ageUntil: 25 }, 'invalid'],
  ['for students, owned by a student', { ...rider({ profiles: ['student'] }), profiles: ['school', 'student'] }, 'uncomposted'],
  ['for students, owned by another passenger', { ...rider({ profiles: null }), profiles: ['student'] }, 'invalid'],
  [
    'that needs a verified photo, with an unverified one',
    { ...rider({ profilePhotoCertification: CertificationLevelEnum.EXISTS }), isPhotoRequired: IsPhotoRequiredEnum.CERTIFIED },
    'invalid',
  ],
])('finds the state of a ticket %s: $2', (_, changes, state) =>
  expect(getTicketInformation({ ...ticket, ...changes }).state).toBe(state),
);

/**
 * Call it inside a test: the table of cases is built before `beforeEach` fakes the clock, so cases
 * give minutes instead of dates.
 */
const validated = (minutesAgo: number) => ({ createdAt: new Date(Date.now() - minutesAgo * 60_000).toISOString() });

// Ten minutes are 600 seconds: a pause of 600 still blocks, one of 599 is over. 61 minutes are
// 3660 seconds, more than the limit of 3600. With `nbValidations` at 0, the times aren't looked
// at.
it.each([
  ['none yet', { nbValidations: 0, antiPassback: 600 }, 5, []],
  ['within the waiting time', { nbValidations: 1, antiPassback: 600 }, 10, ['ValidationDelay']],
  ['after the waiting time', { nbValidations: 1, antiPassback: 599 }, 10, []],
  ['after the time limit', { nbValidations: 1, maxValidationDelay: 3600 }, 61, ['ValidationDelay']],
  ['long ago without a time limit', { nbValidations: 1, maxValidationDelay: -1 }, 9999, []],
])('checks by a ticket’s last validation whether another one is possible: %s, errors $3', (_, changes, minutesAgo, errors) => {
  const trip = validated(minutesAgo) as RuledTicket['lastValidValidation'];
  expect(canValidateWithErrors({ ...ticket, ...changes, firstValidation: trip, lastValidValidation: trip })).toEqual(errors);
});
