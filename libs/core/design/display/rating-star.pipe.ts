import { Pipe, type PipeTransform } from '@angular/core';

/** Returns an array with one entry for each star, for use in `@for`. */
@Pipe({ name: 'ratingStar' })
export class RatingStarPipe implements PipeTransform {
  transform(count: number | null | undefined): number[] {
    return Array.from({ length: count ?? 0 }, () => 1);
  }
}
