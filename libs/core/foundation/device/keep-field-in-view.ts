/**
 * Scrolls the focused field back into view when the keyboard makes the page smaller. An iframe counts as a field, because the
 * card provider's fields are iframes.
 */
export function keepFieldInView(): void {
  addEventListener('resize', () => {
    const field = document.activeElement;
    if (field?.matches('input, textarea, iframe')) field.scrollIntoView({ block: 'nearest' });
  });
}
