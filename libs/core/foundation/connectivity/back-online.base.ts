import { DOCUMENT, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { fromEvent } from 'rxjs';

/**
 * Calls `ask` whenever the phone has a connection again, for questions whose answer may have got lost without one. What `loaded`
 * has asked for needs no such call: it asks again by itself.
 */
export function whenBackOnline(ask: () => void): void {
  const view = inject(DOCUMENT).defaultView;
  if (view) fromEvent(view, 'online').pipe(takeUntilDestroyed()).subscribe(ask);
}
