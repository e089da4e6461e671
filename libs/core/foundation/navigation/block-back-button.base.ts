import { inject } from '@angular/core';
import { Platform } from '@ionic/angular/platform';

const ABOVE_ALL = 9999;

/** Keeps the phone's back button from leading away, as from a payment. The answer frees it again. */
export function backButtonBlocker(): () => () => void {
  const platform = inject(Platform);
  return () => {
    const subscription = platform.backButton.subscribeWithPriority(ABOVE_ALL, () => undefined);
    return () => subscription.unsubscribe();
  };
}
