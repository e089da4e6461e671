import { computed, inject, type Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ClockService } from './clock.service';
import { localNow } from './local-time';

/** "2026-03-18", and the next day's date once midnight has passed, also in the pocket. */
export function followToday(): Signal<string> {
  const tick = toSignal(inject(ClockService).tick);
  return computed(() => {
    tick();
    return localNow().toFormat('yyyy-MM-dd');
  });
}
