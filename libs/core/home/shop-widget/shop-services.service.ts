import { inject, Service } from '@angular/core';
import { ServiceSubscriptionState } from '@core/api/schema.generated';
import { ConfigService } from '@core/foundation/config/config.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { FavoritesMobilitiesService } from '@core/home/mobility/favorites-mobilities.service';
import type { ServiceWithState } from '@core/identity/subscriptions/service-with-state';
import { ServicesMaasService } from '@core/identity/subscriptions/services-maas.service';
import { UserService } from '@core/identity/user/user.service';
import { TicketingService } from '@core/tickets/ticketing/ticketing.service';

const { DISABLED, IN_CHECK } = ServiceSubscriptionState;

export interface ShopServices {
  services: ServiceWithState[];
  /** Favourites come first. */
  isActivated: boolean;
}

/** What the shop widget learns once its page stands: how the services stand with the passenger, and which are their favourites. */
@Service()
export class ShopServicesService {
  private readonly config = inject(ConfigService);
  private readonly favorites = inject(FavoritesMobilitiesService);
  private readonly services = inject(ServicesMaasService);
  private readonly ticketing = inject(TicketingService);
  private readonly toaster = inject(ToasterService);
  private readonly users = inject(UserService);

  async load(isSignedIn: boolean): Promise<ShopServices | null> {
    // Whoever is signed in must not see that nothing is theirs.
    if (isSignedIn && !(await this.users.getReady().catch(() => null))) return null;
    return { services: await this.services.getServices(), isActivated: await this.favorites.isActivated() };
  }

  async hasTickets(): Promise<boolean> {
    return !!(await this.ticketing.getTickets(false)).length;
  }

  /** False when the service has to be activated first. */
  async setMobilityFavorite(service: ServiceWithState): Promise<boolean> {
    if (service.state === DISABLED || service.state === IN_CHECK) {
      const image = this.config.getConfig('global.image.zibo').ZIBO_ASK;
      this.toaster.enabled({ id: 'activate-service', content: 'favoriteService.needToActivate', image, time: 5000 });
      return false;
    }
    await this.favorites.setMobilityFavorite(service);
    return true;
  }

  readonly switchFavoriteSystem = (): Promise<void> => this.favorites.activateFavoriteSystem();
}
