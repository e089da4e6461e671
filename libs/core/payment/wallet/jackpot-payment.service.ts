import { inject, Service } from '@angular/core';
import { JackpotsFetchService } from '@core/api/jackpots/jackpots-fetch.service';
import { PaymentServiceProvider } from '@core/api/schema.generated';
import { ShopsService } from '@core/shop/order/shops.service';

/** The wallet that a passenger fills in the network's shop. */
@Service()
export class JackpotPaymentService {
  private readonly jackpots = inject(JackpotsFetchService);
  private readonly shops = inject(ShopsService);

  /** The cards that stand for it; none before it is activated. Rejects without an answer. */
  async isJackpotActivated() {
    const search = { psps: [PaymentServiceProvider.WALLET], shop: this.shops.getShopId() };
    const { data } = await this.jackpots.getWalletCard({ search });
    if (!data?.me) throw new Error('The answer holds no wallet');
    return data.me.paymentCards;
  }
}
