/*
 * Defines the sheet for choosing a journey's time and the inputs it must be given; its component
 * is imported on demand.
 */
import type { DatetimeRepresents } from '@core/api/schema.generated';
import { sheet } from '@core/foundation/modals/sheet';

interface Given {
  callbackSelectDate: (type: DatetimeRepresents, date: string) => unknown;
  defaultDate: string;
  typeDate: DatetimeRepresents;
}

export const CALENDAR = sheet<Given>(async () => (await import('./itinerary-calendar.component')).ItineraryCalendarComponent, {
  cssClass: 'modal modal-back',
});
