import { TransferState } from '@core/api/schema.generated';
import type { Ticket } from '@core/foundation/passenger/user-state';

type Transferable = Pick<Ticket, 'allowTransfer' | 'transfers' | 'validations'>;

export const isOnItsWay = ({ transfers }: Pick<Ticket, 'transfers'>): boolean =>
  transfers.some(({ state }) => state === TransferState.PENDING);

/** To another passenger. Whatever was held before a validator once stays, also when that refused it. */
export const canBeGiven = (ticket: Transferable): boolean =>
  !!ticket.allowTransfer && !isOnItsWay(ticket) && !ticket.validations.validations.length;
