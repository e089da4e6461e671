import { Component, computed, effect, inject, input, linkedSignal, signal, untracked, viewChild } from '@angular/core';
import { DsTabsComponent } from '@core/design/tabs/tabs.component';
import { activeId, type TabDefinition } from '@core/design/tabs/tab-definition';
import { AnalyticsEvents } from '@core/foundation/analytics/analytics-events';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { findShopService } from '@core/foundation/network/shop-link';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { AuthService } from '@core/identity/token/auth.service';
import { UserService } from '@core/identity/user/user.service';
import { PaymentOutcomeService } from '@core/payment/outcome/payment-outcome.service';
import { HeaderHelpButtonComponent } from '@core/shell/headers/header-help-button.component';
import { HeaderPageClassicComponent } from '@core/shell/headers/header-page-classic.component';
import { ShoppingBagComponent } from '@core/shop/cart/shopping-bag.component';
import { OrderService } from '@core/shop/order/order.service';
import { ShopsService } from '@core/shop/order/shops.service';
import { WalletComponent } from '@core/tickets/wallet/wallet.component';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { BuyComponent } from './buy.component';
import { ProductPurchaseService } from './product-purchase.service';
import { shopLink } from './shop-link';
import { SHOP_TABS, VALIDATION_TABS } from './shop-tabs';

/**
 * The shop of a mobility service, and the tickets that were bought there. Without a connection, or on a network without a shop,
 * only the tickets show.
 */
@Component({
  selector: 'app-shop',
  imports: [
    BuyComponent,
    DsTabsComponent,
    HeaderHelpButtonComponent,
    HeaderPageClassicComponent,
    IonContent,
    ShoppingBagComponent,
    TranslatePipe,
    WalletComponent,
  ],
  templateUrl: './shop.page.html',
  styleUrl: './shop.page.scss',
})
export class ShopPage {
  private readonly config = inject(ConfigService);
  private readonly internet = inject(InternetService);
  private readonly networks = inject(NetworkService);
  private readonly pages = inject(PagesService);
  private readonly users = inject(UserService);
  private readonly auth = inject(AuthService);
  private readonly analytics = inject(AnalyticsService);
  protected readonly shops = inject(ShopsService);
  protected readonly quantityInCart = inject(OrderService).getQuantityInCart;
  private readonly bar = viewChild(DsTabsComponent);

  // Parameters of the address
  readonly tab = input<string>();
  readonly service = input<string>();
  readonly openModalTicket = input<string>();
  readonly ticketId = input<string>();

  protected readonly hasOneForm = this.config.getConfig('contact-one-form');
  /**
   * Counts the visits of the page. Ionic keeps the page after the passenger has left it, so its content loads again when this
   * number changes.
   */
  protected readonly entry = signal(0);
  /**
   * Id of the latest opening of the page that was handled (`getOpeningId`). Null before the first one. Undefined if the page was
   * opened by its address alone.
   */
  private opening: number | null | undefined = null;
  /** Id of the ticket that the address names, until the wallet has shown it. */
  protected readonly successPageState = signal<string | undefined>(undefined);
  private readonly chosen = linkedSignal<TabDefinition['id'] | undefined>(() => this.tab());
  /**
   * Whether only the tickets show. False while the state of the connection is unknown. If the connection returns while a ticket
   * is being shown, the page stays as it is.
   */
  protected readonly isOffline = computed(() => this.internet.current().networkAvailable === false || this.internet.isPageHeld());
  protected readonly tabs = computed(() => {
    const table = this.isOffline() ? VALIDATION_TABS : SHOP_TABS.filter(({ id }) => id !== 'buy' || this.shops.hasShop());
    const wanted = table.find(({ id }) => id === this.chosen()) ?? table[0];
    return table.map((tab) => ({ ...tab, active: tab === wanted }));
  });
  protected readonly tabActive = computed(() => activeId(this.tabs()));
  protected readonly currentServiceObject = computed(() => findShopService(this.networks.current(), this.service()));
  protected readonly category = computed(() =>
    this.config.getConfig('global.shop.header.show-name') ? this.currentServiceObject()?.name : null,
  );

  constructor() {
    const passenger = thisPassenger();
    const purchases = inject(ProductPurchaseService);
    const payments = inject(PaymentOutcomeService);
    effect(() => {
      const service = this.entry() && !this.isOffline() && this.shops.hasShop() ? this.currentServiceObject() : undefined;
      passenger(); // runs again after a sign-in on this page
      // If the preparation fails, the first purchase tries it again.
      if (service) untracked(() => purchases.prepare(service)).catch((error: unknown) => console.error(error));
      // Finds out what became of earlier payments. If one has succeeded, its tickets show before anything else is bought.
      if (service) untracked(() => payments.resume());
    });
  }

  ionViewWillEnter(): void {
    this.entry.update((count) => count + 1);
    this.chosen.set(this.tab());
    const opening = this.pages.getOpeningId();
    if (opening === this.opening) return;
    this.opening = opening;
    if (this.openModalTicket() === 'true') this.successPageState.set(this.ticketId());
    if (!this.isOffline() && this.pages.enter(shopLink).modalOpen) void this.shops.openCart(this.currentServiceObject());
  }

  protected async returnCallBackTabs(tabs: TabDefinition[]): Promise<void> {
    const tab = activeId(tabs);
    if (!this.users.isConnected()) {
      this.bar()?.updabeTab(this.tabActive()); // the bar has already marked the tapped tab
      await this.auth.openCredentials();
      return;
    }
    this.chosen.set(tab);
    if (tab === 'wallet') void this.analytics.sendEvent(AnalyticsEvents.ECOMMERCE.CLICK_ECOMMERCE_GOTO_WALLET);
  }
}
