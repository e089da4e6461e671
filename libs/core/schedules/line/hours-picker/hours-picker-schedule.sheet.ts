/*
 * Ties the hours picker to its inputs and style, importing the component only when the loader
 * runs; `Given` types what callers must pass.
 */
import type { DateTime } from 'luxon';
import type { TimeSlot } from '@core/design/display/time-slots';
import { sheet } from '@core/foundation/modals/sheet';

interface Given {
  arrayFilterTime: TimeSlot[];
  calendarInline: DateTime;
  callbackSelectDate: (date: DateTime) => unknown;
}

export const HOURS = sheet<Given>(async () => (await import('./hours-picker-schedule.component')).HoursPickerScheduleComponent, {
  cssClass: 'modal modal-hour-filter',
});
