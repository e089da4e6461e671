/*
 * Turns the `errors` of a form control into a single translated message. `transform` has
 * `describe` put each error into words and then picks one of the results. An error that `describe`
 * doesn't know gives undefined, so a field with only such errors shows no message.
 */
import { inject, Pipe, type PipeTransform } from '@angular/core';
import type { ValidationErrors } from '@angular/forms';
import { I18nService } from '@core/foundation/language/i18n.service';
import { FORM_ERRORS, nameOfPattern } from './form-errors';

/** Returns the message for a field's errors: the one of the last error that has a message. */
@Pipe({ name: 'formatError' })
export class FormatErrorPipe implements PipeTransform {
  private readonly i18n = inject(I18nService);

  transform(errors: ValidationErrors | null | undefined): string | undefined {
    const messages = Object.entries(errors ?? {}).map(([name, detail]) => this.describe(name, detail as Detail));
    return messages.findLast((message) => message !== undefined);
  }

  private describe(name: string, detail: Detail): string | undefined {
    const text = (key: string) => this.i18n.instant(`form.errors.${key}`);
    switch (name) {
      case FORM_ERRORS.REQUIRED:
      case FORM_ERRORS.EMAIL:
      case FORM_ERRORS.IBAN:
        return text(name);
      case FORM_ERRORS.MIN_LENGTH:
      case FORM_ERRORS.MAX_LENGTH:
        // The parts are joined without spaces, so the translations have to bring their own around
        // the number.
        return text(name) + detail.requiredLength + text('characters');
      case FORM_ERRORS.MIN:
      case FORM_ERRORS.MAX:
        // Angular stores the limit under the error's own name, as in `{ min: { min: 0, actual: -1
        // } }`.
        return text(name) + detail[name];
      case 'pattern':
        // A pattern that isn't in the list gets the general message about the format.
        return text(nameOfPattern(detail.requiredPattern) ?? 'pattern');
      default:
        return undefined;
    }
  }
}

interface Detail {
  requiredLength: number;
  min: number;
  max: number;
  requiredPattern: string;
}
