import { inject, Injectable, Pipe, type PipeTransform } from '@angular/core';
import { I18nService } from '@core/foundation/language/i18n.service';
import { selectTranslation } from './select-translation';

/**
 * Returns a field of a backend record in the passenger's language. In English, the label of an agreement may be a translation key.
 */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'selectTranslation' })
export class SelectTranslationPipe implements PipeTransform {
  private readonly i18n = inject(I18nService);

  transform(record: object | null | undefined, field: string | null | undefined, languageProperty?: string): string | null {
    return selectTranslation(record, field, this.i18n.returnKnownLanguage(), languageProperty);
  }
}
