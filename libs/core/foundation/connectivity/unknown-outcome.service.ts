import { DOCUMENT, inject, Service } from '@angular/core';
import { fateOf } from '@core/api/is-answer';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import type { Toast } from '@core/foundation/toasts/toast';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { first, fromEvent, merge, Subject, timer } from 'rxjs';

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
   * seconds later, and when the connection returns. `look` does so for what stands in no list.
   */
  tell(error: unknown, failed: Toast, look?: () => unknown): void {
    if (fateOf(error) !== 'lost') return this.toaster.enabled(failed);
    this.toaster.enabled({ content: 'errors.unknownOutcome', time: 8000, priority: failed.priority });
    const isSameUser = this.tokens.followSession();
    merge(...LOOKS_MS.map((ms) => timer(ms)), fromEvent(this.view, 'online').pipe(first())).subscribe(() => {
      if (!isSameUser()) return;
      this.looks.next();
      // A look that fails is no loss: the next one may find it.
      if (look)
        void Promise.resolve()
          .then(look)
          .catch(() => undefined);
    });
  }
}
