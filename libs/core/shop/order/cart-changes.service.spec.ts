import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideNetwork } from '@core/foundation/network/network.fixture';
import { provideUser } from '@core/foundation/passenger/user-state.fixture';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { CartChangesService } from './cart-changes.service';
import type { OrderLine } from './order';
import { OrderService } from './order.service';
import { ShopsService } from './shops.service';

it('calls no line removed that was paid after the shop had refused to take it out', async () => {
  vi.useFakeTimers();
  const line = { id: 'day ticket' } as OrderLine;
  const [lines, madeTickets] = [signal([line]), signal<object | undefined>(undefined)];
  const toasts: string[] = [];
  const orders = { madeTickets, removeOrderLine: async () => false, getActiveOrder: async () => ({ lines: lines() }) };
  TestBed.configureTestingModule({
    providers: [
      provideUser(),
      provideNetwork(),
      { provide: OrderService, useValue: orders },
      { provide: ShopsService, useValue: { getShopId: () => 'ostrel' } },
      { provide: ToasterService, useValue: { enabled: ({ content }: { content: string }) => toasts.push(content) } },
    ],
  });
  const cart = TestBed.inject(CartChangesService);
  await cart.remove(line);
  expect(cart.isLeaving(line)).toBe(false);
  lines.set([]);
  madeTickets.set({ orderId: 'cart' });
  await vi.advanceTimersByTimeAsync(60_000);
  expect(toasts).toEqual(['tickets.cart.notChanged']);
  vi.useRealTimers();
});
