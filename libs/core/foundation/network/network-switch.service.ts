import { inject, Service } from '@angular/core';
import { AgreementsService } from '@core/identity/agreements/agreements.service';
import { UserService } from '@core/identity/user/user.service';
import { TicketingService } from '@core/tickets/ticketing/ticketing.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { NetworkService } from './network.service';

/** Takes the passenger to the network picked in the list. */
@Service()
export class NetworkSwitchService {
  private readonly networks = inject(NetworkService);
  private readonly agreements = inject(AgreementsService);
  private readonly users = inject(UserService);
  private readonly tickets = inject(TicketingService);
  private readonly modals = inject(ModalService);

  /** Whoever has a network already first accepts the new one's terms, in a window that then makes the change. */
  async pick(networkId: string, isSwitching: boolean, pickerId?: string): Promise<void> {
    const agreements = await this.agreements.getAgreements(this.users.current(), true, networkId);
    if (isSwitching && agreements.network.some(({ mandatory }) => mandatory)) {
      const { AgreementsClientComponent } = await import('@core/identity/agreements/agreements-client.component');
      await this.modals.presentModal({
        component: AgreementsClientComponent,
        componentProps: { agreements, networkToUpdate: networkId, showCloseButton: true },
        cssClass: 'modal',
      });
      if (this.users.isConnected()) this.users.manageDebts().catch((error: unknown) => console.error(error));
      await this.modals.disable(undefined, pickerId);
      return;
    }
    await this.networks.initNetwork(networkId);
    // Without an answer the passenger is still where they were, and can pick again.
    if (this.networks.current()?.id !== networkId) throw new Error(`${networkId} could not be loaded`);
    if (this.users.isConnected()) await this.tickets.getTickets().catch((error: unknown) => console.error(error));
    await this.modals.disable(undefined, pickerId);
    // The record holds what the passenger has on one network.
    if (this.users.isConnected()) await this.users.getUser();
  }
}
