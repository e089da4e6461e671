import type { EnvConfig, EnvironmentName } from './env-config';

/** What a build is given from outside the repository: addresses, keys and switches. */
export interface Settings {
  /** Values that all environments share. */
  shared: Partial<EnvConfig>;
  environments: Partial<Record<EnvironmentName, Partial<EnvConfig>>>;
  appId: string;
  /** Offline pages in a browser. */
  serviceWorker: boolean;
  errorReports: boolean;
  /** Host of the identity servers, after "auth.", a word and a dot; the word labels error reports. */
  platformDomain: string;
  /** Search addresses with {coverage}, {token} and {query} to fill in. */
  geocoders: { navitiaSearch: string; azureSearch: string };
  /** Where the card provider can't be reached, a script that is loaded first and plays its part; else empty. */
  cardScript: string;
  updateHost: string;
  weatherHost: string;
  /** The two addresses of the news feed: on a production build, and elsewhere. */
  newsFeed: { production: string; test: string };
  /** Scheme of the links that open the app. */
  linkScheme: string;
  /** E-mail domain of the company's own people. */
  staffDomain: string;
  plausibleDomain: string;
  /** What the phone shows when it asks for the position, the camera, the photos or the face. */
  permissionTexts: Record<'position' | 'camera' | 'photos' | 'face', string>;
  /** The app's id at the live-update service: without it no bundle is ever found. */
  liveUpdateAppId: string;
  /** Host of that service; none for its maker's own. */
  liveUpdateHost: string;
  /** Public key of the signed live-update bundles. */
  liveUpdateKey: string;
  /** What the QR scanner yields in a browser, which has none. */
  qrText: string;
  encryption: { password: string; passphrase: string };
}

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
  permissionTexts: { position: '', camera: '', photos: '', face: '' },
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
