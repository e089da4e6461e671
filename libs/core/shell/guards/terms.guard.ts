import { inject, Service } from '@angular/core';
import { Router, type UrlTree } from '@angular/router';
import { inTime } from '@core/foundation/connectivity/in-time';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import { AuthService } from '@core/identity/token/auth.service';
import type { StoredTerms } from '@core/shell/onboarding/stored-terms';

const { name: STORE, keys } = StorageKeys.DEFAULT;
const WAIT_MS = 3000;

/** A visitor accepts the terms before anything else. */
@Service()
export class TermsGuard {
  private readonly localDb = inject(LocalDbService);
  private readonly auth = inject(AuthService);
  private readonly router = inject(Router);

  async canActivate(): Promise<true | UrlTree> {
    console.log('[Terms GUARD]: canActivate');
    if (await this.isSignedIn()) return true;
    const terms = await this.localDb.get<StoredTerms>(STORE, keys.TERMS);
    const isAccepted = !!terms?.appTerms && !Object.values(terms.appTerms).includes(false);
    return isAccepted || this.router.parseUrl('/chatbot');
  }

  /** The token may end a session that is over; without a connection, what is stored counts. No page waits for a visitor's token. */
  private async isSignedIn(): Promise<boolean> {
    if (!(await this.auth.hasSession())) return false;
    await inTime(this.auth.getToken(), WAIT_MS).catch((error: unknown) => console.error(error));
    return this.auth.hasSession();
  }
}
