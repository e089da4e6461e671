import { DateTime } from 'luxon';
import type { FormattedToken, KeycloakToken } from './keycloak-token';

const inSeconds = (seconds: number): string =>
  DateTime.now().plus({ seconds }).toISO({ suppressMilliseconds: true, precision: 'second' });

/** Notes when the tokens of a fresh answer end. A refresh that tells nothing of its refresh token leaves that one's date. */
export function withExpirationDates(answer: KeycloakToken): KeycloakToken {
  const { refresh_expires_in } = answer;
  const expirationRefreshDate = Number(refresh_expires_in) ? inSeconds(Number(refresh_expires_in)) : undefined;
  return {
    ...answer,
    ...(refresh_expires_in !== undefined && { expirationRefreshDate }),
    expirationDate: inSeconds(Math.trunc(Number(answer.expires_in))),
  };
}

/** Asked before every request, the very first one included: the date library takes its time to start. */
export const isPast = (date?: string): boolean => !!date && Date.parse(date) < Date.now();

export function formatToken(token?: KeycloakToken | false | null): FormattedToken {
  if (!token) return { access_token: '' };
  return { access_token: `${token.token_type} ${token.access_token}`, refresh_token: token.refresh_token };
}
