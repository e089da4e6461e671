/*
 * Turns a chosen type and time into the part of the search parameters that describes the date,
 * with translated texts. The time is first made local, and that one value then serves the
 * comparison with the present, the stored date and the text. A time that is still ahead keeps its
 * type; otherwise the result is a departure.
 */
import { inject, Service } from '@angular/core';
import { DatetimeRepresents } from '@core/api/schema.generated';
import { I18nService } from '@core/foundation/language/i18n.service';
import { localNow, toDateTimeOffset, toLocalTime, type Time } from '@core/foundation/language/local-time';
import { writeDate } from '@core/foundation/language/write-date';
import type { ItineraryDate } from '@core/journeys/planners/itinerary-params';

export enum DateLabel {
  ARRIVAL = 'arrival',
  DEPARTURE = 'departure',
  ARRIVAL_LABEL = 'itinerary.arrival',
  DEPARTURE_LABEL = 'itinerary.departure',
}

const { ARRIVAL, DEPARTURE } = DatetimeRepresents;

/** Describes the chosen time of a journey: for the planner, and as the text of its button. */
@Service()
export class DateService {
  private readonly i18n = inject(I18nService);

  static getDateTypeText(type: DatetimeRepresents): { id: DatetimeRepresents; label: DateLabel } {
    // Whatever isn't an arrival counts as a departure.
    return type === ARRIVAL
      ? { id: ARRIVAL, label: DateLabel.ARRIVAL_LABEL }
      : { id: DEPARTURE, label: DateLabel.DEPARTURE_LABEL };
  }

  /** A time that has passed means "leave now", even if it was chosen for the arrival. */
  dateFilter(type: DatetimeRepresents, date: Time): ItineraryDate {
    const time = toLocalTime(date);
    const dateFromCalendar = toDateTimeOffset(time);
    const say = (key: string) => this.i18n.instant(key);
    // A time equal to the present counts as passed too. The result still carries the chosen time,
    // not the present one.
    if (time <= localNow()) {
      const [typeLabel, label] = [DateLabel.DEPARTURE_LABEL, 'itinerary.leaveNow'].map(say);
      return { withSpecificDate: false, calendarTypeOption: DEPARTURE, dateFromCalendar, typeLabel, label };
    }
    const typeLabel = say(DateService.getDateTypeText(type).label);
    const when = [say('itinerary.the'), writeDate(time, 'dd/MM'), say('itinerary.at'), time.toFormat('HH:mm')];
    return {
      withSpecificDate: true,
      calendarTypeOption: type,
      dateFromCalendar,
      typeLabel,
      label: [typeLabel, ...when].join(' '),
    };
  }
}
