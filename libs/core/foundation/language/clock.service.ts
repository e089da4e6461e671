import { Service } from '@angular/core';
import { interval, share } from 'rxjs';

const TICK_MS = 10_000;

/** Tells whatever shows minutes from now to look at its watch again. It rests while nothing does. */
@Service()
export class ClockService {
  readonly tick = interval(TICK_MS).pipe(share());
}
