import { inject, injectAsync, Service } from '@angular/core';
import { fateOf, mayBeAtWork } from '@core/api/is-answer';
import { TicketsFetchService } from '@core/api/tickets/tickets-fetch.service';
import { DocumentStatus, TicketsSearchTimeFrame } from '@core/api/schema.generated';
import { selectTranslation } from '@core/design/display/select-translation';
import { ConfigService } from '@core/foundation/config/config.service';
import { ChangesService } from '@core/foundation/connectivity/changes.service';
import { inTime } from '@core/foundation/connectivity/in-time';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { daysFromToday, localNow, toLocalTime } from '@core/foundation/language/local-time';
import { writeDate } from '@core/foundation/language/write-date';
import { inOneTab } from '@core/foundation/loading/in-one-tab';
import { NetworkService } from '@core/foundation/network/network.service';
import { perPassenger } from '@core/foundation/passenger/this-passenger.base';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import type { Ticket } from '@core/foundation/passenger/user-state';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { PaymentsFetchService } from '@core/api/payments/payments-fetch.service';
import { endOf, type StoredTicket } from '@core/tickets/offline/offline-validation';
import { TicketingLocalService } from '@core/tickets/offline/ticketing-local.service';
import { getTicketState, TicketState } from '@core/tickets/rules/ticket-state';
import { isInUse, isUsedSince, SentTripsService, type SentTrip } from './sent-trips.service';
import { type DecoratedTicket, sortTickets, type TicketSections } from './ticket-sections';
import { createValidationRequest } from './validation-request';

const pause = () => new Promise((resolve) => setTimeout(resolve, 500));
/** A ticket that ends within this time shows the hour of its end, not the date. */
const SOON_HOURS = 12;

export interface ValidationResult {
  isValid: boolean;
  online: boolean;
  /**
   * Set if the ticket may be in use although `isValid` is false: the backend has answered with errors, or its answer got lost.
   */
  doubt?: 'refused' | 'lost';
}

/** Loads and validates the passenger's tickets on the current network, and writes texts about them. */
@Service()
export class TicketingService {
  private readonly tickets = inject(TicketsFetchService);
  private readonly networks = inject(NetworkService);
  private readonly internet = inject(InternetService);
  private readonly record = inject(UserRecordService);
  private readonly local = inject(TicketingLocalService);
  private readonly sent = inject(SentTripsService);
  private readonly payments = inject(PaymentsFetchService);
  private readonly position = inject(GeolocationService);
  private readonly toaster = inject(ToasterService);
  private readonly changes = inject(ChangesService);
  private readonly env = inject(EnvService);
  private readonly i18n = inject(I18nService);
  private readonly parts = injectAsync(() => import('@core/identity/user/user-parts.service').then((m) => m.UserPartsService));
  private readonly config = inject(ConfigService);
  private readonly useDynamicFares = this.config.getConfig('shop.buy.decision-helper.use-dynamic-fares');
  private readonly isAllowedOffline = this.config.getConfig('offline.purchase.allow');
  /** How long to wait for an answer. Less if the phone can store the validation, because the passenger is just boarding. */
  private readonly patienceMs = this.isAllowedOffline ? 2500 : 7000;

  /** Whether the passenger has read that their documents are being checked. It takes days, so they are told only once. */
  private readonly knowsOfCheck = perPassenger(() => false);
  private replay?: Promise<void>;

  /**
   * Loads the tickets. Without a connection, or before it is known whether there is one, returns those that the phone has stored.
   */
  async getTickets(publish = true): Promise<StoredTicket[]> {
    const isSameUser = this.record.followSession();
    const tickets = this.isOnline() ? await this.loadTickets() : this.local.getTicketsLocal();
    if (!isSameUser()) return [];
    this.record.merge('tickets', { tickets }, publish);
    return tickets;
  }

  /**
   * Loads the tickets until one of the order is among them and, with `mustBeValid`, in use. Resolves to all tickets. Rejects if
   * that takes more than `retries` further tries.
   */
  async fetchTicketFromLastOrderOrRetry(
    orderId: string,
    retries: number,
    pauseMs: number,
    mustBeValid = false,
  ): Promise<Ticket[]> {
    try {
      const tickets = await this.getTickets();
      const ticket = tickets.find((one) => one.ticketOrderLine?.order.id === orderId);
      if (!ticket) throw new Error('Ticket from order not found');
      if (mustBeValid && !isInUse(ticket)) throw new Error('Ticket from order not valid');
      return tickets;
    } catch (error) {
      if (retries < 1) throw error;
      await new Promise((resolve) => setTimeout(resolve, pauseMs));
      return this.fetchTicketFromLastOrderOrRetry(orderId, retries - 1, pauseMs, mustBeValid);
    }
  }

  /** Returns the ticket's name. If prices depend on the trip, origin and destination are added. */
  formattedTicketName(ticket: Ticket): string {
    const name = selectTranslation(ticket, 'name', this.i18n.returnKnownLanguage()) ?? '';
    const { origin, destination } = ticket;
    return this.useDynamicFares && origin && destination ? `${name} - ${origin} > ${destination}` : name;
  }

  /** Returns a text with the ticket's first and last day. Empty for a ticket without both dates. */
  formattedTicketValidation({ dateFrom, dateUntil }: Ticket, format = 'dd/MM/yy'): string {
    if (!dateFrom || !dateUntil) return '';
    const [from, until] = [dateFrom, dateUntil].map((date) => writeDate(date, format));
    const [since, to] = ['validFrom', 'validTo'].map((key) => this.i18n.instant(`quenvo.core.shop.wallet.future.${key}`));
    return `${since} ${from} ${to} ${until}`;
  }

  /**
   * Returns a text with the end of a ticket in use. Empty while no end is known, and for several tickets of one kind, since they
   * end at different times.
   */
  formattedTicketEnd({ count, ...ticket }: Pick<Ticket, 'dateUntil' | 'firstValidation'> & { count: number }): string {
    const dateUntil = endOf(ticket);
    if (count > 1 || !dateUntil) return '';
    const end = toLocalTime(dateUntil);
    // Shows the hour also for an end shortly after midnight.
    const isSoon = !daysFromToday(end) || end.diff(localNow()).as('hours') < SOON_HOURS;
    const [key, format] = isSoon ? ['ticketUntilHour', this.i18n.instant('other.hourFormat')] : ['ticketUntil', 'dd/MM'];
    return `${this.i18n.instant(`quenvo.core.home.swiperShop.${key}`)} ${writeDate(end, format)}`;
  }

  /** Whether the passenger has one of the profiles that a product is for. */
  checkIfUserProfilesMatchItem({ product }: { product: { customFields: { profiles?: string[] | null } | null } }): boolean {
    const own = this.record.current()?.profiles.map(({ id }) => id) ?? [];
    return !!product.customFields?.profiles?.some((profile) => own.includes(profile));
  }

  /**
   * Validates a ticket. `qrCodeId` is the text of a code that was scanned on board. In the result, `online` is false if the
   * backend hasn't decided. As long as it hasn't told the outcome, the next attempt is the same trip.
   */
  async validateItem(ticket: Ticket, qrCodeId?: string | null): Promise<ValidationResult> {
    // An earlier attempt may have turned out to count after the passenger has opened the ticket to try again.
    const listed = this.local.getTicketsLocal().find(({ id }) => id === ticket.id);
    const isUsed = listed && isUsedSince(listed, ticket.nbValidations) && getTicketState(listed) === TicketState.UNDER_VALIDATION;
    if (isUsed) return { isValid: true, online: true };
    // If the phone has stored an earlier trip of this ticket, this one waits behind it: trips are told apart by their number.
    const isBehind = (await this.local.getTicketsQueueValidation()).some(({ ticketId }) => ticketId === ticket.id);
    const earlier = isBehind ? undefined : await this.sent.findOf(ticket.id);
    const [network, position] = [this.networks.getId(), this.position.currentPosition.value?.coords];
    const trip = earlier ?? {
      request: createValidationRequest(ticket, { network, position, qrCodeId }),
      former: this.local.countTrips(ticket.id, ticket.nbValidations),
    };
    const answer = this.isOnline() && !isBehind ? await this.ask(trip, !!earlier) : null;
    if (answer?.online || answer?.doubt === 'refused') return answer;
    const isValid = this.isAllowedOffline && (await this.local.saveValidationOnLocal(trip.request));
    return !isValid && (earlier || answer) ? { isValid, online: false, doubt: 'lost' } : { isValid, online: false };
  }

  /** Like `getTickets`, but rejects if the backend can't be asked: what the phone has stored tells nothing about a change. */
  async askForTickets(limitMs?: number): Promise<StoredTicket[]> {
    if (!this.isOnline()) throw new Error('Without a connection nobody knows');
    return inTime(this.getTickets(), limitMs);
  }

  /** Returns those of the tickets that have come into use since they were loaded. Rejects if the backend can't be asked. */
  async findValidated<T extends Pick<Ticket, 'id' | 'nbValidations'>>(tickets: T[]): Promise<T[]> {
    const now = await this.askForTickets(this.patienceMs);
    return tickets.filter(({ id, nbValidations }) => now.some((one) => one.id === id && isUsedSince(one, nbValidations)));
  }

  /**
   * Switches the automatic renewal on or off, as `stateOfReconduction` says. `follow` is called with the new state, even if the
   * answer comes late.
   */
  async updateRecondutionAuto(
    { id, ticketOrderLine, stateOfReconduction }: DecoratedTicket,
    follow: (isEnabled: boolean) => void,
  ): Promise<void> {
    const scheduler = ticketOrderLine?.paymentScheduler?.id ?? '';
    let enabled = !!stateOfReconduction;
    await this.changes.make({
      what: `renewal of ${id}`,
      send: async () => {
        const { data } = await this.payments.updatePaymentSchedule({ updatePaymentScheduleId: scheduler, input: { enabled } });
        if (data?.updatePaymentSchedule) enabled = data.updatePaymentSchedule.enabled;
        return !!data?.updatePaymentSchedule;
      },
      look: async () => {
        if (!this.isOnline()) return false;
        const ticket = (await this.getTickets()).find((one) => one.id === id);
        return ticket?.ticketOrderLine?.paymentScheduler?.enabled === enabled;
      },
      done: () => follow(enabled),
      failed: { content: 'quenvo.core.shop.wallet.reconductionNotChanged' },
    });
  }

  /** Sorts the tickets by their present state. If one of them lacks documents that are being checked, tells the passenger so. */
  orderTickets(tickets: StoredTicket[]): TicketSections {
    const sections = sortTickets(tickets);
    const isRefused = ({ state }: DecoratedTicket) => !state.profile || !state.age;
    if (
      Object.values<DecoratedTicket[]>({ ...sections })
        .flat()
        .some(isRefused)
    )
      void this.checkIfTicketsNeedToHavePJ();
    return sections;
  }

  async checkIfTicketsNeedToHavePJ(): Promise<void> {
    if (this.knowsOfCheck()) return;
    const isSameUser = this.record.followSession();
    const user = await (await this.parts()).getDocuments().catch(() => null); // if this fails, only a hint is missing
    if (!isSameUser() || !user?.documents?.some(({ status }) => status === DocumentStatus.NEW)) return;
    this.knowsOfCheck.set(true);
    this.toaster.enabled({ content: 'quenvo.core.shop.wallet.toasterNewDocuments', time: 6000 });
  }

  /** Returns the address of the product's picture, or of the service's logo if there is none. */
  getProductAsset({ completeOrderLine }: Ticket, serviceId: string): string {
    return completeOrderLine?.featuredAsset?.source || this.getServiceLogo(serviceId);
  }

  getServiceLogo(serviceId: string): string {
    return `${this.env.getEnv().url_cdn_azure}services/${serviceId.replace(':', '/')}/logo.svg`;
  }

  /** Sends the validations that the phone has stored. */
  cleanTicketsQueue(): Promise<void> {
    this.replay ??= inOneTab('stored trips', () => this.sendStoredTrips()).finally(() => (this.replay = undefined));
    return this.replay;
  }

  private isOnline(): boolean {
    return !!this.internet.current().networkAvailable;
  }

  /**
   * Sends a validation. Each request may cost a trip, so after a broken connection it is sent again only if the tickets show that
   * the trip doesn't count. If no answer comes, it isn't sent again. Resolves to null if nothing has left the phone.
   */
  private async ask(trip: SentTrip, isAgain: boolean): Promise<ValidationResult | null> {
    const isSameUser = this.record.followSession();
    const { request } = trip;
    const end = Date.now() + this.patienceMs;
    let mayCount = isAgain;
    for (; isSameUser() && Date.now() < end; await pause()) {
      if (mayCount) {
        const isAtWork = await this.sent.isAnyAtWork();
        const tickets = await this.askForTickets(this.patienceMs).catch(() => []);
        const ticket = tickets.find(({ id }) => id === request.ticketId);
        if (ticket && isUsedSince(ticket, trip.former)) return { isValid: true, online: true };
        // If the ticket isn't listed, for example on another network, the trip may count all the same.
        if (!ticket || isAtWork || !isSameUser()) continue;
      }
      await this.sent.keep(trip);
      try {
        const { data } = await this.tickets.validate(request, this.patienceMs);
        const isValid = data?.validateTicket ?? true;
        // Marks the ticket as used, even if the tickets can't be loaded next.
        if (isValid) this.local.markAsValidated(request);
        await this.sent.forget(request.ticketId);
        return { isValid, online: true };
      } catch (error) {
        mayCount ||= fateOf(error) !== 'unsent';
        if (mayBeAtWork(error) || !isSameUser()) break;
        await (mayCount ? this.sent.keep(trip, true) : this.sent.forget(request.ticketId));
        if (fateOf(error) === 'refused') return { isValid: false, online: false, doubt: 'refused' };
      }
    }
    return mayCount ? { isValid: false, online: false, doubt: 'lost' } : null;
  }

  /** Some of the stored trips may have reached the backend, and only their answers got lost. So the tickets are loaded first. */
  private async sendStoredTrips(): Promise<void> {
    if (!(await this.local.getTicketsQueueValidation()).length) return;
    while (await this.sent.isAnyAtWork()) await pause();
    await this.askForTickets();
    await this.local.validateOfflineTicketQueue();
  }

  private async loadTickets(): Promise<StoredTicket[]> {
    const saveTicketsLocal = this.local.beginLoad();
    const networkId = this.networks.getId();
    const sent = (await this.sent.read()).filter(({ request }) => request.input.network === networkId);
    const tickets = await this.getAllTickets();
    const counted = await this.sent.compare(sent, tickets);
    // Tells the passenger at once that a validation counts after all. Otherwise they would use another ticket for the same trip.
    if (counted.length) this.changes.lookNow();
    for (const { request } of counted) await this.local.remove(request);
    return saveTicketsLocal(tickets);
  }

  private async getAllTickets(offset = 0): Promise<Ticket[]> {
    const networks = [this.networks.getId()];
    const timeFrames = [TicketsSearchTimeFrame.NOW, TicketsSearchTimeFrame.FUTURE];
    const { tickets, pagination } = (await this.tickets.getAll({ offset, networks, timeFrames })).data?.me?.tickets ?? {};
    // Without a list, there are no tickets only if the gateway has counted none. Otherwise those on the phone would be lost.
    if (!pagination || (!tickets && pagination.totalCount !== 0)) throw new Error('The answer holds no tickets');
    const page = tickets ?? [];
    const next = offset + (pagination.limit ?? page.length);
    return pagination.hasNextPage && next > offset ? [...page, ...(await this.getAllTickets(next))] : page;
  }
}
