import { localSettings } from '../../backend/local-settings.ts';
import { editions } from './app-build.ts';

/** Values by their place, such as "shared.keycloakConfig.credentials.secret". */
function valuesOf(settings: unknown, place: string[] = []): [string, string][] {
  if (settings === null || typeof settings !== 'object') return [[place.join('.'), String(settings)]];
  return Object.entries(settings).flatMap(([name, value]) => valuesOf(value, [...place, name]));
}

const OPENS_SOMETHING = /(key|token|secret|password|passphrase)$|^shared\.geocoders\./i;
const IS_LOCAL = /\bhttp:|\blocalhost\b/i;

/** What would only show on passengers' phones, or to those who look for a way in. */
export function findFaults(settings: Record<string, unknown>): string[] {
  const forms = editions.map((edition) => localSettings('http://localhost', edition));
  const known = Object.keys(forms[0] ?? {});
  const ofForms = forms.flatMap((form) => valuesOf(form)).filter(([place, value]) => value && OPENS_SOMETHING.test(place));
  const standIns = new Set(ofForms.map(([, value]) => value));
  return [
    ...known.filter((name) => !(name in settings)).map((name) => `${name} is missing`),
    ...Object.keys(settings).flatMap((name) => (known.includes(name) ? [] : `${name} is no setting`)),
    ...valuesOf(settings).flatMap(([place, value]) => {
      if (standIns.has(value)) return `${place} is still the form's, which everybody can read`;
      return IS_LOCAL.test(value) ? `${place} leads to a developer's machine, or goes unencrypted: ${value}` : [];
    }),
    ...(settings['liveUpdateAppId'] && !settings['liveUpdateKey']
      ? ['liveUpdateKey is empty: with a liveUpdateAppId alone, phones would run bundles that nobody has signed']
      : []),
  ];
}
