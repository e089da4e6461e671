/*
 * Offers `findTimeSlots` to templates as a pipe and to services by injection.
 */
import { Injectable, Pipe, type PipeTransform } from '@angular/core';
import { findTimeSlots } from './time-slots';

@Injectable({ providedIn: 'root' })
@Pipe({ name: 'timeSlots' })
export class TimeSlotsPipe implements PipeTransform {
  readonly transform = findTimeSlots;
}
