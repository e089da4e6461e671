import { inject, Service } from '@angular/core';
import { ConfigService } from '@core/foundation/config/config.service';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import type { Ticket } from '@core/foundation/passenger/user-state';
import { SharedComponentService } from '@core/foundation/service-modules/shared-component.service';
import { TicketingService } from '@core/tickets/ticketing/ticketing.service';

const [TRIES, PAUSE_MS] = [9, 500];

const hasCode = ({ lastValidValidation }: Ticket) => !!lastValidValidation?.externalQrCode?.value;

/** Waits for the code that an inspector reads. Some operators send it only a moment after the validation. */
@Service()
export class OperatorCodeService {
  private readonly modules = inject(SharedComponentService);
  private readonly internet = inject(InternetService);
  private readonly ticketing = inject(TicketingService);
  private readonly isOptional = inject(ConfigService).getConfig('bypass.cb2d.validation.error');

  isMissing(ticket: Ticket): boolean {
    const module = this.modules.findModule(ticket.service.id);
    // Without a connection no code would come, so the ticket is shown without it.
    return !!module?.haveExternalQRCode && !hasCode(ticket) && !!this.internet.current().networkAvailable;
  }

  /** Resolves to the ticket with its code, or to null if none comes. */
  async waitFor({ id }: Ticket): Promise<Ticket | null> {
    for (let tries = TRIES; tries > 0; tries--) {
      const tickets = await this.ticketing.getTickets().catch(() => []); // the next try may succeed
      const ticket = tickets.find((one) => one.id === id);
      if (ticket && (hasCode(ticket) || this.isOptional)) return ticket;
      if (tries > 1) await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
    }
    return null;
  }
}
