/** The endpoints, keys and flags of one backend environment. What an operator fills in is explained to them by the comments here. */
export interface EnvConfig {
  /** The GraphQL gateway. */
  url_api_graphql: string;
  /**
   * The gateway keeps each change's `requestId`, does the work once, and gives every further request with it the first one's
   * answer. Only then does the app send a change again when its answer got lost: any other gateway would do it twice.
   */
  knowsRequestIds?: boolean;
  /** Services with a GraphQL endpoint of their own. */
  endpoints_services: Partial<Record<'MOB' | 'CB2D' | 'MOBILITY_PROVIDER', string>>;
  /** The identity server, without "/auth", and the app's client there. */
  keycloakConfig: { clientId: string; url: string; credentials: { secret: string } };
  /** Profile pictures, and the pages behind messages to a passenger. */
  url_profiles: string;
  /** Takes passengers' documents, at "/upload". */
  url_upload: string;
  /** The page of an invoice, without "https://": it is added to the next address. */
  url_invoice?: string;
  /** Makes a PDF of the page whose address follows. */
  urlPdfTool: string;
  /** Where the links lead by which passengers invite each other. */
  communityConfig: { url_community: string };
  /** The content network: logos, pictures of services, points of interest. */
  url_cdn_azure: string;
  /** Finds the address of a position. */
  url_geocoder_api: string;
  /** Page to book a ride on call. It may hold the places value_departure_address, value_destination_address and so on. */
  url_tad: string;
  /** Takes the error reports, when they are switched on below. */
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

  /** The card provider's publishable key. */
  stripe_token: string;
  /** Takes the place of {token} in the address of the map's style. */
  mapboxgl_token: string;
  /** The weather service's key. */
  weather_token: string;
  /** Keys for the search of stops and of addresses. */
  geocoders: { navitia: string; azure: string };
  /** Keys for push messages; empty where there are none. */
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
  /** The app's pages in the phones' stores. Without one, no mandatory update can reach that kind of phone. A website needs none. */
  urlStores: { android: string; ios: string };
  /** Privacy policy, terms of use and terms of sale. */
  legalsUrls: LegalUrls;
  /** The same in English. */
  legalsUrlsOtherLanguage?: LegalUrls;

  configcat?: string;
  url_service?: string;
  favoriteService?: boolean;
  customContactUrl?: string;
  /** Where a payment by mobile money comes back. */
  external_payment_redirect_url?: string;
  /** The second identity provider, also without "/auth". */
  mobConfig?: { client_id: string; url_keycloak: string; url_website: string };
  gtm?: { userId: string };
  stripe_token_dunmere?: string;

  /** Nobody reads these. */
  url_keycloak?: string;
  url_wordpress?: string;
  urlStoreAndroid?: string;
  urlStoreIos?: string;
}

export type LegalUrls = Record<'rgpd' | 'cgu' | 'cgv', string>;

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
