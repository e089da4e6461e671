import { computed, inject, type Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ClockService } from './clock.service';
import { localNow } from './local-time';

/**
 * The date of today, such as "2026-03-18", for whatever is loaded for one day. It changes after midnight, and when the app
 * returns to the screen on another day.
 */
export function followToday(): Signal<string> {
  const tick = toSignal(inject(ClockService).tick);
  return computed(() => {
    tick();
    return localNow().toFormat('yyyy-MM-dd');
  });
}
