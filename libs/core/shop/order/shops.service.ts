import { inject, Service } from '@angular/core';
import { BehaviorSubject } from 'rxjs';
import { ShopsFetchService } from '@core/api/shops/shops-fetch.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { findShopService } from '@core/foundation/network/shop-link';
import { requireLogin } from '@core/identity/login-requirement/require-login.marker';
import { TICKETS } from '@core/shop/product/tickets.sheet';

/** The shop of the current network. */
@Service()
export class ShopsService {
  private readonly networks = inject(NetworkService);
  private readonly shops = inject(ShopsFetchService);
  private readonly modals = inject(ModalService);
  private readonly shopAllowed = new BehaviorSubject(false);

  /** Kept for future editions; none uses it. */
  readonly getStateShopAllowed = () => this.shopAllowed.asObservable();
  readonly setStateShopAllowed = (isAllowed: boolean): void => this.shopAllowed.next(isAllowed);

  /** Call this only once a network is loaded. */
  getShopId(): string {
    return `vendure:${this.networks.current()?.id}`;
  }

  /** Whether the current network sells tickets. */
  hasShop(): boolean {
    return !!this.networks.current()?.shops?.length;
  }

  /** Whether the current network has a shop that answers. Null if the request fails. */
  async initStateShopAllowed(): Promise<boolean | null> {
    const answer = this.hasShop() && (await this.shops.getShopExist({ shopId: this.getShopId() }).catch(() => null));
    this.setStateShopAllowed(!!answer && !!answer.data?.shop);
    return answer && !!answer.data?.shop;
  }

  /**
   * Opens the cart. Once it is paid, the given service's wallet shows the tickets, or else that of the network's buses and trams.
   */
  @requireLogin
  async openCart(service = findShopService(this.networks.current())): Promise<HTMLIonModalElement | undefined> {
    return this.modals.open(TICKETS, { step: 'cart', service });
  }

  /** Loads the names of these products. */
  async getProductVariants(shopId: string, ids: string[]) {
    const options = { filter: { id: { in: ids } } };
    const shop = (await this.shops.getProductVariants({ shopId, options })).data?.shop;
    if (!shop) throw new Error(`The shop ${shopId} has no answer`);
    return shop.productVariants.items;
  }
}
