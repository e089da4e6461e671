import { Component, computed, inject, input } from '@angular/core';
import { ShopsFetchService } from '@core/api/shops/shops-fetch.service';
import { PricePipe } from '@core/design/display/price.pipe';
import { loaded } from '@core/foundation/loading/loaded.base';
import { sumBy } from '@core/foundation/lists/list-operations';
import { NetworkService } from '@core/foundation/network/network.service';
import { findShopService } from '@core/foundation/network/shop-link';
import type { Order } from '@core/shop/order/order';
import { TranslatePipe } from '@ngx-translate/core';

/** The total of an order, with its fees and discounts. */
@Component({
  selector: 'app-payment-price',
  imports: [PricePipe, TranslatePipe],
  templateUrl: './payment-price.component.html',
  styleUrl: './payment-price.component.scss',
  host: { '[attr.aria-busy]': 'isOld() || null' },
})
export class PaymentPriceComponent {
  private readonly networks = inject(NetworkService);
  private readonly shops = inject(ShopsFetchService);

  readonly order = input<Order | null>();
  /** Translation key of the total's label. */
  readonly text = input.required<string>();
  /** Whether the total is out of date, because a change of the cart is under way. */
  readonly isOld = input(false);

  protected readonly totalWithTaxAndWithoutReduction = computed(() => {
    const { totalWithTax = 0, discounts = [] } = this.order() ?? {};
    return discounts.length ? totalWithTax - sumBy('amountWithTax', discounts) : null;
  });
  /** Amount from which an order costs no service fee, in minor units. */
  protected readonly cappedFeesAmount = loaded(
    () => {
      const network = this.networks.current();
      const serviceId = findShopService(network)?.id;
      const hasFee = (this.order()?.shippingWithTax ?? 0) > 0;
      return hasFee && network && serviceId ? { networkId: network.id, serviceId } : undefined;
    },
    async (service) => {
      const shop = (await this.shops.getFromService(service)).data?.network?.service?.shops[0];
      return shop?.customFields?.cappedServiceFees;
    },
  );
}
