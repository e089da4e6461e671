/*
 * Lets a route open if somebody is signed in or if the stored answers accept all terms; otherwise
 * it remembers the requested URL and redirects to the chatbot. The decision itself lies in
 * isSatisfied, which NewcomerGuard calls too and turns round, so a change there affects both
 * entrances.
 */
import { inject, Service } from '@angular/core';
import { Router, type ActivatedRouteSnapshot, type RouterStateSnapshot, type UrlTree } from '@angular/router';
import { inTime } from '@core/foundation/connectivity/in-time';
import { isPast } from '@core/foundation/passenger/token-dates';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import { RoutingHelperService } from '@core/identity/login-requirement/routing-helper.service';
import { AuthService } from '@core/identity/token/auth.service';
import type { StoredTerms } from '@core/shell/onboarding/stored-terms';

const { name: STORE, keys } = StorageKeys.DEFAULT;
const WAIT_MS = 3000;

/** Makes visitors accept the terms before anything else. */
@Service()
export class TermsGuard {
  private readonly localDb = inject(LocalDbService);
  private readonly auth = inject(AuthService);
  private readonly tokens = inject(TokenStoreService);
  private readonly router = inject(Router);
  private readonly ways = inject(RoutingHelperService);

  async canActivate(_route: ActivatedRouteSnapshot, { url }: RouterStateSnapshot): Promise<true | UrlTree> {
    console.log('[Terms GUARD]: canActivate');
    if (await this.isSatisfied()) return true;
    this.ways.postpone(url);
    return this.router.parseUrl('/chatbot');
  }

  async isSatisfied(): Promise<boolean> {
    // Both lookups start together, so storage adds no delay to a wait for the identity server.
    const [isSignedIn, terms] = await Promise.all([this.isSignedIn(), this.localDb.get<StoredTerms>(STORE, keys.TERMS)]);
    if (isSignedIn) return true;
    // A single refusal fails: { CGU: true, RGPD: false } contains false. No record, or one without
    // appTerms, fails as well.
    return !!terms?.appTerms && !Object.values(terms.appTerms).includes(false);
  }

  /** Whether somebody is signed in. Waits for the identity server only if the stored session has expired by the phone's clock. */
  private async isSignedIn(): Promise<boolean> {
    const stored = this.tokens.latest;
    if (!stored?.refresh_token) return false;
    if (!isPast(stored.expirationRefreshDate)) return true;
    // The token isn't used here. A failure or the time limit is only logged, because hasSession
    // decides afterwards from what is left of the session.
    await inTime(this.auth.getToken(), WAIT_MS).catch((error: unknown) => console.error(error));
    return this.auth.hasSession();
  }
}
