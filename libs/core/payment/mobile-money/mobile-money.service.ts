import { inject, Service } from '@angular/core';
import { App } from '@capacitor/app';
import { OrdersFetchService } from '@core/api/orders/orders-fetch.service';
import { IconEnum } from '@core/design/icons/icon-enum';
import type { Icon } from '@core/design/icons/icon';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { findBankPage } from '@core/payment/card/card-provider.service';
import { isSettled, type AddPaymentRequest, type PaymentMethodConfig } from '@core/payment/methods/payment-method';
import type { Order } from '@core/shop/order/order';
import { EXTERNAL_PAYMENT } from './external-payment.sheet';

const { WAVE, ORANGE_MONEY, MAXIT } = IconEnum.FAC;

/** Pays in the app, or on the page, of a mobile-money provider. */
@Service()
export class MobileMoneyService {
  private readonly orders = inject(OrdersFetchService);
  private readonly env = inject(EnvService);
  private readonly modals = inject(ModalService);
  private readonly browser = inject(BrowserService);

  /** By their keys, which are also their codes. */
  readonly CONFIGS = {
    wave: this.configure('wave', 'Wave', WAVE),
    'orange-money': this.configure('orange-money', 'Orange Money', ORANGE_MONEY),
    maxit: this.configure('maxit', 'Max it', MAXIT),
  };

  private configure(code: string, appName: string, icon: Icon): PaymentMethodConfig {
    return {
      ...{ name: `payments.selection.${code}.name`, icon },
      isAccessible: () => true,
      selectionIsDone: () => true,
      canPay: () => true,
      getPaymentData: () => undefined,
      addPaymentToOrder: (request) => this.addPaymentToOrder(code, request),
      managePayment: (order) => this.handleExternalPayment(order, appName),
    };
  }

  private async addPaymentToOrder(code: string, { shopId, userId }: AddPaymentRequest) {
    const network = shopId.replace(/^[^:]*:/, '');
    // A browser has no such id.
    const appId = await App.getInfo().then(
      ({ id }) => id,
      () => `web.quenvo.${network}`,
    );
    const base = this.env.getEnv().external_payment_redirect_url ?? '';
    const returned = `?appId=${appId}&serviceId=vendure:${network}`;
    return this.orders.addPaymentToOrder({
      shopId,
      paymentInput: {
        network,
        paymentMethodCode: code,
        // The providers know the second path with its slash.
        paymentCardMetadata: {
          userId,
          successUrl: `${base}/storeSuccess${returned}`,
          errorUrl: `${base}/storeFail/${returned}`,
        },
      },
    });
  }

  /** Whether the order is paid, once the passenger is back. */
  private async handleExternalPayment(order: Order, paymentAppName: string): Promise<boolean> {
    if (isSettled(order)) return true;
    const { state = '', metadata } = order.payments.at(-1) ?? {};
    const url = findBankPage(metadata);
    if (!['Pending', 'Authorized'].includes(state) || !url) return false;
    const answer = this.modals.ask(EXTERNAL_PAYMENT, { orderId: order.id, paymentAppName, url });
    this.browser.open(url);
    return !!(await answer)?.success;
  }
}
