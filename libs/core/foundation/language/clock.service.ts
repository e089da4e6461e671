import { DOCUMENT, inject, Service } from '@angular/core';
import { filter, fromEvent, interval, merge, share } from 'rxjs';

const TICK_MS = 10_000;

/**
 * Tells whatever shows minutes from now to look at its watch again, also when the phone comes out of the pocket. It
 * rests while nothing does, and while the app isn't seen.
 */
@Service()
export class ClockService {
  private readonly document = inject(DOCUMENT);

  /** The phone has come out of the pocket: what is shown may be from last night. */
  readonly returns = fromEvent(this.document, 'visibilitychange').pipe(filter(() => !this.document.hidden));

  readonly tick = merge(interval(TICK_MS).pipe(filter(() => !this.document.hidden)), this.returns).pipe(share());
}
