import { effect, inject, untracked } from '@angular/core';
import { ClockService } from '@core/foundation/language/clock.service';
import { isOlderThan } from '@core/foundation/language/is-older-than';

/** Age at which departures are asked for again: at every third tick of the clock. */
const KEPT_MS = 25_000;

/**
 * Calls `refresh` while `isShown`, and when it becomes true again, once the departures are older than `KEPT_MS`. Call the
 * returned function at each request for them: their age counts from there.
 */
export function keepFresh(isShown: () => boolean, refresh: () => void): () => void {
  const clock = inject(ClockService);
  let askedAt: number | undefined;
  const refreshOld = () => {
    if (askedAt && isOlderThan(askedAt, KEPT_MS)) refresh();
  };
  effect((onCleanup) => {
    if (!isShown()) return;
    untracked(refreshOld);
    const ticks = clock.tick.subscribe(refreshOld);
    onCleanup(() => ticks.unsubscribe());
  });
  return () => void (askedAt = Date.now());
}
