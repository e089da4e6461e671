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
  private readonly changes = inject(ChangesService);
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
    const doubtful: DecoratedTicket[] = [];
    let isAnyLost = false;
    for (const ticket of tickets.filter(({ state }) => state.global)) {
      const { isValid, online, doubt } = await this.ticketing.validateItem(ticket, code);
      if (!isSameUser()) return false;
      isAnswered ||= online;
      if (doubt || (online && !isValid)) doubtful.push(ticket);
      isAnyLost ||= doubt === 'lost';
      this.tried[ticket.id] = isValid;
      void this.analytics.sendEvent(isValid ? TICKET_VALIDATED : TICKET_ERROR_VALIDATION, {
        ticket_id: ticket.id,
        ticket_name: ticket.name,
        service_id: ticket.service.id,
        state: ticket.lastValidValidation?.state,
      });
    }
    const isAnyValid = () => Object.values(this.tried).includes(true);
    const isUnknown = isAnyLost && !isAnyValid();
    if (doubtful.length) isAnswered = (await this.tellOutcome(doubtful, isUnknown)) || isAnswered;
    if (!isSameUser()) return false;
    if (isAnyValid()) await this.itemsValidated?.(isAnswered);
    if (!doubtful.length) await this.tellOutcome();
    return isAnyValid() || isUnknown;
  }

  /**
   * A ticket that is called refused may be in use all the same, by this try or by that of another phone, and another one would be
   * used for the same trip. The next try at the same tickets ends the looks for this one.
   */
  private tellOutcome(doubtful: DecoratedTicket[] = [], isUnknown = false): Promise<boolean> {
    const { tried } = this;
    const describe = () => this.describeOutcome(tried);
    return this.changes.make({
      what: `validation of ${Object.keys(tried).join()}`,
      send: async () => {
        if (isUnknown) throw new Error('A validation has no answer');
        return !doubtful.length;
      },
      look: async () => {
        for (const { id } of await this.ticketing.findValidated(doubtful)) tried[id] = true;
        return doubtful.every(({ id }) => tried[id]);
      },
      done: () => this.toaster.enabled(describe()),
      failed: {
        ...describe(),
        // Some of them may have been found by then.
        get content() {
          return describe().content;
        },
      },
    });
  }

  /** Tells how many of them are in use: a passenger who validates several travels with others, and each needs one. */
  private describeOutcome(tried: ValidationResults): Toast {
    const results = Object.values(tried);
    const valid = results.filter(Boolean).length;
    const text = valid > 1 ? 'someTicketsOK' : 'oneTicketOK';
    const isSame = !valid || valid === results.length;
    const content = isSame
      ? `quenvo.core.shop.wallet.validationTicket${valid ? 'OK' : 'NotOK'}`
      : this.i18n.instant(`quenvo.core.shop.wallet.${text}`, { valid, all: results.length });
    return { content, priority: 5 };
  }

  /** The codes of some services are drawn on the phone, whose key the operator must know by then. */
  private async enrolPhone(serviceId: string): Promise<boolean> {
    if (!this.modules.findModule(serviceId)?.CB2DService) return true;
    try {
      const failureOfEach = await (await this.barcodes()).enroll(serviceId);
      return failureOfEach.includes(undefined); // one module that knows the phone will do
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
