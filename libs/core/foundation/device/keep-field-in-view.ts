/** Scrolls the field in use back into view when a keyboard makes the page lower. The card provider's fields are frames. */
export function keepFieldInView(): void {
  addEventListener('resize', () => {
    const field = document.activeElement;
    if (field?.matches('input, textarea, iframe')) field.scrollIntoView({ block: 'nearest' });
  });
}
