import { Pipe, type PipeTransform } from '@angular/core';

/** One entry for each star to draw. */
@Pipe({ name: 'ratingStar' })
export class RatingStarPipe implements PipeTransform {
  transform(count: number | null | undefined): number[] {
    return Array.from({ length: count ?? 0 }, () => 1);
  }
}
