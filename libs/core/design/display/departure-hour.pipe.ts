import { inject, Pipe, type PipeTransform } from '@angular/core';
import { I18nService } from '@core/foundation/language/i18n.service';
import { toLocalTime, type Time } from '@core/foundation/language/local-time';
import { JourneyService } from '@core/journeys/planners/journey.service';

/** "14h05 ", or "09h30 le 21/12" on another day. */
@Pipe({ name: 'departureHour' })
export class DepartureHourPipe implements PipeTransform {
  private readonly i18n = inject(I18nService);
  private readonly journeys = inject(JourneyService);

  transform(departure: Time | null | undefined): string {
    if (!departure) return '';
    const time = toLocalTime(departure);
    const hour = `${time.toFormat('HH')}${this.i18n.instant('itinerary.unityHour')}${time.toFormat('mm')} `;
    return this.journeys.isToday(time) ? hour : `${hour}${this.i18n.instant('itinerary.the')} ${time.toFormat('dd/MM')}`;
  }
}
