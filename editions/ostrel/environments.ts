/*
 * Builds the environments in layers, where a later layer wins: common values, those of the region,
 * those of the edition, the production switches and last the build's settings.
 */
import { ENVIRONMENT_NAMES, type EnvConfig, type Environments } from '@core/foundation/environment/env-config';
import type { Settings } from '@core/foundation/environment/settings';
import { version } from '../../package.json';

/** Values that all editions share. Addresses and keys come from the build's settings. */
const BaseEnvironment: Partial<EnvConfig> = {
  log: true,
  urlStoreAndroid: '',
  urlStoreIos: '',
  sentryEnabled: false,
  lightContent: true,
  fluoPlanner: false,
  isDevEnvironment: true,
  networkHaveTickets: true,
  hasVouvoiement: true,
  urlStores: { android: '', ios: '' },
  specificPoi: true,
};

/**
 * The common values come first, so `hasVouvoiement` ends up false here although they say true.
 */
const EditionEnvironment: Partial<EnvConfig> = {
  ...BaseEnvironment,
  networkID: 'ydv2-ostrel',
  production: false,
  version: `production-${version}`,
  url_tad: '',
  graphqlClientName: 'app-ostrel',
  gtmID: 'GTM-XXXXXXX',
  statusBar: '#194894',
  endpoints_services: {},
  hasVouvoiement: false,
  hasInvoice: true,
};

const mapColors = {
  colorMap: '#D1E5E6',
  defaultElementColor: '#194894',
  colorPositionAccuracy: 'rgba(97, 123, 214, 0.2)',
  colorStrokeAccuracy: '#617BD6',
};

/**
 * Creates the environment of each of the six backends. The values of `edition` override the common ones, the build's settings
 * both.
 */
export function createEnvironments({ shared, environments }: Settings, edition: Partial<EnvConfig> = {}): Environments {
  const entries = ENVIRONMENT_NAMES.map((name) => {
    const isProduction = name === 'production';
    // Values for one backend win over the shared ones. With `networkID` "ydv2" from the edition,
    // "ydv2-ostrel" is replaced, but a `networkID` in the settings would replace both.
    const given = { ...shared, ...environments[name] };
    const record = {
      ...EditionEnvironment,
      ...edition,
      ...(isProduction ? { production: true, sentryEnabled: true, isDevEnvironment: false } : {}),
      ...given,
      mapboxConfig: { ...mapColors, ...edition.mapboxConfig, ...given.mapboxConfig },
    };
    // The map's settings were merged on their own above, since a plain spread would drop the
    // common colours as soon as one layer brings a `mapboxConfig`.
    return [name, record as EnvConfig] as const;
  });
  return Object.fromEntries(entries) as Environments;
}
