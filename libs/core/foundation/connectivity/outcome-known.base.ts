import { inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ChangesService } from './changes.service';

/**
 * Calls `ask` when a change that got no clear answer turns out to be made, or not. Lists of what passengers change load
 * themselves again then.
 */
export function whenOutcomeKnown(ask: () => void): void {
  inject(ChangesService).outcomes.pipe(takeUntilDestroyed()).subscribe(ask);
}
