import { inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ChangesService } from './changes.service';

/**
 * Calls `ask` when the outcome of a change that got no clear answer has been found out. For lists that passengers change: they are
 * then asked for anew.
 */
export function whenOutcomeKnown(ask: () => void): void {
  inject(ChangesService).outcomes.pipe(takeUntilDestroyed()).subscribe(ask);
}
