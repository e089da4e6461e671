import { inject } from '@angular/core';
import { Platform } from '@ionic/angular/platform';
import type { Subscription } from 'rxjs';

/** Priority above that of the planner and the pages, and below that of sheets, which is 100 in Ionic. */
const BELOW_SHEETS = 90;
const ABOVE_ALL = 9999;

/**
 * Switches the phone's back button off and on again, for example during a payment. On a page, the button still closes the sheets
 * that lie over it. A sheet that is not to be closed by the button sets `inSheet`.
 */
export function backButtonBlocker({ inSheet = false } = {}) {
  const platform = inject(Platform);
  let blocking: Subscription | undefined;
  return {
    block: () => void (blocking = platform.backButton.subscribeWithPriority(inSheet ? ABOVE_ALL : BELOW_SHEETS, () => undefined)),
    free: () => blocking?.unsubscribe(),
  };
}
