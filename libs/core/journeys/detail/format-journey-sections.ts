import { toLocalTime } from '@core/foundation/language/local-time';
import { formatDistanceUnit } from '@core/foundation/lists/format-distance';
import type { DateTime } from 'luxon';

interface Section {
  departureDateTime: string;
  arrivalDateTime: string;
  /** Seconds. */
  duration: number;
  geojson?: { properties?: { length?: number }[] | null } | null;
}

/** A step of a journey, as it is read. */
export type SectionDisplayRow<S extends Section = Section> = Omit<S, 'duration'> & {
  /** "HH:mm" */
  departure: string;
  arrival: string;
  /** Days after the journey began. */
  sameDay: number;
  arrivalDay: number;
  distance?: string;
  /** The duration in whole minutes, and split into hours and the minutes that are left. */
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

/** What happens after midnight belongs to the next day, however soon it comes. */
const countDays = (start: DateTime, time: DateTime): number =>
  time.hasSame(start, 'day') ? 0 : Math.max(1, Math.floor(time.diff(start).as('days')));
