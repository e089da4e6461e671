import { Service } from '@angular/core';

const HOME = '/home';

/** Remembers the page that the passenger wanted, while they first accept terms, sign in or confirm an e-mail address. */
@Service()
export class RoutingHelperService {
  navigationRoute: string | null = null;

  setNavigationRoute(url: string): string {
    this.navigationRoute = url;
    return url;
  }

  /**
   * Called by guards that open another page first. "/home" isn't remembered: the app also opens it by itself, for instance when
   * the connection returns, so the passenger may not have asked for it.
   */
  postpone(url: string): void {
    if (url !== HOME) this.setNavigationRoute(url);
  }

  /** Returns the remembered page and forgets it. Without one, the home page. */
  takeNavigationRoute(): string {
    const route = this.navigationRoute ?? HOME;
    this.resetNavigationRoute();
    return route;
  }

  resetNavigationRoute(): void {
    this.navigationRoute = null;
  }
}
