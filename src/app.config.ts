/*
 * Builds the list of providers with which the app starts. Settings, edition and routes are handed
 * in, so a test can start the same services with a route list of its own. Code that the first page
 * can do without, such as the GraphQL clients and the page files, is reached through functions
 * that import it. Two initialisers run at the start: one connects the error reports to the router,
 * the other is startUp.
 */
import { provideHttpClient } from '@angular/common/http';
import {
  EnvironmentInjector,
  ErrorHandler,
  inject,
  Injector,
  LOCALE_ID,
  provideAppInitializer,
  type ApplicationConfig,
  type Type,
} from '@angular/core';
import {
  provideRouter,
  RouteReuseStrategy,
  withComponentInputBinding,
  withNavigationErrorHandler,
  withPreloading,
  withRouterConfig,
  type Routes,
} from '@angular/router';
import { provideServiceWorker } from '@angular/service-worker';
import { GATEWAY } from '@core/api/client/gateway.token';
import { SHOP_ID } from '@core/api/cards/shop-id.token';
import { Capacitor } from '@capacitor/core';
import { inTime } from '@core/foundation/connectivity/in-time';
import { LostFileService } from '@core/foundation/device/lost-file.service';
import { isLostScript } from '@core/foundation/device/renew-page';
import { loadOnce } from '@core/foundation/loading/load-once';
import { createMultiTranslateLoader } from '@core/foundation/language/translation-loader';
import { EDITION, type Edition } from '@core/foundation/environment/edition.token';
import type { Settings } from '@core/foundation/environment/settings';
import { SETTINGS } from '@core/foundation/environment/settings.token';
import type { ErrorReports } from '@core/foundation/errors/error-reports';
import { ERROR_REPORTS } from '@core/foundation/errors/error-reports.token';
import { ReportingErrorHandler } from '@core/foundation/errors/reporting-error-handler.service';
import { ShopsService } from '@core/shop/order/shops.service';
import { IonicRouteStrategy } from '@ionic/angular/ionic-route-strategy';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideTranslateService, TranslateLoader } from '@ngx-translate/core';
import { fadeNavAnimation } from './fade-nav-animation';
import { PreloadInTurn } from './preload-in-turn.service';
import { startUp } from './start-up';

/**
 * Used when the caller passes no reports. It resolves to null, on which traceRoutes does nothing.
 */
const NO_REPORTS: ErrorReports = Promise.resolve(null);

/**
 * Must not be called while this module is still loading, because comeInTime is a constant defined
 * further down. ErrorHandler is an alias of ReportingErrorHandler, so both tokens give the same
 * instance.
 */
export const createAppConfig = (
  settings: Settings,
  edition: Edition,
  routes: Routes,
  errorReports = NO_REPORTS,
): ApplicationConfig => ({
  providers: [
    { provide: SETTINGS, useValue: settings },
    { provide: EDITION, useValue: edition },
    { provide: LOCALE_ID, useValue: 'fr-FR' },
    { provide: ERROR_REPORTS, useValue: errorReports },
    { provide: ErrorHandler, useExisting: ReportingErrorHandler },
    provideHttpClient(),
    provideRouter(
      comeInTime(routes),
      withComponentInputBinding(),
      // A failed navigation resolves to false instead of rejecting: a link to a page that this edition lacks changes nothing.
      withRouterConfig({ resolveNavigationPromiseOnError: true }),
      withPreloading(PreloadInTurn),
      withNavigationErrorHandler(({ error }) => void (isLostScript(error) && inject(LostFileService).tell())),
    ),
    { provide: RouteReuseStrategy, useClass: IonicRouteStrategy },
    provideIonicAngular({
      mode: 'md',
      useSetInputAPI: true,
      hardwareBackButton: true,
      swipeBackEnabled: false,
      navAnimation: fadeNavAnimation,
    }),
    provideTranslateService({
      fallbackLang: 'fr',
      loader: {
        provide: TranslateLoader,
        useValue: createMultiTranslateLoader(edition.serviceLibs, Capacitor.isNativePlatform()),
      },
    }),
    { provide: GATEWAY, useFactory: loadGateway },
    // Phones hold all files of the installed app: there, a worker would go on serving the files of an earlier version.
    provideServiceWorker('service-worker.js', {
      enabled: settings.serviceWorker && !Capacitor.isNativePlatform(),
      // The worker fetches every file of the app, which would delay those of the first page.
      registrationStrategy: 'registerWithDelay:6000',
    }),
    {
      provide: SHOP_ID,
      // Provides a function and not the id itself, so that each call asks for the shop of that
      // moment. The service is injected beforehand, because inject() wouldn't work in a call made
      // later.
      useFactory: () => {
        const shops = inject(ShopsService);
        return () => shops.getShopId();
      },
    },
    provideAppInitializer(traceRoutes),
    provideAppInitializer(startUp),
  ],
});

/** Gives up on a page whose file never arrives: later navigations would wait for that one. */
const comeInTime = (routes: Routes): Routes =>
  routes.map(({ loadComponent: load, children, ...route }) => ({
    ...route,
    ...(load && { loadComponent: () => inTime(load() as Promise<Type<unknown>>) }),
    ...(children && { children: comeInTime(children) }),
  }));

/**
 * Takes the injector while the factory runs, since inject() no longer works after the import has
 * been awaited. The clients are then created from the app's own injector.
 */
function loadGateway() {
  const injector = inject(Injector);
  return loadOnce(async () => injector.get((await import('./graphql-clients')).GraphqlClients));
}

/** Makes the error reports tell how long each navigation took. */
function traceRoutes(): void {
  // Returns nothing, so the start of the app doesn't wait for the error reports to load. Once they
  // have, getting TraceService from the injector creates it, which is all it takes here.
  const injector = inject(EnvironmentInjector);
  void inject(ERROR_REPORTS).then((sdk) => sdk && injector.get(sdk.TraceService));
}
