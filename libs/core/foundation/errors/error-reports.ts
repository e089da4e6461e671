import type { EnvConfig } from '@core/foundation/environment/env-config';
import type { Settings } from '@core/foundation/environment/settings';

export type ErrorReports = Promise<typeof import('./sentry-sdk') | null>;

/** Loads and starts the library that reports errors. Null if error reports are switched off, or if it can't be loaded. */
export async function startErrorReports(settings: Settings, env: EnvConfig): ErrorReports {
  if (!settings.errorReports || !env.sentryEnabled) return null;
  try {
    const sdk = await import('./sentry-sdk');
    const label = readEnvironmentLabel(env.keycloakConfig.url, settings.platformDomain);
    await sdk.startSentry({ dsn: env.urlSentry, release: `${env.networkID}@${env.version}`, environment: label, dist: label });
    return sdk;
  } catch (error) {
    console.error(error);
    return null;
  }
}

/** Returns the label of the environment: the word between "auth." and the platform's domain, or else "production". */
export function readEnvironmentLabel(identityServer: string, platformDomain: string): string {
  const host = /^https:\/\/auth\.([^/:]+)/.exec(identityServer)?.[1] ?? '';
  const word = host.endsWith(`.${platformDomain}`) ? host.slice(0, -platformDomain.length - 1) : '';
  return /^\w+$/.test(word) ? word : 'production';
}
