import { inject, Service } from '@angular/core';
import { Router, type UrlTree } from '@angular/router';
import { SignInFirstService } from '@core/identity/login-requirement/sign-in-first.service';

/** Keeps the account's pages for signed-in passengers; a visitor can sign in on the way. */
@Service()
export class AuthGuard {
  private readonly signInFirst = inject(SignInFirstService);
  private readonly router = inject(Router);

  async canActivateChild(): Promise<boolean | UrlTree> {
    console.log('[Auth GUARD]: canActivateChild');
    if (await this.signInFirst.ask()) return true;
    // The page that was open stays. A link that opened the app has left none, or only the first conversation.
    return ['/', '/chatbot'].includes(this.router.url) ? this.router.parseUrl('/home') : false;
  }
}
