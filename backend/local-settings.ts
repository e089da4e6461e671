/*
 * Builds the settings object of the app, with the service addresses derived from one backend
 * address. localSettings makes the complete object: a shared part, the environments and the values
 * around them. exampleSettings starts from that result and overrides some fields, so a setting
 * added to localSettings also turns up in the operators' form. The backend has to be an absolute
 * address without a slash at its end, since paths are appended with their own slash and new URL
 * throws on a relative address.
 */
import { GEOCODER_KEYS } from './content/geocoders.routes.ts';
import { MAP_KEY } from './content/map/map.routes.ts';
import { REALMS } from './identity/realms.ts';

/**
 * Settings that only the edition "full" has: the second identity provider, prices and barcodes of other operators, and on-call
 * rides.
 */
const notForOstrel = (backend: string) => ({
  endpoints_services: { MOB: `${backend}/graphql`, MOBILITY_PROVIDER: `${backend}/graphql`, CB2D: `${backend}/graphql` },
  url_tad: `${backend}/on-call?from=value_departure_address&to=value_destination_address&at=value_requested_departure_time`,
  mobConfig: { client_id: 'cmm-pub', url_keycloak: backend, url_website: `${backend}/mobility-account/` },
});

/**
 * The form that `npm run build -- --example` prints for operators. Switches for what a backend may not support are off, and what
 * only some regions have is empty.
 */
export function exampleSettings(backend: string, edition: string) {
  const settings = localSettings(backend, edition);
  // For the edition "ostrel" the shared part has no url_tad, so this adds the field as an empty
  // one. For other editions it blanks the address that is there.
  const optional = { url_tad: '', external_payment_redirect_url: '', urlStores: { android: '', ios: '' } };
  // Later entries win, so the order matters: the copied settings come first, then what the form
  // changes. The shared part is copied as well, because replacing it outright would drop its other
  // fields.
  return {
    ...settings,
    shared: { ...settings.shared, ...optional, knowsRequestIds: false },
    serviceWorker: true,
    cardScript: '',
    linkScheme: edition,
  };
}

/** Settings for development and tests. All six environments point to this backend. */
export function localSettings(backend: string, edition = 'ostrel') {
  // The same id names the client and finds its secret in the realm: the edition "full" looks up
  // "app-full". An edition that the realm doesn't know gets an empty secret instead of an error.
  const clientId = `app-${edition}`;
  const legal = (language: string) =>
    Object.fromEntries(['rgpd', 'cgu', 'cgv'].map((kind) => [kind, `${backend}/legal/${kind}?lang=${language}`]));
  // The conditional spread has to stay last, since its endpoints_services replaces the empty one
  // above it. For "ostrel" it spreads false, which adds nothing.
  const environment = {
    url_api_graphql: `${backend}/graphql`,
    knowsRequestIds: true,
    endpoints_services: {},
    keycloakConfig: { clientId, url: backend, credentials: { secret: REALMS['quenvo']?.[clientId] ?? '' } },
    url_profiles: `${backend}/profiles`,
    url_upload: backend,
    url_invoice: `${new URL(backend).host}/invoice`,
    urlPdfTool: `${backend}/pdf/`,
    communityConfig: { url_community: `${backend}/community` },
    url_cdn_azure: `${backend}/content/`,
    url_geocoder_api: `${backend}/geocoders/addresses/`,
    urlSentry: '',
    external_payment_redirect_url: `${backend}/external-payments`,
    stripe_token: `pk_test_${'0'.repeat(99)}`,
    mapboxgl_token: MAP_KEY,
    weather_token: '0'.repeat(32),
    geocoders: GEOCODER_KEYS,
    urlStores: { android: `${backend}/stores/android`, ios: `${backend}/stores/ios` },
    legalsUrls: legal('fr'),
    legalsUrlsOtherLanguage: legal('en'),
    mapboxConfig: { styleMap: `${backend}/content/map/style.json?key={token}` },
    batch: { iOSAPIKey: '', androidAPIKey: '' },
    ...(edition !== 'ostrel' && notForOstrel(backend)),
  };
  // The environments are empty objects, so they hold no values that differ from the shared part.
  // Placeholders such as {coverage} and {query} have no dollar sign and stay in the addresses as
  // they are, while the backend is filled in here.
  return {
    shared: environment,
    environments: Object.fromEntries(['bleu', 'jaune', 'rouge', 'dev', 'preprod', 'production'].map((name) => [name, {}])),
    appId: `org.example.${edition}`,
    serviceWorker: false,
    errorReports: false,
    platformDomain: 'example.org',
    geocoders: {
      navitiaSearch: `${backend}/geocoders/stops/{coverage}/places?q={query}&type[]=stop_area`,
      azureSearch: `${backend}/geocoders/addresses/fuzzy/json?api-version=1.0&subscription-key={token}&limit=10&typeahead=true&query={query}`,
    },
    cardScript: `${backend}/provider/script.js`,
    updateHost: backend,
    weatherHost: backend,
    newsFeed: { production: `${backend}/news`, test: `${backend}/news` },
    linkScheme: 'plume',
    staffDomain: 'staff.example.org',
    plausibleDomain: '',
    permissionTexts: {
      fr: {
        position: 'Pour te montrer les arrêts et les départs autour de toi.',
        camera: 'Pour scanner un code et photographier tes justificatifs.',
        photos: 'Pour choisir ta photo de profil et tes justificatifs.',
        face: 'Pour te connecter sans saisir ton mot de passe.',
      },
      en: {
        position: 'To show you the stops and departures around you.',
        camera: 'To scan a code and take pictures of your documents.',
        photos: 'To choose your profile picture and your documents.',
        face: 'To sign in without typing your password.',
      },
    },
    liveUpdateAppId: '',
    liveUpdateHost: '',
    liveUpdateKey: '',
    qrText: 'https://qr.example.org/1/k3f9a0c7d2e81b56',
    encryption: { password: 'a stand-in: local builds keep no secret', passphrase: 'Un oiseau attend le tram.' },
  };
}
