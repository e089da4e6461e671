import type { Account } from '../accounts/account.ts';
import type { Backend } from '../backend.ts';
import { sign, verify, type Claims } from './jwt.ts';

export interface Session {
  /** Id of the session, the same in all tokens of one sign-in. */
  sid: string;
  realm: string;
  client: string;
  account: Account;
  /** Whether the refresh tokens of this session never expire. */
  offline: boolean;
}

const claims = (realm: string, client: string, typ: Claims['typ'], seconds: number) => {
  const now = Date.now() / 1000;
  return { iss: realm, azp: client, typ, iat: Math.floor(now), ...(seconds && { exp: now + seconds }) };
};

export function visitorTokens({ control }: Backend, realm: string, client: string) {
  const { access } = control.lifetimes;
  return {
    access_token: sign({ ...claims(realm, client, 'Bearer', access), sub: `service-account-${client}` }),
    expires_in: access,
    refresh_expires_in: 0,
    token_type: 'Bearer',
    scope: 'profile email',
  };
}

export function userTokens({ control }: Backend, { sid, realm, client, account, offline }: Session) {
  const { access } = control.lifetimes;
  const refresh = offline ? 0 : control.lifetimes.refresh;
  const owner = { sub: account.id, sid };
  const { email, emailVerified: email_verified, firstName, lastName } = account;
  return {
    access_token: sign({
      ...claims(realm, client, 'Bearer', access),
      ...owner,
      email,
      email_verified,
      name: `${firstName} ${lastName}`,
    }),
    expires_in: access,
    refresh_token: sign({ ...claims(realm, client, 'Refresh', refresh), ...owner, offline }),
    refresh_expires_in: refresh,
    token_type: 'Bearer',
    session_state: sid,
    scope: offline ? 'profile email offline_access' : 'profile email',
  };
}

/** Finds the session of a refresh token. Null if the token has expired or was signed out, or if the account was deleted. */
export function readSession(backend: Backend, realm: string, refreshToken: string): Session | null {
  const token = verify(refreshToken);
  const account = backend.state.accounts.find(({ id }) => id === token?.sub);
  if (!token?.sid || !account || token.typ !== 'Refresh' || token.iss !== realm) return null;
  if (backend.endedSessions.has(token.sid)) return null;
  return { sid: token.sid, realm, client: token.azp, account, offline: !!token.offline };
}
