import { ElementRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ClockService } from '@core/foundation/language/clock.service';
import { isOlderThan } from '@core/foundation/language/is-older-than';
import { fromEvent } from 'rxjs';

const MINUTE_MS = 60_000;

/** Calls `ask` when the phone comes out of the pocket: what the app shows may be from last night. */
export function whenAppReturns(ask: () => void): void {
  inject(ClockService).returns.pipe(takeUntilDestroyed()).subscribe(ask);
}

/** For a page, which the kit keeps when it is left: calls `ask` whenever it is seen again, after another one or out of the pocket. */
export function whenSeenAgain(ask: () => void): void {
  const page = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  fromEvent(page, 'ionViewWillEnter').pipe(takeUntilDestroyed()).subscribe(ask);
  whenAppReturns(() => page.classList.contains('ion-page-hidden') || ask());
}

/**
 * For what changes now and then, as by the passenger on another phone. Calls `ask` when the app returns, and whenever the
 * returned function is called, but not twice in a minute.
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
