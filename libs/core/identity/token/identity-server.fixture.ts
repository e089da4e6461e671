/*
 * Stands in for the identity server: `fetch` records each request, waits while its kind is held,
 * then returns the answer set for that kind or a default one. Default tokens come from `aToken`,
 * which builds a JWT-shaped string with readable claims and a dummy signature.
 */
import type { KeycloakToken, TokenClaims } from '@core/foundation/passenger/keycloak-token';

let granted = 0;

/** An answer of the identity server; only users have a refresh token. */
export function aToken(sub: string, more: Partial<KeycloakToken> = {}, claims: Partial<TokenClaims> = {}): KeycloakToken {
  const email = `${sub}@example.org`;
  // The counter makes tokens for the same `sub` differ, which matters because the token store
  // tells records apart by `access_token`.
  const payload = btoa(JSON.stringify({ sub, email, email_verified: true, number: ++granted, ...claims }));
  const refresh = sub === 'visitor' ? {} : { refresh_token: 'refresh', refresh_expires_in: 600 };
  return { access_token: `head.${payload}.seal`, token_type: 'Bearer', expires_in: 60, ...refresh, ...more };
}

type Request = 'client_credentials' | 'password' | 'refresh_token' | 'logout';

/** An identity server that grants every request, unless `answer` says otherwise. */
export class FakeIdentityServer {
  readonly requests: Request[] = [];
  readonly urls: string[] = [];
  readonly forms: string[] = [];
  headers: Record<string, string> = {};
  private readonly answers: Partial<Record<Request, Response>> = {};
  private readonly held: Partial<Record<Request, Promise<void>>> = {};

  answer(request: Request, status: number, body: object = {}): void {
    this.answers[request] = Response.json(body, { status });
  }

  /** Holds back the next answers until the returned function is called. */
  hold(request: Request): () => void {
    let release!: () => void;
    this.held[request] = new Promise((resolve) => (release = resolve));
    return () => release();
  }

  readonly fetch = async (url: string, { body, headers }: { body: URLSearchParams; headers: Record<string, string> }) => {
    const request = url.endsWith('/logout') ? 'logout' : (body.get('grant_type') as Request);
    this.requests.push(request);
    this.urls.push(url);
    this.forms.push(body.toString());
    this.headers = headers;
    // The request is recorded before this wait and its answer looked up after it, so `answer`
    // still takes effect while the request is held.
    await this.held[request];
    const owner = request === 'client_credentials' ? 'visitor' : (body.get('username')?.split('@')[0] ?? 'complete');
    return this.answers[request] ?? (request === 'logout' ? new Response(null, { status: 204 }) : Response.json(aToken(owner)));
  };
}
