import { inject, Service } from '@angular/core';
import { FavoritesMobilitiesService } from '@core/home/mobility/favorites-mobilities.service';
import type { ServiceWithState } from '@core/identity/subscriptions/service-with-state';
import { ServicesMaasService } from '@core/identity/subscriptions/services-maas.service';
import { UserService } from '@core/identity/user/user.service';

export interface ShopServices {
  services: ServiceWithState[];
  /** Whether favourites are listed first. */
  isActivated: boolean;
}

/** Loads the state of each service and the favourites among them. The shop widget imports this after the first paint. */
@Service()
export class ShopServicesService {
  private readonly favorites = inject(FavoritesMobilitiesService);
  private readonly services = inject(ServicesMaasService);
  private readonly users = inject(UserService);

  async load(isSignedIn: boolean): Promise<ShopServices | null> {
    // Without the passenger's record, all services would be shown as not activated.
    if (isSignedIn && !(await this.users.getReady().catch(() => null))) return null;
    return { services: await this.services.getServices(), isActivated: await this.favorites.isActivated() };
  }

  readonly setMobilityFavorite = (service: ServiceWithState): Promise<boolean> => this.favorites.toggle(service);
  readonly switchFavoriteSystem = (): Promise<void> => this.favorites.activateFavoriteSystem();
}
