import { TestBed } from '@angular/core/testing';
import { OrdersFetchService } from '@core/api/orders/orders-fetch.service';
import { aPassenger } from '@core/foundation/passenger/passenger.fixture';
import { OrderService } from './order.service';

const settle = async () => {
  for (let round = 0; round < 3; round++) {
    TestBed.tick();
    await new Promise((done) => setTimeout(done));
  }
};

it('has the cart of whoever is signed in, with all that was added', async () => {
  const carts: Record<string, string[]> = { ana: ['single'], ben: [] };
  const toOrder = (ids: string[]) => ({ lines: ids.map((id) => ({ quantity: 2, productVariant: { id } })) });
  const passenger = aPassenger();
  let delay = 20;
  const orders = {
    getActiveOrder: async () => ({ data: { shop: { activeOrder: toOrder(carts[passenger.owner()!]) } } }),
    addItemToOrder: async ({ productVariant }: { productVariant: string }) => {
      const cart = carts[passenger.owner()!];
      cart.push(productVariant);
      const order = toOrder(cart);
      await new Promise((done) => setTimeout(done, (delay -= 15))); // the first answer is the slowest
      return { data: { addItemToOrder: { order } } };
    },
  };
  TestBed.configureTestingModule({ providers: [...passenger.providers, { provide: OrdersFetchService, useValue: orders }] });
  const cart = TestBed.inject(OrderService);
  await settle();
  expect([cart.current(), cart.getQuantityInCart()]).toEqual([null, 0]);

  passenger.owner.set('ana');
  await settle();
  expect([cart.hasProductVariant('single'), cart.getQuantityInCart()]).toEqual([true, 2]);
  await Promise.all(['day', 'week'].map((id) => cart.addItemToOrder(id, 1, 'shop')));
  expect([cart.hasProductVariant('week'), cart.getQuantityInCart()]).toEqual([true, 6]);

  passenger.owner.set('ben');
  await settle();
  expect(cart.getQuantityInCart()).toBe(0);
});
