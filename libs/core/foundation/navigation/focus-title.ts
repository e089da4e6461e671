/**
 * Whether a sheet lies above this page or sheet. Also true while it opens: Ionic then gives it the focus, and a screen reader
 * reads its name aloud, unless something else takes the focus meanwhile.
 */
export function isBelowSheet(part: Element): boolean {
  const top = [...document.querySelectorAll('ion-modal:not(.overlay-hidden)')].at(-1);
  return !!top && !top.contains(part);
}

/**
 * Whether the focus has to move to this page, because no element has it, or an element of another page. False while a tab, a
 * toast or an open sheet has the focus.
 */
export function hasLostFocus(page: Element): boolean {
  const active = document.activeElement;
  if (active === document.body) return !isBelowSheet(page);
  return !!active?.closest('ion-router-outlet') && !page.contains(active);
}

/** Finds the title of a page or sheet. If several slides have a title, finds the one of the slide in view. */
export const findTitle = (part: Element): HTMLElement | null =>
  part.querySelector<HTMLElement>('h1:not([inert] *)') ?? part.querySelector<HTMLElement>('h2:not([inert] *)');

/**
 * Puts the focus on the title of a page, or of a step in a sheet. A screen reader reads the title aloud and continues from there.
 */
export function focusTitle(part: Element): void {
  const title = findTitle(part);
  if (!title) return;
  title.tabIndex = -1;
  title.style.outline = 'none'; // an outline would make the title look like a button
  title.focus({ preventScroll: true });
}
