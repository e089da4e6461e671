import { registerLocaleData } from '@angular/common';
import localeFr from '@angular/common/locales/fr';
import { bootstrapApplication } from '@angular/platform-browser';
import { readSettings } from '@core/foundation/environment/settings';
import { createEdition } from '@edition';
import { createAppConfig } from './app.config';
import { DemoComponent } from './demo.component';
import { DEMO_ROUTES } from './demo.routes';

registerLocaleData(localeFr);
const settings = readSettings(document);
const config = createAppConfig(settings, createEdition(settings), DEMO_ROUTES);

bootstrapApplication(DemoComponent, config).catch((error: unknown) => console.error(error));
