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

/** Base of the home pages: the greeting, the buttons to the planner, and the passenger's widgets. */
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
  /** Position of each widget that the passenger has chosen, by its name. The first one may be 0. */
  protected readonly widgets = signal(inject(LastSeenService).widgets);
  /** Whether the page is in view. Nothing is updated while another page covers it. */
  protected readonly isShown = signal(false);
  /**
   * Whether the greeting and the buttons to the planner are painted. Only then come the widgets: with them, the first paint takes
   * an old phone 1.5 times as long.
   */
  private readonly isPainted = signal(false);
  protected readonly hasWidgets = arrived(() => import('./home-widgets.component'), this.isPainted);
  /** Whether the nearest departures have been asked for. Everything else waits for this. */
  protected readonly isSettled = signal(false);
  /** False while the state of the connection is unknown. */
  protected readonly isOffline = computed(() => this.connection().networkAvailable === false);
  protected abstract readonly ticketsPlace: Signal<number | undefined>;
  private readonly enableWidgets = this.widgetService.getWidgetEnabled();
  private readonly config = inject(ConfigService);
  protected readonly showBackgroundLogo = this.config.getConfig('home.background_logo.show');
  private readonly showSwitchNetwork = this.config.getConfig('geolocation-switch-network-enabled');

  /** Whether the entrance animation has played or isn't wanted: it only follows the chatbot, which welcomes new passengers. */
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
   * Offers to switch to the nearest network. Without any network, for example because its record is damaged, the passenger has to
   * pick one: tabs and departures depend on it.
   */
  private async offerNetwork(): Promise<void> {
    if (this.network()) await (await this.closestNetwork()).switchNetworkChecker();
    else await this.modals.ask(NETWORK_PICKER);
  }

  private async sendOfflineTrips(): Promise<void> {
    await (await this.ticketing()).cleanTicketsQueue();
  }

  /** Empties the cart after a change of network: its products belong to the former one. */
  private async emptyCart(): Promise<void> {
    await (await this.orders()).removeAllOrderLines();
  }
}
