import { DestroyRef, effect, inject, PendingTasks, signal, untracked, type Signal } from '@angular/core';
import { LostFileService } from '@core/foundation/device/lost-file.service';
import { renewOldPage } from '@core/foundation/device/renew-page';

const AGAIN_MS = 3000;

/**
 * Whether the files of a `@defer` block are there, for its `when`. `load` imports everything that only this block uses; it is
 * called once `isWanted`, and again every few seconds until it succeeds. Without this function a file that got lost would be
 * missing until the next start, because Angular asks for it only once.
 *
 * `isExtra`: the page is complete without the block, so the passenger isn't told that its files are missing.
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
