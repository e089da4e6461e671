/*
 * Lets templates call `placeName` by handing the function over unchanged.
 */
import { Pipe, type PipeTransform } from '@angular/core';
import { placeName } from './place-name';

@Pipe({ name: 'placeName' })
export class PlaceNamePipe implements PipeTransform {
  readonly transform = placeName;
}
