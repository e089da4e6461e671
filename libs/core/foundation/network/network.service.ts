import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router } from '@angular/router';
import { DateTime, Settings as DateSettings } from 'luxon';
import { BehaviorSubject, filter, firstValueFrom, map, startWith } from 'rxjs';
import { NetworksFetchService } from '@core/api/networks/networks-fetch.service';
import { FaresConfig } from '@core/api/schema.generated';
import { ConfigService } from '@core/foundation/config/config.service';
import { inTime } from '@core/foundation/connectivity/in-time';
import { EnvService } from '@core/foundation/environment/env.service';
import { GeocoderService } from '@core/foundation/geocoding/geocoder.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { inTurn } from '@core/foundation/loading/in-turn';
import { PoisStateService } from '@core/foundation/points-of-interest/pois-state.service';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import { LocalDbService, type SwitchNetwork } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import { escapeHtml } from '@core/foundation/toasts/escape-html';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import type { Network, Service as MobilityService, NetworksPage, NetworksQuery } from './network';

const { name: STORE, keys } = StorageKeys.DEFAULT;
/** How long to wait for the gateway. Less if the app can go on with the network of the last run. */
const LIMIT_MS = { former: 5000, other: 15_000 };
const DEFAULT_LOGO = 'assets/images/icons/network.svg';

const canBeShown = (stored: Network | null): stored is Network => stored?.region?.center?.coordinates instanceof Array;

/** Holds the network on which the passenger travels. */
@Service()
export class NetworkService {
  private readonly networks = inject(NetworksFetchService);
  private readonly localDb = inject(LocalDbService);
  private readonly env = inject(EnvService);
  private readonly config = inject(ConfigService);
  private readonly i18n = inject(I18nService);
  private readonly toaster = inject(ToasterService);
  private readonly geocoder = inject(GeocoderService);
  private readonly geolocation = inject(GeolocationService);
  private readonly pois = inject(PoisStateService);
  private readonly http = inject(HttpClient);
  private readonly router = inject(Router);

  private readonly network = new BehaviorSubject<Network | null>(null);
  /** Null until the first network is loaded, and never again afterwards. */
  readonly current = toSignal(this.network, { requireSync: true });
  readonly getState = () => this.network.asObservable();
  private starting?: Promise<void>;
  private choices = 0;
  /** Applies networks one after another, since each takes several steps. */
  private readonly inTurn = inTurn();
  private logoTime?: number;
  /** The logo that was loaded last, as a data address, which needs no connection. */
  logoPicture?: string;

  setState(network: Network): void {
    this.network.next(network);
  }

  /** Applies the network of the last run as it was stored then; `initNetwork` brings it up to date. False if there is none. */
  async restoreNetwork(): Promise<boolean> {
    const stored = await this.getNetworkInStorage();
    if (!canBeShown(stored) || !stored.id.includes('ydv2-')) return false;
    this.locate(stored);
    this.setState(stored);
    return true;
  }

  /**
   * Call it when the passenger taps a network. The returned function tells whether this network is still the last one that they
   * have chosen.
   */
  followChoice(): () => boolean {
    const choice = ++this.choices;
    return () => choice === this.choices;
  }

  /**
   * Loads a network. Without an id, loads the one of the last run, or else the edition's first one; all callers share one
   * request. With an id, applies the network only if `isWanted` returns true when the answer arrives.
   */
  async initNetwork(requestedId?: string, isWanted?: () => boolean): Promise<void> {
    if (!requestedId) return (this.starting ??= this.load().finally(() => (this.starting = undefined)));
    const isStillWanted = isWanted ?? this.followChoice();
    // The network with which the app starts is still being loaded, and would replace the chosen one.
    if (!this.network.value) await this.starting?.catch((error: unknown) => console.error(error));
    if (isStillWanted()) await this.load(requestedId, isStillWanted);
  }

  private async load(requestedId?: string, isWanted?: () => boolean): Promise<void> {
    const { networkID } = this.env.getEnv();
    let storedId = (await this.getNetworkInStorage())?.id;
    const isOldId = storedId && !storedId.includes('ydv2-');
    if (isOldId && (networkID === 'ydv2' || networkID.includes('ydv2-'))) {
      await this.localDb.clear(STORE);
      storedId = undefined;
    }
    if (requestedId) {
      const former = await this.localDb.get<SwitchNetwork>(STORE, keys.SWITCH_NETWORK);
      this.localDb.setSwitchNetwork({ ...former, canAsk: true });
    }
    await this.getRemoteNetwork(requestedId ?? storedId ?? networkID, !requestedId && !!storedId, isWanted);
  }

  /**
   * Loads a network and applies it. `reload`: the passenger is on this network already, so no toast announces it, and the home
   * page keeps its widgets.
   */
  async getRemoteNetwork(id: string, reload: boolean, isWanted = () => true): Promise<void> {
    const stored = await this.getNetworkInStorage();
    const canGoOn = canBeShown(stored);
    const limitMs = reload && canGoOn ? LIMIT_MS.former : LIMIT_MS.other;
    const ask = (wanted: string) => inTime(this.networks.getById({ id: wanted, withParent: true }), limitMs).catch(() => null);
    const first = await ask(id);
    // The gateway no longer knows the stored id, and there is only one network: the operator has renamed it.
    const isRenamed = reload && first?.data?.network === null && !this.config.getConfig('network.can-choose');
    const answer = isRenamed ? await ask(this.env.getEnv().networkID) : first;
    await this.inTurn(async () => {
      if (!isWanted()) return;
      if (answer) return this.applyFound(answer.data?.network, reload, id);
      // Without an answer the stored network stays. It isn't announced as a new one, whatever was asked for.
      await this.applyFound(canGoOn ? stored : null, true);
    });
  }

  private async applyFound(network: Network | null | undefined, reload: boolean, askedId = network?.id): Promise<void> {
    if (!network) return console.error('SHOULD NE APPEND, NO NETWORK FOUND');
    // The passenger has gone to another network meanwhile.
    if (reload && this.network.value && this.network.value.id !== askedId) return;
    await this.setNewNetworkOnLocal(network, reload);
  }

  /**
   * Applies a network. `current` changes once everything that belongs to the network is loaded; for the first network of a run,
   * at once.
   */
  async setNewNetworkOnLocal(network: Network, reload: boolean): Promise<void> {
    this.locate(network);
    if (!reload) {
      void this.announce(network);
      await this.resetWidgets();
    }
    await this.localDb.set(STORE, keys.CURRENT_LOCATION, network);
    const pois = this.pois.getConfigPois(network);
    if (this.network.value) await pois;
    this.setState(network);
    // The first use of a time zone takes long. Here it doesn't delay the tap on a stop.
    DateTime.now();
  }

  private locate({ navitia, region }: Network): void {
    DateSettings.defaultZone = region.timezone;
    if (navitia) this.geocoder.initialize(navitia.coverageId, region.center.coordinates);
  }

  async getNetworkInStorage(): Promise<Network | null> {
    // A record that can't be read counts as none: the network is loaded again.
    return this.localDb.get<Network>(STORE, keys.CURRENT_LOCATION).catch(() => null);
  }

  async getClosestNetwork(position?: unknown): Promise<{ id: string; name: string } | null> {
    const found = position ?? (await this.geolocation.getCurrentPosition());
    const { coords } = (found ?? {}) as { coords?: { longitude: number; latitude: number } };
    if (!coords) return null;
    return (await this.networks.getByCoordinates({ coord: [coords.longitude, coords.latitude] })) ?? null;
  }

  async getAllNetworks(query: NetworksQuery): Promise<NetworksPage | undefined> {
    const { clientId } = this.env.getEnv().keycloakConfig;
    const answer = await this.networks.getAll({ ...query, clientId, enabled: true });
    return answer.data?.client?.networks ?? undefined;
  }

  async getLogoNetwork(networkId: string): Promise<string> {
    this.logoTime ??= Math.floor(Date.now() / 1000);
    const isGeneric = this.config.getConfig('global.logo-networks.generic');
    const picture = isGeneric ? `generic/${networkId.split('-').slice(1).join('-')}` : networkId;
    const url = `${this.env.getEnv().url_cdn_azure}logo-networks/${picture}.svg?t=${this.logoTime}`;
    const answer = this.http.get(url, { observe: 'response', responseType: 'text' });
    return firstValueFrom(answer).then(
      ({ status, body }) => {
        if (status !== 200) return DEFAULT_LOGO;
        this.logoPicture = `data:image/svg+xml,${encodeURIComponent(body ?? '')}`;
        return url;
      },
      () => DEFAULT_LOGO,
    );
  }

  async resetWidgets(): Promise<void> {
    await this.localDb.set(STORE, keys.WIDGETS, this.config.getConfig('home.widgets.items'));
  }

  /** The id of the network; empty until one is loaded. */
  getId(): string {
    return this.current()?.id ?? '';
  }

  getService(id: string): MobilityService | undefined {
    return this.network.value?.services?.find((service) => service.id === id);
  }

  getFareConfig(): FaresConfig {
    const id = this.getId();
    if (id.includes('conduent')) return FaresConfig.CONDUENT;
    return id.includes('sebral') || id.includes('aubrane') ? FaresConfig.GTFS : FaresConfig.NO_FARES;
  }

  /**
   * Shows a toast with the name of the new network. For the first network, the toast waits for the home page, since the welcome
   * pages before it have texts of their own to read.
   */
  private async announce(network: Network): Promise<void> {
    if (!this.network.value) await this.untilHome();
    const name = this.config.getConfig('new-network.custom.name') ?? network.name;
    this.toaster.enabled({ content: `${this.i18n.instant('home.newNetwork')} <b>${escapeHtml(name)}</b>`, time: 4000 });
  }

  private async untilHome(): Promise<void> {
    const urls = this.router.events.pipe(
      filter((event) => event instanceof NavigationEnd),
      map(({ urlAfterRedirects }) => urlAfterRedirects),
      startWith(this.router.url),
    );
    await firstValueFrom(urls.pipe(filter((url) => url.startsWith('/home'))));
  }
}
