import { ElementRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ClockService } from '@core/foundation/language/clock.service';
import { isOlderThan } from '@core/foundation/language/is-older-than';
import { fromEvent } from 'rxjs';

const MINUTE_MS = 60_000;

/** Calls `ask` whenever the app returns to the screen. What it shows may be from last night. */
export function whenAppReturns(ask: () => void): void {
  inject(ClockService).returns.pipe(takeUntilDestroyed()).subscribe(ask);
}

/**
 * For everything that a page shows: calls `ask` whenever the passenger opens the page, comes back to it, or returns to the app
 * with this page in view. A constructor runs only the first time, because Ionic keeps a page that the passenger has left.
 */
export function whenSeenAgain(ask: () => void): void {
  const page = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  fromEvent(page, 'ionViewWillEnter').pipe(takeUntilDestroyed()).subscribe(ask);
  whenAppReturns(() => page.classList.contains('ion-page-hidden') || ask());
}

/**
 * For things that change now and then, for example on another phone of the passenger. Calls `ask` when the app returns to the
 * screen, and whenever the returned function is called, but at most once a minute.
 */
export function keepInStep(ask: () => void): () => void {
  let askedAt = Date.now();
  const askAgain = () => {
    if (!isOlderThan(askedAt, MINUTE_MS)) return;
    askedAt = Date.now();
    ask();
  };
  whenAppReturns(askAgain);
  return askAgain;
}
