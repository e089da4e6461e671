import { computed, inject, type Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TIME_SLOTS } from '@core/design/display/time-slots';
import { ClockService } from '@core/foundation/language/clock.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { daysFromToday, toLocalTime, type Time } from '@core/foundation/language/local-time';
import { writeDate } from '@core/foundation/language/write-date';
import { slotNumber } from './trip-slots';

/**
 * Text of a two-hour slot, such as "16 h à 18 h". On another day than today, the date follows on a second line. Follows the
 * clock, since the slot's day may begin meanwhile.
 */
export function slotTitle(start: () => Time | undefined): Signal<string> {
  const i18n = inject(I18nService);
  const tick = toSignal(inject(ClockService).tick);
  return computed(() => {
    tick();
    const time = start();
    if (!time) return '';
    const slot = toLocalTime(time);
    const hours = TIME_SLOTS[slotNumber(slot)].back.split('-').map((hour) => i18n.instant('other.fullHour', { hour }));
    const date = daysFromToday(slot) ? `\n${i18n.instant('itinerary.the')} ${writeDate(slot, 'dd/MM')}` : '';
    return hours.join(` ${i18n.instant('littleWords.at')} `) + date;
  });
}
