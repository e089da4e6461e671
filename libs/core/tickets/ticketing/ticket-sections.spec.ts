/*
 * Checks in which section `sortTickets` puts a ticket and what its card says, then which renewal
 * date `manageReconductionAuto` writes. Clock and time zone are fixed, since both results depend
 * on them.
 */
import type { StoredTicket } from '@core/tickets/offline/offline-validation';
import { manageReconductionAuto } from './reconduction';
import { sortTickets } from './ticket-sections';

beforeEach(() => {
  vi.stubEnv('TZ', 'Europe/Paris');
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-18T08:00:00+01:00') });
});
afterEach(() => {
  vi.unstubAllEnvs();
  vi.useRealTimers();
});

const [today, tomorrow] = ['2026-03-18T00:00:00+01:00', '2026-03-19T00:00:00+01:00'];
const aTicket = (own: object = {}) =>
  ({ id: 't', enabled: true, ready: true, createdAt: today, dateFrom: today, ...own }) as unknown as StoredTicket;
const since = (createdAt: string) => ({ lastValidValidation: { createdAt, validUntil: tomorrow } });

// Being unready outweighs being blocked, so that card shows no error. The proof of age is missing
// because the ticket has no passenger, hence no date of birth.
it.each([
  ['that can be activated', {}, 'managed', 'waitingValidation', undefined],
  ['that isn’t ready', { ready: false, enabled: false }, 'managed', 'notReady', undefined],
  ['that begins tomorrow', { dateFrom: tomorrow }, 'future', 'future', undefined],
  ['that needs a proof of age', { ageUntil: 25 }, 'managed', 'invalid', 'quenvo.core.shop.wallet.activate.actions.pjMissing'],
  ['that is blocked', { enabled: false }, 'managed', 'invalid', 'quenvo.core.shop.wallet.activate.errors.EnabledTicket'],
  ['that was validated offline and is blocked', { offlineValidation: true, enabled: false }, 'managed', 'offline', undefined],
] as const)('finds section and state of a ticket %s: $2, $3', (_, own, section, state, text) => {
  const [ticket] = sortTickets([aTicket(own)])[section];
  expect([ticket.state.front.state, ticket.state.front.text]).toEqual([state, text]);
});

// The pause must be fully over: 07:00:00 plus 3599 seconds is 07:59:59, before 08:00:00, but
// 07:59:00 plus 60 seconds is exactly 08:00:00 and still too soon.
it('sorts tickets by their last validation, marks those that can be validated again, and drops expired ones', () => {
  const { activated, managed, future } = sortTickets([
    aTicket({ id: 'early', ...since('2026-03-18T07:00:00+01:00'), antiPassback: 3599 }),
    aTicket({ id: 'late', ...since('2026-03-18T07:59:00+01:00'), antiPassback: 60 }),
    aTicket({ id: 'over', dateUntil: today }),
  ]);
  expect(activated.map(({ id, canRevalidate }) => [id, canRevalidate])).toEqual([
    ['late', false],
    ['early', true],
  ]);
  expect([managed, future]).toEqual([[], []]);
});

// Without a `DTSTART`, an end at 23:59:59 on 31 March gives a start at 00:00 on 1 April, which is
// itself the next renewal. Without an end, the rule starts now, and the next date is a month
// later. A rule whose two dates have passed gives an empty text, as does an unreadable one.
it.each([
  ['DTSTART:20260331T220000Z\nRRULE:FREQ=MONTHLY', '2026-03-31T23:59:59+02:00', '01/04/2026'],
  ['FREQ=MONTHLY', '2026-03-31T23:59:59+02:00', '01/04/2026'],
  ['RRULE:FREQ=MONTHLY;BYMONTHDAY=1', '2026-03-31T21:59:00Z', '01/04/2026'],
  ['FREQ=MONTHLY', null, '18/04/2026'],
  ['DTSTART:20250101T000000Z\nRRULE:FREQ=DAILY;COUNT=2', null, ''],
  ['every now and then', null, ''],
  [null, null, ''],
])('finds the next renewal of a pass with the rule %j after %j: %j', async (rule, until, date) => {
  vi.spyOn(console, 'warn').mockReturnValue();
  expect(await manageReconductionAuto(rule, until)).toBe(date);
});
