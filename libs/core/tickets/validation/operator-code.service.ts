import { inject, Service } from '@angular/core';
import { ConfigService } from '@core/foundation/config/config.service';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import type { Ticket } from '@core/foundation/passenger/user-state';
import { SharedComponentService } from '@core/foundation/service-modules/shared-component.service';
import { TicketingService } from '@core/tickets/ticketing/ticketing.service';

const [TRIES, PAUSE_MS] = [9, 500];

const hasCode = ({ lastValidValidation }: Ticket) => !!lastValidValidation?.externalQrCode?.value;

/** Some operators take a moment to give a validation the code that an inspector reads. */
@Service()
export class OperatorCodeService {
  private readonly modules = inject(SharedComponentService);
  private readonly internet = inject(InternetService);
  private readonly ticketing = inject(TicketingService);
  private readonly isOptional = inject(ConfigService).getConfig('bypass.cb2d.validation.error');

  isMissing(ticket: Ticket): boolean {
    const module = this.modules.findModule(ticket.service.id);
    // Without a connection none would come: the ticket shows as it is.
    return !!module?.haveExternalQRCode && !hasCode(ticket) && !!this.internet.current().networkAvailable;
  }

  /** The ticket as it is once it has its code; null when none comes. */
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
