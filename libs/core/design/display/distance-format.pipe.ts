/*
 * Lets templates write a distance in metres, leaving the choice of unit to `formatDistanceUnit`.
 */
import { Pipe, type PipeTransform } from '@angular/core';
import { formatDistanceUnit } from '@core/foundation/lists/format-distance';

@Pipe({ name: 'distanceFormat' })
export class DistanceFormatPipe implements PipeTransform {
  readonly transform = (metres: number): string => formatDistanceUnit(metres);
}
