import { TransferState } from '@core/api/schema.generated';
import type { Ticket } from '@core/foundation/passenger/user-state';

type Transferable = Pick<Ticket, 'allowTransfer' | 'transfers' | 'validations'>;

export const isOnItsWay = ({ transfers }: Pick<Ticket, 'transfers'>): boolean =>
  transfers.some(({ state }) => state === TransferState.PENDING);

/** To another passenger. A ticket that was once held before a validator stays, even if the validator refused it. */
export const canBeGiven = (ticket: Transferable): boolean =>
  !!ticket.allowTransfer && !isOnItsWay(ticket) && !ticket.validations.validations.length;
