import { inject, Service, signal } from '@angular/core';
import { ShopsFetchService } from '@core/api/shops/shops-fetch.service';
import { loaded } from '@core/foundation/loading/loaded.base';
import { NetworkService } from '@core/foundation/network/network.service';
import { ShopsService } from '@core/shop/order/shops.service';

/**
 * The products of a service on the current network. They stay in memory, so that the shop shows at once when it is opened again.
 */
@Service()
export class CatalogueService {
  private readonly shops = inject(ShopsService);
  private readonly fetch = inject(ShopsFetchService);
  private readonly networks = inject(NetworkService);
  private readonly serviceId = signal<string | undefined>(undefined);
  /** When the shop was last opened, in milliseconds since 1970. Products are on sale or not by this time. */
  readonly openedAt = signal(Date.now());

  readonly collections = loaded(
    () => {
      const [serviceId, networkId] = [this.serviceId(), this.networks.current()?.id];
      return serviceId && networkId ? { serviceId, networkId } : undefined;
    },
    async ({ serviceId }) => {
      const options = { filter: { service: { eq: serviceId } } };
      const variables = { shopId: this.shops.getShopId(), withActiveOrder: false, options };
      return (await this.fetch.getActiveFromService(variables)).data?.shop?.collections.items;
    },
  );

  open(serviceId: string): void {
    const isKnown = this.serviceId() === serviceId;
    this.serviceId.set(serviceId);
    this.openedAt.set(Date.now());
    if (!isKnown) return;
    if (this.collections.value()) this.collections.refresh();
    else this.collections.more();
  }
}
