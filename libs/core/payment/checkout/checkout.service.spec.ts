import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { OrdersFetchService } from '@core/api/orders/orders-fetch.service';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { provideNetwork } from '@core/foundation/network/network.fixture';
import { provideUser } from '@core/foundation/passenger/user-state.fixture';
import type { Toast } from '@core/foundation/toasts/toast';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { PaymentService } from '@core/payment/methods/payment.service';
import type { Order } from '@core/shop/order/order';
import { aLine, anOrder } from '@core/shop/order/order.fixture';
import { OrderService } from '@core/shop/order/order.service';
import { ShopsService } from '@core/shop/order/shops.service';
import { CheckoutService, type PaymentWay } from './checkout.service';

const cart = anOrder([aLine({ id: 'hour' })]);
const paid = anOrder(cart.lines, { state: 'PaymentSettled' });
const waiting = anOrder(cart.lines, { state: 'ArrangingPayment' });
const dearer = anOrder([...cart.lines, aLine({ id: 'year' })]);

interface Scene {
  isOffline?: boolean;
  /** What the shop holds when the passenger swipes. */
  held?: Order | null | Error;
  answer?: Order | Error;
  /** The passenger turns back before the end. */
  isLeft?: boolean;
  /** What it holds afterwards. */
  left?: Order;
  /** What the shop says of the order afterwards. */
  states?: (string | Error)[];
}

const orFail = <T>(value: T | Error): T => {
  if (value instanceof Error) throw value;
  return value;
};

function setUp({ isOffline, held = cart, answer = paid, left = cart, isLeft, states = [] }: Scene) {
  const current = signal<Order | null>(cart);
  const toast = vi.fn<(toast: Toast) => void>();
  const addPaymentToOrder = vi.fn(async () => ({ data: { addPaymentToOrder: { id: cart.id, order: orFail(answer) } } }));
  const getUserOrderState = async () => ({ data: { me: { order: { state: orFail(states.shift() ?? new Error()) } } } });
  const method: PaymentWay = { getPaymentData: async () => undefined, addPaymentToOrder, managePayment: async () => !isLeft };
  // The cart is free again.
  const takePaymentBack = async () => void (states = ['AddingItems']);
  const getActiveOrder = async () => orFail(addPaymentToOrder.mock.calls.length ? left : held);
  TestBed.configureTestingModule({
    providers: [
      ...provideUser(),
      provideNetwork(),
      { provide: ModalService, useValue: {} },
      { provide: OrderService, useValue: { current, getActiveOrder, takePaymentBack, setState: async () => null } },
      { provide: OrdersFetchService, useValue: { getUserOrderState } },
      { provide: ShopsService, useValue: { getShopId: () => 'vendure:ostrel' } },
      { provide: PaymentService, useValue: { getSelectedPaymentProvider: () => 'CB' } },
      { provide: InternetService, useValue: { checkNetworkState: () => !isOffline } },
      { provide: ToasterService, useValue: { enabled: toast } },
      { provide: AnalyticsService, useValue: { sendEvent: async () => undefined } },
    ],
  });
  vi.spyOn(console, 'error').mockReturnValue();
  return { addPaymentToOrder, method, toast };
}

afterEach(() => vi.useRealTimers());

it.each<[string, Scene, unknown[]]>([
  ['is paid', {}, [true, true]],
  ['is refused', { answer: cart, states: ['AddingItems'] }, [true, false]],
  ['is left at the bank', { answer: waiting, isLeft: true, states: Array(3).fill('ArrangingPayment') }, [true, false]],
  ['is paid, but the answer gets lost', { answer: new Error(), states: ['PaymentSettled'] }, [true, true]],
  ['is being paid when the answer gets lost', { answer: new Error(), states: ['ArrangingPayment', 'Delivered'] }, [true, true]],
  ['waits for its bank when the answer gets lost', { answer: new Error(), left: waiting }, [true, true]],
  ['was not even reached', { answer: new Error(), states: [new Error(), 'AddingItems'] }, [true, false]],
  ['may be paid or not', { answer: new Error() }, [true, undefined, 'payments.unknownOutcome']],
  ['has grown on another device', { held: dearer }, [false, null, 'tickets.cart.changed']],
  ['was paid on another device', { held: paid }, [true, true]],
  ['can’t be had', { held: new Error() }, [false, null, 'other.needConnectionToPayment']],
  ['is out of reach', { isOffline: true }, [false, null, 'other.needConnectionToPayment']],
])('a cart that %s', async (_, scene, [isSent, outcome, reason]) => {
  vi.useFakeTimers();
  const { addPaymentToOrder, method, toast } = setUp(scene);
  const end = vi.fn(async () => undefined);
  const payment = TestBed.inject(CheckoutService).pay(end, method);
  await vi.runAllTimersAsync();
  expect(await payment).toBe(isSent);
  expect(end.mock.calls).toEqual(isSent ? [[outcome]] : []);
  expect(addPaymentToOrder).toHaveBeenCalledTimes(isSent && scene.held !== paid ? 1 : 0);
  expect(toast.mock.lastCall?.[0].content).toBe(reason);
});
