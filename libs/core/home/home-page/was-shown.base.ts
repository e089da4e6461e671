import { linkedSignal, type Signal } from '@angular/core';

/** Becomes true with `isShown` and stays true, so that loaded data is kept while the page is left. */
export const wasShown = (isShown: () => unknown): Signal<boolean> =>
  linkedSignal<boolean, boolean>({ source: () => !!isShown(), computation: (isNow, before) => isNow || !!before?.value });
