/*
 * Checks how `PaymentWaitingComponent` ends its wait, with its services faked and its template
 * emptied. Each row gives the announced outcome, the values expected from `paymentEnd` and the
 * expected toasts. The test catches the callback that the component registers, calls it with the
 * outcome, then destroys the component to see the callback released.
 */
import { inputBinding, outputBinding, type Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { I18nService } from '@core/foundation/language/i18n.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { CardProviderService } from '@core/payment/card/card-provider.service';
import { PaymentService } from '@core/payment/methods/payment.service';
import type { Found } from '@core/payment/outcome/payment-outcome';
import { PaymentOutcomeService } from '@core/payment/outcome/payment-outcome.service';
import { KeptPaymentsService } from '@core/shop/order/kept-payments.service';
import { aLine, anOrder } from '@core/shop/order/order.fixture';
import { OrderService } from '@core/shop/order/order.service';
import { CheckoutService } from './checkout.service';
import { PaymentWaitingComponent } from './payment-waiting.component';

// Only the third row has a `status`, which also makes the provider `CB`; the others use `wave`, so
// `ngOnInit` returns before `findStatus`. There, `waiting` must add nothing: the single `true`
// comes from `succeeded`.
it.each<[string, Found['outcome'], boolean[], string[], string?]>([
  ['leads on to the tickets when a pending payment succeeds', 'paid', [true], []],
  ['returns to the cart when a pending payment is refused', 'refused', [], ['payments.waiting.over']],
  ['leads on to the tickets when only the card provider knows of the payment', 'waiting', [true], [], 'succeeded'],
])('%s while the cart is open', async (_, outcome, ended, told, status) => {
  let hear: ((found: Found) => void) | undefined;
  const [paymentEnd, toasts] = [vi.fn(), vi.fn()];
  const outcomes = { hear: (_id: string, by: typeof hear) => ((hear = by), () => (hear = undefined)) };
  // `CheckoutService` and `I18nService` can be empty, since `goOn` isn't called and no template
  // reads `text`.
  const fakes: [Type<unknown>, object][] = [
    [PaymentOutcomeService, outcomes],
    [KeptPaymentsService, { create: () => ({ id: 'order' }), keep: async () => undefined }],
    [CheckoutService, {}],
    [OrderService, { getActiveOrder: async () => null }],
    [PaymentService, { getPaymentProviderOf: () => (status ? 'CB' : 'wave') }],
    [CardProviderService, { findStatus: async () => status }],
    [I18nService, {}],
    [ToasterService, { enabled: ({ content }: { content: string }) => toasts(content) }],
  ];
  TestBed.configureTestingModule({ providers: fakes.map(([provide, useValue]) => ({ provide, useValue })) });
  TestBed.overrideComponent(PaymentWaitingComponent, { set: { template: '', imports: [] } });
  const order = anOrder([aLine({ id: 'hour' })], { state: 'ArrangingPayment' });
  const fixture = TestBed.createComponent(PaymentWaitingComponent, {
    bindings: [inputBinding('order', () => order), outputBinding('paymentEnd', paymentEnd)],
  });
  // `ngOnInit` must have run by now: `hear?.` would silently do nothing if no callback were
  // registered.
  await fixture.whenStable();
  hear?.({ outcome });
  // No further wait is needed, because `conclude` emits or shows its toast before it first awaits.
  expect([paymentEnd.mock.calls.flat(), toasts.mock.calls.flat()]).toEqual([ended, told]);
  fixture.destroy();
  expect(hear).toBeUndefined();
});
