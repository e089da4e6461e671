import { inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { UnknownOutcomeService } from './unknown-outcome.service';

/** For what passengers change: when an answer got lost, it is asked for anew until it shows what became of the change. */
export function whenUnsure(ask: () => void): void {
  inject(UnknownOutcomeService).looks.pipe(takeUntilDestroyed()).subscribe(ask);
}
