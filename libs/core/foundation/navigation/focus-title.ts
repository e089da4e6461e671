/** A screen reader reads the page's title aloud, and goes on from there. */
export function focusTitle(page: ParentNode | null): void {
  const title = page?.querySelector('h1');
  if (!title) return;
  title.tabIndex = -1;
  title.style.outline = 'none'; // nothing can be done with it
  title.focus({ preventScroll: true });
}
