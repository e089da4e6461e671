import { inject, injectAsync, Service } from '@angular/core';
import { SCANNER } from '@core/design/scanner/qrcode-scanner.sheet';
import { AnalyticsEvents } from '@core/foundation/analytics/analytics-events';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { UnknownOutcomeService } from '@core/foundation/connectivity/unknown-outcome.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import type { Service as MobilityService } from '@core/foundation/network/network';
import { perPassenger } from '@core/foundation/passenger/this-passenger.base';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { SharedComponentService } from '@core/foundation/service-modules/shared-component.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import type { DecoratedTicket } from '@core/tickets/ticketing/ticket-sections';
import { TicketingService } from '@core/tickets/ticketing/ticketing.service';
import { VALIDATION } from './validation.sheet';

const { TICKET_VALIDATED, TICKET_ERROR_VALIDATION } = AnalyticsEvents.TICKETS;

/** Whether each ticket was validated, by its id. */
type ValidationResults = Record<string, boolean>;

/** Brings the tickets up to date; false when the backend wasn't there to decide, and the phone keeps the trips. */
type ItemsValidated = (isAnswered: boolean) => Promise<void>;

/** Takes the passenger through a validation, and tells how each ticket fared. */
@Service()
export class ValidationService {
  private readonly ticketing = inject(TicketingService);
  private readonly modals = inject(ModalService);
  private readonly toaster = inject(ToasterService);
  private readonly outcomes = inject(UnknownOutcomeService);
  private readonly i18n = inject(I18nService);
  private readonly analytics = inject(AnalyticsService);
  private readonly modules = inject(SharedComponentService);
  private readonly barcodes = injectAsync(() => import('@core/tickets/barcode-vendor/cb2d.service').then((m) => m.Cb2dService));
  private readonly session = inject(TokenStoreService);
  private tried: ValidationResults = {};
  private itemsValidated?: ItemsValidated;
  private running?: Promise<boolean>;
  /** A validation is under way. A scan leaves no sheet open that would keep the passenger from beginning another one. */
  private readonly isRunning = perPassenger(() => false);

  /**
   * By a swipe, or by a scan of the code on board where the service wants one. Answers how each ticket fared that was tried,
   * also when the passenger has given up since. The sheet stays until a validated ticket can be shown: below it stands a list
   * that still offers the same ticket.
   */
  async askToValidate(
    stack: DecoratedTicket[],
    service: MobilityService | undefined,
    itemsValidated: ItemsValidated,
  ): Promise<ValidationResults> {
    if (this.isRunning()) return {};
    this.tried = {};
    this.itemsValidated = itemsValidated;
    this.running = undefined;
    const toScan = await this.modals.ask(VALIDATION, { stack, service });
    const code = toScan && (await this.scanQrCode(service?.qrCodeConfig?.regex ?? ''));
    if (code) void this.validTickets(stack.slice(0, toScan), code);
    await this.running;
    return this.tried;
  }

  /**
   * One after another; true when the wallet has something to show, if only how a ticket stands whose answer got lost. Those that
   * the passenger may not use are left out.
   */
  validTickets(tickets: DecoratedTicket[], code?: string): Promise<boolean> {
    const isSameUser = this.session.followSession();
    this.isRunning.set(true);
    this.running = this.validateInTurn(tickets, code, isSameUser).finally(() => isSameUser() && this.isRunning.set(false));
    return this.running;
  }

  /** Tells nothing once somebody else has signed in. */
  private async validateInTurn(
    tickets: DecoratedTicket[],
    code: string | undefined,
    isSameUser: () => boolean,
  ): Promise<boolean> {
    this.toaster.enabled({ content: 'quenvo.core.shop.wallet.validationTicket', priority: 3, time: 5000 });
    const isEnrolled = await this.enrolPhone(tickets[0].service.id);
    if (!isSameUser()) return false;
    if (!isEnrolled) {
      this.toaster.enabled({ content: 'quenvo.core.shop.wallet.validationTicketNotOK', priority: 5 });
      return false;
    }
    let isAnswered = false;
    let isAnyLost = false;
    for (const ticket of tickets.filter(({ state }) => state.global)) {
      const { isValid, online, isLost } = await this.ticketing.validateItem(ticket, code);
      if (!isSameUser()) return false;
      isAnswered ||= online;
      isAnyLost ||= !!isLost;
      this.tried[ticket.id] = isValid;
      void this.analytics.sendEvent(isValid ? TICKET_VALIDATED : TICKET_ERROR_VALIDATION, {
        ticket_id: ticket.id,
        ticket_name: ticket.name,
        service_id: ticket.service.id,
        state: ticket.lastValidValidation?.state,
      });
    }
    const isAnyValid = Object.values(this.tried).includes(true);
    if (isAnyValid) await this.itemsValidated?.(isAnswered);
    const outcome = { content: this.describeOutcome(), priority: 5 };
    // The ticket may run: only the list tells, which loads anew.
    if (isAnyLost && !isAnyValid)
      this.outcomes.tell(new Error('A validation has no answer'), outcome, () => this.itemsValidated?.(true));
    else this.toaster.enabled(outcome);
    return isAnyValid || isAnyLost;
  }

  /** Whoever has several travels with others: each of them needs to be in order. */
  private describeOutcome(): string {
    const results = Object.values(this.tried);
    const valid = results.filter(Boolean).length;
    if (!valid) return 'quenvo.core.shop.wallet.validationTicketNotOK';
    if (valid === results.length) return 'quenvo.core.shop.wallet.validationTicketOK';
    const text = `quenvo.core.shop.wallet.${valid > 1 ? 'someTicketsOK' : 'oneTicketOK'}`;
    return this.i18n.instant(text, { valid, all: results.length });
  }

  /** The codes of some services are drawn on the phone, whose key the operator must know by then. */
  private async enrolPhone(serviceId: string): Promise<boolean> {
    if (!this.modules.findModule(serviceId)?.CB2DService) return true;
    try {
      const failures = await (await this.barcodes()).enroll(serviceId);
      return failures.some((failure) => !failure);
    } catch (error) {
      console.error(error);
      return false;
    }
  }

  private async scanQrCode(expected: string): Promise<string | undefined> {
    const text = await new Promise<string | undefined>((resolve) => {
      void this.modals.ask(SCANNER, { getQrData: resolve }).then(() => resolve(undefined));
    });
    if (text === undefined || new RegExp(expected).test(text)) return text;
    this.toaster.enabled({ content: 'qrCode.error' });
    return undefined;
  }
}
