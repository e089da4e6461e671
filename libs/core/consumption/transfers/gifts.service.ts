import { inject, Service } from '@angular/core';
import { SortOrder, TransferState } from '@core/api/schema.generated';
import { TransfersFetchService } from '@core/api/transfers/transfers-fetch.service';
import { ChangesService } from '@core/foundation/connectivity/changes.service';
import type { OtherPassenger } from '@core/foundation/passenger/passenger-code';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import { isSameEmail } from '@core/foundation/patterns/same-email';
import { TicketingLocalService } from '@core/tickets/offline/ticketing-local.service';
import { readAddress } from './transfer';

/** A passenger whose id is known, or an e-mail address: only the gateway knows whether that has an account. */
export type Receiver = Pick<OtherPassenger, 'userId'> | { email: string };

/** Number of latest transfers among which a sent ticket is looked for. */
const LATEST = 50;

/** Hands tickets over to another passenger. */
@Service()
export class GiftsService {
  private readonly transfers = inject(TransfersFetchService);
  private readonly changes = inject(ChangesService);
  private readonly record = inject(UserRecordService);
  private readonly local = inject(TicketingLocalService);

  /** Sends all tickets at once, each by a request of its own. Resolves when all requests have ended. */
  async send(ids: string[], receiver: Receiver): Promise<void> {
    const areGiven = await this.changes.makeAll(
      ids.map((ticketId) => ({
        what: `ticket ${ticketId}`,
        send: () =>
          'userId' in receiver
            ? this.transfers.transferById({ ticketId, userId: receiver.userId })
            : this.transfers.transferByEmail({ ticketId, email: receiver.email }),
        look: async () => {
          const isGiven = await this.isGiven(ticketId, receiver);
          // Perhaps found after this method has resolved.
          if (isGiven) this.local.removeGiven([ticketId]);
          return isGiven;
        },
        done: { content: 'tickets.transfer.toasterSuccess' },
        failed: { content: 'tickets.transfer.toasterError', priority: 2 },
      })),
    );
    this.local.removeGiven(ids.filter((_, index) => areGiven[index]));
  }

  /**
   * Whether the ticket went to this receiver. That it is gone isn't enough: it may have been given to somebody else in another
   * window.
   */
  private async isGiven(ticketId: string, receiver: Receiver): Promise<boolean> {
    const { data } = await this.transfers.getAll({ limit: LATEST, offset: 0, sort: { createdAt: SortOrder.DESC } });
    // The ticket may have been given and come back before: only its last transfer counts.
    const last = data?.me?.transfers.transfers.find(({ ticket }) => ticket.id === ticketId);
    if (!last || last.state === TransferState.ERROR || last.fromUser.id !== this.record.getId()) return false;
    if ('userId' in receiver) return last.toUser?.id === receiver.userId;
    return isSameEmail(readAddress(last), receiver.email);
  }
}
