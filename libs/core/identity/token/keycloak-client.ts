import type { KeycloakToken } from '@core/foundation/passenger/keycloak-token';
import { withExpirationDates } from '@core/foundation/passenger/token-dates';

/** Thrown when the server refuses the token or the password itself. Another try won't help. */
export class RefusedError extends Error {
  /** "invalid_grant" if the password is wrong or the session is over. */
  reason?: string;
}

/** Time limit for an answer. Every request of the app waits for a token, and without a limit a browser waits for minutes. */
const LIMIT_MS = 20_000;

interface KeycloakSettings {
  clientId: string;
  clientSecret: string;
  url: string;
  deviceId: string;
}

/** Sends requests for tokens and sign-outs to the identity server. */
export class KeycloakClient {
  constructor(private readonly settings: KeycloakSettings) {}

  getAnonymousToken(): Promise<KeycloakToken> {
    return this.grant('Failed to get anonymous token: ', { ...this.client, grant_type: 'client_credentials' });
  }

  getUserToken(username: string, password: string): Promise<KeycloakToken> {
    return this.grant('Failed to get user token: ', { username, password, ...this.client, grant_type: 'password' });
  }

  refreshToken(refresh_token: string): Promise<KeycloakToken> {
    return this.grant('Failed to refresh token: ', { refresh_token, grant_type: 'refresh_token', ...this.client });
  }

  logout(refresh_token: string): Promise<true> {
    return this.post('Failed to logout: ', '/logout', { refresh_token, ...this.client });
  }

  private get client() {
    return { client_id: this.settings.clientId, client_secret: this.settings.clientSecret };
  }

  private async grant(failure: string, fields: Record<string, string>): Promise<KeycloakToken> {
    return withExpirationDates(await this.post(failure, '/token', fields));
  }

  private async post<T>(failure: string, path: string, fields: Record<string, string>): Promise<T> {
    try {
      const answer = await fetch(`${this.settings.url}/auth/realms/quenvo/protocol/openid-connect${path}`, {
        method: 'POST',
        headers: { 'Content-Type': 'application/x-www-form-urlencoded', Authorization: this.settings.deviceId },
        body: new URLSearchParams(fields),
        signal: AbortSignal.timeout(LIMIT_MS),
      });
      if (!answer.ok) {
        const message = `${failure}Network response was not ok: ${answer.statusText}`;
        if (answer.status !== 400 && answer.status !== 401) throw new Error(message);
        throw Object.assign(new RefusedError(message), { reason: await readReason(answer) });
      }
      return (answer.status === 204 ? true : await answer.json()) as T;
    } catch (error) {
      if (error instanceof Error && error.message.startsWith(failure)) throw error;
      throw new Error(`${failure}${error instanceof Error ? error.message : String(error)}`, { cause: error });
    }
  }
}

const readReason = async (answer: Response): Promise<string | undefined> =>
  // A proxy may refuse the request with an answer of its own.
  ((await answer.json().catch(() => null)) as { error?: string } | null)?.error;
