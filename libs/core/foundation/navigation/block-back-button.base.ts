import { inject } from '@angular/core';
import { Platform } from '@ionic/angular/platform';
import type { Subscription } from 'rxjs';

const ABOVE_ALL = 9999;

/** Keeps the phone's back button from leading away, as from a payment, until it is freed again. */
export function backButtonBlocker() {
  const platform = inject(Platform);
  let blocking: Subscription | undefined;
  return {
    block: () => void (blocking = platform.backButton.subscribeWithPriority(ABOVE_ALL, () => undefined)),
    free: () => blocking?.unsubscribe(),
  };
}
