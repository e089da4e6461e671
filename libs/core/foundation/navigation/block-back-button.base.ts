import { inject } from '@angular/core';
import { Platform } from '@ionic/angular/platform';
import type { Subscription } from 'rxjs';

const ABOVE_ALL = 9999;

/** Switches the phone's back button off and on again, for example during a payment. */
export function backButtonBlocker() {
  const platform = inject(Platform);
  let blocking: Subscription | undefined;
  return {
    block: () => void (blocking = platform.backButton.subscribeWithPriority(ABOVE_ALL, () => undefined)),
    free: () => blocking?.unsubscribe(),
  };
}
