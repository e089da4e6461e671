import { ChangeDetectorRef, Component, computed, effect, inject, input, output, signal, untracked } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { SUPPORTING_DOCUMENT } from '@core/account/documents/supporting-document.sheet';
import { TRANSFER } from '@core/consumption/transfers/transfer.sheet';
import { NoDataComponent } from '@core/design/frames/no-data.component';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { AnalyticsEvents } from '@core/foundation/analytics/analytics-events';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { inView } from '@core/foundation/device/in-view.base';
import { EnvService } from '@core/foundation/environment/env.service';
import { busy } from '@core/foundation/loading/busy.base';
import { ModalService } from '@core/foundation/modals/modal.service';
import type { Service } from '@core/foundation/network/network';
import { NetworkService } from '@core/foundation/network/network.service';
import { perPassenger } from '@core/foundation/passenger/this-passenger.base';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { OrderService } from '@core/shop/order/order.service';
import { DsCardingTicketComponent } from '@core/tickets/cards/carding-ticket.component';
import { StatusOfflineComponent } from '@core/tickets/offline/status-offline.component';
import { type OfflineActivation, ValidateTicketOfflineComponent } from '@core/tickets/offline/validate-ticket-offline.component';
import { canBeGiven } from '@core/tickets/rules/can-be-given';
import type { DecoratedTicket } from '@core/tickets/ticketing/ticket-sections';
import { TicketingService } from '@core/tickets/ticketing/ticketing.service';
import { OperatorCodeService } from '@core/tickets/validation/operator-code.service';
import { VALID } from '@core/tickets/validation/valid.sheet';
import { ValidationService } from '@core/tickets/validation/validation.service';
import type { RefresherCustomEvent } from '@ionic/angular';
import { NavigationEnd, Router } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { filter } from 'rxjs';
import { reorderBySameTickets, stackFor } from './same-tickets';
import { RefreshTicketsComponent } from './refresh-tickets.component';
import { RenewalComponent } from './renewal.component';
import { walletTickets } from './wallet-tickets.base';

const { CLICK_TICKET_NEED_PJ, CLICK_TICKET_RELOAD, CLICK_TICKET_TRANSFER, CLICK_TICKET_VALIDATION, VIEW_TICKET_MTICKET } =
  AnalyticsEvents.TICKETS;

/** How often, and at which intervals, the tickets are loaded again until the list contains those that the shop has just made. */
const LISTED_AFTER = { tries: 10, pauseMs: 500 };

const describe = ({ id, name, service }: DecoratedTicket) => ({ ticket_id: id, ticket_name: name, service_id: service.id });

/** The passenger's tickets in sections: in use, ready to be used, and valid later. */
@Component({
  selector: 'app-wallet',
  imports: [
    DsCardingTicketComponent,
    IconComponent,
    LoadedComponent,
    NoDataComponent,
    RefreshTicketsComponent,
    RenewalComponent,
    StatusOfflineComponent,
    TranslatePipe,
    ValidateTicketOfflineComponent,
  ],
  templateUrl: './wallet.component.html',
  styleUrl: './wallet.component.scss',
  host: { '[class.covered]': '!!(itemToValidate() || shownOffline())' },
})
export class WalletComponent {
  private readonly modals = inject(ModalService);
  private readonly validations = inject(ValidationService);
  private readonly codes = inject(OperatorCodeService);
  private readonly analytics = inject(AnalyticsService);
  private readonly toaster = inject(ToasterService);
  private readonly config = inject(ConfigService);
  private readonly networks = inject(NetworkService);
  private readonly showOnlyUniqueTickets = this.config.getConfig('tickets-display-unique');
  protected readonly ticketing = inject(TicketingService);

  readonly service = input<Service>();
  readonly offlineMode = input(true);
  /** Changes at each visit of the page, so that the tickets are loaded again. */
  readonly entry = input(0);
  /** Id of a ticket that opens as soon as it is listed: to be validated or, if it is in use, to be shown. */
  readonly stateTicketId = input<string>();
  readonly opened = output();

  protected readonly iconEnum = IconEnum;
  protected readonly canBeGiven = canBeGiven;
  protected readonly environment = inject(EnvService).getEnv();
  protected readonly isGenericTicketImage = this.config.getConfig('global.image.services.generic');
  protected readonly zibo = this.config.getConfig('global.image.zibo');
  protected readonly showServiceName = this.config.getConfig('global.wallet.service-name');
  protected readonly displayServiceNameSubtitle = this.config.getConfig('global.wallet.service-name-subtitle');
  protected readonly tickets = walletTickets();
  private readonly items = this.tickets.sections;
  /** Ids of the tickets that wait for their operator's code. */
  protected readonly activationLoading = signal<string[]>([]);
  /** The ticket that is about to be validated without a connection. Like `shownOffline`, it takes the place of the list. */
  protected readonly itemToValidate = perPassenger<DecoratedTicket | undefined>(() => undefined);
  protected readonly shownOffline = perPassenger<{ tickets: DecoratedTicket[]; index: number } | undefined>(() => undefined);
  private offlineTrip?: Promise<void>;
  protected readonly sortedItems = computed(() => {
    const items = this.items();
    if (!items) return undefined;
    const group = (list: DecoratedTicket[]) =>
      this.showOnlyUniqueTickets ? reorderBySameTickets(list) : list.map((ticket) => ({ ...ticket, count: 1 }));
    return { activated: group(items.activated), managed: group(items.managed), future: group(items.future) };
  });
  protected readonly isEmpty = computed(() => !Object.values(this.sortedItems() ?? { none: [0] }).some(({ length }) => length));
  /** The sections of tickets that can be used now, and later. */
  protected readonly unused = computed(() => {
    const { managed = [], future = [] } = this.sortedItems() ?? {};
    const now = this.offlineMode()
      ? { title: 'quenvo.core.shop.wallet.activate.titleOffline', text: 'quenvo.core.shop.wallet.activate.textOffline' }
      : { title: 'quenvo.core.shop.wallet.activate.title', text: 'quenvo.core.shop.wallet.activate.text' };
    const later = { title: 'quenvo.core.shop.wallet.future.title', text: 'quenvo.core.shop.wallet.future.text' };
    return [
      ...(managed.length ? [{ ...now, isNow: true, tickets: managed }] : []),
      // Tickets that were validated before they are valid aren't listed. The section still shows that there are some.
      ...(future.length ? [{ ...later, isNow: false, tickets: future.filter((ticket) => !ticket.firstValidation) }] : []),
    ];
  });

  constructor() {
    const view = inject(ChangeDetectorRef);
    // Closes the offline screens when the passenger leaves the page or returns to it. That also ends the raised brightness.
    inject(Router)
      .events.pipe(
        filter((event) => event instanceof NavigationEnd && !!(this.itemToValidate() || this.shownOffline())),
        takeUntilDestroyed(),
      )
      .subscribe(() => {
        this.closeOfflineScreen();
        view.detectChanges(); // Ionic doesn't update a page that was left
      });
    this.followNewTickets();
    let entry = 0; // the page is created before its first visit
    effect(() => {
      const isReturn = !!entry && entry !== this.entry();
      if (isReturn) untracked(() => this.tickets.refresh());
      entry = this.entry();
    });
    effect(() => {
      const id = this.stateTicketId();
      if (id && this.isKnown(id)) untracked(() => void this.openBought(id));
    });
  }

  readonly doRefresh = busy(async () => {
    void this.analytics.sendEvent(CLICK_TICKET_RELOAD);
    await this.tickets.sendTrips();
    await this.tickets.fetchTickets();
  });

  protected async pull(event?: RefresherCustomEvent): Promise<void> {
    await this.doRefresh();
    event?.detail.complete();
  }

  protected async cardingAction(ticket: DecoratedTicket): Promise<void> {
    const { global, front } = ticket.state;
    const isToValidate = global && front.state === 'waitingValidation' && !this.offlineMode();
    if (isToValidate) void this.analytics.sendEvent(CLICK_TICKET_VALIDATION, describe(ticket));
    await this.activate(ticket);
  }

  /** Lets the passenger validate the ticket or, if they may not use it yet, send the documents that are missing. */
  private async activate(ticket: DecoratedTicket): Promise<void> {
    const { global, front } = ticket.state;
    if (!global) return this.openModalSupportingDocument(ticket);
    if (front.state !== 'waitingValidation') return;
    await this.openModalValidation(stackFor(ticket, this.items()?.managed ?? []));
  }

  private async openModalSupportingDocument(ticket: DecoratedTicket): Promise<void> {
    const { age, profile, picture } = ticket.state;
    void this.analytics.sendEvent(CLICK_TICKET_NEED_PJ, { ...describe(ticket), age, profile, picture });
    await this.modals.ask(SUPPORTING_DOCUMENT, { item: ticket, service: this.service()?.id });
    // The ticket may be valid by now, for example if only the date of birth was missing.
    this.tickets.refresh();
  }

  /** Validates a ticket in use once more, for example after a change of vehicles. */
  protected async revalidate(ticket: DecoratedTicket): Promise<void> {
    if (!this.offlineMode()) void this.analytics.sendEvent(CLICK_TICKET_VALIDATION, describe(ticket));
    await this.openModalValidation([ticket]);
  }

  private async openModalValidation(stack: DecoratedTicket[]): Promise<void> {
    if (this.offlineMode()) return this.itemToValidate.set(stack[0]);
    let activated: DecoratedTicket[] = [];
    const itemsValidated = async (isAnswered: boolean) => {
      ({ activated } = await this.tickets.fetchTickets(isAnswered));
    };
    const service = this.networks.getService(stack[0].service.id) ?? this.service();
    const results = await this.validations.askToValidate(stack, service, itemsValidated);
    if (!Object.keys(results).length) return;
    if (!Object.values(results).includes(true)) return this.tickets.refresh();
    const index = activated.findIndex(({ id }) => results[id]);
    if (index < 0) return;
    await this.openDetailTicket(activated, index);
  }

  protected async open({ id }: DecoratedTicket): Promise<void> {
    const activated = this.items()?.activated ?? [];
    const index = activated.findIndex((ticket) => ticket.id === id);
    if (index >= 0) await this.openDetailTicket(activated, index);
  }

  private async openDetailTicket(tickets: DecoratedTicket[], index: number): Promise<void> {
    const complete = await this.handleExternalQRCodeValidation(tickets[index]);
    // The answer to a validation may come late. It must not cover another ticket that an inspector is reading.
    if (complete && this.modals.toDisplay.value.status) return;
    void this.analytics.sendEvent(VIEW_TICKET_MTICKET);
    if (!complete) {
      this.toaster.enabled({ content: 'quenvo.core.shop.wallet.validationTicketNotOK' });
      return;
    }
    const shown = { tickets: tickets.with(index, complete), index };
    if (this.offlineMode()) return this.shownOffline.set(shown);
    const again = await this.modals.ask(VALID, shown);
    const ticket = tickets.find(({ id }) => id === again?.id);
    if (ticket) await this.openModalValidation([{ ...ticket, ...again }]);
  }

  /** Opens the sheet in which the passenger chooses which tickets to give, and to whom. */
  protected async openModalTransfer(): Promise<void> {
    void this.analytics.sendEvent(CLICK_TICKET_TRANSFER);
    await this.modals.ask(TRANSFER);
    await this.tickets.fetchTickets();
  }

  protected validateOffline({ item }: OfflineActivation): void {
    this.offlineTrip = this.ticketing.validateItem(item).then(({ isValid }) => {
      const outcome = isValid ? 'validationTicketOK' : 'validationTicketNotOK';
      this.toaster.enabled({ content: `quenvo.core.shop.wallet.${outcome}`, priority: 5 });
    });
  }

  protected async showList(): Promise<void> {
    this.closeOfflineScreen();
    await this.offlineTrip;
    await this.tickets.fetchTickets();
  }

  /** Loads the tickets when the shop has made new ones, which are listed a moment later. */
  private followNewTickets(): void {
    const { madeTickets } = inject(OrderService);
    const isInView = inView();
    let listed: string | undefined;
    effect(() => {
      const made = madeTickets();
      if (!made || made.orderId === listed || !isInView()) return;
      listed = made.orderId;
      this.ticketing
        .fetchTicketFromLastOrderOrRetry(made.orderId, LISTED_AFTER.tries, LISTED_AFTER.pauseMs)
        .catch((error: unknown) => console.error(error)); // they are listed the next time that tickets are loaded
    });
  }

  private closeOfflineScreen(): void {
    this.itemToValidate.set(undefined);
    this.shownOffline.set(undefined);
  }

  /** Waits for the operator's code if the ticket lacks one. Resolves to null if none comes. */
  private async handleExternalQRCodeValidation(ticket: DecoratedTicket): Promise<DecoratedTicket | null> {
    if (!this.codes.isMissing(ticket)) return ticket;
    const { id } = ticket;
    this.activationLoading.update((ids) => [...ids, id]);
    const complete = await this.codes.waitFor(ticket);
    this.activationLoading.update((ids) => ids.filter((one) => one !== id));
    return complete && { ...ticket, ...complete };
  }

  /** Whether the ticket can be opened, or it is certain that it can't: the tickets are loaded, and it isn't among them. */
  private isKnown(id: string): boolean {
    const isMeant = (ticket: { id: string }) => ticket.id === id;
    const { activated = [], managed = [] } = this.items() ?? {};
    return (
      [...activated, ...managed].some(isMeant) || (this.tickets.answer() !== 'loading' && !this.tickets.value()?.some(isMeant))
    );
  }

  private async openBought(id: string): Promise<void> {
    const { activated = [], managed = [] } = this.items() ?? {};
    const [inUse, toUse] = [activated, managed].map((list) => list.find((ticket) => ticket.id === id));
    this.opened.emit();
    if (toUse) await this.activate(toUse);
    else if (inUse) await this.open(inUse);
  }
}
