import { TransferState } from '@core/api/schema.generated';
import type { Ticket } from '@core/foundation/passenger/user-state';

type Transferable = Pick<Ticket, 'allowTransfer' | 'transfers' | 'validations'>;

export const isOnItsWay = ({ transfers }: Pick<Ticket, 'transfers'>): boolean =>
  transfers.some(({ state }) => state === TransferState.PENDING);

/** Whether the ticket can be given to another passenger. After a first attempt to validate it, even a refused one, it can't. */
export const canBeGiven = (ticket: Transferable): boolean =>
  !!ticket.allowTransfer && !isOnItsWay(ticket) && !ticket.validations.validations.length;
