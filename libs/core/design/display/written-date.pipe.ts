import { Pipe, type PipeTransform } from '@angular/core';
import { writeDate } from '@core/foundation/language/write-date';

/** A day or an hour to be read, in the pattern of French. */
@Pipe({ name: 'writtenDate' })
export class WrittenDatePipe implements PipeTransform {
  readonly transform = writeDate;
}
