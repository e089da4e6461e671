import { Component, computed, effect, inject, injectAsync, type Signal, signal, untracked } from '@angular/core';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import { HomeCtaComponent } from '@core/home/call-to-action/cta.component';
import { HomeFavoritesComponent } from '@core/home/favorites/home-favorites.component';
import { SwiperHomeComponent } from '@core/home/nearby/swiper-home.component';
import { SwiperShopComponent } from '@core/home/shop-widget/swiper-shop.component';
import { HomeWeatherComponent } from '@core/home/weather/weather.component';
import { HeaderHomeComponent } from '@core/shell/headers/header-home.component';
import { IonContent } from '@ionic/angular/ion-content';
import { LastSeenService } from './last-seen.service';

/** What the app opens on: what leaves around, the tickets, the favourites, in the passenger's own order. */
@Component({
  selector: 'app-home',
  imports: [
    HeaderHomeComponent,
    HomeCtaComponent,
    HomeFavoritesComponent,
    HomeWeatherComponent,
    IonContent,
    SwiperHomeComponent,
    SwiperShopComponent,
  ],
  templateUrl: './home.page.html',
  styleUrl: './home.page.scss',
})
export class HomePage {
  private readonly geolocation = inject(GeolocationService);
  private readonly orders = injectAsync(() => import('@core/shop/order/order.service').then((m) => m.OrderService));
  private readonly ticketing = injectAsync(() =>
    import('@core/tickets/ticketing/ticketing.service').then((m) => m.TicketingService),
  );
  private readonly connection = inject(InternetService).current;
  private readonly passenger = thisPassenger();

  protected readonly network = inject(NetworkService).current;
  /** By name, the place of each widget that the passenger wants; 0 is one too. */
  protected readonly widgets = signal(inject(LastSeenService).widgets);
  /** Nothing that the page shows is brought up to date behind another page. */
  protected readonly isShown = signal(false);
  /** An unknown connection counts as one. */
  protected readonly isOffline = computed(() => this.connection().networkAvailable === false);
  /** "ticketsB" is its name in a test of two variants. */
  protected readonly ticketsPlace: Signal<number | undefined> = computed(() =>
    this.network()?.shops?.length ? (this.widgets()['tickets'] ?? this.widgets()['ticketsB']) : undefined,
  );

  constructor() {
    let former: string | undefined;
    effect(() => {
      const id = this.network()?.id;
      const hasMoved = former && id && former !== id;
      former = id ?? former;
      if (hasMoved) untracked(() => this.emptyCart()).catch((error: unknown) => console.error(error));
    });
    effect(() => {
      const canSend = this.isShown() && this.passenger() && this.connection().networkAvailable;
      if (canSend) untracked(() => this.sendOfflineTrips()).catch((error: unknown) => console.error(error));
    });
  }

  async ionViewDidEnter(): Promise<void> {
    this.isShown.set(true);
    await this.geolocation.watchPosition();
    await this.geolocation.checkAccuracy();
  }

  ionViewWillLeave(): void {
    this.isShown.set(false);
  }

  private async sendOfflineTrips(): Promise<void> {
    await (await this.ticketing()).cleanTicketsQueue();
  }

  /** Nothing that an earlier visit left is bought on a network that the passenger has moved to. */
  private async emptyCart(): Promise<void> {
    await (await this.orders()).removeAllOrderLines();
  }
}
