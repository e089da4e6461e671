import { TestBed } from '@angular/core/testing';
import { asUnsent } from '@core/api/is-answer';
import { DeviceService } from '@core/foundation/device/device.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { aPassenger } from '@core/foundation/passenger/passenger.fixture';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { anOrder } from '@core/shop/order/order.fixture';
import { OrderService } from '@core/shop/order/order.service';
import { ShopsService } from '@core/shop/order/shops.service';
import { HoldingsService } from './holdings.service';
import { KeptPaymentsService, type KeptPayment, type Wish } from '@core/shop/order/kept-payments.service';
import { PaymentNewsService } from './payment-news.service';
import type { Holding, Trace } from './payment-outcome';
import { PaymentOutcomeService } from './payment-outcome.service';

const topUp: Wish = { kind: 'top-up', amount: 1000 };
const trace = (id: string, verdict: Trace['verdict'] = 'paid'): Trace => ({ id, verdict, amount: 1000 });

/** A shop, a phone that keeps payments, and a passenger with a sheet. */
function setUp() {
  const passenger = aPassenger('ana');
  const scene = {
    traces: [] as Trace[],
    isOut: false,
    isOpen: true,
    kept: [] as KeptPayment[],
    isHeld: false,
    shopId: 'vendure:ostrel',
  };
  const told: string[] = [];
  const kept: Partial<KeptPaymentsService> = {
    read: async () => structuredClone(scene.kept),
    keep: async (payment) => void (scene.kept = [...scene.kept.filter(({ id }) => id !== payment.id), payment]),
    update: async (id, part) => void (scene.kept = scene.kept.map((one) => (one.id === id ? { ...one, ...part } : one))),
    forget: async (id) => void (scene.kept = scene.kept.filter((one) => one.id !== id)),
  };
  const find = async (): Promise<Holding> => {
    if (scene.isOut) throw new Error('no answer');
    return { traces: [...scene.traces] };
  };
  const news = {
    tell: (_: Wish, text: string) => void told.push(text),
    tellElsewhere: (_: KeptPayment, text: string) => void told.push(`elsewhere: ${text}`),
  };
  const convertProductToItem = vi.fn(async () => undefined);
  TestBed.configureTestingModule({
    providers: [
      ...passenger.providers,
      { provide: KeptPaymentsService, useValue: kept },
      { provide: HoldingsService, useValue: { find } },
      { provide: PaymentNewsService, useValue: news },
      { provide: OrderService, useValue: { convertProductToItem } },
      { provide: ShopsService, useValue: { getShopId: () => scene.shopId } },
      { provide: ModalService, useValue: { isAnyOpen: () => false } },
      { provide: PagesService, useValue: { followPage: () => () => true } },
      { provide: DeviceService, useValue: { onReturn: () => undefined } },
    ],
  });
  vi.spyOn(console, 'error').mockReturnValue();
  const outcomes = TestBed.inject(PaymentOutcomeService);
  const sheet = { hold: (isHeld: boolean) => void (scene.isHeld = isHeld), isOpen: () => scene.isOpen };
  const pay = (send: () => Promise<boolean | undefined>, wish = topUp) =>
    outcomes.pay({ wish, sheet, send, end: async (isPaid) => void told.push(`end: ${isPaid}`) });
  return { scene, told, outcomes, pay, convertProductToItem };
}

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());
const lost = () => Promise.reject(new Error('lost'));
const seconds = (count: number) => vi.advanceTimersByTimeAsync(count * 1000);

it('goes by the answer where there is one, and sends nothing without the shop', async () => {
  const { scene, told, pay } = setUp();
  const send = vi.fn(async () => true);
  await pay(send);
  await pay(async () => false);
  await pay(() => Promise.reject(asUnsent(new Error('offline'))));
  scene.isOut = true;
  expect([await pay(send), send.mock.calls.length]).toEqual([false, 1]);
  expect([told, scene.kept]).toEqual([['end: true', 'end: false', 'unsent', 'unsent'], []]);
});

it.each<[string, (scene: { traces: Trace[]; isOut: boolean; isOpen: boolean }) => void, string[]]>([
  ['arrives late', ({ traces }) => traces.push(trace('new')), ['end: true']],
  ['is refused after all', ({ traces }) => traces.push(trace('new', 'refused')), ['end: false']],
  ['waits in the shop', ({ traces }) => traces.push(trace('new', 'waiting')), ['unknown', 'end: undefined']],
  ['never arrives', () => undefined, ['absent']],
  ['nobody can ask about', (scene) => (scene.isOut = true), ['unknown', 'end: undefined']],
  ['arrives once its sheet is closed', (s) => ((s.isOpen = false), s.traces.push(trace('new'))), ['elsewhere: paid']],
])('of a lost answer only the shop tells: a payment that %s', async (_, happen, outcome) => {
  const { scene, told, pay } = setUp();
  scene.traces = [trace('old')];
  const payment = pay(lost);
  await seconds(10);
  expect([told, scene.isHeld]).toEqual([[], false]);
  // Each carries its own time: the shop would take the second too.
  const send = vi.fn(async () => true);
  expect([await pay(send), send.mock.calls.length, told.splice(0)]).toEqual([false, 0, ['underWay']]);
  happen(scene);
  await seconds(25);
  await payment;
  expect(told.map((text) => text.replace('waiting', 'unknown'))).toEqual(outcome);
});

it('asks about the former payment before the next one, and counts each only once', async () => {
  const { scene, told, pay, outcomes } = setUp();
  const first = pay(lost);
  await seconds(35);
  expect([await first, told.splice(0)]).toEqual([false, ['absent']]);
  // Sent again, and paid by its own answer: the former one is still on its way.
  await pay(async () => !!scene.traces.push(trace('second')));
  await outcomes.resume();
  await seconds(1);
  expect(told.splice(0)).toEqual(['end: true']);
  scene.traces.push(trace('first'));
  const send = vi.fn(async () => true);
  await pay(send);
  expect([told, send.mock.calls.length, scene.kept]).toEqual([['end: true'], 0, []]);
});

it('finds out after a restart, and has the ticket made', async () => {
  const { scene, told, outcomes, convertProductToItem } = setUp();
  const order = anOrder();
  const payment = { ...{ id: order.id, shopId: 'vendure:ostrel', sentAt: Date.now(), until: Date.now() + 20_000 }, former: [] };
  scene.kept = [{ ...payment, kind: 'cart', order }];
  await outcomes.resume();
  await seconds(5);
  expect([outcomes.isChecking('cart'), told]).toEqual([true, []]);
  scene.traces = [{ id: 'card', verdict: 'paid' }];
  await seconds(5);
  expect([outcomes.isChecking('cart'), told, scene.kept]).toEqual([false, ['elsewhere: paid'], []]);
  expect(convertProductToItem).toHaveBeenCalledWith(order);
});

it('says at once after a restart that a debt waits for its bank’s question: nobody else would answer it', async () => {
  const { scene, told, outcomes } = setUp();
  const until = Date.now() + 20_000;
  scene.kept = [
    { ...{ id: 'owed', kind: 'debt', invoiceId: 'owed' }, shopId: scene.shopId, sentAt: Date.now(), until, former: [] },
  ];
  scene.traces = [{ id: 'card', verdict: 'waiting' }];
  await outcomes.resume();
  await seconds(1);
  expect([told, scene.kept[0].until]).toEqual([['elsewhere: waiting'], 0]);
});

it.each(['to the next passenger', 'on another network, whose shop knows nothing of it'])('tells nothing %s', async (where) => {
  const { scene, told, pay, outcomes } = setUp();
  let isAnaHere = true;
  vi.spyOn(TestBed.inject(TokenStoreService), 'followSession').mockReturnValue(() => isAnaHere);
  const payment = pay(lost);
  await seconds(5);
  if (where.startsWith('on')) scene.shopId = 'vendure:aubrane';
  else isAnaHere = false;
  scene.traces = [trace('new')];
  await seconds(60);
  expect([await payment, told]).toEqual([false, []]);

  [isAnaHere, scene.shopId] = [true, 'vendure:ostrel'];
  await outcomes.resume();
  await seconds(1);
  expect(told).toEqual(['elsewhere: paid']);
});
