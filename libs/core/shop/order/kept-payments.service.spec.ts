/*
 * Checks how long a stored payment is expected to arrive, and in which state it is read back. A
 * record is written straight into the passenger's storage, as if left by an earlier run or another
 * window, and the service then reads it at chosen times. The system clock and the start of the app
 * are both set to `NOW`, so a negative offset means before the start.
 */
import { TestBed } from '@angular/core/testing';
import { ShopsFetchService } from '@core/api/shops/shops-fetch.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { AccountRecordsService } from '@core/foundation/passenger/account-records.service';
import { aPassenger } from '@core/foundation/passenger/passenger.fixture';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { isCartPaymentComing, isComing, KeptPaymentsService, type KeptPayment } from './kept-payments.service';
import { anOrder } from './order.fixture';

const HOUR = 3600_000;
const NOW = Date.parse('2026-03-18T17:42:00Z');

/** A payment that was sent this many milliseconds after the start of the app. */
const sent = (after: number, own: Partial<KeptPayment> = {}): KeptPayment => {
  const sentAt = NOW + after;
  return {
    id: 'paid',
    kind: 'cart',
    shopId: 'vendure:ostrel',
    state: 'sending',
    sentAt,
    until: sentAt + 75_000,
    former: [],
    ...own,
  };
};

async function setUp(payment: KeptPayment): Promise<KeptPaymentsService> {
  // Timers stay real, so only the clock stands still while records are stored and read.
  vi.useFakeTimers({ toFake: ['Date'], now: NOW });
  vi.spyOn(performance, 'timeOrigin', 'get').mockReturnValue(NOW);
  const fakes = [ShopsFetchService, ModalService].map((provide) => ({ provide, useValue: {} }));
  TestBed.configureTestingModule({ providers: [...aPassenger('ana').providers, ...fakes] });
  await TestBed.inject(LocalDbService).initializeDbLocal('default');
  await TestBed.inject(AccountRecordsService).change<KeptPayment>('PENDING_PAYMENTS', () => [payment]);
  return TestBed.inject(KeptPaymentsService);
}

afterEach(() => vi.useRealTimers());

// The last column holds the seconds left after reading. A payment sent at 10 s may arrive until 85
// s, which leaves 74 at 11 s. One sent before the start gets 30 s from the start, which leaves 29
// at 1 s. One from the future is dated to now and gets the full 75.
it.each<[string, KeptPayment, number, string | undefined, number]>([
  ['that was just sent', sent(10_000), 11_000, 'sending', 74],
  ['of another network', sent(10_000, { shopId: 'vendure:aubrane' }), 11_000, undefined, 0],
  ['of yesterday', sent(0), 24 * HOUR, undefined, 0],
  ['that was sent before the app was ended', sent(-5000), 1000, 'lost', 29],
  ['that the shop doesn’t show', sent(10_000, { state: 'absent' }), 11_000, 'absent', 74],
  ['that another window sent before it was closed', sent(1000), 77_000, 'lost', 0],
  ['that was sent before the phone’s clock was set back', sent(HOUR), 1000, 'lost', 75],
])('expects the outcome, for a limited time, of a payment %s', async (_, payment, after, state, seconds) => {
  const kept = await setUp(payment);
  vi.setSystemTime(NOW + after);
  expect((await kept.read())[0]?.state).toBe(state);
  const isExpected = async () => (await kept.read()).some(isComing);
  // One millisecond before the end the payment is still expected, and at the end itself it isn't.
  vi.setSystemTime(Date.now() + seconds * 1000 - 1);
  expect(await isExpected()).toBe(seconds > 0);
  vi.setSystemTime(Date.now() + 1);
  expect(await isExpected()).toBe(false);
});

// The first try may arrive until 20 s, and the second record takes over this time as
// `earlierUntil`. Losing the second try moves it to 30 s, since the shop's answer may then be
// about either.
it.each<[string, (kept: KeptPaymentsService, second: KeptPayment) => Promise<unknown>, number]>([
  ['is refused', (kept, { id }) => kept.update(id, { state: 'refused' }), 20],
  ['is paid and has its tickets', (kept, { id }) => kept.forget(id), 20],
  ['gets lost before one of them is paid', (kept, second) => kept.lose(second).then(() => kept.forget(second.id)), 30],
])('keeps the next cart locked for a lost first payment when a second one %s', async (_, end, seconds) => {
  const order = anOrder();
  const kept = await setUp(sent(0, { id: order.id, order, state: 'absent', until: NOW + 20_000 }));
  // `create` looks for the former try among the payments last read, so without this call the
  // second one wouldn't know of it.
  await kept.read();
  const second = kept.create({ kind: 'cart', order }, { former: [] });
  await kept.keep(second);
  await end(kept, second);
  vi.setSystemTime(NOW + seconds * 1000 - 1);
  expect(isCartPaymentComing(await kept.read())).toBe(true);
  vi.setSystemTime(NOW + seconds * 1000);
  expect(await kept.read()).toEqual([]);
});
