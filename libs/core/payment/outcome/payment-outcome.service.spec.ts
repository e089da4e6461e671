/*
 * Runs the real `PaymentOutcomeService` and `KeptPaymentsService` against a mocked shop, with fake
 * time in place of real waiting. `restart` stores one kept payment, injects the service and calls
 * `resume`. Each test then moves the clock and compares the messages told, the payments still kept
 * and the tickets requested. A test changes the shop's answer by replacing `shop.traces` between
 * two steps of the clock. The service looks at once and then every 3 seconds, so the seconds in
 * the tests have to leave room for a look after each such change.
 */
import { TestBed } from '@angular/core/testing';
import { ShopsFetchService } from '@core/api/shops/shops-fetch.service';
import { DeviceService } from '@core/foundation/device/device.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { AccountRecordsService } from '@core/foundation/passenger/account-records.service';
import { aPassenger } from '@core/foundation/passenger/passenger.fixture';
import { LocalDbService, STORAGE_DRIVERS } from '@core/foundation/storage/local-db.service';
import { KeptPaymentsService, type KeptPayment } from '@core/shop/order/kept-payments.service';
import { anOrder } from '@core/shop/order/order.fixture';
import { OrderService } from '@core/shop/order/order.service';
import { HoldingsService } from './holdings.service';
import { PaymentNewsService } from './payment-news.service';
import type { Holding, Trace } from './payment-outcome';
import { PaymentOutcomeService } from './payment-outcome.service';

/** Opens the app again after it was closed while sending a payment. */
async function restart(payment: Pick<KeptPayment, 'id' | 'kind'> & Partial<KeptPayment>) {
  const shop = { traces: [] as Trace[] };
  // Without `whole` in the holding, `judge` goes by the traces alone: an empty list gives
  // "absent". `find` reads `shop.traces` when it is called, so a list that a test assigns later
  // counts from the next look on. `findOrder` serves `ask`, which `giveUp` calls.
  const holdings = {
    find: async (): Promise<Holding> => ({ traces: [...shop.traces] }),
    findOrder: async () => anOrder(),
  };
  const told = vi.fn();
  const convertProductToItem = vi.fn(async () => undefined);
  // `isAnyOpen` returns true, so `canLead` is false and a paid cart goes through `tellElsewhere`.
  // The mocked news service has no `lead`, which would be called otherwise.
  TestBed.configureTestingModule({
    providers: [
      ...aPassenger('ana').providers,
      { provide: STORAGE_DRIVERS, useValue: [] },
      { provide: ShopsFetchService, useValue: {} },
      { provide: HoldingsService, useValue: holdings },
      { provide: PaymentNewsService, useValue: { tellElsewhere: (_: KeptPayment, outcome: string) => told(outcome) } },
      { provide: OrderService, useValue: { convertProductToItem, takePaymentBack: async () => undefined } },
      { provide: ModalService, useValue: { isAnyOpen: () => true } },
      { provide: PagesService, useValue: { followPage: () => () => true } },
      { provide: DeviceService, useValue: { onReturn: () => undefined } },
    ],
  });
  await TestBed.inject(LocalDbService).initializeDbLocal('default');
  // The payment was sent 5 seconds before the fake start of the app and is awaited until 70
  // seconds after it (75 - 5).
  const sentAt = Date.now() - 5000;
  // `payment` is spread last, so a test can replace any default, such as the state.
  const sent: KeptPayment = {
    shopId: 'vendure:ostrel',
    state: 'sending',
    sentAt,
    until: sentAt + 75_000,
    former: [],
    ...payment,
  };
  // The record has to be stored before `resume`, which reads the kept payments.
  await TestBed.inject(AccountRecordsService).change('PENDING_PAYMENTS', () => [sent]);
  const outcomes = TestBed.inject(PaymentOutcomeService);
  outcomes.resume();
  return { shop, told, outcomes, kept: TestBed.inject(KeptPaymentsService), convertProductToItem };
}

beforeEach(() => {
  // The fake clock comes first, so that `timeOrigin` and the `sentAt` of `restart` are counted
  // from the same frozen moment.
  vi.useFakeTimers();
  Object.assign(performance, { timeOrigin: Date.now() });
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(console, 'warn').mockReturnValue();
});
afterEach(() => vi.useRealTimers());
/**
 * The async variant lets promises settle between timers. This matters because `exhaustMap` skips a
 * tick while the former look is still running.
 */
const seconds = (count: number) => vi.advanceTimersByTimeAsync(count * 1000);

it('finds a payment’s outcome after a restart, reports it, and retries until the ticket is made', async () => {
  const order = anOrder();
  const { shop, told, outcomes, kept, convertProductToItem } = await restart({ id: order.id, kind: 'cart', order });
  await seconds(5);
  // The looks so far found no trace. "Absent" is no news for a lost payment before `until`, so
  // nothing is told.
  expect([outcomes.isChecking('cart'), told.mock.calls]).toEqual([true, []]);
  convertProductToItem.mockRejectedValueOnce(new Error('no answer'));
  shop.traces = [{ id: 'card', verdict: 'paid' }];
  await seconds(4);
  // The paid verdict is stored and told before the tickets are requested. The rejected request
  // therefore leaves the payment kept, and the message isn't repeated.
  expect([outcomes.isChecking('cart'), told.mock.calls, (await kept.read()).length]).toEqual([false, [['paid']], 1]);
  // `enter` set `ticketsFrom` 5 seconds after the paid verdict. Looks before that skip the
  // payment, and the first one after it requests the tickets again. Nine seconds cover both.
  await seconds(9);
  expect([told.mock.calls.length, await kept.read()]).toEqual([1, []]);
  expect(convertProductToItem).toHaveBeenCalledWith(order);
});

it('makes the tickets of a paid cart at once if an earlier version of the app has stored it', async () => {
  const order = anOrder();
  const { convertProductToItem } = await restart({ id: order.id, kind: 'cart', order, state: 'paid' });
  // Without `ticketsFrom`, `follow` compares the time with 0, so the first look already makes the
  // tickets.
  await seconds(1);
  expect(convertProductToItem).toHaveBeenCalledWith(order);
});

it('reports nothing about a payment that the passenger has cancelled', async () => {
  const order = anOrder();
  const { shop, told, outcomes, kept } = await restart({ id: order.id, kind: 'cart', order, state: 'waiting' });
  // The promise is awaited only at the end, so looks run alongside the cancellation. The refused
  // trace set next would be news if the payment were still followed.
  const isPaid = outcomes.giveUp(order.id);
  shop.traces = [{ id: 'card', verdict: 'refused' }];
  await seconds(9);
  expect([await isPaid, told.mock.calls, await kept.read()]).toEqual([false, [], []]);
});

it('reports once that a debt’s payment waits for the bank, and then that it is paid', async () => {
  const { shop, told, outcomes, kept } = await restart({ id: 'owed', kind: 'debt', invoiceId: 'owed' });
  shop.traces = [{ id: 'card', verdict: 'waiting' }];
  await seconds(3);
  // A second visit makes the service look again at once. The outcome then equals the stored state,
  // so `isNews` returns false and "waiting" is told once.
  outcomes.resume();
  await seconds(3);
  expect([told.mock.calls, (await kept.read())[0].state, outcomes.isChecking('debt')]).toEqual([[['waiting']], 'waiting', false]);
  shop.traces = [{ id: 'card', verdict: 'paid' }];
  await seconds(9);
  // The payment stays known, so that the debt isn't shown again while the shop still lists it.
  expect([told.mock.calls.slice(1), (await kept.read())[0].state]).toEqual([[['paid']], 'paid']);
});

it('gives up on a payment at the usual time even if the phone’s clock is set back', async () => {
  const { told } = await restart({ id: 'top-up', kind: 'top-up', amount: 1000 });
  // `isNews` compares `Date.now()` with `until`. If `until` kept its old value, the payment would
  // count as absent an hour late.
  vi.setSystemTime(Date.now() - 3600_000);
  // The wait ends 70 seconds after the restart, so 78 seconds leave time for at least one more
  // look.
  await seconds(78);
  expect(told.mock.calls).toEqual([['absent']]);
});
