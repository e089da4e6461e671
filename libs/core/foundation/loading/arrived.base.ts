import { DestroyRef, effect, inject, PendingTasks, signal, untracked, type Signal } from '@angular/core';
import { LostFileService } from '@core/foundation/device/lost-file.service';
import { renewOldPage } from '@core/foundation/device/renew-page';

const AGAIN_MS = 3000;

/**
 * For `@defer (when …)`: true once the block's file is there. The framework asks for it a single time: what got lost then
 * would be missing until the next start, and the tap that waits for it dead. `load` fetches all that only the block uses.
 * `isExtra`: the page is whole without it, so nobody reads that it got lost.
 */
export function arrived(
  load: () => Promise<unknown>,
  isWanted: () => boolean = () => true,
  { isExtra = false } = {},
): Signal<boolean> {
  const lostFile = inject(LostFileService);
  const tasks = inject(PendingTasks);
  const isThere = signal(false);
  let isGone = false;
  const ask = async (): Promise<unknown> => load().then(() => isThere.set(true));
  const askAgain = () => void (isGone || ask().catch(() => setTimeout(askAgain, AGAIN_MS)));
  const askFirst = () =>
    ask().catch(() => {
      void (isExtra ? renewOldPage() : lostFile.tell());
      setTimeout(askAgain, AGAIN_MS);
    });
  inject(DestroyRef).onDestroy(() => (isGone = true));
  const first = effect(() => {
    if (!isWanted()) return;
    first.destroy();
    untracked(() => tasks.run(askFirst));
  });
  return isThere;
}
