/*
 * Lists the passenger's past orders ten at a time, narrows them by a period and opens one of them
 * in a sheet. The shop is asked once for the list: `load` cuts off the first ten and passes the
 * rest along in `later`, from which the following pages are taken. The period in `dateRange`
 * applies to loaded rows, not to the request, and `sortOrders` groups what it lets through.
 */
import { Component, computed, inject, signal, viewChild } from '@angular/core';
import { FILTER_CONSUMPTION } from '@core/consumption/history/filter-consumption.sheet';
import { isWithin, type Period } from '@core/consumption/history/period';
import { DsAccountEmptyComponent } from '@core/design/account/account-empty.component';
import { DsAccountPageTitleComponent } from '@core/design/account/account-page-title.component';
import { DsOrderCardComponent } from '@core/design/account/order-card.component';
import { DsYearMonthHeaderComponent } from '@core/design/account/year-month-header.component';
import { PricePipe } from '@core/design/display/price.pipe';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { WrittenDatePipe } from '@core/design/display/written-date.pipe';
import { ConfigService } from '@core/foundation/config/config.service';
import { whenSeenAgain } from '@core/foundation/device/app-returns.base';
import { I18nService } from '@core/foundation/language/i18n.service';
import { paged, type Page } from '@core/foundation/loading/loaded.base';
import { ModalService } from '@core/foundation/modals/modal.service';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { ORDER_STATES } from '@core/foundation/patterns/shared-enums';
import { UserService } from '@core/identity/user/user.service';
import { HeaderHelpButtonComponent } from '@core/shell/headers/header-help-button.component';
import { HeaderPageClassicComponent } from '@core/shell/headers/header-page-classic.component';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { ORDER_DETAIL } from './order-detail.sheet';
import { groupOrders, isPlaced, type PastOrder } from './order-history';

/** Number of orders on each page of the list. */
const STEP = 10;
const ALWAYS: Period = { start: null, end: null };

interface OrdersPart extends Page<PastOrder> {
  /** The orders of the following pages: the shop answers with all of them at once. */
  later: PastOrder[];
}

/** What the passenger has bought on this network, month by month. */
@Component({
  selector: 'app-orders',
  imports: [
    DsAccountEmptyComponent,
    DsAccountPageTitleComponent,
    DsOrderCardComponent,
    DsYearMonthHeaderComponent,
    HeaderHelpButtonComponent,
    HeaderPageClassicComponent,
    IonContent,
    LoadedComponent,
    PricePipe,
    TranslatePipe,
    WrittenDatePipe,
  ],
  templateUrl: './orders.page.html',
  styleUrl: './orders.page.scss',
})
export class OrdersPage {
  private readonly users = inject(UserService);
  private readonly modals = inject(ModalService);
  private readonly i18n = inject(I18nService);
  private readonly content = viewChild.required(IonContent);

  protected readonly hasContactForm = inject(ConfigService).getConfig('contact-one-form');
  protected readonly picture = inject(ConfigService).getConfig('global.image.zibo').ZIBO_INTERROGATION;
  protected readonly states = ORDER_STATES;

  protected readonly dateRange = signal(ALWAYS);
  /**
   * The loader ignores the page number, because the former part already carries the orders that
   * follow.
   */
  protected readonly orders = paged<unknown, PastOrder, OrdersPart>(
    thisPassenger(),
    (_page, _passenger, former) => this.load(former),
    (orders) => orders.filter(({ orderPlacedAt }) => isWithin(orderPlacedAt, this.dateRange())),
  );
  protected readonly sortOrders = computed(() => groupOrders(this.orders.items(), this.i18n.returnKnownLanguage()));

  constructor() {
    whenSeenAgain(this.orders.catchUp);
  }

  /** Shows all orders again at each visit: Ionic keeps the page with its filter after the passenger has left it. */
  ionViewWillEnter(): void {
    this.dateRange.set(ALWAYS);
  }

  protected async openFilterModal(): Promise<void> {
    const dateRange = await this.modals.ask(FILTER_CONSUMPTION, { isOrder: true });
    // Without a chosen period, the former one stays and the list doesn't scroll.
    if (!dateRange) return;
    this.dateRange.set(dateRange);
    await this.content().scrollToTop();
  }

  protected async openOrderDetail(order: PastOrder): Promise<void> {
    // A signal rather than the plain order, so that the open sheet follows changes of the list. If
    // the order drops out of the list, the sheet goes on with the one that was opened.
    const followed = computed(() => this.orders.items().find(({ id }) => id === order.id) ?? order);
    await this.modals.open(ORDER_DETAIL, { followed });
  }

  private async load(former?: OrdersPart): Promise<OrdersPart | null> {
    // An empty `later` counts as a former part too, since `??` skips only null and undefined.
    // Orders that aren't placed are filtered out before the cut, so they don't shorten a page.
    const orders = former?.later ?? (await this.users.getOrders())?.items.filter(isPlaced);
    // Of 23 orders, the first part shows 10 and keeps 13, the next shows 10 and keeps 3, the last
    // shows 3 with `hasMore` false. Exactly 10 orders give `hasMore` false at once. Null stands
    // for a missing answer, unlike the empty part of a passenger without orders.
    return orders ? { rows: orders.slice(0, STEP), later: orders.slice(STEP), hasMore: orders.length > STEP } : null;
  }
}
