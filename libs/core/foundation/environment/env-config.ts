/** The endpoints, keys and flags of one backend environment. */
export interface EnvConfig {
  url_api_graphql: string;
  /**
   * The gateway keeps each change's `requestId`, does the work once, and gives every further request with it the first one's
   * answer. Only then does the app send a change again when its answer got lost: any other gateway would do it twice.
   */
  knowsRequestIds?: boolean;
  /** Named GraphQL clients ("MOB", "CB2D", "MOBILITY_PROVIDER") and their endpoints. */
  endpoints_services: Record<string, string>;
  keycloakConfig: { realm: string; clientId: string; url: string; credentials: { secret: string } };
  url_keycloak: string;
  url_profiles: string;
  url_upload: string;
  url_invoice?: string;
  urlPdfTool: string;
  communityConfig: { url_community: string };
  /** Content network, ending in "/". */
  url_cdn_azure: string;
  url_geocoder_api: string;
  url_tad: string;
  url_wordpress: string;
  urlSentry: string;

  networkID: string;
  /** A label, a dash and the app's version. */
  version: string;
  production: boolean;
  isDevEnvironment: boolean;
  graphqlClientName: string;
  log: boolean;
  sentryEnabled: boolean;
  gtmID: string;

  stripe_token: string;
  mapboxgl_token: string;
  weather_token: string;
  geocoders: { navitia: string; azure: string };
  batch?: { iOSAPIKey: string; androidAPIKey: string };

  statusBar: string;
  lightContent: boolean;
  mapboxConfig: {
    styleMap: string;
    colorMap: string;
    defaultElementColor: string;
    colorPositionAccuracy: string;
    colorStrokeAccuracy: string;
  };
  specificPoi: boolean;
  hasVouvoiement: boolean;
  hasInvoice: boolean;
  fluoPlanner: boolean;
  networkHaveTickets: boolean;
  urlStoreAndroid: string;
  urlStoreIos: string;
  urlStores: { android: string; ios: string };
  legalsUrls: LegalUrls;

  legalsUrlsOtherLanguage?: LegalUrls;
  configcat?: string;
  url_service?: string;
  favoriteService?: boolean;
  customContactUrl?: string;
  external_payment_redirect_url?: string;
  mobConfig?: { client_id: string; url_keycloak: string; url_website: string };
  gtm?: { userId: string };
  stripe_token_dunmere?: string;
}

export type LegalUrls = Partial<Record<string, string>>;

export const ENVIRONMENT_NAMES = ['bleu', 'jaune', 'rouge', 'dev', 'preprod', 'production'] as const;
export type EnvironmentName = (typeof ENVIRONMENT_NAMES)[number];
export type Environments = Record<EnvironmentName, EnvConfig>;

export interface BuildConstants {
  defaultEnvironment: EnvironmentName;
  /** "true" makes the live-update client follow the channel "production", anything else "dev". */
  liveUpdateChannel: string;
  /** Names the environment list on the content network. */
  editionName: string;
  /** "false" makes every start use the default environment. */
  remoteEnvironmentSwitch: string;
  appId: string;
}
