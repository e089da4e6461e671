import { inject, injectAsync, Service } from '@angular/core';
import { SCANNER } from '@core/design/scanner/qrcode-scanner.sheet';
import { AnalyticsEvents } from '@core/foundation/analytics/analytics-events';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { ChangesService } from '@core/foundation/connectivity/changes.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import type { Service as MobilityService } from '@core/foundation/network/network';
import { perPassenger } from '@core/foundation/passenger/this-passenger.base';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { SharedComponentService } from '@core/foundation/service-modules/shared-component.service';
import type { Toast } from '@core/foundation/toasts/toast';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import type { DecoratedTicket } from '@core/tickets/ticketing/ticket-sections';
import { TicketingService, type ValidationResult } from '@core/tickets/ticketing/ticketing.service';
import { VALIDATION } from './validation.sheet';

const { TICKET_VALIDATED, TICKET_ERROR_VALIDATION } = AnalyticsEvents.TICKETS;

/** Priority of the toasts that tell the outcome. */
const PRIORITY = 5;
const UNDER_WAY: Toast = { content: 'quenvo.core.shop.wallet.validationTicket', priority: 3, time: 5000 };

/** Whether each ticket was validated, by its id. */
type ValidationResults = Record<string, boolean>;

/**
 * Brings the list of tickets up to date. `isAnswered` is false if the backend couldn't be asked, and the phone has stored the
 * validations.
 */
type ItemsValidated = (isAnswered: boolean) => Promise<void>;

/** Leads the passenger through a validation, and tells them the outcome. */
@Service()
export class ValidationService {
  private readonly ticketing = inject(TicketingService);
  private readonly modals = inject(ModalService);
  private readonly toaster = inject(ToasterService);
  private readonly changes = inject(ChangesService);
  private readonly i18n = inject(I18nService);
  private readonly analytics = inject(AnalyticsService);
  private readonly modules = inject(SharedComponentService);
  private readonly barcodes = injectAsync(() => import('@core/tickets/barcode-vendor/cb2d.service').then((m) => m.Cb2dService));
  private readonly session = inject(TokenStoreService);
  /** Ids of the tickets that are being validated. No sheet offers them again until the outcome is known. */
  private readonly underWay = perPassenger<string[]>(() => []);

  /**
   * Lets the passenger validate tickets by a swipe or, if the service wants that, by scanning the code on board. Resolves to the
   * outcome of each ticket that was tried, even if the passenger has closed the sheet meanwhile. The sheet stays open until a
   * validated ticket can be shown, since the list below it still offers the same ticket.
   */
  async askToValidate(
    tickets: DecoratedTicket[],
    service: MobilityService | undefined,
    itemsValidated: ItemsValidated,
  ): Promise<ValidationResults> {
    const results: ValidationResults = {};
    const stack = tickets.filter(({ id }) => !this.underWay().includes(id));
    if (stack[0] !== tickets[0]) {
      this.toaster.enabled(UNDER_WAY);
      return results;
    }
    let running: Promise<boolean> | undefined;
    const validate = (chosen: DecoratedTicket[], code?: string) =>
      (running = this.validTickets(chosen, results, itemsValidated, code));
    const toScan = await this.modals.ask(VALIDATION, { stack, service, validate });
    const code = toScan && (await this.scanQrCode(service?.qrCodeConfig?.regex ?? ''));
    if (code) void validate(stack.slice(0, toScan), code);
    await running;
    return results;
  }

  /**
   * Validates tickets one after another, except for those that the passenger may not use. Resolves to true if the wallet has
   * something to show: a validated ticket, or the state of one whose answer got lost.
   *
   * After a refusal, the backend is asked whether the ticket is in use all the same, by this attempt or by another phone.
   * Otherwise the passenger would use another ticket for the same trip. The next attempt with the same tickets ends these
   * questions.
   */
  async validTickets(
    chosen: DecoratedTicket[],
    results: ValidationResults,
    itemsValidated: ItemsValidated,
    code?: string,
  ): Promise<boolean> {
    const isSameUser = this.session.followSession();
    const ids = chosen.map(({ id }) => id);
    const tickets = chosen.filter(({ state }) => state.global);
    const isAnyValid = () => Object.values(results).includes(true);
    const counted: ValidationResults = {};
    let isAnswered = false;
    let isLost = false;

    const tell = async (isLate: boolean) => {
      if (!isLate && isAnyValid()) await itemsValidated(isAnswered);
      if (!isSameUser()) return;
      for (const ticket of tickets.filter(({ id }) => results[id] !== counted[id])) this.count(ticket, results[ticket.id]);
      Object.assign(counted, results);
      this.toaster.enabled(this.describeOutcome(results));
    };

    this.toaster.enabled(UNDER_WAY);
    this.underWay.update((all) => [...all, ...ids]);
    const validation = this.changes.make({
      what: `validation of ${ids.join()}`,
      send: async () => {
        if (!(await this.enrolPhone(chosen[0].service.id))) return 'unsent';
        const doubts = new Set<ValidationResult['doubt']>();
        for (const ticket of tickets) {
          if (!isSameUser()) return false;
          const { isValid, online, doubt } = await this.ticketing.validateItem(ticket, code);
          results[ticket.id] = isValid;
          isAnswered ||= online;
          if (!isValid) doubts.add(online ? 'refused' : doubt);
        }
        isLost = doubts.has('lost') && !isAnyValid();
        if (isLost) return 'lost';
        return !doubts.size || (doubts.has('refused') || doubts.has('lost') ? 'refused' : 'unsent');
      },
      look: async () => {
        const others = tickets.filter(({ id }) => !results[id]);
        for (const { id } of await this.ticketing.findValidated(others)) results[id] = true;
        isAnswered = true;
        return tickets.every(({ id }) => results[id]);
      },
      done: tell,
      failed: (fate) => tell(fate === 'lost'),
      priority: PRIORITY,
    });
    await validation.finally(() => this.underWay.update((all) => all.filter((id) => !ids.includes(id))));
    return isSameUser() && (isAnyValid() || isLost);
  }

  private count(ticket: DecoratedTicket, isValid: boolean): void {
    void this.analytics.sendEvent(isValid ? TICKET_VALIDATED : TICKET_ERROR_VALIDATION, {
      ticket_id: ticket.id,
      ticket_name: ticket.name,
      service_id: ticket.service.id,
      state: ticket.lastValidValidation?.state,
    });
  }

  /**
   * Returns the toast that tells the outcome. If only some of the tickets were validated, the toast says how many: in a group,
   * each passenger needs one.
   */
  private describeOutcome(tried: ValidationResults): Toast {
    const results = Object.values(tried);
    const valid = results.filter(Boolean).length;
    const text = valid > 1 ? 'someTicketsOK' : 'oneTicketOK';
    const isSame = !valid || valid === results.length;
    const content = isSame
      ? `quenvo.core.shop.wallet.validationTicket${valid ? 'OK' : 'NotOK'}`
      : this.i18n.instant(`quenvo.core.shop.wallet.${text}`, { valid, all: results.length });
    return { content, priority: PRIORITY };
  }

  /** Makes the phone's key known to the operators whose codes are drawn on the phone. Returns false if that fails. */
  private async enrolPhone(serviceId: string): Promise<boolean> {
    if (!this.modules.findModule(serviceId)?.CB2DService) return true;
    try {
      const failureOfEach = await (await this.barcodes()).enroll(serviceId);
      return failureOfEach.includes(undefined); // one module for which that has worked is enough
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
