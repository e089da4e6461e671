/*
 * Starts a real backend for a test file and offers helpers that talk to it over HTTP. Importing it
 * is enough: the hooks below start the server, reset it before each test and close it at the end.
 * Tests sign in with `signIn` and pass the tokens to `ask` or `perform`.
 */
import { globSync, readFileSync } from 'node:fs';
import { after, before, beforeEach } from 'node:test';
import { parse, print, separateOperations } from 'graphql';
import { PASSWORD } from './accounts/accounts.seed.ts';
import { localSettings } from './local-settings.ts';
import { startBackend, type Running } from './server.ts';

/** A backend shared by the tests of a file, and reset before each of them. */
let backend: Running;
before(async () => (backend = await startBackend()));
after(() => backend.close());
beforeEach(() => control('reset', {}));

export const address = () => backend.url;

export interface Tokens {
  access_token: string;
  refresh_token: string;
  refresh_expires_in: number;
}
type Answer = Record<string, never>;

/**
 * The body decides on the method: with one, even `{}`, it posts and resolves to null; without one,
 * it gets and parses the answer. So a reset needs its empty object.
 */
export const control = async (name: string, body?: object): Promise<unknown> => {
  const answer = await fetch(`${backend.url}/control/${name}`, body && { method: 'POST', body: JSON.stringify(body) });
  return body ? null : answer.json();
};

/**
 * The client's fields are spread last and win over `fields`. Redirects are not followed, so that a
 * test can read the code in the `location` header.
 */
export const identity = (endpoint: string, fields: Record<string, string>, realm = 'quenvo', client?: Record<string, string>) => {
  const { clientId, credentials } = localSettings(backend.url).shared.keycloakConfig;
  const app = client ?? { client_id: clientId, client_secret: credentials.secret };
  const address = `${backend.url}/auth/realms/${realm}/protocol/openid-connect/${endpoint}`;
  return fetch(address, { method: 'POST', body: new URLSearchParams({ ...fields, ...app }), redirect: 'manual' });
};

export const signIn = async (name: string, password = PASSWORD) => {
  const answer = await identity('token', { username: `${name}@example.org`, password, grant_type: 'password' });
  return (await answer.json()) as Tokens;
};

export const ask = async ({ access_token }: Pick<Tokens, 'access_token'>, query: string, variables = {}) => {
  const headers = { authorization: `Bearer ${access_token}`, 'content-type': 'application/json' };
  const answer = await fetch(`${backend.url}/graphql`, { method: 'POST', headers, body: JSON.stringify({ query, variables }) });
  const { data, errors } = (await answer.json()) as { data?: Answer; errors?: { message: string }[] };
  return { status: answer.status, data, error: errors?.[0]?.message };
};

/**
 * Maps each operation's name to a document with just the fragments it uses. The path is relative,
 * so tests must run from the repository's root.
 */
const documents = separateOperations(
  parse(
    globSync('libs/core/api/**/*.graphql')
      .map((file) => readFileSync(file, 'utf8'))
      .join('\n'),
  ),
);

/** Sends an operation with the app's own document. Resolves to its first field, and rejects with the backend's errors. */
export async function perform<T>(tokens: Tokens, operation: string, variables: object): Promise<T> {
  const { data, error } = await ask(tokens, print(documents[operation]), variables);
  if (error) throw new Error(error);
  return Object.values(data ?? {})[0] as T;
}
