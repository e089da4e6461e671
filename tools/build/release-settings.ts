import { createPublicKey } from 'node:crypto';
import { exampleSettings, localSettings } from '../../backend/local-settings.ts';
import { editions } from './app-build.ts';
import { findStampFault } from './encryption.ts';
import { findMismatches, isNeeded } from './settings-form.ts';
import type { Settings } from './settings-of.ts';

/** Lists all values with their path, such as "shared.keycloakConfig.credentials.secret". */
function valuesOf(settings: unknown, place: string[] = []): [string, string][] {
  if (settings === null || typeof settings !== 'object') return [[place.join('.'), String(settings)]];
  return Object.entries(settings).flatMap(([name, value]) => valuesOf(value, [...place, name]));
}

const HERE = 'http://localhost';
const OPENS_SOMETHING = /(key|token|secret|password|passphrase)$|^shared\.geocoders\./i;
const IS_LOCAL = /\bhttp:|\blocalhost\b/i;
/** Recognises secret keys by their provider's format, for settings that take a public key. */
const SECRETS: [place: RegExp, secret: RegExp][] = [
  [/\.stripe_token\w*$/, /^\s*(sk|rk|whsec)_/],
  [/\.mapboxgl_token$/, /^\s*sk\./],
  [/\.urlSentry$/, /:[^/@]+@/],
];

/** Finds faults that would otherwise only show on passengers' phones, or let somebody in. */
export function findFaults(given: unknown, edition: string): string[] {
  const mismatches = findMismatches(given);
  if (mismatches.length) return mismatches;
  const settings = given as Settings;
  const ofForms = editions.flatMap((name) => valuesOf(localSettings(HERE, name)));
  const standIns = new Set(ofForms.filter(([place, value]) => value && OPENS_SOMETHING.test(place)).map(([, value]) => value));
  const findAddressFault = addressesLike(edition);
  return [
    ...findLacks(settings, edition),
    ...valuesOf(settings).flatMap(([place, value]) => {
      if (standIns.has(value)) return `${place} is still the form's, which everybody can read`;
      if (SECRETS.some(([where, secret]) => where.test(place) && secret.test(value)))
        return `${place} is a secret key, which everybody could read: the provider has a public one for apps`;
      if (IS_LOCAL.test(value)) return `${place} leads to a developer's machine, or goes unencrypted: ${value}`;
      return findAddressFault(place, value);
    }),
    ...(settings.liveUpdateAppId && !settings.liveUpdateKey
      ? ['liveUpdateKey is empty: with a liveUpdateAppId alone, phones would run bundles that nobody has signed']
      : []),
    ...(settings.liveUpdateKey && !isPublicKey(settings.liveUpdateKey)
      ? ['liveUpdateKey is no public key: whoever reads a private one signs bundles of their own']
      : []),
    ...findStampFault(settings.encryption),
  ];
}

/** Whether the text is a public RSA key. Like the phones, accepts it with or without its first and last line. */
function isPublicKey(text: string): boolean {
  const key = Buffer.from(text.replace(/-----(BEGIN|END) PUBLIC KEY-----/g, ''), 'base64');
  try {
    return createPublicKey({ key, format: 'der', type: 'spki' }).asymmetricKeyType === 'rsa';
  } catch {
    return false;
  }
}

/** Finds settings that are neither shared nor set in each environment. */
function findLacks({ shared, environments }: Settings, edition: string): string[] {
  const form = localSettings(HERE, edition);
  return Object.keys(form.shared)
    .filter((name) => isNeeded(name) && !(name in shared))
    .flatMap((name) => {
      const lacking = Object.keys(form.environments).filter((one) => !(name in (environments[one] ?? {})));
      return lacking.length ? [`shared.${name} is missing, also in the environments ${lacking.join(', ')}`] : [];
    });
}

/**
 * Finds addresses with the wrong form. Some need "https://", some must not have it, and some need a "/" at the end: each is
 * compared with the example's address. Those that are empty there may be left out.
 */
function addressesLike(edition: string): (place: string, value: string) => string[] {
  const shapes = new Map(valuesOf(localSettings(HERE, edition)));
  const examples = new Map(valuesOf(exampleSettings(HERE, edition)));
  return (place, value) => {
    const ofForm = place.replace(/^environments\.\w+/, 'shared');
    const [isAddress, start, path = ''] = /^(http:\/\/)?localhost(\/[^?]*)?/.exec(shapes.get(ofForm) ?? '') ?? [];
    if (!isAddress || (!value && !examples.get(ofForm))) return [];
    const isWhole = /^https:\/\/./.test(value);
    if (isWhole !== !!start || !URL.canParse(start ? value : `https://${value}`))
      return [`${place} is no address ${start ? 'with' : 'without'} "https://": ${value}`];
    if (/keycloak/i.test(place) && /\/auth$/.test(value))
      return [`${place} ends with "/auth", which the app adds itself: ${value}`];
    if (path.endsWith('/') && !value.endsWith('/')) return [`${place} does not end with "/": ${value}`];
    return !path && value.endsWith('/') ? [`${place} ends with "/": ${value}`] : [];
  };
}
