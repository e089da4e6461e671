import { inject, Service } from '@angular/core';
import { Router, type UrlTree } from '@angular/router';
import { SignInFirstService } from '@core/identity/login-requirement/sign-in-first.service';

/** Asks visitors to sign in before they enter the account's pages. */
@Service()
export class AuthGuard {
  private readonly signInFirst = inject(SignInFirstService);
  private readonly router = inject(Router);

  async canActivateChild(): Promise<boolean | UrlTree> {
    console.log('[Auth GUARD]: canActivateChild');
    if (await this.signInFirst.ask()) return true;
    // A refused visitor stays on the open page. If a link has opened the app, there is none, or only the onboarding: then the
    // home page opens.
    return ['/', '/chatbot'].includes(this.router.url) ? this.router.parseUrl('/home') : false;
  }
}
