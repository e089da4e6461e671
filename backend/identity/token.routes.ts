/*
 * Issues tokens for a realm and ends sessions. Both routes pass through `forClient`, which checks
 * realm and client, reads the form and hands it on. The token route then picks a handler by
 * `grant_type`. Sessions aren't stored when they start: they live in the signed refresh tokens,
 * and the backend remembers only the ids of those that were ended.
 */
import { randomUUID } from 'node:crypto';
import { findAccount } from '../accounts/account.ts';
import { notFound, route, type Visit } from '../route.ts';
import { REALMS } from './realms.ts';
import { readSession, userTokens, visitorTokens } from './session.ts';

/**
 * A visit whose realm and client have been checked. The request's body is used up by then, so
 * handlers must read `form` instead.
 */
interface Grant extends Visit {
  realm: string;
  client: string;
  form: URLSearchParams;
}

const refuse = (status: number, error: string, error_description: string) =>
  Response.json({ error, error_description }, { status });

const offline = (form: URLSearchParams) => !!form.get('scope')?.includes('offline_access');

const grants: Record<string, (grant: Grant) => Response> = {
  client_credentials: ({ backend, realm, client }) => Response.json(visitorTokens(backend, realm, client)),

  password: ({ backend, realm, client, form }) => {
    const account = findAccount(backend.state, form.get('username') ?? '');
    if (!account || account.password !== form.get('password')) return refuse(401, 'invalid_grant', 'Invalid user credentials');
    return Response.json(userTokens(backend, { sid: randomUUID(), realm, client, account, offline: offline(form) }));
  },

  // The session keeps its `sid` and its offline flag, so a later logout also covers the refresh
  // tokens issued here.
  refresh_token: ({ backend, realm, form }) => {
    const session = readSession(backend, realm, form.get('refresh_token') ?? '');
    if (!session) return refuse(400, 'invalid_grant', 'Token is not active');
    return Response.json(userTokens(backend, session));
  },

  authorization_code: ({ backend, realm, client, form }) => {
    const code = form.get('code') ?? '';
    const sale = backend.authorizationCodes.get(code);
    // Deleted before the checks, so a code works once at most and a failed attempt uses it up as
    // well.
    backend.authorizationCodes.delete(code);
    const account = backend.state.accounts.find(({ id }) => id === sale?.accountId);
    if (!sale || !account || sale.realm !== realm || sale.redirectUri !== form.get('redirect_uri')) {
      return refuse(400, 'invalid_grant', 'Code not valid');
    }
    return Response.json(userTokens(backend, { sid: randomUUID(), realm, client, account, offline: offline(form) }));
  },
};

/** Checks the client's id and secret before the request is answered. */
const forClient = (answer: (grant: Grant) => Response) => async (visit: Visit) => {
  const realm = visit.params['realm'] ?? '';
  const clients = REALMS[realm];
  if (!clients) return notFound();
  const form = new URLSearchParams(await visit.request.text());
  const client = form.get('client_id') ?? '';
  // An unknown client has the secret undefined, which equals no string, so it is refused. A public
  // client has an empty secret and may leave out `client_secret`.
  if (clients[client] !== (form.get('client_secret') ?? ''))
    return refuse(401, 'unauthorized_client', 'Invalid client credentials');
  return answer({ ...visit, realm, client, form });
};

const path = '/auth/realms/:realm/protocol/openid-connect';

export const tokenRoutes = [
  route(
    'POST',
    `${path}/token`,
    forClient((grant) => {
      const give = grants[grant.form.get('grant_type') ?? ''];
      return give ? give(grant) : refuse(400, 'unsupported_grant_type', 'Unsupported grant_type');
    }),
  ),
  route(
    'POST',
    `${path}/logout`,
    forClient(({ backend, realm, form }) => {
      const session = readSession(backend, realm, form.get('refresh_token') ?? '');
      if (!session) return refuse(400, 'invalid_grant', 'Invalid refresh token');
      // From now on `readSession` refuses every refresh token with this `sid`, so a second logout
      // gets a 400.
      backend.endedSessions.add(session.sid);
      return new Response(null, { status: 204 });
    }),
  ),
];
