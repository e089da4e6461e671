/** One backend environment: its addresses, keys and switches. The build's form for operators shows these comments. */
export interface EnvConfig {
  /** Address of the GraphQL gateway. */
  url_api_graphql: string;
  /**
   * Whether the gateway recognises a repeated change by its `requestId`, and answers it without carrying it out again. Only then
   * does the app repeat a change whose answer got lost. Leave this false until the gateway does so, or a ticket may be sold
   * twice.
   */
  knowsRequestIds?: boolean;
  /** GraphQL addresses of services that the gateway doesn't serve; empty if there are none. */
  endpoints_services: Partial<Record<'MOB' | 'CB2D' | 'MOBILITY_PROVIDER', string>>;
  /** Address of the identity server, without "/auth" at its end, and the app's client id and secret there. */
  keycloakConfig: { clientId: string; url: string; credentials: { secret: string } };
  /** Address of passengers' profile pictures, and of the messages to passengers with a debt. */
  url_profiles: string;
  /** Server that receives passengers' documents. The app adds "/upload". */
  url_upload: string;
  /** Page that shows an invoice, without "https://": the app adds this address to the one of "urlPdfTool". */
  url_invoice?: string;
  /** Service that makes a PDF of a web page. The app adds the address of the page. */
  urlPdfTool: string;
  /** Page to which the links lead by which passengers invite each other to a community. */
  communityConfig: { url_community: string };
  /** Server of the content that changes without a new version of the app: logos, pictures of services, points of interest. */
  url_cdn_azure: string;
  /** Service that finds the postal address of a position. */
  url_geocoder_api: string;
  /**
   * Page on which transport on demand is booked; empty if there is none. The app replaces value_departure_address,
   * value_destination_address and value_requested_departure_time in it.
   */
  url_tad: string;
  /** Address to which errors are reported, if "errorReports" is true: the provider's public one (DSN). */
  urlSentry: string;

  networkID: string;
  /** A label, a dash and the app's version, such as "production-10.1.0". */
  version: string;
  production: boolean;
  isDevEnvironment: boolean;
  graphqlClientName: string;
  log: boolean;
  sentryEnabled: boolean;
  gtmID: string;

  /** Publishable key of the card provider, never the secret one. */
  stripe_token: string;
  /** Key of the map provider. The app puts it in place of {token} in the address of the map's style. */
  mapboxgl_token: string;
  /** Key of the weather service. */
  weather_token: string;
  /** Keys for the search of stops ("navitia") and of addresses ("azure"). */
  geocoders: { navitia: string; azure: string };
  /** Keys for push messages on iPhones and on Android phones; empty if there are none. */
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
  /**
   * Pages of the app in the phones' stores. Without its page, that kind of phone is never sent to a mandatory update. A website
   * needs none.
   */
  urlStores: { android: string; ios: string };
  /** Pages with the privacy policy ("rgpd"), the terms of use ("cgu") and the terms of sale ("cgv"). */
  legalsUrls: LegalUrls;
  /** English versions of the three pages of "legalsUrls". */
  legalsUrlsOtherLanguage?: LegalUrls;

  configcat?: string;
  url_service?: string;
  favoriteService?: boolean;
  customContactUrl?: string;
  /**
   * Address to which passengers return after a payment by mobile money; empty if there is none. The app adds "/storeSuccess" or
   * "/storeFail".
   */
  external_payment_redirect_url?: string;
  /** The second identity provider: its address, without "/auth" at its end, the app's client id there, and its website. */
  mobConfig?: { client_id: string; url_keycloak: string; url_website: string };
  gtm?: { userId: string };
  stripe_token_dunmere?: string;

  /** The app doesn't read these. */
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
  /** "true" lets phones install live updates of the channel "production"; with any other value they follow the channel "dev". */
  liveUpdateChannel: string;
  /** Part of the address from which phones read which environment to use. */
  editionName: string;
  /** "false" keeps phones on the default environment. */
  remoteEnvironmentSwitch: string;
  appId: string;
}
