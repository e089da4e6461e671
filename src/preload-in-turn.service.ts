import { Service } from '@angular/core';
import type { PreloadingStrategy, Route } from '@angular/router';
import { whenIdle } from '@core/foundation/device/when-idle';
import { inTurn } from '@core/foundation/loading/in-turn';
import { catchError, defer, EMPTY, lastValueFrom, type Observable } from 'rxjs';

/** Pages that no start shows come one by one after the first, so that each opens at once, also without a network. */
@Service()
export class PreloadInTurn implements PreloadingStrategy {
  private readonly next = inTurn();

  preload(_: Route, load: () => Observable<unknown>): Observable<unknown> {
    const loadWhenIdle = () =>
      this.next(async () => {
        await whenIdle();
        return lastValueFrom(load(), { defaultValue: null });
      });
    // What can't be had now is loaded when it is opened.
    return defer(loadWhenIdle).pipe(catchError(() => EMPTY));
  }
}
