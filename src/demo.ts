/*
 * Starts the demos instead of the app, with the same kind of configuration but its own root
 * component and routes.
 */
import { registerLocaleData } from '@angular/common';
import localeFr from '@angular/common/locales/fr';
import { bootstrapApplication } from '@angular/platform-browser';
import { readSettings } from '@core/foundation/environment/settings';
import { createEdition } from '@edition';
import { COVOIT_SERVICE_LIB } from '../libs/covoit/covoit.slots';
import { createAppConfig } from './app.config';
import { DemoComponent } from './demo.component';
import { DEMO_ROUTES } from './demo.routes';

// Must precede the bootstrap, since Angular's pipes throw for a locale without data.
registerLocaleData(localeFr);
const settings = readSettings(document);
const edition = createEdition(settings);
const serviceLibs = [...edition.serviceLibs, COVOIT_SERVICE_LIB];
/**
 * The later key wins: the longer list replaces the edition's own.
 */
const config = createAppConfig(settings, { ...edition, serviceLibs }, DEMO_ROUTES);

bootstrapApplication(DemoComponent, config).catch((error: unknown) => console.error(error));
