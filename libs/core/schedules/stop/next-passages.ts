import type { NavitiaOf } from '@core/api/navitia-of';
import type { StopDetailsLinesQuery } from '@core/api/stops/stops.generated';
import { minutesUntil } from '@core/foundation/language/local-time';

export type StopDetails = NonNullable<NavitiaOf<StopDetailsLinesQuery>['stopArea']>;
/** A line with its next departures at a stop. */
export type LineAtStop = StopDetails['lines'][number];
type Departure = LineAtStop['departures'][number];

/** A departure with its line. */
export type NextPassage = Omit<Departure, 'route'> & {
  /** Index of the line at its stop. */
  lineIndex: number;
  route: Departure['route'] & { line: Omit<LineAtStop, 'departures'> };
};

interface Timed {
  stopDateTime: { arrival: { rtDateTime: string | null } };
}

/** Compares departures by live time, for sorting. */
export const byTime = (a: Timed, b: Timed): number => timeOf(a) - timeOf(b);

const timeOf = ({ stopDateTime }: Timed) => Date.parse(stopDateTime.arrival.rtDateTime ?? '');

/** Whether a vehicle has left. Also true without a live time: it then skips the stop, or its trip is cancelled. */
export const hasLeft = ({ stopDateTime }: Timed): boolean => !(minutesUntil(stopDateTime.arrival.rtDateTime ?? '') >= 0);

/** Removes departures that have left. Lines without such departures stay the same objects. */
export const withoutGone = (lines: LineAtStop[]): LineAtStop[] =>
  lines.map((line) =>
    line.departures.some(hasLeft) ? { ...line, departures: line.departures.filter((one) => !hasLeft(one)) } : line,
  );

/** The three soonest departures of all lines. */
export function findNextPassages(lines: LineAtStop[]): NextPassage[] {
  return lines
    .flatMap(({ departures, ...line }, lineIndex) =>
      departures.map((departure) => ({ ...departure, lineIndex, route: { ...departure.route, line } })),
    )
    .sort(byTime)
    .slice(0, 3);
}
