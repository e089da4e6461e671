import { inject, Service } from '@angular/core';
import { AuthService } from '@core/identity/token/auth.service';
import type { FormattedToken } from '@core/foundation/passenger/keycloak-token';
import { UserService } from '@core/identity/user/user.service';
import { CheckVersionGuard } from './check-version.guard';

/** On a slow line the page comes first, and the passenger's record when it is there. */
const WAIT_MS = 3000;

/** Asks a signed-in passenger for a confirmed e-mail address, then loads the record anew. */
@Service()
export class MailVerifiedGuard {
  private readonly auth = inject(AuthService);
  private readonly users = inject(UserService);
  private readonly version = inject(CheckVersionGuard);
  /** Entries that follow each other at once share it, or new terms would be asked for twice. */
  private loading?: Promise<void>;

  canActivate(): Promise<boolean> {
    console.log('[Mail Verified GUARD]: canActivate');
    return Promise.race([this.check(), new Promise<true>((resolve) => setTimeout(() => resolve(true), WAIT_MS))]);
  }

  private async check(): Promise<boolean> {
    if (!(await this.auth.hasSession())) return true;
    const token = await this.auth.getToken().catch(() => null); // without a connection, pages show what is stored
    if (!token?.refresh_token || !this.isReadable(token)) return true;
    // By the same token: the next one may not be had.
    if (!(await this.auth.checkIfUserHaveEmailVerified(token))) return false;
    this.loading ??= this.loadUser().finally(() => (this.loading = undefined));
    await this.loading;
    return true;
  }

  /** Whoever holds a spoilt token still sees the timetables, and can sign in anew. */
  private isReadable(token: FormattedToken): boolean {
    try {
      return !!this.auth.decodeToken(token);
    } catch (error) {
      console.error(error);
      return false;
    }
  }

  private async loadUser(): Promise<void> {
    try {
      await this.users.getUser();
      // Nothing opens over the page of a mandatory update.
      if (await this.version.isAllowed) await this.users.checkAgreementsAndDebts();
    } catch (error) {
      console.error(error);
    }
  }
}
