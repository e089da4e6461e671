import { inject, Service } from '@angular/core';
import { App } from '@capacitor/app';
import { OrdersFetchService } from '@core/api/orders/orders-fetch.service';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { findBankPage } from '@core/payment/card/card-provider.service';
import { describeMethod } from '@core/payment/methods/method-state.base';
import { isSettled, toPayment, type AddPaymentRequest } from '@core/payment/methods/payment-method';
import type { Order } from '@core/shop/order/order';
import { EXTERNAL_PAYMENT } from './external-payment.sheet';
import { MaxitService, OrangeMoneyService, WaveService } from './mobile-money.service';

/** Pays in the app or on the website of a mobile-money provider. */
abstract class MobileMoneyPayment {
  private readonly orders = inject(OrdersFetchService);
  private readonly env = inject(EnvService);
  private readonly modals = inject(ModalService);
  private readonly browser = inject(BrowserService);

  /** The shop's code for the provider, and the name that passengers know. */
  protected abstract readonly provider: { code: string; appName: string };

  async addPaymentToOrder({ shopId, userId }: AddPaymentRequest) {
    const network = shopId.replace(/^[^:]*:/, '');
    // In a browser, `getInfo` rejects.
    const appId = await App.getInfo().then(
      ({ id }) => id,
      () => `web.quenvo.${network}`,
    );
    const base = this.env.getEnv().external_payment_redirect_url ?? '';
    const returned = `?appId=${appId}&serviceId=vendure:${network}`;
    // The providers expect a slash after "storeFail", and none after "storeSuccess".
    const [successUrl, errorUrl] = [`${base}/storeSuccess${returned}`, `${base}/storeFail/${returned}`];
    return this.orders.addPaymentToOrder(toPayment(shopId, this.provider.code, { userId, successUrl, errorUrl }));
  }

  /** Sends the passenger to the provider if the order isn't paid yet. Resolves to whether it is paid in the end. */
  async managePayment(order: Order): Promise<boolean> {
    if (isSettled(order)) return true;
    return ['Pending', 'Authorized'].includes(order.payments.at(-1)?.state ?? '') && this.handleExternalPayment(order);
  }

  /**
   * Opens the provider's page and waits for the result. Rejects if the passenger leaves the payment for later: it isn't
   * cancelled.
   */
  private async handleExternalPayment({ id: orderId, payments }: Order): Promise<boolean> {
    const url = findBankPage(payments.at(-1)?.metadata);
    if (!url) return false;
    const answer = this.modals.ask(EXTERNAL_PAYMENT, { orderId, paymentAppName: this.provider.appName, url });
    this.browser.open(url);
    const { isPaid } = (await answer) ?? {};
    if (isPaid === undefined) throw new Error('The payment is left for later');
    return isPaid;
  }
}

@Service()
export class WavePaymentService extends MobileMoneyPayment {
  protected readonly provider = { code: 'wave', appName: 'Wave' };
  readonly CONFIG = describeMethod(inject(WaveService), this, 'WaveCardComponent');
}

@Service()
export class OrangeMoneyPaymentService extends MobileMoneyPayment {
  protected readonly provider = { code: 'orange-money', appName: 'Orange Money' };
  readonly CONFIG = describeMethod(inject(OrangeMoneyService), this, 'OrangeMoneyCardComponent');
}

@Service()
export class MaxitPaymentService extends MobileMoneyPayment {
  protected readonly provider = { code: 'maxit', appName: 'Max it' };
  readonly CONFIG = describeMethod(inject(MaxitService), this, 'MaxitCardComponent');
}
