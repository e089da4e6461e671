import { toLocalTime } from '@core/foundation/language/local-time';
import { formatDistanceUnit } from '@core/foundation/lists/format-distance';
import type { DateTime } from 'luxon';

interface Section {
  departureDateTime: string;
  arrivalDateTime: string;
  /** In seconds. */
  duration: number;
  geojson?: { properties?: { length?: number }[] | null } | null;
}

/** A section of a journey, with its times and lengths as they are shown. */
export type SectionDisplayRow<S extends Section = Section> = Omit<S, 'duration'> & {
  /** "HH:mm" */
  departure: string;
  arrival: string;
  /** Number of days between the start of the journey and the departure of this section. */
  sameDay: number;
  arrivalDay: number;
  distance?: string;
  /** In minutes. `hours` and `minutes` are the same duration in two parts. */
  duration: number;
  hours: number;
  minutes: number;
};

export function formatJourneySections<S extends Section>(sections: readonly S[]): SectionDisplayRow<S>[] {
  return sections.map((section) => {
    const start = toLocalTime(sections[0].departureDateTime);
    const [departure, arrival] = [section.departureDateTime, section.arrivalDateTime].map(toLocalTime);
    const duration = Math.max(1, Math.round(section.duration / 60));
    const metres = section.geojson?.properties?.[0]?.length;
    return {
      ...section,
      departure: departure.toFormat('HH:mm'),
      arrival: arrival.toFormat('HH:mm'),
      sameDay: countDays(start, departure),
      arrivalDay: countDays(start, arrival),
      distance: metres ? formatDistanceUnit(metres) : undefined,
      duration,
      hours: Math.trunc(duration / 60),
      minutes: duration % 60,
    };
  });
}

/** Returns the number of days after the start. Any time after midnight counts as the next day, even if it is minutes later. */
const countDays = (start: DateTime, time: DateTime): number =>
  time.hasSame(start, 'day') ? 0 : Math.max(1, Math.floor(time.diff(start).as('days')));
