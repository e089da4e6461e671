import { inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { merge } from 'rxjs';
import { ChangesService } from './changes.service';
import { UnknownOutcomeService } from './unknown-outcome.service';

/** For lists that passengers change: they are asked for anew as soon as something is found that got no yes. */
export function whenUnsure(ask: () => void): void {
  merge(inject(ChangesService).looks, inject(UnknownOutcomeService).looks).pipe(takeUntilDestroyed()).subscribe(ask);
}
