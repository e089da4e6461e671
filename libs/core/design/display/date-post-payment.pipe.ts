import { Pipe, type PipeTransform } from '@angular/core';
import { localNow } from '@core/foundation/language/local-time';
import { writeDate } from '@core/foundation/language/write-date';

/** Returns the date of the next monthly debit, the 10th of next month. Ignores its input. */
@Pipe({ name: 'datePostPayment' })
export class DatePostPaymentPipe implements PipeTransform {
  transform(_value?: unknown): string {
    return writeDate(localNow().plus({ months: 1 }).set({ day: 10 }), 'dd/MM/yyyy');
  }
}
