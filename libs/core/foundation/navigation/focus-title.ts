/**
 * Whether the page has to take the focus: it is nowhere, or on another page. False while a tab, a toast or an open sheet has it.
 */
export function hasLostFocus(page: Element): boolean {
  const active = document.activeElement;
  if (active === document.body) return !document.querySelector('.show-modal');
  return !!active?.closest('ion-router-outlet') && !page.contains(active);
}

/** The title of a page or sheet. Where several slides have one, that of the slide in view. */
export const findTitle = (part: Element): HTMLElement | null =>
  part.querySelector<HTMLElement>('h1:not([inert] *)') ?? part.querySelector<HTMLElement>('h2:not([inert] *)');

/** Puts the focus on the title of a page, or of a step in a sheet. A screen reader reads it aloud and goes on from there. */
export function focusTitle(part: Element): void {
  const title = findTitle(part);
  if (!title) return;
  title.tabIndex = -1;
  title.style.outline = 'none'; // a frame would make the title look like a button
  title.focus({ preventScroll: true });
}
