import { inject, Service } from '@angular/core';
import { Router, type UrlTree } from '@angular/router';
import { TermsGuard } from './terms.guard';

/** Opens the onboarding only for people who need it: a link there would reset the terms that somebody has accepted. */
@Service()
export class NewcomerGuard {
  private readonly terms = inject(TermsGuard);
  private readonly router = inject(Router);

  async canActivate(): Promise<true | UrlTree> {
    return !(await this.terms.isSatisfied()) || this.router.parseUrl('/home');
  }
}
