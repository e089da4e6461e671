import { computed, inject, injectAsync, Service, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router } from '@angular/router';
import { Network as DeviceNetwork, type ConnectionStatus } from '@capacitor/network';
import { Platform } from '@ionic/angular/platform';
import { BehaviorSubject, filter, type Observable } from 'rxjs';
import { ServiceCategory } from '@core/api/schema.generated';
import { ConfigService } from '@core/foundation/config/config.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { PoisStateService } from '@core/foundation/points-of-interest/pois-state.service';
import { OFFLINE, ONLINE_STATES, type ConnectivityState, type ReasonOfModalConnection } from './connectivity-state';
import { NETWORK_ALERT } from './network-alert.sheet';

/** Whether the passenger has typed something into the page in view. */
const isWriting = () => !!document.querySelector('ion-router-outlet > .ion-page:not(.ion-page-hidden) .ng-dirty');

/**
 * Follows the device's connection, and opens another page when it changes. Without a connection, a signed-in passenger sees the
 * shop, which then shows only their tickets, and a visitor the home page. When the connection returns, the home page opens.
 */
@Service()
export class InternetService {
  private readonly router = inject(Router);
  private readonly config = inject(ConfigService);
  private readonly modals = inject(ModalService);
  private readonly networks = inject(NetworkService);
  private readonly pois = inject(PoisStateService);
  private readonly tokens = inject(TokenStoreService);
  private readonly services = injectAsync(() =>
    import('@core/identity/subscriptions/services-maas.service').then((m) => m.ServicesMaasService),
  );

  private readonly connectivity = new BehaviorSubject<ConnectivityState>({});
  readonly current = toSignal(this.connectivity, { requireSync: true });

  /**
   * Set while `holdPage` keeps the page open. `leadsHome`: the connection has returned meanwhile, so the home page opens
   * afterwards.
   */
  private readonly held = signal<{ leadsHome: boolean } | undefined>(undefined);
  readonly isPageHeld = computed(() => !!this.held());
  /** One object for each page that is kept open by `readOn`. */
  private readonly readers = new Set<object>();

  constructor() {
    void inject(Platform)
      .ready()
      .then(() => this.follow());
  }

  getState(): Observable<ConnectivityState> {
    return this.connectivity.asObservable();
  }

  async setState(connectionType: string): Promise<void> {
    if (connectionType === 'none') return this.setNoNetworkNow();
    const state = ONLINE_STATES[connectionType];
    if (!state) return;
    const { networkAvailable, networkType } = this.connectivity.value;
    if (networkAvailable) return this.connectivity.next(state);
    // The first status of a run changes nothing: the app is already on its way home, or to the address that opened it.
    const isReturn = networkType !== undefined;
    if (isReturn) void this.pois.askForMissing();
    if (isReturn && !this.networks.current()) {
      this.connectivity.next(state);
      await this.networks.initNetwork();
      void this.goHome();
      return;
    }
    if (isReturn) void this.goHome();
    this.connectivity.next(state);
  }

  async setNoNetworkNow(): Promise<void> {
    this.connectivity.next(OFFLINE);
    const held = this.held();
    if (held) held.leadsHome = false;
    if (held || !this.config.getConfig('offline.purchase.allow')) return;
    if (!(await this.tokens.read())?.refresh_token) {
      if (!this.isPageInUse()) await this.router.navigate(['home']);
      return;
    }
    const services = await (await this.services()).getServices();
    const transport = services.find(({ category }) => category === ServiceCategory.PUBLIC_TRANSPORT);
    const isStillOffline = !this.connectivity.value.networkAvailable;
    if (transport && isStillOffline) await this.router.navigate([`/shop/buy/${transport.id}`]);
  }

  /**
   * Keeps the page open, whatever the connection does, until the returned function is called or the passenger leaves the page.
   * For a ticket that is being shown to an inspector.
   */
  holdPage(): () => void {
    const held = { leadsHome: false };
    this.held.set(held);
    const letGo = () => {
      if (this.held() !== held) return;
      this.held.set(undefined);
      leaving.unsubscribe();
      if (held.leadsHome) void this.goHome();
    };
    const leaving = this.router.events.pipe(filter((event) => event instanceof NavigationEnd)).subscribe(() => {
      held.leadsHome = false;
      letGo();
    });
    return letGo;
  }

  /**
   * Keeps a page open until the returned function is called: otherwise the home page opens when the connection returns. For
   * journeys and departures, which are read in a tram that passes several tunnels. Such a page brings itself up to date.
   */
  readOn(): () => void {
    const reader = {};
    this.readers.add(reader);
    return () => this.readers.delete(reader);
  }

  /** Kept for future editions; none uses it. */
  haveNetwork(): Promise<ConnectionStatus> {
    return DeviceNetwork.getStatus();
  }

  checkNetworkState(): boolean {
    return navigator.onLine;
  }

  async openModalNoConnection(reason: ReasonOfModalConnection | '' = ''): Promise<true> {
    await this.modals.open(NETWORK_ALERT, { type: reason });
    return true;
  }

  private async follow(): Promise<void> {
    const apply = ({ connectionType }: ConnectionStatus) =>
      this.setState(connectionType).catch((error: unknown) => console.error(error));
    await DeviceNetwork.addListener('networkStatusChange', (status) => void apply(status));
    await apply(await DeviceNetwork.getStatus());
  }

  /**
   * Whether the passenger is still in the welcome dialogue, or reads, writes or answers something: no other page may open by
   * itself.
   */
  private isPageInUse(): boolean {
    return this.router.url === '/chatbot' || this.readers.size > 0 || isWriting() || this.modals.isAnyOpen();
  }

  private async goHome(): Promise<void> {
    const held = this.held();
    if (held) held.leadsHome = true;
    if (held || this.isPageInUse()) return;
    await this.router.navigate(['/home'], { state: { wasOffline: true } });
  }
}
