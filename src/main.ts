import { registerLocaleData } from '@angular/common';
import localeFr from '@angular/common/locales/fr';
import { bootstrapApplication } from '@angular/platform-browser';
import { readSettings } from '@core/foundation/environment/settings';
import { startErrorReports } from '@core/foundation/errors/error-reports';
import { createEdition } from '@edition';
import { AppComponent } from './app.component';
import { createAppConfig } from './app.config';
import { APP_ROUTES } from './app.routes';
import { startLiveUpdates } from './live-updates';

registerLocaleData(localeFr);
const settings = readSettings(document);
const edition = createEdition(settings);
const errorReports = startErrorReports(settings, edition.environments[edition.build.defaultEnvironment]);
startLiveUpdates(edition.build.liveUpdateChannel);

bootstrapApplication(AppComponent, createAppConfig(settings, edition, APP_ROUTES, errorReports)).catch((error: unknown) =>
  console.error(error),
);
