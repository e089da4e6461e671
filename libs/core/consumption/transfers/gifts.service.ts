import { inject, Service } from '@angular/core';
import { fateOf } from '@core/api/is-answer';
import { TransfersFetchService } from '@core/api/transfers/transfers-fetch.service';
import { inTime } from '@core/foundation/connectivity/in-time';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import type { OtherPassenger } from '@core/foundation/passenger/passenger-code';
import { NetworkService } from '@core/foundation/network/network.service';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { TicketingLocalService } from '@core/tickets/offline/ticketing-local.service';
import { isOnItsWay } from '@core/tickets/rules/can-be-given';
import { TicketingService } from '@core/tickets/ticketing/ticketing.service';

/** Somebody whose id is known, or an address: whether it has an account, the gateway knows. */
export type Receiver = Pick<OtherPassenger, 'userId'> | { email: string };

/** `denied`: nothing is under way any more, but the ticket may have gone all the same, when only its answer has errors. */
type Outcome = 'given' | 'refused' | 'denied' | 'unknown';

const REFUSED = { content: 'tickets.transfer.toasterError', priority: 2 };
const TOASTS = {
  given: { content: 'tickets.transfer.toasterSuccess' },
  refused: REFUSED,
  denied: REFUSED,
  unknown: { content: 'tickets.transfer.toasterUnknown', priority: 3, time: 8000 },
};

/** So long each look at the list may take. */
const PATIENCE_MS = 8000;
/** So long after its request a ticket may still go. */
const LATE_MS = 30_000;
const PAUSE_MS = 3000;

/** Hands tickets over to another passenger. */
@Service()
export class GiftsService {
  private readonly transfers = inject(TransfersFetchService);
  private readonly ticketing = inject(TicketingService);
  private readonly local = inject(TicketingLocalService);
  private readonly internet = inject(InternetService);
  private readonly networks = inject(NetworkService);
  private readonly session = inject(TokenStoreService);
  private readonly toaster = inject(ToasterService);

  /**
   * All at once, each by itself; `sent` is called when no request is left. Resolves when it is known what has gone, or nothing
   * can go any more; never rejects.
   */
  async send(ids: string[], receiver: Receiver, sent: () => void = () => undefined): Promise<void> {
    const isSameUser = this.session.followSession();
    const outcomes = await Promise.all(ids.map((id) => this.sendOne(id, receiver)));
    sent();
    if (!isSameUser()) return;
    const given = ids.filter((_, index) => outcomes[index] === 'given');
    await this.local.removeGiven(given).catch((error: unknown) => console.error(error));
    const hasLeft = await this.waitFor(
      ids.filter((_, index) => outcomes[index] === 'unknown'),
      isSameUser,
    );
    if (!isSameUser()) return;
    outcomes.forEach((outcome, index) => {
      const isDecided = ['given', 'refused'].includes(outcome) || !hasLeft;
      this.toaster.enabled(TOASTS[isDecided ? outcome : hasLeft(ids[index]) ? 'given' : 'refused']);
    });
  }

  private async sendOne(ticketId: string, receiver: Receiver): Promise<Outcome> {
    try {
      await ('userId' in receiver
        ? this.transfers.transferById({ ticketId, userId: receiver.userId })
        : this.transfers.transferByEmail({ ticketId, email: receiver.email }));
      return 'given';
    } catch (error) {
      return ({ unsent: 'refused', refused: 'denied', lost: 'unknown' } as const)[fateOf(error)];
    }
  }

  /** Looks at once, and then until all of these have left, or none can leave any more. */
  private async waitFor(ids: string[], isSameUser: () => boolean): Promise<((id: string) => boolean) | null> {
    const end = Date.now() + LATE_MS;
    const networkId = this.networks.current()?.id;
    for (;;) {
      const hasLeft = await this.findLeft();
      // Another network's list holds none of them, which tells nothing.
      if (this.networks.current()?.id !== networkId) return null;
      if (ids.every((id) => hasLeft?.(id)) || !isSameUser() || Date.now() >= end) return hasLeft;
      await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
    }
  }

  /** The backend's list tells what is still here. Without a connection there is only the phone's own, which doesn't know. */
  private async findLeft(): Promise<((id: string) => boolean) | null> {
    if (!this.internet.current().networkAvailable) return null;
    const tickets = await inTime(this.ticketing.getTickets(), PATIENCE_MS).catch(() => null);
    return tickets && ((id) => !tickets.some((ticket) => ticket.id === id && !isOnItsWay(ticket)));
  }
}
