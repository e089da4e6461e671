/*
 * Puts the "ostrel" edition together from its settings, its environments and its service
 * libraries. The "full" edition calls the same function and builds on the result.
 */
import type { Edition } from '@core/foundation/environment/edition.token';
import type { Settings } from '@core/foundation/environment/settings';
import { EDITION_SERVICE_LIB } from '../../libs/yondra/yondra.slots';
import { EditionConfig } from './config';
import { createEnvironments } from './environments';

/**
 * Every call returns this same array, so an edition that adds a library has to copy it first.
 */
const SERVICE_LIBS = [EDITION_SERVICE_LIB];

/** The region's app as passengers know it. The environments name its only network. */
export const createEdition = (settings: Settings): Edition => ({
  build: {
    defaultEnvironment: 'production',
    liveUpdateChannel: 'true',
    editionName: 'ostrel',
    remoteEnvironmentSwitch: 'true',
    appId: settings.appId,
  },
  environments: createEnvironments(settings),
  config: EditionConfig,
  serviceLibs: SERVICE_LIBS,
});
