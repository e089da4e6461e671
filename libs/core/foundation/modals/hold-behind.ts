/** What the kit lays over a page: sheets, and the choices of a field. */
const OVERLAYS = ['ionModal', 'ionActionSheet'];

/**
 * Only what lies on top can be reached. The kit itself hides just the page from screen readers: they could still press the tabs,
 * and the page changed under the open cart. Toasts stay within reach.
 */
export function holdBehind(): void {
  const open: (EventTarget | null)[] = [];
  const hold = (): void => {
    for (const part of document.querySelectorAll<HTMLElement>('app-footer, ion-modal')) {
      part.inert = open.length > 0 && part !== open.at(-1);
    }
  };
  for (const overlay of OVERLAYS) {
    // The kit has noted by now where the focus was. It leads it back once the overlay is gone, perhaps to a tab.
    document.addEventListener(`${overlay}WillPresent`, ({ target }) => {
      open.push(target);
      hold();
    });
    // One that has risen is set free by the kit, also when the next one is on its way above it already.
    document.addEventListener(`${overlay}DidPresent`, () => setTimeout(hold));
    document.addEventListener(`${overlay}WillDismiss`, ({ target }) => {
      open.splice(open.indexOf(target), 1);
      hold();
    });
  }
}
