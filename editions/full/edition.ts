/*
 * Derives the "full" edition from the "ostrel" one: it takes over what that returns, then replaces
 * its name and environments and extends its settings and service libraries.
 */
import type { Edition } from '@core/foundation/environment/edition.token';
import type { Settings } from '@core/foundation/environment/settings';
import { COVOIT_SERVICE_LIB } from '../../libs/covoit/covoit.slots';
import { createEdition as createOstrel } from '../ostrel/edition';
import { createEnvironments } from '../ostrel/environments';
import { FullConfig } from './config';

/** The edition with all that "ostrel" leaves off. The passenger chooses the network. */
export function createEdition(settings: Settings): Edition {
  // Environments are created anew, not spread, so that the build's settings still win over
  // `networkID` and `favoriteService`.
  const ostrel = createOstrel(settings);
  return {
    ...ostrel,
    build: { ...ostrel.build, editionName: 'full' },
    environments: createEnvironments(settings, { networkID: 'ydv2', favoriteService: true }),
    config: { ...ostrel.config, ...FullConfig },
    serviceLibs: [...ostrel.serviceLibs, COVOIT_SERVICE_LIB],
  };
}
