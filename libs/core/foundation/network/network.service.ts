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
/** How long to wait for the gateway: less at a start that can go on with the network of the last run. */
const LIMIT_MS = { former: 5000, other: 15_000 };
const DEFAULT_LOGO = 'assets/images/icons/network.svg';

const canBeShown = (stored: Network | null): stored is Network => stored?.region?.center?.coordinates instanceof Array;

/** Holds the transit network on which the passenger travels. */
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
  /** Null before the first network could be loaded, never again afterwards. */
  readonly current = toSignal(this.network, { requireSync: true });
  readonly getState = () => this.network.asObservable();
  private starting?: Promise<void>;
  private choices = 0;
  /** Networks are put in place one after another, each with all that belongs to it. */
  private readonly inTurn = inTurn();
  private logoTime?: number;
  /** The logo last found, as a picture that needs no connection. */
  logoPicture?: string;

  setState(network: Network): void {
    this.network.next(network);
  }

  /** Shows the network of the last run as it was then; `initNetwork` brings it up to date. False when there is none. */
  async restoreNetwork(): Promise<boolean> {
    const stored = await this.getNetworkInStorage();
    if (!canBeShown(stored) || !stored.id.includes('ydv2-')) return false;
    this.locate(stored);
    this.setState(stored);
    return true;
  }

  /**
   * To be called with the tap on a network: the returned function tells later whether it is still the last one that was picked.
   */
  followChoice(): () => boolean {
    const choice = ++this.choices;
    return () => choice === this.choices;
  }

  /**
   * Without an id, loads the network of the last run, or the edition's first one; all who ask for that meanwhile get the same
   * answer. With an id, loads that network, unless `isWanted` says by then that it isn't wanted any more.
   */
  async initNetwork(requestedId?: string, isWanted?: () => boolean): Promise<void> {
    if (!requestedId) return (this.starting ??= this.load().finally(() => (this.starting = undefined)));
    const isStillWanted = isWanted ?? this.followChoice();
    // The network of the start is still on its way, and would take the place of the picked one.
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

  /** With `reload` the passenger travels on this network already: nothing is announced, and the widgets stay. */
  async getRemoteNetwork(id: string, reload: boolean, isWanted = () => true): Promise<void> {
    const stored = await this.getNetworkInStorage();
    const canGoOn = canBeShown(stored);
    const limitMs = reload && canGoOn ? LIMIT_MS.former : LIMIT_MS.other;
    const ask = (wanted: string) => inTime(this.networks.getById({ id: wanted, withParent: true }), limitMs).catch(() => null);
    const first = await ask(id);
    // The operator has renamed the only network that there is.
    const isRenamed = reload && first?.data?.network === null && !this.config.getConfig('network.can-choose');
    const answer = isRenamed ? await ask(this.env.getEnv().networkID) : first;
    await this.inTurn(async () => {
      if (!isWanted()) return;
      if (answer) return this.applyFound(answer.data?.network, reload, id);
      // No answer came: the stored network is not a new one, whatever was asked for.
      await this.applyFound(canGoOn ? stored : null, true);
    });
  }

  private async applyFound(network: Network | null | undefined, reload: boolean, askedId = network?.id): Promise<void> {
    if (!network) return console.error('SHOULD NE APPEND, NO NETWORK FOUND');
    // News of a network that the passenger has left meanwhile.
    if (reload && this.network.value && this.network.value.id !== askedId) return;
    await this.setNewNetworkOnLocal(network, reload);
  }

  /** Followers see another network only once everything that belongs to it is in place; a first one as soon as it is there. */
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
    // The first look at a zone's clock takes long: better now than with the tap on a stop.
    DateTime.now();
  }

  private locate({ navitia, region }: Network): void {
    DateSettings.defaultZone = region.timezone;
    if (navitia) this.geocoder.initialize(navitia.coverageId, region.center.coordinates);
  }

  async getNetworkInStorage(): Promise<Network | null> {
    // An unreadable record counts as none: the network can be loaded anew.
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

  /** Empty before there is a network. */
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
   * Tells passengers which network they are on now. The first one is told over the home page only: the conversation before it has
   * a welcome of its own to read.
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
