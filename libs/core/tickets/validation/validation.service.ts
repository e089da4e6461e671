import { inject, Service } from '@angular/core';
import { SCANNER } from '@core/design/scanner/qrcode-scanner.sheet';
import { AnalyticsEvents } from '@core/foundation/analytics/analytics-events';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import type { Service as MobilityService } from '@core/foundation/network/network';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import type { DecoratedTicket } from '@core/tickets/ticketing/ticket-sections';
import { TicketingService } from '@core/tickets/ticketing/ticketing.service';
import { VALIDATION, type ValidationResults } from './validation.sheet';

const { TICKET_VALIDATED, TICKET_ERROR_VALIDATION } = AnalyticsEvents.TICKETS;

/** Takes the passenger through a validation, and tells how each ticket fared. */
@Service()
export class ValidationService {
  private readonly ticketing = inject(TicketingService);
  private readonly modals = inject(ModalService);
  private readonly toaster = inject(ToasterService);
  private readonly analytics = inject(AnalyticsService);

  /** By a swipe, or by a scan of the code on board where the service wants one. */
  async askToValidate(stack: DecoratedTicket[], service?: MobilityService): Promise<ValidationResults> {
    const answer = await this.modals.ask(VALIDATION, { stack, service });
    if (!answer) return {};
    if ('results' in answer) return answer.results;
    const code = await this.scan(service?.qrCodeConfig?.regex ?? '');
    return code ? this.validate(stack.slice(0, answer.toScan), code) : {};
  }

  /** One after another. Tickets that the passenger may not use are left out. */
  async validate(tickets: DecoratedTicket[], code?: string): Promise<ValidationResults> {
    this.toaster.enabled({ content: 'quenvo.core.shop.wallet.validationTicket', priority: 3, time: 5000 });
    const results: ValidationResults = {};
    for (const ticket of tickets.filter(({ state }) => state.global)) {
      const { isValid } = await this.ticketing.validateItem(ticket, code);
      results[ticket.id] = isValid;
      if (!isValid) this.toaster.enabled({ content: 'quenvo.core.shop.wallet.validationTicketNotOK', priority: 5 });
      void this.analytics.sendEvent(isValid ? TICKET_VALIDATED : TICKET_ERROR_VALIDATION, {
        ticket_id: ticket.id,
        ticket_name: ticket.name,
        service_id: ticket.service.id,
        state: ticket.lastValidValidation?.state,
      });
    }
    return results;
  }

  private async scan(expected: string): Promise<string | undefined> {
    const text = await new Promise<string | undefined>((resolve) => {
      void this.modals.ask(SCANNER, { getQrData: resolve }).then(() => resolve(undefined));
    });
    if (text === undefined || new RegExp(expected).test(text)) return text;
    this.toaster.enabled({ content: 'qrCode.error' });
    return undefined;
  }
}
