import { linkedSignal, type Signal } from '@angular/core';

/** True from the first time on: what is loaded then stays while the page is left. */
export const wasShown = (isShown: () => unknown): Signal<boolean> =>
  linkedSignal<boolean, boolean>({ source: () => !!isShown(), computation: (isNow, before) => isNow || !!before?.value });
