/*
 * Looks up a shop product among the passenger's own tickets, and compares the state that each has
 * at the moment of the call.
 */
import { Service } from '@angular/core';
import type { Ticket } from '@core/foundation/passenger/user-state';
import { getTicketInformation, TicketState } from '@core/tickets/rules/ticket-state';
import { myTickets } from '@core/tickets/ticketing/my-tickets.base';

/** Knows which tickets the passenger has already, so that a journey doesn't offer them again. */
@Service()
export class OwnedTicketsService {
  private readonly tickets = myTickets().value;

  readonly hasUncompostedTicket = (variantId: string): boolean => this.has(variantId, TicketState.UNCOMPOSTED);
  readonly hasActiveTicket = (variantId: string): boolean => this.has(variantId, TicketState.UNDER_VALIDATION);

  /**
   * Gives false while there is no list of tickets. A ticket without an order line or variant has
   * no id to match, so it is passed over.
   */
  private has(variantId: string, state: TicketState): boolean {
    const isMeant = (ticket: Ticket) =>
      ticket.ticketOrderLine?.productVariant?.id === variantId && getTicketInformation(ticket).state === state;
    return !!this.tickets()?.some(isMeant);
  }
}
