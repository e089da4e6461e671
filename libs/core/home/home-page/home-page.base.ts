import { computed, effect, inject, injectAsync, type Signal, signal, untracked } from '@angular/core';
import { Router } from '@angular/router';
import { IconEnum } from '@core/design/icons/icon-enum';
import { ConfigService } from '@core/foundation/config/config.service';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { afterFirstQuestions, afterPaint } from '@core/foundation/device/after-paint';
import { arrived } from '@core/foundation/loading/arrived.base';
import { ModalService } from '@core/foundation/modals/modal.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { UserLoaderService } from '@core/identity/user/user-loader.service';
import { WidgetService } from '@core/home/widgets/widget.service';
import { WIDGETS } from '@core/home/widgets/widget.sheet';
import { NETWORK_PICKER } from '@core/shell/network-choice/network-picker.sheet';
import { AnimationsService } from './animations.service';
import { LastSeenService } from './last-seen.service';

const logError = (error: unknown) => console.error(error);

/** What the app opens on: what leaves around, the tickets, the favourites, in the passenger's own order. */
export abstract class HomePageBase {
  private readonly geolocation = inject(GeolocationService);
  private readonly widgetService = inject(WidgetService);
  private readonly modals = inject(ModalService);
  private readonly toaster = inject(ToasterService);
  private readonly animations = inject(AnimationsService);
  private readonly connection = inject(InternetService).current;
  private readonly passenger = thisPassenger();
  private readonly users = inject(UserLoaderService);
  private readonly orders = injectAsync(() => import('@core/shop/order/order.service').then((m) => m.OrderService));
  private readonly ticketing = injectAsync(() =>
    import('@core/tickets/ticketing/ticketing.service').then((m) => m.TicketingService),
  );
  private readonly closestNetwork = injectAsync(() => import('./closest-network.service').then((m) => m.ClosestNetworkService));

  protected readonly iconEnum = IconEnum;
  protected readonly network = inject(NetworkService).current;
  /** By name, the place of each widget that the passenger wants; 0 is one too. */
  protected readonly widgets = signal(inject(LastSeenService).widgets);
  /** Nothing that the page shows is brought up to date behind another page. */
  protected readonly isShown = signal(false);
  /** The greeting and the way to the planner stand first: an old phone draws all at once in half as much time again. */
  private readonly isPainted = signal(false);
  protected readonly hasWidgets = arrived(() => import('./home-widgets.component'), this.isPainted);
  /** What leaves around is asked for first, then all else. */
  protected readonly isSettled = signal(false);
  /** An unknown connection counts as one. */
  protected readonly isOffline = computed(() => this.connection().networkAvailable === false);
  protected abstract readonly ticketsPlace: Signal<number | undefined>;
  private readonly enableWidgets = this.widgetService.getWidgetEnabled();
  private readonly config = inject(ConfigService);
  protected readonly showBackgroundLogo = this.config.getConfig('home.background_logo.show');
  private readonly showSwitchNetwork = this.config.getConfig('geolocation-switch-network-enabled');

  /** Only who comes from the first conversation sees the page come up. */
  private alreadyAnimated = !/^\/chatbot/.test(
    inject(Router).currentNavigation()?.previousNavigation?.finalUrl?.toString() ?? '',
  );

  constructor() {
    let former: string | undefined;
    effect(() => {
      const id = this.network()?.id;
      const hasMoved = former && id && former !== id;
      former = id ?? former;
      if (hasMoved) untracked(() => this.emptyCart()).catch(logError);
    });
    effect(() => {
      const canSend = this.isSettled() && this.passenger() && this.connection().networkAvailable;
      if (canSend) untracked(() => this.sendOfflineTrips()).catch(logError);
    });
    effect(() => this.isSettled() && untracked(this.users.catchUp));
    if (this.showSwitchNetwork) {
      afterFirstQuestions()
        .then(() => this.offerNetwork())
        .catch(logError);
    }
  }

  ionViewWillEnter(): void {
    if (!this.alreadyAnimated) void this.animations.animateHomeElements();
    this.alreadyAnimated = true;
  }

  async ionViewDidEnter(): Promise<void> {
    this.isShown.set(true);
    void afterFirstQuestions().then(() => this.isSettled.set(this.isShown()));
    await afterPaint();
    this.isPainted.set(true);
    await this.geolocation.watchPosition(false);
    await this.geolocation.checkAccuracy();
  }

  ionViewWillLeave(): void {
    this.isShown.set(false);
    this.isSettled.set(false);
  }

  protected async openModalWidget(): Promise<void> {
    if (!this.enableWidgets) return;
    await this.modals.ask(WIDGETS);
    this.widgets.set(await this.widgetService.getWidgets());
    this.toaster.enabled({ content: 'widget.update' });
  }

  /**
   * Offers the network around the passenger. Who has none, as when its record is damaged, has to pick one: without it there are
   * neither tabs nor departures.
   */
  private async offerNetwork(): Promise<void> {
    if (this.network()) await (await this.closestNetwork()).switchNetworkChecker();
    else await this.modals.ask(NETWORK_PICKER);
  }

  private async sendOfflineTrips(): Promise<void> {
    await (await this.ticketing()).cleanTicketsQueue();
  }

  /** Nothing that an earlier visit left is bought on a network that the passenger has moved to. */
  private async emptyCart(): Promise<void> {
    await (await this.orders()).removeAllOrderLines();
  }
}
