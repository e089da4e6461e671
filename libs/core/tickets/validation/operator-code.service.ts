import { DOCUMENT, inject, Service } from '@angular/core';
import { ConfigService } from '@core/foundation/config/config.service';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import type { Ticket } from '@core/foundation/passenger/user-state';
import { SharedComponentService } from '@core/foundation/service-modules/shared-component.service';
import { TicketingService } from '@core/tickets/ticketing/ticketing.service';

const [TRIES, PAUSE_MS, LONGEST_PAUSE_MS] = [9, 500, 5000];

const hasCode = ({ lastValidValidation }: Ticket) => !!lastValidValidation?.externalQrCode?.value;

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** Waits for the code that an inspector reads. Some operators send it only a moment after the validation. */
@Service()
export class OperatorCodeService {
  private readonly modules = inject(SharedComponentService);
  private readonly internet = inject(InternetService);
  private readonly ticketing = inject(TicketingService);
  private readonly document = inject(DOCUMENT);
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
      if (tries > 1) await pause(PAUSE_MS);
    }
    return null;
  }

  /** Whether the ticket's code is still to come: its operator has sent one for an earlier validation, but none for the last one. */
  isComing(ticket: Ticket): boolean {
    const hadCode = ticket.validations.validations.some(({ externalQrCode }) => externalQrCode?.value);
    return hadCode && !hasCode(ticket) && !!this.internet.current().networkAvailable;
  }

  /** Loads the tickets at growing intervals while the app is on the screen, until `isOver` returns true. */
  async loadUntil(isOver: () => boolean): Promise<void> {
    for (let pauseMs = PAUSE_MS; !isOver(); pauseMs = Math.min(2 * pauseMs, LONGEST_PAUSE_MS)) {
      if (!this.document.hidden) await this.ticketing.getTickets().catch(() => []);
      await pause(pauseMs);
    }
  }
}
