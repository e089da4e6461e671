/*
 * Runs whole payment attempts against a small shop held in memory, with a faked clock in place of
 * real waiting. `setUp` joins the real sending, outcome and kept-payments services to stubs that
 * share two mutable things: `shop`, which a test changes to play what the shop knows, and `told`,
 * which collects messages and calls of `end` in their order. A test usually starts `pay`, moves
 * the clock, changes the shop and compares `told`. An attempt that waits for the shop must not be
 * awaited before the clock has moved on, or the test hangs.
 */
import { TestBed } from '@angular/core/testing';
import { asUnsent } from '@core/api/is-answer';
import { ShopsFetchService } from '@core/api/shops/shops-fetch.service';
import { DeviceService } from '@core/foundation/device/device.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { aPassenger } from '@core/foundation/passenger/passenger.fixture';
import { LocalDbService, STORAGE_DRIVERS } from '@core/foundation/storage/local-db.service';
import { HoldingsService } from '@core/payment/outcome/holdings.service';
import { PaymentNewsService } from '@core/payment/outcome/payment-news.service';
import type { Holding, Trace } from '@core/payment/outcome/payment-outcome';
import { PaymentOutcomeService } from '@core/payment/outcome/payment-outcome.service';
import { KeptPaymentsService, type KeptPayment, type PaymentWish } from '@core/shop/order/kept-payments.service';
import { aLine, anOrder } from '@core/shop/order/order.fixture';
import { OrderService } from '@core/shop/order/order.service';
import { PaymentSendingService, type Attempt } from './payment-sending.service';

const topUp: PaymentWish = { kind: 'top-up', amount: 1000 };
const trace = (id: string, verdict: Trace['verdict'] = 'paid'): Trace => ({ id, verdict, amount: 1000 });

interface Shop {
  traces: Trace[];
  isOut: boolean;
  isOpen: boolean;
}

/** Sets up a shop, a phone that stores in memory only, and a passenger with an open sheet. */
async function setUp() {
  const passenger = aPassenger('ana');
  const shop: Shop = { traces: [], isOut: false, isOpen: true };
  const told: string[] = [];
  const find = async (): Promise<Holding> => {
    // Plays a failed lookup. Before sending, it makes the attempt end as `unsent`; after a lost
    // answer, the result stays `unknown`.
    if (shop.isOut) throw new Error('no answer');
    // The copy keeps the records that an attempt loaded before sending unchanged when a test
    // pushes a trace to the shop later.
    return { traces: [...shop.traces] };
  };
  // Both ways of telling write to the same list. The prefix shows that a message came from
  // following the payment, not from the attempt in the open sheet.
  const news = {
    tell: (_: PaymentWish, text: string) => void told.push(text),
    tellElsewhere: (_: KeptPayment, text: string) => void told.push(`elsewhere: ${text}`),
  };
  TestBed.configureTestingModule({
    providers: [
      ...passenger.providers,
      { provide: STORAGE_DRIVERS, useValue: [] },
      { provide: ShopsFetchService, useValue: {} },
      { provide: HoldingsService, useValue: { find } },
      { provide: PaymentNewsService, useValue: news },
      { provide: OrderService, useValue: {} },
      { provide: ModalService, useValue: { isAnyOpen: () => false } },
      { provide: PagesService, useValue: { followPage: () => () => true } },
      { provide: DeviceService, useValue: { onReturn: () => undefined } },
    ],
  });
  await TestBed.inject(LocalDbService).initializeDbLocal('default');
  const [kept, outcomes, sending] = [KeptPaymentsService, PaymentOutcomeService, PaymentSendingService].map((service) =>
    TestBed.inject<unknown>(service),
  ) as [KeptPaymentsService, PaymentOutcomeService, PaymentSendingService];
  let isHeld = false;
  let close: () => void = () => undefined;
  const closed = new Promise<void>((resolve) => (close = resolve));
  const sheet = { hold: (isNow: boolean) => void (isHeld = isNow), isOpen: () => shop.isOpen, closed };
  // Both steps are needed: `closed` ends the wait in a running attempt, and `isOpen` then keeps
  // `pay` from calling `end`.
  const closeSheet = () => {
    shop.isOpen = false;
    close();
  };
  // Drops only undefined parts, so a refusal stays visible: false and 'new' give 'end: false new',
  // undefined and 'new' give 'end: new', and two undefined values give 'end:'.
  const end = async (isPaid?: boolean, id?: string) =>
    void told.push(['end:', isPaid, id].filter((part) => part !== undefined).join(' '));
  const pay = (send: Attempt['send'], own: Partial<Attempt> = {}) => sending.pay({ wish: topUp, sheet, send, end, ...own });
  return { passenger, shop, told, kept, outcomes, pay, isHeld: () => isHeld, closeSheet };
}

beforeEach(() => {
  vi.useFakeTimers();
  // Has to follow the faking of the timers, so that the time origin is taken from the faked clock.
  Object.assign(performance, { timeOrigin: Date.now() });
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(console, 'warn').mockReturnValue();
});
afterEach(() => vi.useRealTimers());
const lost = () => Promise.reject(new Error('lost'));
/**
 * The async variant also lets promises settle between timers, which the chains of requests and
 * lookups here depend on.
 */
const seconds = (count: number) => vi.advanceTimersByTimeAsync(count * 1000);

it('reports the shop’s answer, and sends no payment if the shop is down or the sheet is closed', async () => {
  const { shop, told, pay, kept } = await setUp();
  const send = vi.fn(async () => true);
  await pay(send);
  await pay(async () => false);
  await pay(() => Promise.reject(asUnsent(new Error('offline'))));
  // With the shop down, loading its records fails before `send` is called, hence the second
  // 'unsent' and a call count that stays at 1.
  shop.isOut = true;
  expect([await pay(send), send.mock.calls.length]).toEqual([false, 1]);
  // The records load again, but the closed sheet stops the attempt before sending, and `pay`
  // returns without a message. So `told` gets no fifth entry.
  Object.assign(shop, { isOut: false, isOpen: false });
  expect([await pay(send), send.mock.calls.length]).toEqual([false, 1]);
  expect([told, await kept.read()]).toEqual([['end: true', 'end: false', 'unsent', 'unsent'], []]);
});

it.each<[string, (shop: Shop, closeSheet: () => void) => unknown, string[]]>([
  ['succeeds late', ({ traces }) => traces.push(trace('new')), ['end: true new']],
  ['is refused late', ({ traces }) => traces.push(trace('new', 'refused')), ['end: false new']],
  ['waits for the bank', ({ traces }) => traces.push(trace('new', 'waiting')), ['waiting', 'end: new']],
  ['never arrives', () => undefined, ['absent']],
  ['can’t be looked up', (shop) => (shop.isOut = true), ['unknown', 'end:']],
  ['succeeds after its sheet was closed', ({ traces }, close) => (close(), traces.push(trace('new'))), ['elsewhere: paid']],
])('asks the shop after a lost answer, and reports a payment that %s', async (_, happen, outcome) => {
  const { shop, told, pay, outcomes, isHeld, closeSheet } = await setUp();
  // This trace is known before the payment is sent, so its verdict 'paid' must not be taken for
  // the new payment's result.
  shop.traces = [trace('old')];
  const payment = pay(lost);
  await seconds(10);
  expect([told, isHeld(), outcomes.isChecking('top-up')]).toEqual([[], false, true]);
  // A second payment is held back: the shop would take both.
  const send = vi.fn(async () => true);
  // The elements are evaluated from left to right: the second attempt has ended before `told` is
  // read, and `splice(0)` also empties the list for the outcome of the first.
  expect([await pay(send), send.mock.calls.length, told.splice(0)]).toEqual([false, 0, ['underWay']]);
  happen(shop, closeSheet);
  // Makes 35 seconds since the sending, enough for the service to give up on a payment that never
  // shows up.
  await seconds(25);
  await payment;
  expect([told, outcomes.isChecking('top-up')]).toEqual([outcome, false]);
});

it('reports a refused debt payment at once, and its late success too', async () => {
  const { shop, told, pay } = await setUp();
  // Stands for an answer from the gateway that reports an error. Without an `amount`, as for the
  // debt, it counts as a refusal; with one, as for the top-up below, the shop is still given time.
  const refuse = () => Promise.reject(Object.assign(new Error('no'), { name: 'CombinedGraphQLErrors' }));
  void pay(refuse, { wish: { kind: 'debt', invoiceId: 'owed' } });
  await seconds(1);
  expect(told.splice(0)).toEqual(['absent']);
  // The attempt has already ended with 'absent', so nobody listens for it any more and the success
  // arrives as a message from elsewhere.
  shop.traces = [{ id: 'new', verdict: 'paid' }];
  await seconds(5);
  expect(told.splice(0)).toEqual(['elsewhere: paid']);
  void pay(refuse);
  await seconds(25);
  expect(told).toEqual([]);
});

it('reports a second payment as successful although its answer gets lost, after a first one that never arrived', async () => {
  const { shop, told, pay, kept } = await setUp();
  const first = pay(lost);
  await seconds(35);
  expect([await first, told.splice(0)]).toEqual([false, ['absent']]);
  void pay(() => {
    // The trace appears during the sending, after the records were loaded. It has the same amount
    // as the first payment, which must be forgotten by then so that the trace is matched with the
    // second.
    shop.traces.push(trace('second'));
    return lost();
  });
  await seconds(5);
  expect([told, await kept.read()]).toEqual([['end: true second'], []]);
});

it.each([
  ['continues a payment that waits for the bank instead of sending another one', 1, 0],
  ['sends a new payment if the cart has changed since the one that waits for the bank', 2, 1],
])('%s', async (_, quantity, times) => {
  const { pay } = await setUp();
  const wishFor = (count: number): PaymentWish => ({ kind: 'cart', order: anOrder([aLine({ id: 'hour', quantity: count })]) });
  const waiting: Trace = { id: 'bank', verdict: 'waiting' };
  // Resolving to undefined means that only the shop can tell the result. The attempt is then
  // followed until it ends, which leaves an earlier cart payment for the next one to find.
  const left = pay(async () => undefined, { wish: wishFor(1), holding: { traces: [], whole: 'open' } });
  await seconds(35);
  await left;
  const send = vi.fn(async () => true);
  // With quantity 1 the total equals that of the earlier cart, so the waiting payment is passed to
  // `confirm` and `send` isn't called. With quantity 2 the totals differ, and the new payment is
  // sent.
  await pay(send, { wish: wishFor(quantity), holding: { traces: [waiting], whole: 'open' }, confirm: async () => true });
  expect(send).toHaveBeenCalledTimes(times);
});

it('lets a sheet be closed after 45 seconds without an answer, and then follows the payment', async () => {
  const { shop, told, pay, isHeld, closeSheet } = await setUp();
  let answer: (isPaid: boolean) => void = () => undefined;
  const payment = pay(() => new Promise((resolve) => (answer = resolve)));
  await seconds(44);
  const before = isHeld();
  await seconds(2);
  expect([before, isHeld(), told]).toEqual([true, false, []]);
  // Has to be in place before the sheet closes, since closing it starts the lookup whose result is
  // expected a second later.
  shop.traces = [trace('new', 'waiting')];
  closeSheet();
  await seconds(1);
  expect([await payment, told.splice(0)]).toEqual([false, ['elsewhere: waiting']]);
  answer(false); // a late answer doesn't count: the passenger may have continued the payment elsewhere
  shop.traces = [trace('new')];
  await seconds(5);
  expect(told).toEqual(['elsewhere: paid']);
});

it.each([
  ['ben', 'end: true first'],
  ['cleo', 'formerPaid'],
])('sends nothing to %s once an earlier transfer to ben has arrived', async (subject, outcome) => {
  const { shop, told, pay } = await setUp();
  const wish: PaymentWish = { kind: 'transfer', amount: 1000 };
  const first = pay(lost, { wish: { ...wish, subject: 'ben' } });
  await seconds(35);
  await first;
  // The first transfer arrives after it was reported absent. The next attempt finds it in the
  // records: for ben it is the same payment and ends as paid, while for cleo the passenger is only
  // told of it.
  shop.traces.push(trace('first'));
  const send = vi.fn(async () => true);
  await pay(send, { wish: { ...wish, subject } });
  expect([told, send.mock.calls.length]).toEqual([['absent', outcome], 0]);
});

it('reports a success once if the bank and the shop report it at the same time', async () => {
  const { shop, told, pay } = await setUp();
  let answer: (isPaid: boolean) => void = () => undefined;
  void pay(() => new Promise((resolve) => (answer = resolve)));
  await seconds(80);
  // Reading the traces resolves the bank's answer too, so both reports of success fall into the
  // same lookup. The expected entry has no id, which shows that the bank's answer was the one
  // used.
  Object.defineProperty(shop, 'traces', { get: () => (answer(true), [trace('new')]) });
  await seconds(5);
  expect(told).toEqual(['end: true']);
});

it('continues with the bank’s confirmation after a lost answer, but not after the passenger has left it', async () => {
  const { shop, told, pay } = await setUp();
  const confirm = vi.fn(async () => true);
  // The number is the count of traces before the push, so the first question is 'question 0' and
  // the next 'question 1'.
  const ask = async () => void shop.traces.push(trace(`question ${shop.traces.length}`, 'waiting'));
  void pay(() => ask().then(lost), { confirm });
  await seconds(1);
  expect([told.splice(0), confirm.mock.calls]).toEqual([['end: true question 0'], [['question 0']]]);
  // This time `send` resolves to undefined instead of rejecting: the question was shown and left.
  // The result is looked up, but `confirm` isn't called again, so its count stays at 1.
  const payment = pay(ask as Attempt['send'], { confirm });
  await seconds(35);
  await payment;
  expect([told, confirm.mock.calls.length]).toEqual([['waiting', 'end: question 1'], 1]);
});

it.each(['ben', 'another network, whose shop knows nothing of it'])('reports a payment’s outcome not to %s', async (next) => {
  const { shop, told, pay, passenger, closeSheet } = await setUp();
  const payment = pay(lost);
  await seconds(5);
  // The passenger changes before the sheet closes, so the attempt must neither report anything nor
  // hand on the payment in the name of whoever is there now.
  if (next === 'ben') passenger.owner.set('ben');
  else passenger.current.set({ id: 'aubrane' });
  closeSheet();
  shop.traces = [trace('new')];
  await seconds(60);
  expect([await payment, told]).toEqual([false, []]);

  // Once the first passenger is back on the first network, the payment kept for them is looked up
  // again and its success is told after all.
  passenger.owner.set('ana');
  passenger.current.set({ id: 'ostrel' });
  await seconds(1);
  expect(told).toEqual(['elsewhere: paid']);
});
