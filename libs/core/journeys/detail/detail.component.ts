/*
 * Gathers what the sheet of an open journey shows: its disruptions, the tickets it needs, their
 * price and its emission. Nearly all of it is computed from the journey input, which the parent
 * sets to open the detail and to null to close it. The ids of rides that need a ticket lead to the
 * list of tickets, and that list to both the price and the cart, so the two agree. Taps are passed
 * on to the services for messages and tickets, or to the parent as outputs.
 */
import { Component, computed, inject, input, output, signal } from '@angular/core';
import { FaresConfig } from '@core/api/schema.generated';
import { NoticeComponent } from '@core/design/frames/notice.component';
import { PricePipe } from '@core/design/display/price.pipe';
import { formatWeight } from '@core/design/display/weight-converter.pipe';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import type { Trip } from '@core/foundation/addresses/address-map';
import { ConfigService } from '@core/foundation/config/config.service';
import { busy } from '@core/foundation/loading/busy.base';
import { sumBy } from '@core/foundation/lists/list-operations';
import { NetworkService } from '@core/foundation/network/network.service';
import type { Journey } from '@core/journeys/planners/planned-journey';
import type { Shown } from '@core/journeys/results/shown-journey';
import { searchNewsOf } from '@core/schedules/notifications/centre/notifications-link';
import { NotificationsService } from '@core/schedules/notifications/notifications.service';
import { ShoppingBagComponent } from '@core/shop/cart/shopping-bag.component';
import { OrderService } from '@core/shop/order/order.service';
import { ShopsService } from '@core/shop/order/shops.service';
import { TranslatePipe } from '@ngx-translate/core';
import { DetailItineraryComponent } from './detail-itinerary.component';
import { JourneySheetComponent } from './journey-sheet.component';
import {
  computeNecessaryFareTicketsForJourney,
  formatProductVariantId,
  optimizeTicketsToDisplayForJourney,
} from './journey-tickets';
import { JourneyTicketsService } from './journey-tickets.service';

/** An open journey by public transport or shared bike, over the map: its disruptions, its price and its steps. */
@Component({
  selector: 'app-detail',
  imports: [
    DetailItineraryComponent,
    IconComponent,
    JourneySheetComponent,
    NoticeComponent,
    PricePipe,
    ShoppingBagComponent,
    TranslatePipe,
  ],
  templateUrl: './detail.component.html',
  styleUrl: './detail.component.scss',
})
export class DetailComponent {
  private readonly notifications = inject(NotificationsService);
  private readonly tickets = inject(JourneyTicketsService);
  protected readonly shops = inject(ShopsService);
  /**
   * Has to stand above the switches below, whose values are read while the fields are set up.
   */
  private readonly config = inject(ConfigService);
  /**
   * Read once, when the component is created. A later change of network doesn't alter it.
   */
  private readonly fareConfig = inject(NetworkService).getFareConfig();

  /** Null while no journey is open. */
  readonly journey = input.required<Shown<Journey> | null>();
  readonly trip = input.required<Trip>();
  /** Whether the passenger has searched for a later time. */
  readonly withSpecificDate = input(false);
  /** In grams. */
  readonly carboneFootPrint = input(0);
  readonly carboneFootPrintByCar = input(0);
  readonly carboneFootPrintSaved = input(0);

  /**
   * Asks the parent to close the detail. The parent does so by setting the journey to null.
   */
  readonly callbackDetailFn = output<null>();
  readonly callbackRunNavigation = output();

  protected readonly iconEnum = IconEnum;
  protected readonly isShopItineraryEnabled = this.config.getConfig('shop.itinerary.enabled');
  private readonly isTicketOptimizationEnabled = this.config.getConfig('shop.itinerary.journey-tickets-optimization.enabled');
  /**
   * Both conditions are needed: the switch for the shop, and fares that come from GTFS. With
   * CONDUENT no price is shown, even if the shop is enabled.
   */
  protected readonly displayJourneyPriceSlider = this.isShopItineraryEnabled && this.fareConfig === FaresConfig.GTFS;
  /**
   * Taken from the service without being called, so it has to work without the service as its
   * "this".
   */
  protected readonly quantityInCart = inject(OrderService).getQuantityInCart;
  /** Whether the map follows the passenger. The detail is then hidden. */
  protected readonly inLiveNavigation = signal(false);
  /**
   * Hides the detail without closing the journey. The journey input keeps its value, and so do the
   * disruptions, tickets and price computed from it.
   */
  protected readonly shownJourney = computed(() => (this.inLiveNavigation() ? null : this.journey()));
  protected readonly weight = computed(() => formatWeight(this.carboneFootPrint()) ?? '0 g');
  /**
   * The search for messages about the disturbed rides. It feeds both the line names in the alert
   * and the page of messages, so the two show the same lines.
   */
  private readonly news = computed(() => {
    // flatMap drops a section for which it gets an empty list and keeps one that it gets as it is.
    // The check for "code" leaves out sections such as walks, which have no line. An empty code
    // still passes, as only the presence of the property counts.
    const rides = this.journey()?.sections.flatMap((section) => (section.alerts?.length && 'code' in section ? section : []));
    // The label goes along as a name for lines without a code: a ride with an empty code and the
    // label "Funiculaire" is listed as "Funiculaire". While no journey is open, the search is made
    // from an empty list.
    return searchNewsOf(rides?.map(({ code, label }) => ({ code, name: label })) ?? []);
  });
  protected readonly getLinesAlerted = computed(() => this.news().lines);
  /**
   * Chooses between two translation keys: two lines give "alertOnLines", while one line or none
   * gives "alertOnLine".
   */
  protected readonly buildLineAlertTradKey = computed(
    () => `itinerary.alert.alertOnLine${this.getLinesAlerted().length > 1 ? 's' : ''}`,
  );
  /**
   * Wider than the search above: an alert on a section without a line counts here too. It can thus
   * be true while the list of lines is empty.
   */
  protected readonly hasAlerts = computed(() => !!this.journey()?.sections.some(({ alerts }) => alerts?.length));

  protected readonly sectionIdsToDisplayTicket = computed(() =>
    optimizeTicketsToDisplayForJourney(this.journey()?.sections ?? []),
  );
  /**
   * Without the optimization these are the tickets the planner names, or none if there is no fare.
   * With it they are worked out from the fare and the rides that need a ticket, and one ticket can
   * occur several times. Three rides of an hour each, with a single ticket at 150, give that
   * ticket three times and a price of 450.
   */
  protected readonly necessaryFareTicketsForJourney = computed(() => {
    const fare = this.journey()?.fare ?? null;
    if (!this.isTicketOptimizationEnabled) return fare?.tickets ?? [];
    return computeNecessaryFareTicketsForJourney({ fare }, this.sectionIdsToDisplayTicket());
  });
  /** In cents. */
  protected readonly price = computed(() =>
    this.isTicketOptimizationEnabled
      ? sumBy('amount', this.necessaryFareTicketsForJourney())
      : (this.journey()?.fare?.amount ?? 0),
  );
  /**
   * The tickets are read at the moment of the call, so the cart gets those of the journey then
   * open. Repeated tickets stay repeated, one variant for each. The id "fare:single" becomes the
   * variant "single".
   */
  protected readonly addAllItemsToOrderAndOpenCart = busy(() =>
    this.tickets.addAllItemsToOrderAndOpenCart(this.necessaryFareTicketsForJourney().map(({ id }) => formatProductVariantId(id))),
  );

  protected async navigateToNotifications(): Promise<void> {
    // Tells the page of messages that the passenger comes from an alert on a journey, and passes
    // the search for the disturbed lines.
    await this.notifications.navigateToNotifications({ searchParams: this.news(), comingFromItineraryAlert: true });
  }

  /**
   * Hides the detail first and then tells the parent, which has to start the navigation itself.
   */
  protected runNavigation(): void {
    this.inLiveNavigation.set(true);
    this.callbackRunNavigation.emit();
  }
}
