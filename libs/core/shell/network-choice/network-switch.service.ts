import { inject, Service } from '@angular/core';
import { TERMS_OF_NETWORK } from '@core/identity/agreements/agreements-client.sheet';
import { AgreementsService } from '@core/identity/agreements/agreements.service';
import { UserService } from '@core/identity/user/user.service';
import { TicketingService } from '@core/tickets/ticketing/ticketing.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { NetworkService } from '@core/foundation/network/network.service';

/** Changes to the network that the passenger has picked from the list. */
@Service()
export class NetworkSwitchService {
  private readonly networks = inject(NetworkService);
  private readonly agreements = inject(AgreementsService);
  private readonly users = inject(UserService);
  private readonly tickets = inject(TicketingService);
  private readonly modals = inject(ModalService);

  /**
   * Changes to this network. A passenger who has another one already first accepts the new terms, in a sheet that then makes the
   * change. Returns false if they have picked yet another network meanwhile, which takes the place of this one.
   */
  async pick(networkId: string, isSwitching: boolean, closeList: () => Promise<void>): Promise<boolean> {
    const isWanted = this.networks.followChoice();
    try {
      await this.change(networkId, isSwitching, closeList, isWanted);
    } catch (error) {
      if (isWanted()) throw error;
    }
    return isWanted();
  }

  private async change(networkId: string, isSwitching: boolean, closeList: () => Promise<void>, isWanted: () => boolean) {
    const user = this.users.isConnected() ? await this.users.getReady() : null;
    const agreements = await this.agreements.getAgreements(user, true, networkId);
    if (!isWanted()) return;
    if (isSwitching && agreements.network.some(({ mandatory }) => mandatory)) {
      await this.modals.open(TERMS_OF_NETWORK, { agreements, networkToUpdate: networkId, showCloseButton: true });
      if (this.users.isConnected()) this.users.manageDebts().catch((error: unknown) => console.error(error));
      await closeList();
      return;
    }
    await this.networks.initNetwork(networkId, isWanted);
    if (!isWanted()) return;
    // Without an answer the former network stays, and the passenger can pick again.
    if (this.networks.current()?.id !== networkId) throw new Error(`${networkId} could not be loaded`);
    if (this.users.isConnected()) await this.tickets.getTickets().catch((error: unknown) => console.error(error));
    await closeList();
    // The passenger's record holds only what they have on one network.
    if (this.users.isConnected()) await this.users.getUser();
  }
}
