import { DOCUMENT, inject, Service } from '@angular/core';
import { fateOf } from '@core/api/is-answer';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import type { Toast } from '@core/foundation/toasts/toast';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { concatMap, first, fromEvent, merge, Subject, takeWhile, timer } from 'rxjs';

/** A slow server may still be at work when its answer got lost. */
const LOOKS_MS = [0, 5000, 20_000];

/** For a passenger's change that ended without a yes. */
@Service()
export class UnknownOutcomeService {
  private readonly toaster = inject(ToasterService);
  private readonly tokens = inject(TokenStoreService);
  private readonly view = inject(DOCUMENT).defaultView ?? window;

  /** Emits when it is worth looking whether a change arrived whose answer got lost: see `whenUnsure`. */
  readonly looks = new Subject<void>();

  /**
   * Tells a failure only where it is certain. Else nobody knows yet: the lists that passengers change load anew at once, some
   * seconds later, and when the connection returns. `look` does so for what stands in no list, and for a form that would
   * send the same again: it answers true once it has found the change, and told of it.
   */
  tell(error: unknown, failed: Toast, look?: () => unknown): void {
    if (fateOf(error) !== 'lost') return this.toaster.enabled(failed);
    this.toaster.enabled({ content: 'errors.unknownOutcome', time: 8000, priority: failed.priority });
    const isSameUser = this.tokens.followSession();
    merge(...LOOKS_MS.map((ms) => timer(ms)), fromEvent(this.view, 'online').pipe(first()))
      .pipe(
        takeWhile(isSameUser),
        concatMap(async () => {
          this.looks.next();
          try {
            return await look?.();
          } catch {
            return false; // the next one may find it
          }
        }),
        takeWhile((isFound) => isFound !== true),
      )
      .subscribe();
  }
}
