/*
 * Turns a departure into display text, adding the date when it falls on another day.
 */
import { inject, Pipe, type PipeTransform } from '@angular/core';
import { I18nService } from '@core/foundation/language/i18n.service';
import { daysFromToday, toLocalTime, type Time } from '@core/foundation/language/local-time';
import { writeDate } from '@core/foundation/language/write-date';

/** Writes a departure as "14h05 ", or as "09h30 le 21/12" if it isn't today. */
@Pipe({ name: 'departureHour' })
export class DepartureHourPipe implements PipeTransform {
  private readonly i18n = inject(I18nService);

  transform(departure: Time | null | undefined): string {
    if (!departure) return '';
    const time = toLocalTime(departure);
    // The pattern of the hour is itself a translation, so it can differ by language. The space at
    // the end separates the hour from the words that may follow.
    const hour = `${time.toFormat(this.i18n.instant('other.hourFormat'))} `;
    return daysFromToday(time) === 0 ? hour : `${hour}${this.i18n.instant('itinerary.the')} ${writeDate(time, 'dd/MM')}`;
  }
}
