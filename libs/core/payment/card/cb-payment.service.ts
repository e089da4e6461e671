import { inject, Service } from '@angular/core';
import { OrdersFetchService } from '@core/api/orders/orders-fetch.service';
import { PaymentServiceProvider } from '@core/api/schema.generated';
import { DeviceService } from '@core/foundation/device/device.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { NetworkService } from '@core/foundation/network/network.service';
import type { PaymentCard } from '@core/foundation/passenger/user-state';
import { UserLoaderService } from '@core/identity/user/user-loader.service';
import { UserPartsService } from '@core/identity/user/user-parts.service';
import { getNetworkCardPsp } from '@core/payment/methods/network-card-psp';
import type { Order } from '@core/shop/order/order';
import { isGoodNextMonth, isOver } from './card-end';

export interface AddPaymentRequest {
  shopId: string;
  userId: string;
  paymentData: PaymentCard | undefined;
}

/** The card-payment provider. */
@Service()
export class CbPaymentService {
  private readonly env = inject(EnvService);
  private readonly networks = inject(NetworkService);
  private readonly device = inject(DeviceService);
  private readonly orders = inject(OrdersFetchService);
  private readonly loader = inject(UserLoaderService);
  private readonly parts = inject(UserPartsService);

  /** The publishable key; one network has its own. */
  getStripeToken(): string {
    const { stripe_token, stripe_token_dunmere } = this.env.getEnv();
    const isDunmere = this.networks.current()?.id === 'ydv2-dunmere';
    return (isDunmere && stripe_token_dunmere) || stripe_token;
  }

  /** Phones only: a browser loads the provider's fields with the page that shows them. */
  async initialize(): Promise<void> {
    if (!this.device.isNative) return;
    const { Stripe } = await import('@capacitor-community/stripe');
    await Stripe.initialize({ publishableKey: this.getStripeToken() });
  }

  /** The passenger's saved cards as the provider has them now. */
  async loadCards(): Promise<PaymentCard[]> {
    await this.loader.getReady();
    return (await this.parts.getPaymentCardsRemote())?.paymentCards ?? [];
  }

  /** Of the default card; nothing has expired without one. */
  async isCardExpired(): Promise<boolean> {
    return isOver(await this.loadDefaultCard());
  }

  /** Whether the default card can pay next month for what is bought now. */
  async checkIfCardCanPurchase(): Promise<boolean> {
    return isGoodNextMonth(await this.loadDefaultCard());
  }

  async addPaymentToOrder({ shopId, userId, paymentData }: AddPaymentRequest) {
    const paymentCardMetadata = { paymentMethodId: (paymentData?.meta as { id?: string })?.id, withPaymentIntent: true, userId };
    return this.orders.addPaymentToOrder({
      shopId,
      paymentInput: {
        network: shopId.replace(/^[^:]*:/, ''),
        paymentMethodCode: this.getPaymentMethodCode(),
        paymentCardMetadata,
      },
    });
  }

  /** Whether the order is paid by now. */
  async managePayment({ payments }: Pick<Order, 'payments'>): Promise<boolean> {
    return ['Settled', 'PaymentSettled'].includes(payments.at(-1)?.state ?? '');
  }

  private getPaymentMethodCode(): string {
    return (getNetworkCardPsp(this.networks.current()) ?? PaymentServiceProvider.STRIPE).toLowerCase();
  }

  private async loadDefaultCard(): Promise<PaymentCard | undefined> {
    return (await this.loadCards()).find(({ isDefault }) => isDefault);
  }
}
