import { NavigationCancel, NavigationCancellationCode, NavigationEnd, NavigationError, type Router } from '@angular/router';

/** Opens the home page if the first address leads nowhere. Later, such an address leaves the shown page as it is. */
export function openHomeWhenNothingShows(router: Router): void {
  const events = router.events.subscribe((event) => {
    const isRefused = event instanceof NavigationCancel && event.code === NavigationCancellationCode.GuardRejected;
    if (event instanceof NavigationEnd) events.unsubscribe();
    else if ((event instanceof NavigationError || isRefused) && event.url !== '/home')
      void router.navigateByUrl('/home', { replaceUrl: true });
  });
}
