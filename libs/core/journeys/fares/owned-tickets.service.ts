import { computed, effect, inject, Service, untracked } from '@angular/core';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import { getTicketInformation, TicketState } from '@core/tickets/rules/ticket-state';
import { TicketingService } from '@core/tickets/ticketing/ticketing.service';

/** Which tickets the passenger has already: nobody needs the same one twice. */
@Service()
export class OwnedTicketsService {
  private readonly ticketing = inject(TicketingService);
  private readonly record = inject(UserRecordService).current;
  private readonly passenger = thisPassenger();
  private readonly tickets = computed(() => (this.passenger() ? this.record()?.tickets?.tickets : undefined));

  constructor() {
    // The wallet loads the tickets, and may not have been opened since the start.
    effect(() => {
      if (!this.passenger() || !this.record() || this.tickets()) return;
      untracked(() => this.ticketing.getTickets()).catch((error: unknown) => console.error(error));
    });
  }

  readonly hasUncompostedTicket = (variantId: string): boolean => this.has(variantId, TicketState.UNCOMPOSTED);
  readonly hasActiveTicket = (variantId: string): boolean => this.has(variantId, TicketState.UNDER_VALIDATION);

  private has(variantId: string, state: TicketState): boolean {
    const isMeant = (ticket: NonNullable<ReturnType<typeof this.tickets>>[number]) =>
      ticket.ticketOrderLine?.productVariant.id === variantId && getTicketInformation(ticket).state === state;
    return !!this.tickets()?.some(isMeant);
  }
}
