import { DOCUMENT, inject, Service } from '@angular/core';
import { filter, fromEvent, interval, merge, share } from 'rxjs';

const TICK_MS = 10_000;

/**
 * Emits regularly while the app is on the screen, for views that show the minutes until a departure. Without subscribers no timer
 * runs.
 */
@Service()
export class ClockService {
  private readonly document = inject(DOCUMENT);

  /** Emits when the app returns to the screen. Components use `whenAppReturns`. */
  readonly returns = fromEvent(this.document, 'visibilitychange').pipe(filter(() => !this.document.hidden));

  readonly tick = merge(interval(TICK_MS).pipe(filter(() => !this.document.hidden)), this.returns).pipe(share());
}
