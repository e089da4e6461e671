import { Service } from '@angular/core';

/** Remembers where a passenger was sent to sign in from, for the way back after the e-mail address is confirmed. */
@Service()
export class RoutingHelperService {
  navigationRoute: string | null = null;

  setNavigationRoute(url: string): string {
    this.navigationRoute = url;
    return url;
  }

  resetNavigationRoute(): void {
    this.navigationRoute = null;
  }
}
