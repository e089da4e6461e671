/*
 * Prepares the ticket lists for the slides and handles their taps. Both lists arrive through
 * items; sortedItems drops the tickets that are on their way and groups the rest for display,
 * while show goes back to the ungrouped list. The taps lead to the shop, the wallet or the sheet
 * for valid tickets. Analytics events are sent without waiting, so that a slow one doesn't hold up
 * the page. Only buying is blocked without a connection.
 */
import { Component, computed, inject, input, resource } from '@angular/core';
import type { Icon } from '@core/design/icons/icon';
import { AnalyticsEvents } from '@core/foundation/analytics/analytics-events';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { ConfigCatService } from '@core/foundation/flags/config-cat.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { pageLink } from '@core/foundation/navigation/page-link';
import type { Service } from '@core/foundation/network/network';
import { walletLink } from '@core/shop/buy/shop-link';
import { DsCardingLeftComponent } from '@core/tickets/cards/carding-left.component';
import { DsCardingTicketComponent } from '@core/tickets/cards/carding-ticket.component';
import { CardingType } from '@core/tickets/cards/carding-type';
import { DsCardingComponent } from '@core/tickets/cards/carding.component';
import type { StoredTicket } from '@core/tickets/offline/offline-validation';
import { isOnItsWay } from '@core/tickets/rules/can-be-given';
import { TicketingService } from '@core/tickets/ticketing/ticketing.service';
import { VALID } from '@core/tickets/validation/valid.sheet';
import { reorderBySameTickets } from '@core/tickets/wallet/same-tickets';
import { TranslatePipe } from '@ngx-translate/core';

/**
 * One element of what reorderBySameTickets returns for stored tickets. Being derived from the
 * function, the type follows any change of its result.
 */
type TicketGroup = ReturnType<typeof reorderBySameTickets<StoredTicket>>[number];

/** The passenger's tickets side by side, grouped by kind: those in use first, then the unused ones. */
@Component({
  selector: 'app-tickets-multiple-slides',
  imports: [DsCardingComponent, DsCardingLeftComponent, DsCardingTicketComponent, TranslatePipe],
  templateUrl: './tickets-multiple-slides.component.html',
  styleUrl: './tickets-multiple-slides.component.scss',
})
export class TicketsMultipleSlidesComponent {
  private readonly analytics = inject(AnalyticsService);
  private readonly flags = inject(ConfigCatService);
  private readonly modals = inject(ModalService);
  private readonly pages = inject(PagesService);
  protected readonly ticketing = inject(TicketingService);
  private readonly connection = inject(InternetService).current;

  /** Undefined while the tickets are being loaded. */
  readonly items = input<{ activated: StoredTicket[]; managed: StoredTicket[] }>();
  readonly service = input<Service | null>();
  readonly backgroundIcon = input<Icon>();
  readonly leftIcon = input<Icon>();

  protected readonly types = CardingType;
  /**
   * While items is undefined, both lists fall back to empty ones. The filter runs before the
   * grouping, so a ticket on its way never becomes part of a group: of three activated tickets
   * with one on its way, two reach reorderBySameTickets.
   */
  protected readonly sortedItems = computed(() => {
    const { activated = [], managed = [] } = this.items() ?? {};
    const group = (tickets: StoredTicket[]) => reorderBySameTickets(tickets.filter((ticket) => !isOnItsWay(ticket)));
    return { activated: group(activated), managed: group(managed) };
  });
  /**
   * Looks at the lists as they came in, before the filter above. False while the tickets are being
   * loaded.
   */
  protected readonly hasTickets = computed(() => !!this.items()?.activated.length || !!this.items()?.managed.length);
  private readonly flag = resource({ loader: () => this.flags.getKey('abTesting') });
  /**
   * Until the flag has arrived its value is undefined, which selects the usual variant.
   */
  protected readonly useAlternativeBuyTicket = computed(() => !!this.flag.value());
  /**
   * Compares with false on purpose: while the connection isn't known yet, the value is undefined
   * and buying stays possible.
   */
  protected readonly isResting = computed(() => this.connection().networkAvailable === false);

  protected getProductAsset(ticket: TicketGroup): string {
    return this.ticketing.getProductAsset(ticket, this.service()?.id ?? '');
  }

  protected async buy(): Promise<void> {
    if (this.isResting()) return;
    // The flag decides only which event is sent; the page that opens is the same.
    const { CLICK_SWIPER_SHOP_GOTO_SHOP_TICKET: usual, CLICK_SWIPER_SHOP_GOTO_SHOP_TICKET_AB: other } = AnalyticsEvents.ECOMMERCE;
    void this.analytics.sendEvent(this.useAlternativeBuyTicket() ? other : usual);
    await this.pages.open(pageLink(`/shop/buy/${this.service()?.id};tab=buy`), {});
  }

  protected async openWallet(): Promise<void> {
    void this.analytics.sendEvent(AnalyticsEvents.HOME.CLICK_HOME_GOTO_WALLETTICKET);
    await this.pages.open(walletLink(this.service()?.id ?? ''), {});
  }

  /** Opens all tickets in use, beginning with the tapped one. */
  protected async show({ id }: TicketGroup): Promise<void> {
    // The sheet gets the ungrouped list, so the index has to be counted in that list and not among
    // the groups. With tickets a, b and c in use, a tap on the group with id c gives index 2.
    const tickets = this.items()?.activated ?? [];
    void this.analytics.sendEvent(AnalyticsEvents.HOME.CLICK_HOME_GOTO_VALIDTICKET);
    await this.modals.ask(VALID, { tickets, clickFromHome: true, index: tickets.findIndex((ticket) => ticket.id === id) });
  }
}
