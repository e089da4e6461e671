import { DOCUMENT, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { fromEvent } from 'rxjs';

/** For what got lost in a tunnel: nobody waits for the next turn of the clock once the phone has a connection again. */
export function whenBackOnline(ask: () => void): void {
  const view = inject(DOCUMENT).defaultView;
  if (view) fromEvent(view, 'online').pipe(takeUntilDestroyed()).subscribe(ask);
}
