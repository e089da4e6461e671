import { inject, Service } from '@angular/core';
import { SignInFirstService } from '../../identity/login-requirement/sign-in-first.service';

/** Keeps the account's pages for whoever is signed in; a visitor can sign in on the way. */
@Service()
export class AuthGuard {
  private readonly signInFirst = inject(SignInFirstService);

  canActivateChild(): Promise<boolean> {
    console.log('[Auth GUARD]: canActivateChild');
    return this.signInFirst.ask();
  }
}
