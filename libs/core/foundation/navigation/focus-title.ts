/** What was pressed has gone, or stands on another page. Tabs, toasts and open sheets keep the focus. */
export function hasLostFocus(page: Element): boolean {
  const active = document.activeElement;
  if (active === document.body) return !document.querySelector('.show-modal');
  return !!active?.closest('ion-router-outlet') && !page.contains(active);
}

/** A screen reader reads the page's title aloud, and goes on from there. */
export function focusTitle(page: Element | null): void {
  const title = page?.querySelector('h1');
  if (!title) return;
  title.tabIndex = -1;
  title.style.outline = 'none'; // nothing can be done with it
  title.focus({ preventScroll: true });
}
