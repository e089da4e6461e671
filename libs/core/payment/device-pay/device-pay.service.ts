/*
 * Builds two payment method configs, one for Apple Pay and one for Google Pay, from a single
 * function that takes the method's code. Calling refresh on either config starts one shared check
 * of the phone's wallet, and isAccessible reads its outcome. To pay, addPaymentToOrder first
 * registers a payment under that code; managePayment then takes the client secret from the order
 * and opens the phone's sheet with it.
 */
import { inject, Service, signal } from '@angular/core';
import { OrdersFetchService } from '@core/api/orders/orders-fetch.service';
import { IconEnum } from '@core/design/icons/icon-enum';
import { ConfigService } from '@core/foundation/config/config.service';
import { DeviceService } from '@core/foundation/device/device.service';
import { PlatformEnum } from '@core/foundation/device/platform';
import { SETTINGS } from '@core/foundation/environment/settings.token';
import { I18nService } from '@core/foundation/language/i18n.service';
import { loaded } from '@core/foundation/loading/loaded.base';
import { findClientSecret } from '@core/payment/card/card-provider.service';
import type { AddPaymentRequest, PaymentMethodConfig } from '@core/payment/methods/payment-method';
import type { Order } from '@core/shop/order/order';
import { summarize } from './summary';

const PLATFORMS = { 'apple-pay': PlatformEnum.IOS, 'google-pay': PlatformEnum.ANDROID };
type Code = keyof typeof PLATFORMS;

/** Pays with the wallet of the phone itself. */
@Service()
export class DevicePayService {
  private readonly device = inject(DeviceService);
  private readonly orders = inject(OrdersFetchService);
  private readonly i18n = inject(I18nService);
  private readonly country = inject(ConfigService).getConfig('global.countrySet');
  private readonly appId = inject(SETTINGS).appId;

  /**
   * Shared by both configs and never set back: until one of them is refreshed, the plugin isn't
   * asked about the wallet.
   */
  private readonly isWanted = signal(false);
  /** Whether the phone has such a wallet, and a card in it. */
  private readonly isThere = loaded(
    () => (this.isWanted() && this.device.isNative ? this.device.getPlatformDevice() : undefined),
    async (platform) => {
      // Imported on demand, so that the plugin is loaded only once a check or a payment needs it.
      const { Stripe } = await import('@capacitor-community/stripe');
      const check = platform === PlatformEnum.IOS ? Stripe.isApplePayAvailable() : Stripe.isGooglePayAvailable();
      // The plugin answers by resolving or rejecting, which becomes true or false here.
      return check.then(
        () => true,
        () => false,
      );
    },
  );

  readonly CONFIGS = {
    'apple-pay': this.configure('apple-pay', { name: 'payments.selection.apple.name', icon: IconEnum.FAB.faApplePay }),
    'google-pay': this.configure('google-pay', {
      ...{ name: 'payments.selection.google.name', typeIcon: 'img' },
      icon: '/libs/core/assets/images/payment/google-pay.svg',
    }),
  };

  private configure(code: Code, look: Pick<PaymentMethodConfig, 'name' | 'icon' | 'typeIcon'>): PaymentMethodConfig {
    return {
      ...look,
      // The platform is compared too, because the check covers just the phone's own wallet: on
      // Android, a usable Google Pay must not make "apple-pay" accessible.
      isAccessible: () => this.device.getPlatformDevice() === PLATFORMS[code] && !!this.isThere.value(),
      selectionIsDone: () => true,
      canPay: () => true,
      getPaymentData: () => undefined,
      addPaymentToOrder: (request) => this.addPaymentToOrder(code, request),
      managePayment: (order) => this.managePayment(code, order),
      refresh: () => this.isWanted.set(true),
    };
  }

  /**
   * The network is the shop's id without everything up to its first colon: "a:b:c" gives "b:c",
   * and an id without a colon stays whole. Apple Pay alone asks for a payment intent in its
   * metadata.
   */
  private async addPaymentToOrder(code: Code, { shopId, userId }: AddPaymentRequest) {
    return this.orders.addPaymentToOrder({
      shopId,
      paymentInput: {
        network: shopId.replace(/^[^:]*:/, ''),
        paymentMethodCode: code,
        paymentCardMetadata: code === 'apple-pay' ? { withPaymentIntent: true, userId } : { userId },
      },
    });
  }

  /** Whether the passenger has paid in the phone's own sheet. */
  private async managePayment(code: Code, order: Order): Promise<boolean> {
    const paymentIntentClientSecret = findClientSecret(order);
    // Without a secret there is nothing to confirm, so no sheet opens and the order counts as
    // unpaid.
    if (!paymentIntentClientSecret) return false;
    const { Stripe, ApplePayEventsEnum, GooglePayEventsEnum } = await import('@capacitor-community/stripe');
    const options = {
      paymentIntentClientSecret,
      paymentSummaryItems: summarize(order, (key) => this.i18n.instant(key)),
      countryCode: this.country,
      currency: order.currencyCode,
    };
    if (code === 'apple-pay') {
      // The sheet must be created before it is presented. Apple's merchant identifier is the app's
      // id after "merchant.", Google's is the bare id.
      await Stripe.createApplePay({ ...options, merchantIdentifier: `merchant.${this.appId}` });
      return (await Stripe.presentApplePay()).paymentResult === ApplePayEventsEnum.Completed;
    }
    await Stripe.createGooglePay({ ...options, merchantIdentifier: this.appId });
    // A sheet that ends with another result than Completed gives false, whereas a plugin call that
    // rejects passes its error on to the caller.
    return (await Stripe.presentGooglePay()).paymentResult === GooglePayEventsEnum.Completed;
  }
}
