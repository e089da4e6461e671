import { Component, computed, effect, inject, injectAsync, input, linkedSignal, signal, untracked } from '@angular/core';
import { ServiceCategory, ServiceType } from '@core/api/schema.generated';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { AnalyticsEvents } from '@core/foundation/analytics/analytics-events';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { ConfigCatService } from '@core/foundation/flags/config-cat.service';
import { loaded } from '@core/foundation/loading/loaded.base';
import { withParams } from '@core/foundation/navigation/page-link';
import { PagesService } from '@core/foundation/navigation/pages.service';
import type { Service } from '@core/foundation/network/network';
import { NetworkService } from '@core/foundation/network/network.service';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import { CardCarouselComponent } from '@core/home/cards/card-carousel.component';
import { LastSeenService } from '@core/home/home-page/last-seen.service';
import { wasShown } from '@core/home/home-page/was-shown.base';
import { WidgetTitleComponent } from '@core/home/home-page/widget-title.component';
import type { ServiceWithState } from '@core/identity/subscriptions/service-with-state';
import { AuthService } from '@core/identity/token/auth.service';
import { shopLink, walletLink } from '@core/shop/buy/shop-link';
import { CardingSwiperShopContainerComponent } from '@core/shop/cards/carding-swiper-shop-container.component';
import { myTickets } from '@core/tickets/ticketing/my-tickets.base';
import { splitTickets } from '@core/tickets/ticketing/ticket-sections';
import { TranslatePipe } from '@ngx-translate/core';
import { FavoritesSwitchComponent } from './favorites-switch.component';

interface Variant {
  showAlternativeTitle: boolean;
}

/** Cards of the network's services, each drawn by its service module: tickets in use, or a link to the shop. */
@Component({
  selector: 'app-swiper-shop',
  imports: [
    CardCarouselComponent,
    CardingSwiperShopContainerComponent,
    DsButtonComponent,
    FavoritesSwitchComponent,
    IconComponent,
    TranslatePipe,
    WidgetTitleComponent,
  ],
  templateUrl: './swiper-shop.component.html',
  styleUrl: './swiper-shop.component.scss',
})
export class SwiperShopComponent {
  private readonly analytics = inject(AnalyticsService);
  private readonly auth = inject(AuthService);
  private readonly flags = inject(ConfigCatService);
  private readonly lastSeen = inject(LastSeenService);
  private readonly pages = inject(PagesService);
  private readonly network = inject(NetworkService).current;
  private readonly user = inject(UserRecordService).current;
  private readonly shopServices = injectAsync(() => import('./shop-services.service').then((m) => m.ShopServicesService));
  protected readonly passenger = thisPassenger();

  /** Whether the page is in view. */
  readonly inScreen = input(false);

  protected readonly iconEnum = IconEnum;
  protected readonly favoriteSystemIsActivated = !!inject(EnvService).getEnv().favoriteService;
  private readonly wasShown = wasShown(this.inScreen);
  /** Grows when a favourite changes, so that the services are loaded again. */
  private readonly version = signal(0);
  private readonly question = computed(() =>
    this.wasShown() ? { passenger: this.passenger(), networkId: this.network()?.id } : undefined,
  );
  /** The services with their states and favourites. Only loaded if there are several services or favourites are enabled. */
  private readonly details = loaded(
    () => {
      const isWanted = this.listed().length > 1 || this.favoriteSystemIsActivated;
      const states = this.user()?.serviceSubscriptions.map(({ id, state }) => [id, state]);
      return isWanted && this.question() ? { ...this.question(), states, version: this.version() } : undefined;
    },
    async ({ passenger }) => (await this.shopServices()).load(!!passenger),
    { keepsOld: (former, current) => former.networkId === current.networkId && former.passenger?.id === current.passenger?.id },
  );
  /** Variant of an A/B test. The second one has another title, and a button to the shop for passengers with tickets. */
  private readonly variant = loaded(
    this.question,
    async (): Promise<Variant> => ({ showAlternativeTitle: !!(await this.flags.getKey('abTesting')) }),
    { limitMs: Infinity }, // the flags are loaded only after the next page has opened, so this has no time limit
  );
  /** The variant on the screen. Changes only while the page is left, so that nothing moves under a finger. */
  private readonly shownVariant = linkedSignal<{ isShown: boolean; passengerId?: string }, Variant & { hasTickets: boolean }>({
    source: () => ({ isShown: this.inScreen(), passengerId: this.passenger()?.id }),
    computation: ({ isShown, passengerId }, before) => {
      if (before && isShown && before.source.passengerId === passengerId) return before.value;
      const variant = this.variant.value() ?? this.lastSeen.get<Variant>('variant');
      return { showAlternativeTitle: !!variant?.showAlternativeTitle, hasTickets: !!this.tickets.value()?.length };
    },
  });

  private readonly hasShop = computed(() => !!this.network()?.shops?.length);
  private readonly tickets = myTickets(() => !this.hasShop() && this.wasShown());
  /** Whether the widget is shown. On a network without a shop, only if the passenger still has tickets. */
  protected readonly isWanted = computed(() => {
    const { activated, managed } = splitTickets(this.hasShop() ? [] : (this.tickets.value() ?? []));
    return this.hasShop() || activated.length + managed.length > 0;
  });

  private readonly listed = computed<Service[]>(() => {
    const listed = (this.network()?.services ?? []).filter(({ type }) => type !== ServiceType.INTERNAL);
    return listed.every(({ position }) => position) ? listed.sort((a, b) => (a.position ?? 0) - (b.position ?? 0)) : listed;
  });
  protected readonly servicesList = computed<(Service | ServiceWithState)[]>(
    () => this.details.value()?.services ?? this.listed(),
  );
  protected readonly hasMarks = computed(() => this.favoriteSystemIsActivated && !!this.passenger() && !!this.details.value());
  protected readonly isToggleChecked = computed(() => !!this.details.value()?.isActivated);
  private readonly publicTransportService = computed(() =>
    this.servicesList().find(({ category }) => category === ServiceCategory.PUBLIC_TRANSPORT),
  );
  protected readonly showWalletRedirectButton = computed(
    () => this.servicesList().length === 1 && !!this.publicTransportService(),
  );
  protected readonly title = computed(
    () => `quenvo.core.home.swiperShop.${this.shownVariant().showAlternativeTitle ? 'titleB' : 'title'}`,
  );
  protected readonly showShopButtonVersion = computed(
    () => this.shownVariant().showAlternativeTitle && this.shownVariant().hasTickets,
  );

  constructor() {
    effect(() => {
      const variant = this.variant.value();
      if (variant) untracked(() => this.lastSeen.keep('variant', variant));
    });
    let isReturn = false;
    effect(() => {
      if (!this.inScreen()) return;
      // Loads again on each return, since the page of the mobility services may have changed the favourites.
      if (isReturn) untracked(() => [this.details, this.tickets].forEach((source) => source.refresh()));
      isReturn = true;
    });
  }

  protected async setMobilityFavorite(service: ServiceWithState): Promise<void> {
    const isChanged = await (await this.shopServices()).setMobilityFavorite(service);
    if (isChanged) this.version.update((number) => number + 1);
  }

  protected async switchFavoriteSystem(isChecked: boolean): Promise<void> {
    if (isChecked === this.isToggleChecked()) return;
    await (await this.shopServices()).switchFavoriteSystem();
    this.version.update((number) => number + 1);
  }

  protected async goToWallet(): Promise<void> {
    const service = this.publicTransportService();
    if (!service) return;
    // False if the sign-in window was closed by its button. Closed by a swipe, it answers undefined, and the wallet opens.
    if (!this.passenger() && (await this.auth.openCredentials()) === false) return;
    void this.analytics.sendEvent(AnalyticsEvents.ECOMMERCE.CLICK_SWIPER_SHOP_GOTO_WALLET);
    await this.pages.open(walletLink(service.id), {});
  }

  protected async goToShop(): Promise<void> {
    const service = this.publicTransportService();
    if (!service) return;
    void this.analytics.sendEvent(AnalyticsEvents.ECOMMERCE.CLICK_HOME_PAGE_GOTO_SHOP_BUTTON);
    await this.pages.open(withParams(shopLink, { tab: 'buy', service: service.id }), {});
  }
}
