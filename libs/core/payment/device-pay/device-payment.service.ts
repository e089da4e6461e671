/*
 * Takes payments through Apple Pay or Google Pay, with the common steps in a base class and the
 * plugin calls in one subclass per wallet. Each subclass registers its payment on the order under
 * its own code, then managePayment reads the client secret from the order, prepares the card
 * provider and hands a request to the subclass's present. The CONFIG of each joins these steps to
 * the state service that tells whether the wallet can be used.
 */
import { inject, Service } from '@angular/core';
import type { CreateApplePayOption } from '@capacitor-community/stripe';
import { OrdersFetchService } from '@core/api/orders/orders-fetch.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { SETTINGS } from '@core/foundation/environment/settings.token';
import { I18nService } from '@core/foundation/language/i18n.service';
import { findClientSecret } from '@core/payment/card/card-provider.service';
import { CbPaymentService } from '@core/payment/card/cb-payment.service';
import { describeMethod } from '@core/payment/methods/method-state.base';
import { toPayment, type AddPaymentRequest } from '@core/payment/methods/payment-method';
import type { Order } from '@core/shop/order/order';
import { AppleService, GoogleService } from './device-wallet.service';
import { summarize } from './summary';

/**
 * Leaves out the merchant identifier, since the two wallets write it differently and each subclass
 * adds its own.
 */
type Request = Omit<CreateApplePayOption, 'merchantIdentifier'>;

/** Pays in the phone's own payment sheet: Apple Pay or Google Pay. */
abstract class DevicePayment {
  protected readonly orders = inject(OrdersFetchService);
  private readonly i18n = inject(I18nService);
  private readonly country = inject(ConfigService).getConfig('global.countrySet');
  protected readonly appId = inject(SETTINGS).appId;
  private readonly cards = inject(CbPaymentService);

  /**
   * Creates the wallet's sheet, shows it, and resolves to true only if the plugin reports the
   * payment as completed.
   */
  protected abstract present(request: Request): Promise<boolean>;

  /** Opens the phone's payment sheet. Resolves to whether the passenger has paid. */
  async managePayment(order: Order): Promise<boolean> {
    const paymentIntentClientSecret = findClientSecret(order);
    // Checked first, so that an order without a secret costs no initialization and opens no sheet.
    if (!paymentIntentClientSecret) return false;
    await this.cards.initialize(); // the provider's key depends on the network, which may have changed since the start
    return this.present({
      paymentIntentClientSecret,
      paymentSummaryItems: summarize(order, (key) => this.i18n.instant(key)),
      countryCode: this.country,
      currency: order.currencyCode,
    });
  }
}

@Service()
export class ApplePaymentService extends DevicePayment {
  /**
   * Handing over "this" during construction works because describeMethod only calls the payment
   * methods later, from inside its closures.
   */
  readonly CONFIG = describeMethod(inject(AppleService), this, 'ApplePayCardComponent');

  addPaymentToOrder({ shopId, userId }: AddPaymentRequest) {
    // Unlike Google Pay, the request asks for a payment intent.
    return this.orders.addPaymentToOrder(toPayment(shopId, 'apple-pay', { withPaymentIntent: true, userId }));
  }

  protected async present(request: Request): Promise<boolean> {
    const { Stripe, ApplePayEventsEnum } = await import('@capacitor-community/stripe');
    // Creating has to finish before presenting, as the second call shows the sheet that the first
    // one set up.
    await Stripe.createApplePay({ ...request, merchantIdentifier: `merchant.${this.appId}` });
    return (await Stripe.presentApplePay()).paymentResult === ApplePayEventsEnum.Completed;
  }
}

@Service()
export class GooglePaymentService extends DevicePayment {
  /**
   * The icon is the path of an image instead of an entry of the icon set, hence the type.
   */
  readonly CONFIG = describeMethod(inject(GoogleService), this, 'GooglePayCardComponent', {
    typeIcon: 'img',
  });

  addPaymentToOrder({ shopId, userId }: AddPaymentRequest) {
    return this.orders.addPaymentToOrder(toPayment(shopId, 'google-pay', { userId }));
  }

  protected async present(request: Request): Promise<boolean> {
    const { Stripe, GooglePayEventsEnum } = await import('@capacitor-community/stripe');
    // Google Pay gets the app's id as it is, without the "merchant." that Apple Pay puts before
    // it.
    await Stripe.createGooglePay({ ...request, merchantIdentifier: this.appId });
    return (await Stripe.presentGooglePay()).paymentResult === GooglePayEventsEnum.Completed;
  }
}
