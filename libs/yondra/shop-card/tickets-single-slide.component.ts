import { Component, computed, inject, input, output } from '@angular/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { AnalyticsEvents } from '@core/foundation/analytics/analytics-events';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { localNow } from '@core/foundation/language/local-time';
import { ModalService } from '@core/foundation/modals/modal.service';
import { withParams } from '@core/foundation/navigation/page-link';
import { PagesService } from '@core/foundation/navigation/pages.service';
import type { Service } from '@core/foundation/network/network';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { shopLink } from '@core/shop/buy/shop-link';
import { DsCardingLeftComponent } from '@core/tickets/cards/carding-left.component';
import { CardingType } from '@core/tickets/cards/carding-type';
import { DsCardingComponent } from '@core/tickets/cards/carding.component';
import type { StoredTicket } from '@core/tickets/offline/offline-validation';
import { hasBegun } from '@core/tickets/rules/ticket-rules';
import { serviceIcon } from '@core/identity/subscriptions/service-with-state';
import { VALID } from '@core/tickets/validation/valid.sheet';
import { TranslatePipe } from '@ngx-translate/core';

const isRunning = (ticket: StoredTicket): boolean =>
  hasBegun(ticket, localNow()) && (!ticket.dateUntil || Date.parse(ticket.dateUntil) >= Date.now());

/** Title and action by the number of tickets in use: none, one, several. */
const TEXTS = [
  ['quenvo.core.yondra.name', 'shop'],
  ['quenvo.core.other.ticketInProcess', 'managed'],
  ['quenvo.core.other.ticketsInProcess', 'wallet'],
];

/** One card for all tickets. If a single one is in use, a tap opens it for the inspector. */
@Component({
  selector: 'app-tickets-single-slide',
  imports: [DsCardingComponent, DsCardingLeftComponent, IconComponent, TranslatePipe],
  templateUrl: './tickets-single-slide.component.html',
  styleUrl: './tickets-single-slide.component.scss',
  host: { '[class.live]': 'inUse().length', '[class.resting]': 'isResting()' },
})
export class TicketsSingleSlideComponent {
  private readonly analytics = inject(AnalyticsService);
  private readonly modals = inject(ModalService);
  private readonly pages = inject(PagesService);
  private readonly toaster = inject(ToasterService);
  private readonly connection = inject(InternetService).current;

  /** Undefined while the tickets are being loaded, or if they can't be. */
  readonly items = input<{ activated: StoredTicket[] }>();
  /** Whether the tickets can't be loaded. The card then leads to the wallet, which shows the reason. */
  readonly isUnknown = input(false);
  readonly service = input<Service | null>();
  /** Emits when the tapped ticket turns out to have expired. */
  readonly expired = output();

  protected readonly iconEnum = IconEnum;
  protected readonly types = CardingType;
  protected readonly inUse = computed(() => this.items()?.activated ?? []);
  /** Whether the card does nothing: without a ticket in use it leads to the shop, which needs a connection. */
  protected readonly isResting = computed(
    () => !!this.items() && !this.inUse().length && this.connection().networkAvailable === false,
  );

  protected readonly texts = computed(() => {
    if (!this.items()) return { title: 'quenvo.core.home.swiperShop.tickets', action: 'other.notLoaded' };
    const [title, action] = TEXTS[Math.min(this.inUse().length, 2)] ?? [];
    return { title: title ?? '', action: `specific.yondra.cardingSwiperShop.${action}` };
  });
  protected readonly icon = computed(() => serviceIcon(this.service()));

  protected async open(): Promise<void> {
    if (this.inUse().length === 1) return this.viewDetail(this.inUse());
    return this.goToPage(this.inUse().length || !this.items() ? 'wallet' : 'buy');
  }

  private async viewDetail(tickets: StoredTicket[]): Promise<void> {
    const running = tickets.filter(isRunning);
    if (running.length) return void (await this.modals.ask(VALID, { tickets: running, clickFromHome: true }));
    this.expired.emit();
    this.toaster.enabled({ content: 'tickets.ticketsExpired' });
  }

  private async goToPage(tab: 'buy' | 'wallet'): Promise<void> {
    const service = this.service()?.id;
    if (!service || this.isResting()) return;
    await this.pages.open(withParams(shopLink, { tab, service }), {});
    if (tab === 'buy') void this.analytics.sendEvent(AnalyticsEvents.ECOMMERCE.CLICK_SWIPER_SHOP_GOTO_SHOP_TICKET);
  }
}
