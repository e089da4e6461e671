import { inject, Service } from '@angular/core';
import { isAnswer } from '@core/api/is-answer';
import { TransfersFetchService } from '@core/api/transfers/transfers-fetch.service';
import { inTime } from '@core/foundation/connectivity/in-time';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import type { OtherPassenger } from '@core/foundation/passenger/passenger-code';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { TicketingLocalService } from '@core/tickets/offline/ticketing-local.service';
import { isOnItsWay } from '@core/tickets/rules/can-be-given';
import { TicketingService } from '@core/tickets/ticketing/ticketing.service';

/** Somebody whose id is known, or an address: whether it has an account, the gateway knows. */
export type Receiver = Pick<OtherPassenger, 'userId'> | { email: string };

type Outcome = 'given' | 'refused' | 'unknown';

const TOASTS = {
  given: { content: 'tickets.transfer.toasterSuccess' },
  refused: { content: 'tickets.transfer.toasterError', priority: 2 },
  unknown: { content: 'tickets.transfer.toasterUnknown', priority: 3, time: 8000 },
};

/** How long a passenger waits to read whether the tickets have gone. */
const PATIENCE_MS = 8000;

/** Hands tickets over to another passenger. */
@Service()
export class GiftsService {
  private readonly transfers = inject(TransfersFetchService);
  private readonly ticketing = inject(TicketingService);
  private readonly local = inject(TicketingLocalService);
  private readonly internet = inject(InternetService);
  private readonly session = inject(TokenStoreService);
  private readonly toaster = inject(ToasterService);

  /** All at once, each by itself. Resolves when each has an answer or none can come any more; never rejects. */
  async send(ids: string[], receiver: Receiver): Promise<void> {
    const isSameUser = this.session.followSession();
    const outcomes = await Promise.all(ids.map((id) => this.sendOne(id, receiver)));
    if (!isSameUser()) return;
    const given = ids.filter((_, index) => outcomes[index] === 'given');
    await this.local.removeGiven(given).catch((error: unknown) => console.error(error));
    const hasLeft = await this.findLeft();
    if (!isSameUser()) return;
    outcomes.forEach((outcome, index) => {
      const isDecided = outcome !== 'unknown' || !hasLeft;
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
      // An answer that got lost tells nothing: the ticket may have gone all the same.
      return isAnswer(error) ? 'refused' : 'unknown';
    }
  }

  /** The backend's list tells what is still here. Without a connection there is only the phone's own, which doesn't know. */
  private async findLeft(): Promise<((id: string) => boolean) | null> {
    if (!this.internet.current().networkAvailable) return null;
    const tickets = await inTime(this.ticketing.getTickets(), PATIENCE_MS).catch(() => null);
    return tickets && ((id) => !tickets.some((ticket) => ticket.id === id && !isOnItsWay(ticket)));
  }
}
