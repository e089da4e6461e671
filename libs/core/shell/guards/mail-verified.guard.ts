import { inject, Service } from '@angular/core';
import { Router, type ActivatedRouteSnapshot, type RouterStateSnapshot } from '@angular/router';
import { inTime } from '@core/foundation/connectivity/in-time';
import { afterNextPage } from '@core/foundation/device/after-next-page.base';
import type { FormattedToken } from '@core/foundation/passenger/keycloak-token';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { RoutingHelperService } from '@core/identity/login-requirement/routing-helper.service';
import { AuthService } from '@core/identity/token/auth.service';
import { UserService } from '@core/identity/user/user.service';
import { CheckVersionGuard } from './check-version.guard';

/** Time limit for the identity server: one that never answers must not keep anybody out. */
const WAIT_MS = 3000;

/**
 * Asks a signed-in passenger to confirm their e-mail address. With a confirmed one they enter at once, and their record is loaded
 * after the page.
 */
@Service()
export class MailVerifiedGuard {
  private readonly auth = inject(AuthService);
  private readonly tokens = inject(TokenStoreService);
  private readonly owner = this.tokens.owner;
  private readonly users = inject(UserService);
  private readonly version = inject(CheckVersionGuard);
  private readonly router = inject(Router);
  private readonly ways = inject(RoutingHelperService);
  /** The running load of the passenger's record, shared by quick navigations: otherwise new terms would be asked for twice. */
  private loading?: Promise<void>;

  async canActivate(_route: ActivatedRouteSnapshot, { url }: RouterStateSnapshot): Promise<boolean> {
    console.log('[Mail Verified GUARD]: canActivate');
    const isAllowed = !!this.owner() || (await inTime(this.check(), WAIT_MS).catch(() => true));
    if (!isAllowed) this.ways.postpone(url);
    if (this.owner()) this.loading ??= this.loadUser().finally(() => (this.loading = undefined));
    return isAllowed;
  }

  /**
   * Returns whether the passenger may enter. If the stored token holds no confirmed address, the identity server is asked: the
   * address may have been confirmed on another device.
   */
  private async check(): Promise<boolean> {
    if (!this.tokens.latest?.refresh_token) return true;
    const token = await this.auth.getToken(); // if this rejects, the passenger enters and sees stored data
    if (!token.refresh_token || !this.isReadable(token)) return true;
    // Hands over this token: without a connection, there may be no other.
    return this.auth.checkIfUserHaveEmailVerified(token);
  }

  /** False for a damaged token. Its owner can still read the timetables, and sign in again. */
  private isReadable(token: FormattedToken): boolean {
    try {
      return !!this.auth.decodeToken(token);
    } catch (error) {
      console.error(error);
      return false;
    }
  }

  private async loadUser(): Promise<void> {
    const isHere = this.tokens.followSession();
    const load = this.users.current() ? this.users.getUser : this.users.getReady;
    try {
      await afterNextPage(this.router);
      await load();
      // No sheet may open over the page of a mandatory update.
      const isAllowed = await this.version.isAllowed;
      // After a sign-out in the meantime, all terms would count as unanswered, and the visitor would be asked for each.
      if (isAllowed && isHere()) await this.users.checkAgreementsAndDebts();
    } catch (error) {
      console.warn(error); // pages that need the record load it again, and show if that fails
    }
  }
}
