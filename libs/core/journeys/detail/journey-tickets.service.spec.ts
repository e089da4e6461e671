/*
 * Runs JourneyTicketsService against a fake order, shop, sign-in and toaster, while
 * CartChangesService stays real. The fake order records what is added, so the cases show which
 * quantities reach the cart and what happens when one ticket fails or the sign-in is refused.
 */
import { TestBed } from '@angular/core/testing';
import { provideNetwork } from '@core/foundation/network/network.fixture';
import { provideUser } from '@core/foundation/passenger/user-state.fixture';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { SignInFirstService } from '@core/identity/login-requirement/sign-in-first.service';
import { OrderService } from '@core/shop/order/order.service';
import { ShopsService } from '@core/shop/order/shops.service';
import { JourneyTicketsService } from './journey-tickets.service';

it.each([
  ['the tickets of a journey that the cart lacks, one after another', { day: 1, week: 3 }, true, ['2:1', 'day:1']],
  ['no tickets if the passenger doesn’t sign in', {}, false, []],
])('adds to the cart: %s', async (_, cart, signsIn, expected) => {
  const added: string[] = [];
  const openCart = vi.fn();
  const [toast, log] = [vi.fn(), vi.spyOn(console, 'error').mockReturnValue()];
  const lines = Object.entries(cart).map(([id, quantity]) => ({ quantity, productVariant: { id } }));
  const addItemToOrder = async (id: string, quantity: number) => {
    // Fails for one id only, so that the test can see whether the tickets after it are still
    // added.
    if (id === 'gone') throw new Error('not on sale');
    added.push(`${id}:${quantity}`);
  };
  TestBed.configureTestingModule({
    providers: [
      provideUser(),
      provideNetwork(),
      {
        provide: OrderService,
        useValue: { loading: { value: () => ({ order: { lines } }) }, getActiveOrder: async () => ({ lines }), addItemToOrder },
      },
      { provide: ShopsService, useValue: { getShopId: () => 'shop', openCart } },
      { provide: SignInFirstService, useValue: { ask: async () => signsIn } },
      { provide: ToasterService, useValue: { enabled: toast } },
    ],
  });
  // "day" is needed twice and is in the cart once, so 1 is missing; "week" is needed once and is
  // there three times, so it drops out. "2" comes first in the result because JavaScript lists
  // integer-like object keys before other keys.
  await TestBed.inject(JourneyTicketsService).addAllItemsToOrderAndOpenCart(['gone', 'day', 'week', 'day', '2']);
  expect(added).toEqual(expected);
  // A ticket that can't be added causes one toast. The others are added all the same.
  expect([toast, log, openCart].map(({ mock }) => mock.calls.length)).toEqual(Array(3).fill(Number(signsIn)));
});
