import { createCipheriv, pbkdf2Sync } from 'node:crypto';
import { GEOCODER_KEYS } from './content/geocoders.routes.ts';
import { MAP_KEY } from './content/map/map.routes.ts';
import { REALMS } from './identity/realms.ts';

const PASSWORD = 'local builds keep no secret: it is a stand-in.';

/** The text of the daily stamp, in the envelope that the app opens. */
function encipher(text: string) {
  const [salt, iv, iterations] = [Buffer.alloc(64, 'salt'), Buffer.alloc(16, 'iv'), 999];
  const cipher = createCipheriv('aes-256-cbc', pbkdf2Sync(PASSWORD, salt, iterations, 32, 'sha512'), iv);
  const ciphertext = Buffer.concat([cipher.update(text), cipher.final()]).toString('base64');
  return Buffer.from(JSON.stringify({ ciphertext, iv: iv.toString('hex'), salt: salt.toString('hex'), iterations })).toString(
    'base64',
  );
}

/** What "ostrel" does without: the second identity provider, prices and barcodes from outside, and rides on call. */
const notForOstrel = (backend: string) => ({
  endpoints_services: { MOB: `${backend}/graphql`, MOBILITY_PROVIDER: `${backend}/graphql`, CB2D: `${backend}/graphql` },
  url_tad: `${backend}/on-call?from=value_departure_address&to=value_destination_address&at=value_requested_departure_time`,
  mobConfig: { client_id: 'cmm-pub', url_keycloak: backend, url_website: `${backend}/mobility-account/` },
});

/** A form for operators. What this backend can do, theirs may not: they turn it on themselves. */
export function exampleSettings(backend: string, edition?: string) {
  const settings = localSettings(backend, edition);
  return { ...settings, shared: { ...settings.shared, knowsRequestIds: false } };
}

/** The settings with which the app is built for use on this machine: all six environments are this backend. */
export function localSettings(backend: string, edition = 'ostrel') {
  const clientId = `app-${edition}`;
  const legal = (language: string) =>
    Object.fromEntries(['rgpd', 'cgu', 'cgv'].map((kind) => [kind, `${backend}/legal/${kind}?lang=${language}`]));
  const environment = {
    url_api_graphql: `${backend}/graphql`,
    knowsRequestIds: true,
    endpoints_services: {},
    keycloakConfig: { realm: 'quenvo', clientId, url: backend, credentials: { secret: REALMS['quenvo']?.[clientId] ?? '' } },
    url_keycloak: `${backend}/auth`,
    url_profiles: `${backend}/profiles`,
    url_upload: backend,
    url_invoice: `${new URL(backend).host}/invoice`,
    urlPdfTool: `${backend}/pdf/`,
    communityConfig: { url_community: `${backend}/community` },
    url_cdn_azure: `${backend}/content/`,
    url_geocoder_api: `${backend}/geocoders/addresses/`,
    url_wordpress: backend,
    urlSentry: '',
    external_payment_redirect_url: `${backend}/external-payments`,
    stripe_token: `pk_test_${'0'.repeat(99)}`,
    mapboxgl_token: MAP_KEY,
    weather_token: '0'.repeat(32),
    geocoders: GEOCODER_KEYS,
    urlStores: { android: `${backend}/stores/android`, ios: `${backend}/stores/ios` },
    urlStoreAndroid: `${backend}/stores/android`,
    urlStoreIos: `${backend}/stores/ios`,
    legalsUrls: legal('fr'),
    legalsUrlsOtherLanguage: legal('en'),
    mapboxConfig: { styleMap: `${backend}/content/map/style.json?key={token}` },
    batch: { iOSAPIKey: '', androidAPIKey: '' },
    ...(edition !== 'ostrel' && notForOstrel(backend)),
  };
  return {
    shared: environment,
    environments: Object.fromEntries(['bleu', 'jaune', 'rouge', 'dev', 'preprod', 'production'].map((name) => [name, {}])),
    appId: `org.example.${edition}`,
    serviceWorker: false,
    errorReports: false,
    platformDomain: 'example.org',
    geocoders: {
      navitiaSearch: `${backend}/geocoders/stops/{coverage}/places?q={query}&type[]=stop_area`,
      azureSearch: `${backend}/geocoders/addresses/fuzzy/json?api-version=1.0&subscription-key={token}&limit=10&query={query}`,
    },
    cardScript: `${backend}/provider/script.js`,
    updateHost: backend,
    weatherHost: backend,
    newsFeed: { production: `${backend}/news`, test: `${backend}/news` },
    linkScheme: 'plume',
    staffDomain: 'staff.example.org',
    plausibleDomain: '',
    permissionTexts: {
      position: 'Pour te montrer les arrêts et les départs autour de toi.',
      camera: 'Pour scanner un code et photographier tes justificatifs.',
      photos: 'Pour choisir ta photo de profil et tes justificatifs.',
      face: 'Pour te connecter sans saisir ton mot de passe.',
    },
    liveUpdateAppId: '',
    liveUpdateHost: '',
    liveUpdateKey: '',
    qrText: 'https://qr.example.org/1/k3f9a0c7d2e81b56',
    encryption: { password: Buffer.from(PASSWORD).toString('base64'), passphrase: encipher('Un oiseau attend le tram.') },
  };
}
