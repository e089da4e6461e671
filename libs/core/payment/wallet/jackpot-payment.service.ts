import { inject, Service } from '@angular/core';
import { JackpotsFetchService } from '@core/api/jackpots/jackpots-fetch.service';
import { OrdersFetchService } from '@core/api/orders/orders-fetch.service';
import { PaymentServiceProvider, SortOrder } from '@core/api/schema.generated';
import { CardProviderService } from '@core/payment/card/card-provider.service';
import type { AddPaymentRequest, PaidBy, PaymentData } from '@core/payment/methods/payment-method';
import { ShopsService } from '@core/shop/order/shops.service';

/** The wallet that a passenger fills in the network's shop. */
@Service()
export class JackpotPaymentService {
  private readonly jackpots = inject(JackpotsFetchService);
  private readonly orders = inject(OrdersFetchService);
  private readonly shops = inject(ShopsService);
  private readonly provider = inject(CardProviderService);

  /** The cards that stand for it; none before it is activated. Rejects without an answer. */
  async isJackpotActivated() {
    const search = { psps: [PaymentServiceProvider.WALLET], shop: this.shops.getShopId() };
    const { data } = await this.jackpots.getWalletCard({ search });
    if (!data?.me) throw new Error('The answer holds no wallet');
    return data.me.paymentCards;
  }

  /** What it holds, and a page of what came and went, the latest first. Rejects without an answer. */
  async getJackpot(limit: number, offset: number) {
    const search = { shopAccount: this.shops.getShopId() };
    const { data } = await this.jackpots.getJackpot({ search, limit, offset, sort: { createdAt: SortOrder.DESC } });
    if (!data?.me) throw new Error('The answer holds no wallet');
    return data.me;
  }

  async addPaymentToOrder({ shopId, userId }: AddPaymentRequest) {
    return this.orders.addPaymentToOrder({
      shopId,
      paymentInput: {
        network: shopId.replace(/^[^:]*:/, ''),
        paymentMethodCode: 'wallet',
        paymentCardMetadata: { userId, account: shopId, paymentId: 'paymentMeanId' },
      },
    });
  }

  /** Whether the order is paid. */
  managePayment(order: PaidBy, data: PaymentData): Promise<boolean> {
    return this.provider.confirmOrder(order, data, true);
  }
}
