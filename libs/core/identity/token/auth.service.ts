import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { jwtDecode } from 'jwt-decode';
import { AnalyticsEvents } from '@core/foundation/analytics/analytics-events';
import type { AnalyticsEvent } from '@core/foundation/analytics/analytics-provider';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { DeviceService } from '@core/foundation/device/device.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { RoutingHelperService } from '@core/identity/login-requirement/routing-helper.service';
import { mailVerifLink } from '@core/identity/mail-verification/mail-verif-link';
import { BiometricService } from '@core/identity/sign-in/biometric.service';
import type { CredentialsTab } from '@core/identity/sign-in/credentials-tab';
import { CREDENTIALS } from '@core/identity/sign-in/credentials.sheet';
import { KeycloakClient, RefusedError } from './keycloak-client';
import type { FormattedToken, KeycloakToken, TokenClaims } from '@core/foundation/passenger/keycloak-token';
import { formatToken, isPast } from '@core/foundation/passenger/token-dates';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';

type LogoutAction = () => unknown;

/** Owns the token that every request carries: a visitor's, or the user's own once signed in. */
@Service()
export class AuthService {
  private readonly tokens = inject(TokenStoreService);
  private readonly env = inject(EnvService);
  private readonly device = inject(DeviceService);
  private readonly config = inject(ConfigService);
  private readonly analytics = inject(AnalyticsService);
  private readonly biometrics = inject(BiometricService);
  private readonly modals = inject(ModalService);
  private readonly pages = inject(PagesService);
  private readonly router = inject(Router);
  private readonly ways = inject(RoutingHelperService);

  private client?: KeycloakClient;
  private readonly logoutActions: LogoutAction[] = [];
  /** Requests that need a new token at the same time share one grant; so do sign-outs. */
  private readonly running = new Map<string, Promise<KeycloakToken | false>>();
  private attempts = 0;
  private credentials?: Promise<boolean | undefined>;

  /** Called again after each choice of an environment. Until the first call, every grant yields false. */
  async initKeycloak(): Promise<void> {
    const { clientId, url, credentials } = this.env.getEnv().keycloakConfig;
    this.client = new KeycloakClient({
      clientId,
      clientSecret: credentials.secret,
      url,
      deviceId: await this.device.createDeviceId(),
    });
  }

  /** Whether somebody is signed in on this device. Needs no request. */
  async hasSession(): Promise<boolean> {
    return !!(await this.tokens.read())?.refresh_token;
  }

  async getToken(): Promise<FormattedToken> {
    const stored = await this.tokens.read();
    if (stored && !isPast(stored.expirationDate)) return formatToken(stored);
    if (!stored?.refresh_token) return formatToken(await this.getAnonymousToken());
    if (isPast(stored.expirationRefreshDate)) return formatToken(await this.endSession(stored));
    return formatToken(await this.refreshToken(stored.refresh_token));
  }

  async getAnonymousToken(): Promise<KeycloakToken | false> {
    const former = await this.tokens.read();
    return this.share('visitor', former, () => this.renew(former, (client) => client.getAnonymousToken()));
  }

  /** Renews a token. Fields that the answer lacks keep their former value. */
  async refreshToken(refreshToken: string): Promise<KeycloakToken | false> {
    const former = await this.tokens.read();
    const refresh = async (client: KeycloakClient) => ({ ...former, ...(await client.refreshToken(refreshToken)) });
    return this.share('refresh', former, () => this.renew(former, refresh));
  }

  /**
   * Gets a new token for the signed-in passenger. A new token has the server's latest data about them, for instance that their
   * address is confirmed. If their account was deleted, this signs them out. Rejects without an answer.
   */
  async renewToken(): Promise<void> {
    const isSameUser = this.tokens.followSession();
    const { refresh_token } = await this.getToken();
    const renewed = refresh_token && (await this.refreshToken(refresh_token));
    if (!renewed && isSameUser()) throw new Error('There is no new token');
  }

  /** Called when the gateway has refused this token. The next request gets a new one. */
  readonly expireToken = (accessToken: string): Promise<void> => this.tokens.expire(accessToken);

  /**
   * Returns false if the server refuses address or password, and null if the outcome is unknown. Only the latest attempt counts:
   * a late answer to an earlier one changes nothing. `isByFinger` means that the phone has stored this sign-in already.
   */
  async login(username: string, password: string, isByFinger = false): Promise<boolean | null> {
    const attempt = ++this.attempts;
    const isLast = () => attempt === this.attempts;
    try {
      const answer = await this.getClient().getUserToken(username, password);
      // The former passenger is still signed in on this device. Their data is removed before the new one's is stored.
      if (isLast() && this.tokens.isOfAnother(answer)) await this.clear();
      if (!isLast()) return null;
      await this.tokens.replace(answer);
      if (!isByFinger && this.config.getConfig('global.biometric')) void this.biometrics.setCredentials(username, password);
      this.report(AnalyticsEvents.ACCOUNT.LOGIN, answer);
      return true;
    } catch (error) {
      console.error(error);
      return isRefusal(error) ? false : null;
    }
  }

  /** Rejects when the server can't be reached; the passenger then stays signed in. */
  async logout(): Promise<KeycloakToken | false> {
    return this.endSession(await this.tokens.read());
  }

  /**
   * Signs out the session of this record. The caller passes the record, since another request may end the session meanwhile, and
   * then there would be none to read.
   */
  private endSession(former: KeycloakToken | null): Promise<KeycloakToken | false> {
    return this.share('logout', former, async () => {
      const isSameUser = this.tokens.followSession();
      await this.signOutAtServer(former);
      // Another passenger has signed in meanwhile, and stays signed in.
      if (!isSameUser()) return this.getRecordOfNow();
      const visitor = await this.resetAll();
      this.report(AnalyticsEvents.ACCOUNT.LOGOUT, former);
      return visitor;
    });
  }

  /** Signs out on this device only, without a request. */
  async resetAll(): Promise<KeycloakToken | false> {
    await this.clear();
    // One of the logout actions may have fetched a token already, or the next passenger may be signed in.
    return this.getRecordOfNow();
  }

  /**
   * Opens the sign-in window. Returns true after a sign-in, false if the window was closed by its button, and undefined if it was
   * swiped away. Calls while it is open get the same answer. The next window may be for another passenger: sign-ins sent from an
   * earlier window no longer count.
   */
  openCredentials(activeTab: CredentialsTab = 'login'): Promise<boolean | undefined> {
    if (this.credentials) return this.credentials;
    this.attempts++;
    // A passenger who has an e-mail address to confirm first is led back here afterwards.
    this.ways.setNavigationRoute(this.router.currentNavigation()?.finalUrl?.toString() ?? this.router.url);
    this.credentials = this.modals.ask(CREDENTIALS, { activeTab }).finally(() => (this.credentials = undefined));
    return this.credentials;
  }

  /**
   * Whether the passenger's e-mail address is confirmed. If it isn't, the page opens on which they type the code from the mail.
   */
  async checkIfUserHaveEmailVerified(token?: FormattedToken): Promise<boolean> {
    try {
      const { email, email_verified } = this.decodeToken(token ?? (await this.getToken()));
      if (email_verified === true) return true;
      await this.modals.closeAll();
      await this.pages.open(mailVerifLink, { email });
    } catch (error) {
      console.error(error);
    }
    return false;
  }

  /**
   * Adds something to do at each sign-out, whatever has caused it. For what outside services know of the passenger (analytics,
   * push messages, barcodes), and for state that other code follows. Stored records need none: `storage-keys.ts` says which ones
   * go with the session.
   */
  addLogoutAction(action: LogoutAction): void {
    this.logoutActions.push(action);
  }

  /** Kept for future editions; none uses it. */
  readonly formatToken = formatToken;

  /** Reads the claims without checking the signature. The token may begin with its type, such as "Bearer". */
  decodeToken(token: { access_token: string }): TokenClaims {
    return jwtDecode<TokenClaims>(token.access_token);
  }

  readonly followWriter = (): (() => boolean) => this.tokens.followWriter();

  private async clear(): Promise<void> {
    await this.tokens.remove();
    void this.modals.closeAllBut(CREDENTIALS);
    const ended = await Promise.allSettled(this.logoutActions.map(async (action) => action()));
    for (const action of ended) if (action.status === 'rejected') console.error(action.reason);
  }

  private report(event: AnalyticsEvent, token: KeycloakToken | null): void {
    try {
      void this.analytics.sendEvent(event, { user_id: token && this.decodeToken(token).sub });
    } catch (error) {
      console.error(error);
    }
  }

  private async signOutAtServer(former: KeycloakToken | null): Promise<void> {
    if (!former) throw new Error('Failed to logout: there is no session');
    // A visitor has no session at the server. The app may still show a passenger whose token was lost.
    if (!former.refresh_token) return;
    try {
      await this.getClient().logout(former.refresh_token);
    } catch (error) {
      // The server no longer knows the session, so it is over already.
      if (!(error instanceof RefusedError)) throw error;
    }
  }

  private async renew(
    former: KeycloakToken | null,
    grant: (client: KeycloakClient) => Promise<KeycloakToken>,
  ): Promise<KeycloakToken | false> {
    try {
      const stored = await this.tokens.replaceIfStill(former, await grant(this.getClient()));
      // If somebody signed in or out meanwhile, the request takes the token that is stored now.
      return stored ?? this.getRecordOfNow();
    } catch (error) {
      // Another tab has used the same refresh token first, or somebody signed in while the visitor's grant failed.
      if ((await this.tokens.read())?.access_token !== former?.access_token) return this.getRecordOfNow();
      // The server has ended the session, for instance because of a new password.
      if (former?.refresh_token && isRefusal(error)) return this.endSession(former);
      // Callers go on with an empty token; the gateway decides what a visitor may do.
      return false;
    }
  }

  private async getRecordOfNow(): Promise<KeycloakToken | false> {
    return (await this.tokens.read()) ?? this.getAnonymousToken();
  }

  private share(
    kind: string,
    former: KeycloakToken | null,
    run: () => Promise<KeycloakToken | false>,
  ): Promise<KeycloakToken | false> {
    const key = `${kind} ${former?.access_token ?? ''}`;
    const running = this.running.get(key) ?? run().finally(() => this.running.delete(key));
    this.running.set(key, running);
    return running;
  }

  private getClient(): KeycloakClient {
    if (!this.client) throw new Error('The identity server is not chosen yet');
    return this.client;
  }
}

/**
 * Whether the server refuses the passenger. Other errors, such as an outage or a wrong secret of the app, say nothing about them.
 */
const isRefusal = (error: unknown): boolean => error instanceof RefusedError && error.reason === 'invalid_grant';
