import type { EnvConfig, EnvironmentName } from './env-config';

/** An edition has colours of its own for the map. */
type GivenEnvironment = Partial<Omit<EnvConfig, 'mapboxConfig'>> & {
  /** What the map looks like. */
  mapboxConfig?: Pick<EnvConfig['mapboxConfig'], 'styleMap'> & Partial<EnvConfig['mapboxConfig']>;
};

/** What a build is given from outside the repository: addresses, keys and switches. The comments explain them in the form too. */
export interface Settings {
  /** What all environments share. */
  shared: GivenEnvironment;
  /** What differs in one of them. A browser always runs in "production". */
  environments: Partial<Record<EnvironmentName, GivenEnvironment>>;
  /** The app's id in the stores. */
  appId: string;
  /** Whether the app also opens without a network in a browser. */
  serviceWorker: boolean;
  /** Whether errors are reported, from "production" alone. */
  errorReports: boolean;
  /** Host of the identity servers, after "auth.", a word and a dot; the word labels error reports. */
  platformDomain: string;
  /** Search addresses with {coverage}, {token} and {query} to fill in. */
  geocoders: { navitiaSearch: string; azureSearch: string };
  /** Where the card provider can't be reached, a script that is loaded first and plays its part; else empty. */
  cardScript: string;
  /** Tells phones of a new version, at "/yondra/update/". */
  updateHost: string;
  /** The weather service. */
  weatherHost: string;
  /** The two addresses of the news feed: on a production build, and elsewhere. */
  newsFeed: { production: string; test: string };
  /** Scheme of the links that open the app on a phone. */
  linkScheme: string;
  /** E-mail domain of the company's own people, who may see more; empty where nobody may. */
  staffDomain: string;
  /** The domain under which visits are counted; empty where nobody counts. */
  plausibleDomain: string;
  /** What an iPhone shows when it asks for the position, the camera, the photos or the face, in its own language. */
  permissionTexts: Record<'fr' | 'en', Record<'position' | 'camera' | 'photos' | 'face', string>>;
  /** The app's id at the live-update service: without it no bundle is ever found. */
  liveUpdateAppId: string;
  /** Host of that service; none for its maker's own. */
  liveUpdateHost: string;
  /** Public key of the signed live-update bundles. */
  liveUpdateKey: string;
  /** What the QR scanner yields in a browser, which has none. */
  qrText: string;
  /**
   * The phrase makes the stamp of the day on every ticket, the same one as on the inspectors' devices. Give any password: the
   * build enciphers the phrase with it. One that is enciphered already stays as it is, and so does its password.
   */
  encryption: { password: string; passphrase: string };
}

const NO_REASONS = { position: '', camera: '', photos: '', face: '' };
const NOTHING: Settings = {
  shared: {},
  environments: {},
  appId: '',
  serviceWorker: false,
  errorReports: false,
  platformDomain: '',
  geocoders: { navitiaSearch: '', azureSearch: '' },
  cardScript: '',
  updateHost: '',
  weatherHost: '',
  newsFeed: { production: '', test: '' },
  linkScheme: '',
  staffDomain: '',
  plausibleDomain: '',
  permissionTexts: { fr: NO_REASONS, en: NO_REASONS },
  liveUpdateAppId: '',
  liveUpdateHost: '',
  liveUpdateKey: '',
  qrText: '',
  encryption: { password: '', passphrase: '' },
};

/** The build writes its settings into the page as JSON. */
export function readSettings(page: Document): Settings {
  const text = page.getElementById('settings')?.textContent;
  return { ...NOTHING, ...(text ? (JSON.parse(text) as Partial<Settings>) : {}) };
}
