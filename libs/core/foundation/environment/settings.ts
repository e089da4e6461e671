import type { EnvConfig, EnvironmentName } from './env-config';

/** What the settings contain for an environment. The colours of the map may be left out: each edition has its own. */
type GivenEnvironment = Partial<Omit<EnvConfig, 'mapboxConfig'>> & {
  /**
   * Address of the map's style. {token} in it stands for "mapboxgl_token". A style of Mapbox has the address
   * https://api.mapbox.com/styles/v1/USER/STYLE?access_token={token}
   */
  mapboxConfig?: Pick<EnvConfig['mapboxConfig'], 'styleMap'> & Partial<EnvConfig['mapboxConfig']>;
};

/**
 * Addresses, keys and switches, which a build is given from outside the repository. The build's form for operators shows these
 * comments.
 */
export interface Settings {
  /** Settings that are the same in all environments. */
  shared: GivenEnvironment;
  /** Settings that differ in one environment: they replace the shared ones. A browser always uses "production". */
  environments: Partial<Record<EnvironmentName, GivenEnvironment>>;
  /** The app's id in the phones' stores. */
  appId: string;
  /** Whether the app also opens without a connection in a browser. On phones it always does. */
  serviceWorker: boolean;
  /** Whether errors are reported to "urlSentry". Only the environment "production" reports them. */
  errorReports: boolean;
  /**
   * Domain of the platform, such as "example.org". If the identity server is called "auth.WORD.example.org", error reports are
   * labelled with that word.
   */
  platformDomain: string;
  /**
   * Addresses that search for stops and for postal addresses. The app puts the network's coverage, the key and the passenger's
   * text in place of {coverage}, {token} and {query}.
   */
  geocoders: { navitiaSearch: string; azureSearch: string };
  /** Address of a script that takes the place of the card provider's own, for tests where that can't be reached; else empty. */
  cardScript: string;
  /** Server that tells phones of a new version. The app adds "/yondra/update/" and the rest of the path. */
  updateHost: string;
  /** Server of the weather service. */
  weatherHost: string;
  /** Addresses of the news feed: in the environment "production", and in all others. */
  newsFeed: { production: string; test: string };
  /** First part of the links that open the app on a phone: "ostrel" for links like "ostrel://home". */
  linkScheme: string;
  /** E-mail domain of the company's staff, who can switch on the developer's settings in the app; empty if nobody may. */
  staffDomain: string;
  /** Name of the site at the analytics service Plausible; empty if it isn't used. */
  plausibleDomain: string;
  /**
   * Why the app needs the position, the camera, the photos and face recognition. iPhones show these texts when they ask for the
   * permission.
   */
  permissionTexts: Record<'fr' | 'en', Record<'position' | 'camera' | 'photos' | 'face', string>>;
  /** The app's id at the live-update service, which brings new versions to phones without the stores; empty if it isn't used. */
  liveUpdateAppId: string;
  /** Server of the live-update service; empty for the one of its provider. */
  liveUpdateHost: string;
  /** Public key with which phones check that a live update comes from the company. Never the private one. */
  liveUpdateKey: string;
  /** The text that a scan for a QR code yields in a browser, where no code can be scanned. */
  qrText: string;
  /**
   * "passphrase" is the phrase from which the daily stamp on each ticket is made; it must be the same as on the inspectors'
   * devices. "password" can be any text: the build encrypts the phrase with it. A phrase that is encrypted already stays as it
   * is, and needs the password that belongs to it.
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

/** Reads the settings, which the build has written into the page as JSON. */
export function readSettings(page: Document): Settings {
  const text = page.getElementById('settings')?.textContent;
  return { ...NOTHING, ...(text ? (JSON.parse(text) as Partial<Settings>) : {}) };
}
