import { CertificationLevelEnum, IsPhotoRequiredEnum } from '@core/api/schema.generated';
import type { RuledTicket } from './ticket-rules';
import { canValidateWithErrors, getTicketInformation } from './ticket-state';

const bought = '2026-03-01T09:20:00+01:00';
const ticket = { enabled: true, createdAt: bought, dateFrom: '2026-03-01T00:00:00+01:00' } as RuledTicket;
/** A ticket that was just bought, on a phone whose clock is slow: by that clock, both times are in the future. */
const justMade = { createdAt: '2026-03-18T08:00:12+01:00', dateFrom: '2026-03-18T08:00:40+01:00' };
const rider = (changes: object) => ({ passengers: [{ profiles: [], ...changes }] }) as unknown as Partial<RuledTicket>;
const inUse = (validUntil: string) => ({ lastValidValidation: { validUntil } }) as unknown as Partial<RuledTicket>;
const born = (birthdate: string, ageCanValidUntil?: string) => ({ ...rider({ birthdate }), ageUntil: 25, ageCanValidUntil });

beforeEach(() => {
  vi.stubEnv('TZ', 'Europe/Paris');
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-18T08:00:00+01:00') });
});
afterEach(() => {
  vi.unstubAllEnvs();
  vi.useRealTimers();
});

it.each<[string, Partial<RuledTicket>, string]>([
  ['good to use', {}, 'uncomposted'],
  ['without a first day', { dateFrom: null }, 'uncomposted'],
  ['to come, though it is blocked', { dateFrom: '2026-03-19T00:00:00+01:00', enabled: false }, 'coming-soon'],
  ['made a moment ahead of the phone’s clock', justMade, 'uncomposted'],
  ['made then for later', { ...justMade, dateFrom: '2026-03-18T08:01:00+01:00' }, 'coming-soon'],
  ['in its last moment', { dateUntil: '2026-03-18T08:00:00+01:00' }, 'uncomposted'],
  ['over', { dateUntil: '2026-03-18T07:59:59+01:00' }, 'completed'],
  ['blocked', { enabled: false }, 'invalid'],
  ['in use', inUse('2026-03-18T08:30:00+01:00'), 'under-validation'],
  ['no longer in use', inUse('2026-03-18T07:59:59+01:00'), 'uncomposted'],
  ['used once of once', { maxValidations: 1, nbValidations: 1 }, 'uncomposted'],
  ['used twice of once', { maxValidations: 1, nbValidations: 2 }, 'invalid'],
  ['without end', { maxValidations: -1, nbValidations: 99 }, 'uncomposted'],
  ['for two, of one', { ...rider({}), minPassengers: 2, maxPassengers: 4 }, 'invalid'],
  ['for the young, on the eve of the 26th birthday', born('2000-03-19'), 'uncomposted'],
  ['for the young, on the 26th birthday', born('2000-03-18'), 'invalid'],
  ['for the young until the end of the month', born('2000-03-01', 'end-month'), 'uncomposted'],
  ['for the young, of nobody knows what age', { ...rider({}), ageUntil: 25 }, 'invalid'],
  ['for students, of one', { ...rider({ profiles: ['student'] }), profiles: ['school', 'student'] }, 'uncomposted'],
  ['for students, of somebody else', { ...rider({ profiles: null }), profiles: ['student'] }, 'invalid'],
  [
    'with a photo that nobody has checked',
    { ...rider({ profilePhotoCertification: CertificationLevelEnum.EXISTS }), isPhotoRequired: IsPhotoRequiredEnum.CERTIFIED },
    'invalid',
  ],
])('a ticket %s', (_, changes, state) => expect(getTicketInformation({ ...ticket, ...changes }).state).toBe(state));

const validated = (minutesAgo: number) => ({ createdAt: new Date(Date.now() - minutesAgo * 60_000).toISOString() });

it.each([
  ['never', { nbValidations: 0, antiPassback: 600 }, 5, []],
  ['just now', { nbValidations: 1, antiPassback: 600 }, 10, ['ValidationDelay']],
  ['a while ago', { nbValidations: 1, antiPassback: 599 }, 10, []],
  ['too long ago', { nbValidations: 1, maxValidationDelay: 3600 }, 61, ['ValidationDelay']],
  ['long ago, without a limit', { nbValidations: 1, maxValidationDelay: -1 }, 9999, []],
])('tells whether a ticket can be validated that was so %s', (_, changes, minutesAgo, errors) => {
  const trip = validated(minutesAgo) as RuledTicket['lastValidValidation'];
  expect(canValidateWithErrors({ ...ticket, ...changes, firstValidation: trip, lastValidValidation: trip })).toEqual(errors);
});
