/*
 * Runs the cart service against a small fake shop that stores one cart per passenger in `carts`.
 * Requests read and replace the cart of whoever is signed in at that moment, so tests can switch
 * passengers while a request is under way. Kept payments and the making of tickets are fakes as
 * well, which lets a test lock the cart, pay it or make a step fail. Most checks compare the
 * products left in the shop with what the service shows.
 */
import { TestBed } from '@angular/core/testing';
import { OrdersFetchService } from '@core/api/orders/orders-fetch.service';
import { PaymentsFetchService } from '@core/api/payments/payments-fetch.service';
import { ShopsFetchService } from '@core/api/shops/shops-fetch.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { aPassenger } from '@core/foundation/passenger/passenger.fixture';
import { KeptPaymentsService, type KeptPayment } from './kept-payments.service';
import type { Order, OrderLine } from './order';
import { aLine, anOrder } from './order.fixture';
import { OrderService } from './order.service';
import { TicketMakingService } from './ticket-making.service';

/**
 * Each round runs pending effects and then waits for a real timer, so that promises can finish.
 * Several rounds are needed where one answer sets off the next step.
 */
const settle = async () => {
  for (let round = 0; round < 3; round++) {
    TestBed.tick();
    await new Promise((done) => setTimeout(done));
  }
};

/** Creates a shop that keeps a cart for each passenger. */
function setUp(owner: string | undefined, carts: Record<string, Order | null>) {
  const passenger = aPassenger(owner);
  // Looks up the owner at each call, so an answer always belongs to the passenger signed in at
  // that time.
  const own = () => carts[passenger.owner() ?? ''] ?? null;
  const keep = async (ids: string[]) => {
    // Builds a new open cart from the product ids, with two tickets per line. Former quantities
    // and states are lost, so three products count as 6 tickets.
    const order = (carts[passenger.owner()!] = anOrder(ids.map((id) => aLine({ id, quantity: 2 }))));
    return { id: 'shop', order };
  };
  const ids = () => own()?.lines.map(({ productVariant }) => productVariant.id) ?? [];
  const shop = {
    getActiveOrder: vi.fn(async () => ({ data: { shop: { activeOrder: own() } } })),
    addItemToOrder: vi.fn(async ({ productVariant }: { productVariant: string }) => ({
      data: { addItemToOrder: await keep([...ids(), productVariant]) },
    })),
    removeOrderLine: vi.fn(async ({ orderLineId }: { orderLineId: string }) => ({
      data: { removeOrderLine: await keep(ids().filter((id) => `line-${id}` !== orderLineId)) },
    })),
    removeAllOrderLine: vi.fn(async () => ({ data: { removeAllOrderLines: await keep([]) } })),
    // The lines of a former order, whatever the current cart holds.
    getUserOrderState: async () => ({ data: { me: { order: anOrder(['hour', 'night'].map((id) => aLine({ id }))) } } }),
  };
  /** Has the tickets of an order made, which ends the cart. */
  const make = vi.fn(async (_id: string, findLines: () => Promise<OrderLine[]>) => {
    // The lines are fetched before the cart ends, since they may come from that very cart.
    const lines = await findLines();
    carts[passenger.owner()!] = null;
    return lines;
  });
  /** Payments of the last day, by the id of their order. */
  const kept = new Map<string, Partial<KeptPayment>>();
  const payments = { findOfOrder: async (id: string) => kept.get(id), read: async () => [...kept.values()] };
  TestBed.configureTestingModule({
    providers: [
      ...passenger.providers,
      { provide: KeptPaymentsService, useValue: payments },
      { provide: OrdersFetchService, useValue: shop },
      { provide: TicketMakingService, useValue: { make } },
      { provide: PaymentsFetchService, useValue: {} },
      { provide: ShopsFetchService, useValue: {} },
      { provide: ModalService, useValue: {} },
    ],
  });
  const cart = TestBed.inject(OrderService);
  const add = (id: string) => cart.addItemToOrder(id, 1, 'shop');
  return { cart, shop, make, passenger, ids, add, kept };
}

it('holds the signed-in passenger’s cart with all added products', async () => {
  const { cart, shop, passenger, add } = setUp(undefined, { ana: anOrder([aLine({ id: 'single', quantity: 2 })]) });
  await settle();
  expect([cart.current(), cart.getQuantityInCart()]).toEqual([null, 0]);

  passenger.owner.set('ana');
  await settle();
  expect([cart.hasProductVariant('single'), cart.getQuantityInCart()]).toEqual([true, 2]);
  const answer = shop.addItemToOrder.getMockImplementation()!;
  // The first answer is held back after the shop has stored its product. If it could overwrite a
  // later answer, `week` would be missing from the cart at the end.
  shop.addItemToOrder.mockImplementationOnce(async (given) => {
    const slow = await answer(given);
    await settle();
    return slow;
  });
  await Promise.all(['day', 'week'].map(add));
  // `single`, `day` and `week` with two tickets each make 6.
  expect([cart.hasProductVariant('week'), cart.getQuantityInCart()]).toEqual([true, 6]);

  passenger.owner.set('ben');
  await settle();
  expect(cart.getQuantityInCart()).toBe(0);
});

// With 0, the passenger changes before a request leaves. With 1, the change happens during the
// first request, so the second one must not be sent. Both tries reject either way.
it.each([0, 1])('adds no product of the former passenger to the next one’s cart (%s sent)', async (sent) => {
  const { cart, shop, passenger, add } = setUp('ana', {});
  const next = () => passenger.owner.set('ben');
  // Changes the passenger first and then answers with a filled cart, which must not show up as the
  // cart of the next one.
  shop.addItemToOrder.mockImplementation(async () => (next(), { data: { addItemToOrder: { id: 'shop', order: anOrder() } } }));
  const tries = Promise.allSettled(['day', 'week'].map(add));
  // Gives the tries one microtask to begin, so the switch comes after their start but still before
  // a request.
  await Promise.resolve();
  if (!sent) next();
  expect((await tries).map(({ status }) => status)).toEqual(['rejected', 'rejected']);
  await settle();
  expect([shop.addItemToOrder.mock.calls.length, cart.current()]).toEqual([sent, null]);
});

describe('the cart in the shop of a service', () => {
  // A function, because the fake shop writes into the record it is given and tests must not share
  // it.
  const leftovers = () => ({ ana: anOrder([aLine({ id: 'year' })]) });
  const enter = (cart: OrderService) => cart.resetActiveOrderForService('ydv2-ostrel:plume', 'aubrane:covoit');

  it('is emptied of products from an earlier visit or a refused payment, and keeps those just added', async () => {
    const { cart, ids, add } = setUp('ana', leftovers());
    await settle();
    await enter(cart);
    expect(ids()).toEqual([]);
    await add('day');
    // The second visit leaves `day` alone, as it was added since the cart was last emptied.
    await enter(cart);
    expect(ids()).toEqual(['day']);
    await cart.setState(null); // as after a refused payment
    await enter(cart);
    expect(ids()).toEqual([]);
  });

  // The first row has a pending payment. The second has none, just a recent change while the order
  // is in the payment state, which is enough to lock the cart.
  it.each<[string, Partial<Order>]>([
    ['its payment waits for the bank', { payments: [{ state: 'Pending' } as Order['payments'][number]] }],
    ['another phone may be paying it', { updatedAt: new Date().toISOString() }],
  ])('can’t be changed while %s', async (_, own) => {
    const { cart, shop, ids, add } = setUp('ana', {
      ana: anOrder([aLine({ id: 'year' })], { state: 'ArrangingPayment', ...own }),
    });
    await settle();
    await enter(cart);
    // Emptying a locked cart does nothing and doesn't reject, while adding a product rejects.
    await cart.removeAllOrderLines();
    await expect(add('day')).rejects.toThrow();
    expect([ids(), shop.removeAllOrderLine.mock.calls]).toEqual([['year'], []]);
  });

  it('refuses further products once it is paid, even while the shop keeps it open', async () => {
    const { cart, ids, add, kept } = setUp('ana', leftovers());
    await settle();
    // The key is the id that `anOrder` gives its cart. The order itself still looks open, so the
    // kept payment alone causes the refusal.
    kept.set('order', { id: 'order', kind: 'cart', state: 'paid' });
    await enter(cart);
    await expect(add('day')).rejects.toThrow();
    expect(ids()).toEqual(['year']);
  });

  it('stays locked while a payment from an earlier visit may still arrive, and is emptied afterwards', async () => {
    const { cart, ids, add, kept } = setUp('ana', leftovers());
    await settle();
    // An absent payment may still arrive until its `until`, here for another second. Setting it to
    // 0 below ends this wait without moving the clock.
    kept.set('order', { kind: 'cart', state: 'absent', until: Date.now() + 1000 });
    await enter(cart);
    await expect(add('day')).rejects.toThrow();
    expect([await cart.isLocked(), ids()]).toEqual([true, ['year']]);
    kept.set('order', { kind: 'cart', state: 'absent', until: 0 });
    await cart.setState(null); // as after a restart of the app
    await enter(cart);
    await add('day');
    expect([await cart.isLocked(), ids()]).toEqual([false, ['day']]);
  });

  it('keeps products that were added while a former order is turned into tickets', async () => {
    const { cart, add } = setUp('ana', {});
    await add('day');
    // The order to be converted isn't the cart: its lines come from `getUserOrderState`, so `day`
    // must neither become a ticket nor vanish from the cart.
    const lines = await cart.convertProductToItem({ id: 'older' });
    expect(lines.map(({ id }) => id)).toEqual(['line-hour', 'line-night']);
    expect([cart.hasProductVariant('day'), cart.madeTickets()]).toEqual([true, { orderId: 'older' }]);
  });

  // `enter` names the services of `plume` and `pool`, so these two stay. Of the two foreign
  // products, one visit removes just the first, `bike`, and `scooter` remains.
  it('loses the first product of another service', async () => {
    const services = { plume: 'ydv2-ostrel:plume', pool: 'aubrane:covoit', bike: 'aubrane:velo', scooter: 'aubrane:trott' };
    const lines = Object.entries(services).map(([id, service]) => aLine({ id, product: { service } }));
    const { cart, ids } = setUp('ana', { ana: anOrder(lines) });
    await cart.getActiveOrder();
    await enter(cart);
    expect(ids()).toEqual(['plume', 'pool', 'scooter']);
  });

  it('is turned into tickets once paid, also at the second try, and counts as empty meanwhile', async () => {
    const { cart, shop, make } = setUp('ana', { ana: anOrder([aLine({ id: 'hour' })], { state: 'PaymentSettled' }) });
    // The first making of tickets fails, so the cart stays in the shop as paid. Until the second
    // visit succeeds, the service shows no cart, although the shop still has one.
    make.mockRejectedValueOnce(new Error('Not now'));
    await expect(enter(cart)).rejects.toThrow('Not now');
    await settle();
    expect([cart.current(), cart.getQuantityInCart()]).toEqual([null, 0]);
    await enter(cart);
    expect(make.mock.calls.map(([id]) => id)).toEqual(['order', 'order']);
    // Emptying a paid cart would take away the lines from which its tickets are made.
    expect(shop.removeAllOrderLine).not.toHaveBeenCalled();
  });
});
