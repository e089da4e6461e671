import { Component, computed, inject, input } from '@angular/core';
import { ServiceCategory, ServiceType } from '@core/api/schema.generated';
import { AnalyticsEvents } from '@core/foundation/analytics/analytics-events';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { PagesService } from '@core/foundation/navigation/pages.service';
import type { Service } from '@core/foundation/network/network';
import { NetworkService } from '@core/foundation/network/network.service';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { WidgetTitleComponent } from '@core/home/home-page/widget-title.component';
import { AuthService } from '@core/identity/token/auth.service';
import { walletLink } from '@core/shop/buy/shop-link';
import { CardingSwiperShopContainerComponent } from '@core/shop/cards/carding-swiper-shop-container.component';

/** The network's services side by side, each with the card of its own module: tickets in use, or the way to new ones. */
@Component({
  selector: 'app-swiper-shop',
  imports: [CardingSwiperShopContainerComponent, WidgetTitleComponent],
  template: `
    <app-widget-title
      text="quenvo.core.home.swiperShop.title"
      [link]="showWalletRedirectButton() ? 'quenvo.core.home.swiperShop.tickets' : null"
      (opened)="goToWallet()"
    />
    <div class="slides">
      @for (service of servicesList(); track service.id) {
        <app-carding-swiper-shop-container [service]="service" [data]="inScreen()" />
      }
    </div>
  `,
  styleUrl: './swiper-shop.component.scss',
})
export class SwiperShopComponent {
  private readonly analytics = inject(AnalyticsService);
  private readonly auth = inject(AuthService);
  private readonly pages = inject(PagesService);
  private readonly network = inject(NetworkService).current;
  private readonly passenger = thisPassenger();

  /** The page is in view. */
  readonly inScreen = input(false);

  protected readonly servicesList = computed<Service[]>(() =>
    (this.network()?.services ?? []).filter(({ type }) => type !== ServiceType.INTERNAL),
  );
  private readonly publicTransportService = computed(() =>
    this.servicesList().find(({ category }) => category === ServiceCategory.PUBLIC_TRANSPORT),
  );
  protected readonly showWalletRedirectButton = computed(
    () => this.servicesList().length === 1 && !!this.publicTransportService(),
  );

  protected async goToWallet(): Promise<void> {
    const service = this.publicTransportService();
    if (!service) return;
    // Swiped away, the sign-in window says neither yes nor no.
    if (!this.passenger() && (await this.auth.openCredentials()) === false) return;
    void this.analytics.sendEvent(AnalyticsEvents.ECOMMERCE.CLICK_SWIPER_SHOP_GOTO_WALLET);
    await this.pages.open(walletLink(service.id), {});
  }
}
