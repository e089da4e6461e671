/*
 * Checks what the passenger is told, and how long the cart counts as changing, when the shop
 * refuses a change or its answer gets lost. The order service is a fake whose four changing
 * methods share one mock, while the service that follows up pending changes is the real one. Each
 * test sends a change, alters the fake cart or moves the fake clock, and then looks at toasts,
 * callbacks or `isChanging`.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { markIfLate } from '@core/api/is-answer';
import { provideNetwork } from '@core/foundation/network/network.fixture';
import { provideUser } from '@core/foundation/passenger/user-state.fixture';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { CartChangesService } from './cart-changes.service';
import { aLine } from './order.fixture';
import { OrderService } from './order.service';
import { ShopsService } from './shops.service';

const line = aLine({ id: 'day' });

/** Creates a cart with a coupon. Its shop refuses every change. */
function setUp() {
  vi.useFakeTimers();
  // Lost answers are logged by the service, which would otherwise clutter the test output.
  vi.spyOn(console, 'error').mockReturnValue();
  const cart = signal({ lines: [line], promotions: [{ couponCode: 'RENTREE' }] });
  const madeTickets = signal<object | undefined>(undefined);
  const toasts: string[] = [];
  // Resolving to false means refused. A test that needs a lost answer makes the next call reject
  // instead.
  const answer = vi.fn(async () => false);
  // The loaded value has no order, so `add` notes a former count of 0 without asking for the cart.
  const orders = {
    ...{ madeTickets, removeOrderLine: answer, applyCouponCode: answer, updateItemToOrder: answer, addItemToOrder: answer },
    ...{ isChanging: () => false, loading: { value: () => ({ order: null }) }, getActiveOrder: async () => cart() },
  };
  TestBed.configureTestingModule({
    providers: [
      provideUser(),
      provideNetwork(),
      { provide: OrderService, useValue: orders },
      { provide: ShopsService, useValue: { getShopId: () => 'ostrel' } },
      { provide: ToasterService, useValue: { enabled: ({ content }: { content: string }) => toasts.push(content) } },
    ],
  });
  return { cart, madeTickets, toasts, answer, changes: TestBed.inject(CartChangesService) };
}
afterEach(() => vi.useRealTimers());

it('doesn’t report a line as removed if the cart was paid after the removal was refused', async () => {
  const { cart, madeTickets, toasts, changes } = setUp();
  await changes.remove(line);
  expect(changes.isLeaving(line)).toBe(false);
  // The line is now missing from the cart, just as after a late removal. Only the changed
  // `madeTickets` tells that it was paid, so the one toast stays the refusal.
  cart.update((former) => ({ ...former, lines: [] }));
  madeTickets.set({ orderId: 'cart' });
  await vi.advanceTimersByTimeAsync(60_000);
  expect(toasts).toEqual(['tickets.cart.notChanged']);
});

it('reports a refused coupon despite an older one, and finds a coupon whose answer got lost', async () => {
  const { cart, answer, changes } = setUp();
  const [done, failed] = [vi.fn(), vi.fn()];
  // The cart holds RENTREE, which must not be taken for the coupon that was just refused.
  await changes.applyCoupon('bienvenu', { done, failed });
  await vi.advanceTimersByTimeAsync(60_000);
  expect([done.mock.calls, failed.mock.calls]).toEqual([[], [['refused']]]);

  answer.mockRejectedValueOnce(new Error('The line is broken'));
  // The coupon is in the cart although the answer failed. The code matches after trimming and in
  // capitals: ' bienvenue ' becomes 'BIENVENUE'.
  cart.update((former) => ({ ...former, promotions: [...former.promotions, { couponCode: 'BIENVENUE' }] }));
  expect(await changes.applyCoupon(' bienvenue ', { done, failed })).toBe(true);
});

it.each<[string, (changes: CartChangesService) => Promise<boolean>]>([
  ['a quantity', (changes) => changes.setQuantity(line, 2)],
  ['a coupon', (changes) => changes.applyCoupon('BIENVENUE', { failed: () => undefined })],
  ['one more ticket', (changes) => changes.add('hour', 1)],
  ['a removal', (changes) => changes.remove(line)],
])('marks the cart as changing until the outcome is known of %s', async (_, change) => {
  const { answer, changes } = setUp();
  await change(changes);
  expect(changes.isChanging()).toBe(false); // the shop has refused the change
  answer.mockRejectedValueOnce(new Error('The line is broken'));
  await change(changes);
  // A lost answer still counts as pending after 20 seconds, and no longer after 40.
  await vi.advanceTimersByTimeAsync(20_000);
  expect(changes.isChanging()).toBe(true);
  await vi.advanceTimersByTimeAsync(20_000);
  expect(changes.isChanging()).toBe(false);
});

it.each([
  ['at once', 1000, false],
  ['so late that the shop may still carry it out', 6000, true],
])('locks the payment while a refused change may still happen: errors came %s (%s ms), locked: %s', async (_, ms, isChanging) => {
  const { answer, changes } = setUp();
  const errors = Object.assign(new Error('Not now'), { name: 'CombinedGraphQLErrors' });
  // The second argument is the time at which the request began. Errors after 1000 ms are a plain
  // refusal, while those after 6000 ms count as a lost answer and keep the cart locked.
  markIfLate(errors, Date.now() - ms);
  answer.mockRejectedValueOnce(errors);
  await changes.setQuantity(line, 3);
  expect(changes.isChanging()).toBe(isChanging);
});
