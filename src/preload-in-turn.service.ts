import { Service } from '@angular/core';
import type { PreloadingStrategy, Route } from '@angular/router';
import { whenIdle } from '@core/foundation/device/when-idle';
import { inTurn } from '@core/foundation/loading/in-turn';
import { catchError, defer, EMPTY, lastValueFrom, type Observable } from 'rxjs';

/**
 * Loads the pages that no start shows, one by one after the first page, so that each opens at once, also without a connection.
 */
@Service()
export class PreloadInTurn implements PreloadingStrategy {
  private readonly next = inTurn();

  preload(_: Route, load: () => Observable<unknown>): Observable<unknown> {
    const loadWhenIdle = () =>
      this.next(async () => {
        await whenIdle();
        return lastValueFrom(load(), { defaultValue: null });
      });
    // A page that can't be loaded ahead is loaded when it is opened.
    return defer(loadWhenIdle).pipe(catchError(() => EMPTY));
  }
}
