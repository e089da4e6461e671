/** What was pressed has gone, or stands on another page. Tabs, toasts and open sheets keep the focus. */
export function hasLostFocus(page: Element): boolean {
  const active = document.activeElement;
  if (active === document.body) return !document.querySelector('.show-modal');
  return !!active?.closest('ion-router-outlet') && !page.contains(active);
}

/** That of the slide in view, where there are several. */
export const findTitle = (part: Element): HTMLElement | null =>
  part.querySelector<HTMLElement>('h1:not([inert] *)') ?? part.querySelector<HTMLElement>('h2:not([inert] *)');

/** A screen reader reads the title of a page, or of a step in a sheet, aloud, and goes on from there. */
export function focusTitle(part: Element): void {
  const title = findTitle(part);
  if (!title) return;
  title.tabIndex = -1;
  title.style.outline = 'none'; // nothing can be done with it
  title.focus({ preventScroll: true });
}
