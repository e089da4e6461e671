/** Ionic's overlays that cover a page: sheets, and the choices of a field. */
const OVERLAYS = ['ionModal', 'ionActionSheet'];

/**
 * Makes everything below the top sheet unreachable (`inert`), except toasts. Ionic hides only the page from screen readers: with
 * one, passengers could still press the tabs, and change the page under an open sheet.
 */
export function holdBehind(): void {
  const open: (EventTarget | null)[] = [];
  const hold = (): void => {
    for (const part of document.querySelectorAll<HTMLElement>('app-footer, ion-modal')) {
      part.inert = open.length > 0 && part !== open.at(-1);
    }
  };
  for (const overlay of OVERLAYS) {
    // At this event Ionic has already noted which element had the focus. Earlier, `inert` would remove the focus first.
    document.addEventListener(`${overlay}WillPresent`, ({ target }) => {
      open.push(target);
      hold();
    });
    // Ionic makes a sheet reachable once it is open, even if the next one is already opening above it.
    document.addEventListener(`${overlay}DidPresent`, () => setTimeout(hold));
    document.addEventListener(`${overlay}WillDismiss`, ({ target }) => {
      open.splice(open.indexOf(target), 1);
      hold();
    });
  }
}
