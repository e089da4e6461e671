import { Service } from '@angular/core';

const HOME = '/home';

/** Remembers the page of somebody who first has terms to accept, to sign in, or to confirm an e-mail address. */
@Service()
export class RoutingHelperService {
  navigationRoute: string | null = null;

  setNavigationRoute(url: string): string {
    this.navigationRoute = url;
    return url;
  }

  /**
   * For a guard that sends somebody elsewhere first. "/home" isn't remembered, since the app leads there by itself too, as when
   * the line returns: the passenger hasn't asked for it.
   */
  postpone(url: string): void {
    if (url !== HOME) this.setNavigationRoute(url);
  }

  /** The way on, once. */
  takeNavigationRoute(): string {
    const route = this.navigationRoute ?? HOME;
    this.resetNavigationRoute();
    return route;
  }

  resetNavigationRoute(): void {
    this.navigationRoute = null;
  }
}
