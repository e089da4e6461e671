import { effect, inject, untracked } from '@angular/core';
import { ClockService } from '@core/foundation/language/clock.service';
import { isOlderThan } from '@core/foundation/language/is-older-than';

/** A board that stands still is wrong within a minute: the third tick of the clock asks again. */
const KEPT_MS = 25_000;

/**
 * Brings departures up to date while their page is in view, and at each return. The returned function has to be called whenever
 * they are asked for: their age counts from there.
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
