import { DateTime } from 'luxon';
import type { FormattedToken, KeycloakToken } from './keycloak-token';

const inSeconds = (seconds: number): string =>
  DateTime.now().plus({ seconds }).toISO({ suppressMilliseconds: true, precision: 'second' });

/**
 * Adds the dates at which the tokens end. If the answer says nothing of the refresh token, that date is left out, and the stored
 * one stays.
 */
export function withExpirationDates(answer: KeycloakToken): KeycloakToken {
  const { refresh_expires_in } = answer;
  const expirationRefreshDate = Number(refresh_expires_in) ? inSeconds(Number(refresh_expires_in)) : undefined;
  return {
    ...answer,
    ...(refresh_expires_in !== undefined && { expirationRefreshDate }),
    expirationDate: inSeconds(Math.trunc(Number(answer.expires_in))),
  };
}

/** Uses `Date` instead of the date library: this runs before the very first request, and that library is slow to start. */
export const isPast = (date?: string): boolean => !!date && Date.parse(date) < Date.now();

export function formatToken(token?: KeycloakToken | false | null): FormattedToken {
  if (!token) return { access_token: '' };
  return { access_token: `${token.token_type} ${token.access_token}`, refresh_token: token.refresh_token };
}
