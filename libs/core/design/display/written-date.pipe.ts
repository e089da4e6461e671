import { Pipe, type PipeTransform } from '@angular/core';
import { writeDate } from '@core/foundation/language/write-date';

/** Writes a date or an hour for the passenger, by a French pattern such as "dd/MM/yyyy". English names the month instead. */
@Pipe({ name: 'writtenDate' })
export class WrittenDatePipe implements PipeTransform {
  readonly transform = writeDate;
}
