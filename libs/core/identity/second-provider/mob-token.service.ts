/*
 * Obtains, stores, renews and removes the tokens of a second sign-in, which live in local storage
 * under one key. `getPair` is the usual way in: it reads the stored token and calls `getToken`
 * when that has expired. `getToken` picks a grant, posts it, adds expiry dates to the answer and
 * stores it, unless the app's session has changed in the meantime. It reports failures with a
 * toast and resolves to undefined, whereas `getPair` rejects.
 */
import { inject, Service } from '@angular/core';
import { BehaviorSubject } from 'rxjs';
import { EnvService } from '@core/foundation/environment/env.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import type { KeycloakToken } from '@core/foundation/passenger/keycloak-token';
import { isPast, withExpirationDates } from '@core/foundation/passenger/token-dates';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';

const { name: STORE, keys } = StorageKeys.DEFAULT;
const REALM = '/auth/realms/mcm/protocol/openid-connect';

export interface MobTokenPair {
  access_token: string;
  refresh_token?: string;
}

/** Keeps the tokens of a second identity provider, a public mobility account, beside the app's own. */
@Service()
export class MobTokenService {
  private readonly localDb = inject(LocalDbService);
  private readonly env = inject(EnvService);
  private readonly session = inject(TokenStoreService);
  private readonly toaster = inject(ToasterService);

  /** True while the code of a sign-in is exchanged for tokens. */
  readonly loadingToken = new BehaviorSubject(false);

  /** Exchanges the code of a sign-in for tokens. Without a code, renews the stored ones. */
  readonly getToken = async (code?: string, silent = false): Promise<KeycloakToken | undefined> => {
    // Must come before the first `await`, or a sign-out during the storage read would go
    // unnoticed.
    const isSameUser = this.session.followSession();
    // Only a sign-in with a code shows as loading; a renewal leaves this false.
    this.loadingToken.next(!!code);
    try {
      const stored = await this.readToken();
      // A refresh token that has run out would only be refused, so the stored tokens are cleared
      // without a request. With a code this does not matter, because the code replaces them.
      if (!code && stored?.refresh_token && !canBeRenewed(stored)) {
        await this.localDb.set(STORE, keys.MOB_TOKEN, null);
        return undefined;
      }
      const answer = await this.post('token', this.getGrant(code, stored?.refresh_token));
      // `post` does not reject on an error status, so a refusal shows only by the absence of an
      // access token.
      if (!answer.access_token) {
        this.tellFailure(answer.error);
        return undefined;
      }
      const token = withExpirationDates(answer as KeycloakToken);
      // The passenger signed out of the app during the request, and so of this account.
      if (!isSameUser()) return undefined;
      await this.localDb.set(STORE, keys.MOB_TOKEN, token);
      if (!silent && token.refresh_token && !this.session.owner()) {
        this.toaster.enabled({ content: 'specific.aubrane.mob.toaster.login' });
      }
      return token;
    } catch {
      // Reached when storage or the network fails, when the answer is not JSON, or when the
      // edition has no second provider.
      this.tellFailure();
      return undefined;
    } finally {
      // Runs after the early returns too, so the loading state cannot stay on.
      this.loadingToken.next(false);
    }
  };

  /** Returns the tokens, renewed if needed. Rejects if nobody is signed in at the second provider. */
  async getPair(): Promise<MobTokenPair> {
    const stored = await this.readToken();
    // A token that is still valid is returned without a request. If the renewal fails, `getToken`
    // gives undefined and the next line rejects, as it does when nothing is stored.
    const token = stored && isPast(stored.expirationDate) ? await this.getToken() : stored;
    if (!token) throw new Error('Nobody is signed in at the second provider');
    return { access_token: token.access_token, refresh_token: token.refresh_token };
  }

  async logout(): Promise<void> {
    // May renew the tokens first, so that the refresh token sent is a current one. Rejects if
    // there are none, and then nothing is posted or removed.
    const { refresh_token = '' } = await this.getPair();
    try {
      await this.post('logout', { refresh_token, client_id: this.getSettings().client_id, client_secret: '' });
    } catch (error) {
      // A failed request is only logged, so that the tokens still leave this device.
      console.error(error);
    }
    await this.localDb.remove(STORE, keys.MOB_TOKEN);
  }

  getSettings() {
    const { mobConfig } = this.env.getEnv();
    if (!mobConfig) throw new Error('This edition has no second provider');
    // The path is appended directly, so `url_website` has to end with a slash.
    return { ...mobConfig, redirectUri: `${mobConfig.url_website}mon-profil/` };
  }

  getSignInAddress(): string {
    const { url_keycloak, client_id, redirectUri } = this.getSettings();
    // `offline_access` asks for a refresh token that outlasts the provider's session. The redirect
    // address must equal the one sent later with the code, which is why both come from
    // `getSettings`.
    const query = new URLSearchParams({ response_type: 'code', scope: 'offline_access', client_id, redirect_uri: redirectUri });
    return `${url_keycloak}${REALM}/auth?${query}`;
  }

  /** Returns the code from the address at which a sign-in ends. Other pages may have a parameter of the same name. */
  readCode(url: string): string | null {
    return url.startsWith(this.getSettings().redirectUri) ? new URL(url).searchParams.get('code') : null;
  }

  private readToken(): Promise<KeycloakToken | null> {
    return this.localDb.get<KeycloakToken>(STORE, keys.MOB_TOKEN);
  }

  private getGrant(code?: string, refresh_token?: string): Record<string, string> {
    const { client_id, redirectUri: redirect_uri } = this.getSettings();
    const client = { client_id, client_secret: '', scope: 'offline_access' };
    // The order matters: a new code wins over a stored refresh token, and the client's own grant
    // is used only when there is neither.
    if (code) return { grant_type: 'authorization_code', ...client, code, redirect_uri };
    if (refresh_token) return { grant_type: 'refresh_token', ...client, refresh_token };
    return { grant_type: 'client_credentials', ...client };
  }

  private async post(path: string, fields: Record<string, string>): Promise<Partial<KeycloakToken>> {
    const url = `${this.getSettings().url_keycloak}${REALM}/${path}`;
    const answer = await fetch(url, {
      method: 'POST',
      headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
      body: new URLSearchParams(fields),
    });
    // Status 204 has no body, and parsing it would reject. Other answers are parsed whatever their
    // status, so that the caller can read the `error` field.
    return answer.status === 204 ? {} : ((await answer.json()) as Partial<KeycloakToken>);
  }

  private tellFailure(reason?: unknown): void {
    const content = reason === 'unauthorized_client' ? 'errors.errorKeycloakClient' : 'specific.aubrane.mob.error';
    this.toaster.enabled({ content });
  }
}

/**
 * A lifetime of 0 means that the refresh token does not expire, so its date is ignored. With 1800,
 * or with no lifetime given, the date decides.
 */
const canBeRenewed = ({ refresh_expires_in, expirationRefreshDate }: KeycloakToken) =>
  Number(refresh_expires_in) === 0 || !isPast(expirationRefreshDate);
