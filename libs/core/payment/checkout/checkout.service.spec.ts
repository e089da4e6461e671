/*
 * Runs the checkout against a fake shop and checks what the passenger is told and whether they may
 * try again. `setUp` turns a `Scene` into that shop, and its fakes share one `told` array, so
 * their calls are compared in order. The table plays one payment per row on a fake clock. The last
 * two tests cover a retry after a failed payment and a change of passenger in the middle of one.
 * `setUp` has to finish before `CheckoutService` is injected, because the service takes its
 * dependencies when it is created.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { asUnsent } from '@core/api/is-answer';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { DeviceService } from '@core/foundation/device/device.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { aPassenger } from '@core/foundation/passenger/passenger.fixture';
import { LocalDbService, STORAGE_DRIVERS } from '@core/foundation/storage/local-db.service';
import type { Toast } from '@core/foundation/toasts/toast';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { PaymentService } from '@core/payment/methods/payment.service';
import { HoldingsService } from '@core/payment/outcome/holdings.service';
import { PaymentNewsService } from '@core/payment/outcome/payment-news.service';
import { readCart, type Outcome } from '@core/payment/outcome/payment-outcome';
import type { Order, OrderLine } from '@core/shop/order/order';
import { aLine, anOrder } from '@core/shop/order/order.fixture';
import { KeptPaymentsService } from '@core/shop/order/kept-payments.service';
import { OrderService } from '@core/shop/order/order.service';
import { ShopsService } from '@core/shop/order/shops.service';
import { CheckoutService, type PaymentWay } from './checkout.service';

const payment = (state: string) => ({ id: 'payment', state }) as Order['payments'][number];
const cart = anOrder([aLine({ id: 'hour' })]);
const paid = anOrder(cart.lines, { state: 'PaymentSettled' });
const waiting = anOrder(cart.lines, { state: 'ArrangingPayment', payments: [payment('Pending')] });
/**
 * The client secret sits in the payment's public metadata. An order with it stands for a payment
 * that was confirmed on this phone.
 */
const secret = { ...payment('Authorized'), metadata: { public: { clientSecret: 'secret' } } };
const confirmedHere = anOrder(cart.lines, { state: 'ArrangingPayment', payments: [secret] });
/**
 * `managePayment` would report success in this row, so the expected `false` shows that `send`
 * stops at the declined payment and doesn't ask the bank.
 */
const refused = anOrder(cart.lines, { state: 'ArrangingPayment', payments: [payment('Declined')] });
/**
 * One line more than `cart` is enough for `sumUp` to return another string.
 */
const dearer = anOrder([...cart.lines, aLine({ id: 'year' })]);
const publicationDateFrom = '2026-01-01T00:00:00Z';
/**
 * The sale must have ended before the clock's present time; fake timers start at the real one. The
 * fixture turns the id `day` into `line-day`, which the table expects.
 */
const ended = aLine({
  id: 'day',
  variant: { customFields: { publicationDateFrom, publicationDateUntil: '2026-01-02T00:00:00Z' } },
});

/**
 * An empty scene is the good case: the shop holds `cart`, and the answer is `paid`. Defaults
 * replace only `undefined`, so `held: null` really means that there is no active order.
 */
interface Scene {
  isOffline?: boolean;
  /** The order that the shop has when the passenger swipes. */
  held?: Order | null | Error;
  answer?: Order | Error;
  /** Whether the passenger leaves the bank's page without paying. */
  isLeft?: boolean;
  /** Whether the shop never hears that a payment was refused or cancelled. */
  isDeaf?: boolean;
  /** The shop's answers to the questions about the order afterwards. */
  later?: (Order | Error)[];
}

/**
 * Lets a scene list a failure as a plain value. Thrown inside an async fake, it becomes a rejected
 * promise.
 */
const orFail = <T>(value: T | Error): T => {
  if (value instanceof Error) throw value;
  return value;
};

/** `told` notes what is sent, changed and said, in this order. */
async function setUp({ isOffline, held = cart, answer = paid, isLeft, isDeaf, later = [] }: Scene) {
  const told: string[] = [];
  const passenger = aPassenger('ana');
  const addPaymentToOrder = async () => {
    // Noted before `orFail` may throw, so a payment whose answer gets lost still counts as sent.
    told.push('sent');
    return { data: { addPaymentToOrder: { id: cart.id, order: orFail(answer) } } };
  };
  // Uses up `later` until one entry is left, which then repeats: `[cart, paid]` gives `cart` once
  // and `paid` from then on. Without entries, the shop still has `held`. `shift` changes the
  // scene's own array, so a scene serves one run only.
  const findOrder = async () => orFail((later.length > 1 ? later.shift() : later[0]) ?? (held as Order));
  const method: PaymentWay = { getPaymentData: async () => undefined, addPaymentToOrder, managePayment: async () => !isLeft };
  const orders = {
    ...{ current: signal<Order | null>(cart), getActiveOrder: async () => orFail(held), setState: async () => null },
    // Once the payment is taken back, `findOrder` finds it refused, whatever answers were left. A
    // deaf shop keeps its old answers.
    takePaymentBack: async () => void (later = isDeaf ? later : [refused]),
    convertProductToItem: async () => undefined,
    removeOrderLine: async ({ id }: OrderLine) => (told.push(`without ${id}`), null),
  };
  // Sending, outcomes and kept payments get no fake in this list. `find` goes through `findOrder`,
  // so both use up the same `later` answers.
  TestBed.configureTestingModule({
    providers: [
      ...passenger.providers,
      { provide: STORAGE_DRIVERS, useValue: [] },
      { provide: HoldingsService, useValue: { findOrder, find: async () => readCart(await findOrder()) } },
      { provide: PaymentNewsService, useValue: { tell: (_: unknown, outcome: Outcome) => void told.push(outcome) } },
      { provide: OrderService, useValue: orders },
      { provide: ShopsService, useValue: { getShopId: () => 'vendure:ostrel' } },
      { provide: PaymentService, useValue: { getSelectedPaymentProvider: () => 'CB' } },
      { provide: InternetService, useValue: { checkNetworkState: () => !isOffline } },
      {
        provide: ToasterService,
        useValue: { enabled: ({ content }: Toast) => void told.push(content), disable: () => undefined },
      },
      { provide: AnalyticsService, useValue: { sendEvent: async () => undefined } },
      { provide: DeviceService, useValue: { onReturn: () => undefined } },
      { provide: PagesService, useValue: { followPage: () => () => true } },
      { provide: ModalService, useValue: {} },
    ],
  });
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(console, 'warn').mockReturnValue();
  // From this first `inject` on, the providers can't be changed any more.
  await TestBed.inject(LocalDbService).initializeDbLocal('default');
  return { method, told, orders, passenger };
}

// A later test that waits for a timer would hang on a clock that nobody moves.
afterEach(() => vi.useRealTimers());
/**
 * Stays open for good, so `confirm` goes through its pauses instead of stopping early.
 */
const sheet = { hold: () => undefined, isOpen: () => true, closed: new Promise<void>(() => undefined) };
const lost = new Error('lost');

// Columns: name, scene, what `pay` returns, and the messages followed by what `end` received.
// Where `pay` returns false, the passenger may try again and `end` isn't called, so the list holds
// strings only. An `undefined` at its end means that `end` was called without a known outcome.
it.each<[string, Scene, boolean, (boolean | undefined | string)[]]>([
  ['is paid', {}, true, ['sent', true]],
  ['is refused', { answer: refused }, true, ['sent', false]],
  [
    'is perhaps being paid on another phone',
    { held: anOrder(cart.lines, { state: 'ArrangingPayment', updatedAt: new Date().toISOString() }) },
    false,
    ['underWay'],
  ],
  [
    'waits for its bank in an order that is still open',
    { answer: anOrder(cart.lines, { payments: [payment('Authorized')] }) },
    true,
    ['sent', true],
  ],
  ['is left at the bank', { answer: waiting, isLeft: true, later: [waiting] }, true, ['sent', false]],
  [
    'is refused by the card provider without a word to the shop',
    { answer: confirmedHere, isLeft: true, isDeaf: true, later: [confirmedHere] },
    true,
    ['sent', false],
  ],
  ['is paid, but the answer gets lost', { answer: lost, later: [cart, paid] }, true, ['sent', true]],
  ['waits for its bank when the answer gets lost', { answer: lost, later: [cart, waiting] }, true, ['sent', true]],
  ['couldn’t be sent', { answer: asUnsent(new Error('offline')) }, false, ['sent', 'unsent']],
  ['has no payment after a lost answer', { answer: lost, later: [lost, cart] }, false, ['sent', 'absent']],
  ['has an unknown state after a lost answer', { answer: lost, later: [lost] }, true, ['sent', 'unknown', undefined]],
  ['has grown on another device', { held: dearer }, false, ['tickets.cart.changed']],
  ['was paid on another device', { held: paid }, true, [true]],
  ['was paid, and is no longer active', { held: null, later: [paid] }, true, [true]],
  ['can’t be loaded', { held: lost }, false, ['other.needConnectionToPayment']],
  ['is opened without a connection', { isOffline: true }, false, ['other.needConnectionToPayment']],
  [
    'contains a product that is no longer sold',
    { held: anOrder([...cart.lines, ended]) },
    false,
    ['without line-day', 'tickets.cart.saleEnded'],
  ],
])('reports the outcome of the payment for a cart that %s', async (_, scene, isSent, outcome) => {
  vi.useFakeTimers();
  const { method, told } = await setUp(scene);
  const heard: unknown[] = [];
  // Not awaited yet: the pauses inside pass only when the clock is moved below. Those in `confirm`
  // alone add up to 3000 ms.
  const payment = TestBed.inject(CheckoutService).pay(sheet, async (isPaid) => void heard.push(isPaid), method);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(await payment).toBe(isSent);
  // `heard` is appended after `told`, so this doesn't show whether `end` was called before or
  // after a message.
  expect([...told, ...heard]).toEqual(outcome);
});

it('pays a cart again right after a payment that failed by an error, even if the shop’s order is still “ArrangingPayment”', async () => {
  const updatedAt = new Date().toISOString();
  const { method, told } = await setUp({ held: anOrder(cart.lines, { state: 'ArrangingPayment', updatedAt }) });
  const kept = TestBed.inject(KeptPaymentsService);
  // The shop's order is like the one in the `underWay` row. Only this kept payment, found by the
  // order's id, lets `compare` go on.
  await kept.keep({ ...kept.create({ kind: 'cart', order: cart }, { former: [] }), state: 'absent' });
  await TestBed.inject(CheckoutService).pay(sheet, async () => undefined, method);
  expect(told).toEqual(['sent']);
});

it('shows the next passenger their own cart while the former one’s payment is still pending', async () => {
  const { method, orders, passenger } = await setUp({ answer: waiting });
  const checkout = TestBed.inject(CheckoutService);
  const endless = { ...method, managePayment: () => new Promise<boolean>(() => undefined) };
  // There is no `await` from here on, so the checks see what `pay` does before its first one: it
  // reads `order()`, which gives the linked signal a former value, and then sets `paying`.
  void checkout.pay(sheet, async () => undefined, endless);
  orders.current.set(null);
  expect([checkout.isPaying(), checkout.order()]).toEqual([true, cart]);
  // Another owner resets `paying`, and the former value no longer counts, so `order` falls back to
  // the emptied `current`.
  passenger.owner.set('ben');
  expect([checkout.isPaying(), checkout.order()]).toEqual([false, null]);
});
