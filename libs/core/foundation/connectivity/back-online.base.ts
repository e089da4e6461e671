import { DOCUMENT, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { fromEvent } from 'rxjs';

/**
 * Calls `ask` as soon as the phone has a connection again: what got lost in a tunnel needn't wait for the next tick of the clock.
 */
export function whenBackOnline(ask: () => void): void {
  const view = inject(DOCUMENT).defaultView;
  if (view) fromEvent(view, 'online').pipe(takeUntilDestroyed()).subscribe(ask);
}
