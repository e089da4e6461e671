import { inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ChangesService } from './changes.service';

/** For lists that passengers change: they are asked for anew as soon as something is found that got no yes. */
export function whenUnsure(ask: () => void): void {
  inject(ChangesService).looks.pipe(takeUntilDestroyed()).subscribe(ask);
}
