import { Service } from '@angular/core';
import { localNow, toLocalTime, type Time } from '../../foundation/language/local-time';

/** Small journey operations that screens of several subsystems share. */
@Service()
export class JourneyService {
  isToday(time: Time): boolean {
    return toLocalTime(time).hasSame(localNow(), 'day');
  }
}
