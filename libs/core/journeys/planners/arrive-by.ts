import { toDateTimeOffset, toLocalTime } from '@core/foundation/language/local-time';
import type { JourneyGeovelo, JourneyKaros } from './planned-journey';

/** Moves a journey by bike so that it arrives at the wanted time. Its planner only accepts a time of departure. */
export function arriveByBike(journey: JourneyGeovelo, date: string): JourneyGeovelo {
  const early = toLocalTime(journey.arrivalDateTime).diff(toLocalTime(date));
  const move = <Step extends { departureDateTime: string; arrivalDateTime: string }>(step: Step): Step => ({
    ...step,
    departureDateTime: toDateTimeOffset(toLocalTime(step.departureDateTime).minus(early)),
    arrivalDateTime: toDateTimeOffset(toLocalTime(step.arrivalDateTime).minus(early)),
  });
  return { ...move(journey), sections: journey.sections.map(move) };
}

export const isInTime = ({ arrivalDateTime }: JourneyKaros, date: string): boolean =>
  toLocalTime(arrivalDateTime) <= toLocalTime(date);
