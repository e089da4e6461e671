import { inject, Service } from '@angular/core';
import { AuthService } from '../../identity/token/auth.service';
import { UserService } from '../../identity/user/user.service';

/** On a slow line the page comes first, and the passenger's record when it is there. */
const WAIT_MS = 3000;

/** Asks a signed-in passenger for a confirmed e-mail address, then loads the record anew. */
@Service()
export class MailVerifiedGuard {
  private readonly auth = inject(AuthService);
  private readonly users = inject(UserService);
  /** Entries that follow each other at once share it, or new terms would be asked for twice. */
  private loading?: Promise<void>;

  async canActivate(): Promise<boolean> {
    console.log('[Mail Verified GUARD]: canActivate');
    if (!(await this.auth.hasSession())) return true;
    const token = await this.auth.getToken().catch(() => null); // without a connection, pages show what is stored
    if (!token?.refresh_token) return true;
    // By the same token: the next one may not be had.
    if (!(await this.auth.checkIfUserHaveEmailVerified(token))) return false;
    this.loading ??= this.loadUser().finally(() => (this.loading = undefined));
    await Promise.race([this.loading, new Promise((resolve) => setTimeout(resolve, WAIT_MS))]);
    return true;
  }

  private async loadUser(): Promise<void> {
    try {
      await this.users.getUser();
      await this.users.checkAgreementsAndDebts();
    } catch (error) {
      console.error(error);
    }
  }
}
