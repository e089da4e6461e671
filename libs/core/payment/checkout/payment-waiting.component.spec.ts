import { inputBinding, outputBinding, type Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { I18nService } from '@core/foundation/language/i18n.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { CardProviderService } from '@core/payment/card/card-provider.service';
import { PaymentService } from '@core/payment/methods/payment.service';
import { aLine, anOrder } from '@core/shop/order/order.fixture';
import { OrderService } from '@core/shop/order/order.service';
import { Subject } from 'rxjs';
import { PaymentOutcomeService } from '@core/payment/outcome/payment-outcome.service';
import { CheckoutService } from './checkout.service';
import { PaymentWaitingComponent } from './payment-waiting.component';

it.each([
  ['tells its cart', false, [[[true]], 0]],
  ['leads to the tickets by itself when the cart was closed meanwhile', true, [[], 1]],
])('a payment that arrives after all %s', async (_, isClosed, [told, resumed]) => {
  let answer: (isPaid: boolean) => void = () => undefined;
  const [onReturn, resume, paymentEnd] = [new Subject<void>(), vi.fn(async () => undefined), vi.fn()];
  const ask = () => new Promise<boolean>((done) => (answer = done));
  const fakes: [Type<unknown>, object][] = [
    [PaymentOutcomeService, { onReturn, ask, resume, attendCart: () => async () => undefined }],
    [CheckoutService, { isPaying: () => false }],
    [OrderService, {}],
    [PaymentService, { getPaymentProviderOf: () => 'wave' }],
    [CardProviderService, {}],
    [I18nService, {}],
    [ToasterService, {}],
  ];
  TestBed.configureTestingModule({ providers: fakes.map(([provide, useValue]) => ({ provide, useValue })) });
  TestBed.overrideComponent(PaymentWaitingComponent, { set: { template: '', imports: [] } });
  const order = anOrder([aLine({ id: 'hour' })], { state: 'ArrangingPayment' });
  const fixture = TestBed.createComponent(PaymentWaitingComponent, {
    bindings: [inputBinding('order', () => order), outputBinding('paymentEnd', paymentEnd)],
  });
  await fixture.whenStable();
  onReturn.next();
  if (isClosed) fixture.destroy();
  answer(true);
  await new Promise((done) => setTimeout(done));
  expect([paymentEnd.mock.calls, resume.mock.calls.length]).toEqual([told, resumed]);
});
