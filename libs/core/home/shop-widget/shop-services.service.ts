import { inject, Service } from '@angular/core';
import { FavoritesMobilitiesService } from '@core/home/mobility/favorites-mobilities.service';
import type { ServiceWithState } from '@core/identity/subscriptions/service-with-state';
import { ServicesMaasService } from '@core/identity/subscriptions/services-maas.service';
import { UserService } from '@core/identity/user/user.service';
import { splitTickets } from '@core/tickets/ticketing/ticket-sections';
import { TicketingService } from '@core/tickets/ticketing/ticketing.service';

export interface ShopServices {
  services: ServiceWithState[];
  /** Favourites come first. */
  isActivated: boolean;
}

/** What the shop widget learns once its page stands: how the services stand with the passenger, and which are their favourites. */
@Service()
export class ShopServicesService {
  private readonly favorites = inject(FavoritesMobilitiesService);
  private readonly services = inject(ServicesMaasService);
  private readonly ticketing = inject(TicketingService);
  private readonly users = inject(UserService);

  async load(isSignedIn: boolean): Promise<ShopServices | null> {
    // Without the passenger's record, it would look as if no service were theirs.
    if (isSignedIn && !(await this.users.getReady().catch(() => null))) return null;
    return { services: await this.services.getServices(), isActivated: await this.favorites.isActivated() };
  }

  async hasTickets(): Promise<boolean> {
    return !!(await this.ticketing.getTickets(false)).length;
  }

  /** Whether the home page has any to show. */
  async hasUsableTickets(): Promise<boolean> {
    const tickets = await this.ticketing.getTickets(false).catch(() => this.ticketing.getKeptTickets());
    const { activated, managed } = splitTickets(tickets);
    return activated.length + managed.length > 0;
  }

  readonly setMobilityFavorite = (service: ServiceWithState): Promise<boolean> => this.favorites.toggle(service);
  readonly switchFavoriteSystem = (): Promise<void> => this.favorites.activateFavoriteSystem();
}
