import { DateTime } from 'luxon';
import type { FormattedToken, KeycloakToken } from './keycloak-token';

const inSeconds = (seconds: number): string =>
  DateTime.now().plus({ seconds }).toISO({ suppressMilliseconds: true, precision: 'second' });

/** Notes when the tokens of a fresh answer end. */
export function withExpirationDates(answer: KeycloakToken): KeycloakToken {
  const refreshSeconds = Number(answer.refresh_expires_in);
  const { expirationRefreshDate: _former, ...token } = answer;
  return {
    ...token,
    ...(refreshSeconds ? { expirationRefreshDate: inSeconds(refreshSeconds) } : {}),
    expirationDate: inSeconds(Math.trunc(Number(answer.expires_in))),
  } as KeycloakToken;
}

/** Asked before every request, the very first one included: the date library takes its time to start. */
export const isPast = (date?: string): boolean => !!date && Date.parse(date) < Date.now();

export function formatToken(token?: KeycloakToken | false | null): FormattedToken {
  if (!token) return { access_token: '' };
  return { access_token: `${token.token_type} ${token.access_token}`, refresh_token: token.refresh_token };
}
