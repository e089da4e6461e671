/*
 * Starts the app: first the helpers that work outside Angular, then the bootstrap with the
 * settings, the edition and the routes. The edition is derived from the settings, and the error
 * reports from both, so these steps can't change places.
 */
import { registerLocaleData } from '@angular/common';
import localeFr from '@angular/common/locales/fr';
import { bootstrapApplication } from '@angular/platform-browser';
import { MOCKS_ENABLED } from '@core/api/mocks/mocks-enabled';
import { keepFieldInView } from '@core/foundation/device/keep-field-in-view';
import { isLostScript, renewOldPage } from '@core/foundation/device/renew-page';
import { dropStrayTaps } from '@core/foundation/device/stray-taps';
import { readSettings } from '@core/foundation/environment/settings';
import { startErrorReports } from '@core/foundation/errors/error-reports';
import { hideTornPictures } from '@core/foundation/pictures/hide-torn-pictures';
import { createEdition } from '@edition';
import { AppComponent } from './app.component';
import { createAppConfig } from './app.config';
import { APP_ROUTES } from './app.routes';
import { startLiveUpdates } from './live-updates';

/**
 * A global of Angular's builds, declared here because TypeScript doesn't know it.
 */
declare const ngDevMode: unknown;

registerLocaleData(localeFr);
// Registered ahead of the other steps, so that it also sees a script that fails to load during
// them. Other rejections are left alone.
addEventListener('unhandledrejection', ({ reason }) => void (isLostScript(reason) && renewOldPage()));
const settings = readSettings(document);
const edition = createEdition(settings);
const errorReports = startErrorReports(settings, edition.environments[edition.build.defaultEnvironment]);
dropStrayTaps();
keepFieldInView();
hideTornPictures();
startLiveUpdates(edition.build.liveUpdateChannel);
// The app starts without waiting for the mocked answers: earlier requests go to the backend.
if (MOCKS_ENABLED && ngDevMode) {
  // Imported on demand, so that the mocks are loaded only when they are switched on in a
  // development build.
  void import('@core/api/mocks/graphql-mock-layer').then(({ GraphqlMockLayer }) => new GraphqlMockLayer().start());
}

bootstrapApplication(AppComponent, createAppConfig(settings, edition, APP_ROUTES, errorReports)).catch((error: unknown) =>
  console.error(error),
);
