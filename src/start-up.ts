import { inject, Injector } from '@angular/core';
import { AppModule } from '@core/app-module';
import { GATEWAY } from '@core/api/client/gateway.token';
import { ConfigService } from '@core/foundation/config/config.service';
import { afterNextPage } from '@core/foundation/device/after-next-page.base';
import { DeviceService } from '@core/foundation/device/device.service';
import { EDITION } from '@core/foundation/environment/edition.token';
import { TermsGuard } from '@core/shell/guards/terms.guard';
import { SwitchEnvService } from '@core/shell/update/switch-env.service';
import { ConfigCatService } from '@core/foundation/flags/config-cat.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import type { Network } from '@core/foundation/network/network';
import { NetworkService } from '@core/foundation/network/network.service';
import { serviceSlug, SourcesEnum } from '@core/foundation/network/services';
import { findShopService } from '@core/foundation/network/shop-link';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import { SharedComponentService } from '@core/foundation/service-modules/shared-component.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import { LastSeenService } from '@core/home/home-page/last-seen.service';
import { AuthService } from '@core/identity/token/auth.service';
import { UserService } from '@core/identity/user/user.service';
import { MyTicketsService } from '@core/tickets/offline/my-tickets.service';
import { Router } from '@angular/router';
import { distinctUntilChanged } from 'rxjs';

/** Runs before the first screen exists. Steps whose result others need come first; all others run side by side. */
export async function startUp(): Promise<void> {
  const localDb = inject(LocalDbService);
  const switchEnv = inject(SwitchEnvService);
  const tokens = inject(TokenStoreService);
  const device = inject(DeviceService);
  const i18n = inject(I18nService);
  const networks = inject(NetworkService);
  const geolocation = inject(GeolocationService);
  const flags = inject(ConfigCatService);
  const myTickets = inject(MyTicketsService);
  const injector = inject(Injector);
  applyEdition();
  emptyCacheAtSignOut();

  await localDb.initializeDbLocal(StorageKeys.DEFAULT.name);
  await switchEnv.initializeEnv();
  // Created early, because it takes part in each sign-out: the next request may find that the session is over.
  injector.get(UserService);
  void device.initializeDeviceId();
  const [hasNetwork, tickets] = await Promise.all([
    networks.restoreNetwork(),
    myTickets.read(),
    tokens.read(), // so that every page knows who is signed in
    i18n.initialize(),
    injector.get(LastSeenService).read(),
  ]);
  // A returning passenger sees the network of the last run at once. The gateway is asked for it after the first page has opened.
  if (hasNetwork) void afterNextPage(injector.get(Router)).then(() => networks.initNetwork());
  else await waitForNetwork(networks.initNetwork(), injector);
  myTickets.restore(tickets);
  await geolocation.checkAccuracy();
  flags.initialize();
}

/** Waits for the network, unless the passenger is new: the onboarding opens meanwhile, and itself waits for what it needs. */
async function waitForNetwork(network: Promise<void>, injector: Injector): Promise<void> {
  if (await injector.get(TermsGuard).isSatisfied()) await network;
  else network.catch((error: unknown) => console.error(error));
}

function applyEdition(): void {
  const { config, serviceLibs } = inject(EDITION);
  registerServiceModules(serviceLibs, inject(SharedComponentService), inject(NetworkService));
  inject(ConfigService).set(config);
  AppModule.injector = inject(Injector);
}

type ServiceLibs = Parameters<SharedComponentService['addSharedComponentConfig']>[0][];

/** Registers the edition's service modules. The public-transport module gets the id of the current network's own service. */
function registerServiceModules(libs: ServiceLibs, registry: SharedComponentService, networks: NetworkService): void {
  const transport = libs.find(({ serviceId }) => serviceId === 'yondra' || serviceId === 'transport');
  if (!transport) return libs.forEach((lib) => registry.addSharedComponentConfig(lib));
  const carPool = libs.find(({ serviceId }) => serviceId === SourcesEnum.COVOIT);
  const isSame = (a: Network | null, b: Network | null) => a?.id === b?.id;
  networks
    .getState()
    .pipe(distinctUntilChanged(isSame))
    .subscribe((network) => {
      const service = findShopService(network);
      const serviceId = service && serviceSlug(service.id);
      if (!serviceId) return;
      registry.resetSharedComponentService();
      registry.addSharedComponentConfig({ ...transport, serviceId });
      if (carPool) registry.addSharedComponentConfig(carPool);
    });
}

/** Empties the gateway's cache at a sign-out, so that the next passenger on this phone doesn't get the former one's answers. */
function emptyCacheAtSignOut(): void {
  const gateway = inject(GATEWAY);
  inject(AuthService).addLogoutAction(async () => (await gateway()).forget());
}
