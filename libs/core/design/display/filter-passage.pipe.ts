import { inject, Injectable, Pipe, type PipeTransform } from '@angular/core';
import { I18nService } from '@core/foundation/language/i18n.service';
import { minutesUntil, toLocalTime, type Time } from '@core/foundation/language/local-time';

export enum PassageFormat {
  SPEAKABLE = 'speakable',
}

/**
 * Writes a departure within the next hour as " 5 min", a later one as " 14:05". For screen readers, "dans" or "à" comes first.
 */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'filterPassage' })
export class FilterPassagePipe implements PipeTransform {
  private readonly i18n = inject(I18nService);

  transform(passage: Time | null | undefined, ...formats: PassageFormat[]): string {
    if (!passage) return '';
    const time = toLocalTime(passage);
    const word = (key: string) => (formats.includes(PassageFormat.SPEAKABLE) ? this.i18n.instant(key) : '');
    const wait = minutesUntil(time);
    return wait >= 0 && wait < 60 ? `${word('other.in')} ${wait} min` : `${word('other.at')} ${time.toFormat('HH:mm')}`;
  }
}
