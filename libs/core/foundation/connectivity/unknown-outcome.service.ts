import { DOCUMENT, inject, Service } from '@angular/core';
import { fateOf } from '@core/api/is-answer';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import type { Toast } from '@core/foundation/toasts/toast';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { first, fromEvent, merge, timer } from 'rxjs';

/** A slow server may still be at work when its answer got lost. */
const LOOKS_MS = [0, 5000, 20_000];

/** For a passenger's change that ended without a yes. */
@Service()
export class UnknownOutcomeService {
  private readonly toaster = inject(ToasterService);
  private readonly tokens = inject(TokenStoreService);
  private readonly view = inject(DOCUMENT).defaultView ?? window;

  /** Tells a failure only where it is certain. Else nobody knows yet, and what the change concerns is loaded anew until it shows. */
  tell(error: unknown, failed: Toast, reload: () => unknown): void {
    if (fateOf(error) !== 'lost') return this.toaster.enabled(failed);
    this.toaster.enabled({ content: 'errors.unknownOutcome', time: 8000 });
    this.follow(reload);
  }

  /** Loads at once, some seconds later, and when the connection returns; for this passenger only. */
  follow(reload: () => unknown): void {
    const isSameUser = this.tokens.followSession();
    merge(...LOOKS_MS.map((ms) => timer(ms)), fromEvent(this.view, 'online').pipe(first())).subscribe(() => {
      // The next look may find it; whoever loads tells on their own page when they can't.
      if (isSameUser())
        void Promise.resolve()
          .then(reload)
          .catch(() => undefined);
    });
  }
}
