import { InjectionToken } from '@angular/core';
import type { ConfigOverlay } from '@core/foundation/config/default-config';
import type { SharedComponentConfig } from '@core/foundation/service-modules/shared-component-config';
import type { BuildConstants, Environments } from './env-config';

/** An edition: what the build for one region adds to the common code. */
export interface Edition {
  build: BuildConstants;
  environments: Environments;
  config: ConfigOverlay;
  serviceLibs: SharedComponentConfig[];
}

export const EDITION = new InjectionToken<Edition>('edition');
