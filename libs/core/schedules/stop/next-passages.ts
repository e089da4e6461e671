import type { StopDetailsLinesQuery } from '@core/api/stops/stops.generated';
import { minutesUntil } from '@core/foundation/language/local-time';

export type StopDetails = NonNullable<NonNullable<StopDetailsLinesQuery['network']>['navitia']['stopArea']>;
/** A line that serves the stop, with its next departures there. */
export type LineAtStop = StopDetails['lines'][number];
type Departure = LineAtStop['departures'][number];

/** A departure that knows its line. */
export type NextPassage = Omit<Departure, 'route'> & {
  /** The line's place among those of the stop. */
  lineIndex: number;
  route: Departure['route'] & { line: Omit<LineAtStop, 'departures'> };
};

interface Timed {
  stopDateTime: { arrival: { rtDateTime: string | null } };
}

/** The soonest first. */
export const byTime = (a: Timed, b: Timed): number => timeOf(a) - timeOf(b);

const timeOf = ({ stopDateTime }: Timed) => Date.parse(stopDateTime.arrival.rtDateTime ?? '');

export const hasLeft = ({ stopDateTime }: Timed): boolean => minutesUntil(stopDateTime.arrival.rtDateTime ?? '') < 0;

/** What is still to come of departures that were loaded a while ago. Lines without a change stay the same records. */
export const withoutGone = (lines: LineAtStop[]): LineAtStop[] =>
  lines.map((line) =>
    line.departures.some(hasLeft) ? { ...line, departures: line.departures.filter((one) => !hasLeft(one)) } : line,
  );

/** The three soonest departures of the stop, whatever their lines. */
export function findNextPassages(lines: LineAtStop[]): NextPassage[] {
  return lines
    .flatMap(({ departures, ...line }, lineIndex) =>
      departures.map((departure) => ({ ...departure, lineIndex, route: { ...departure.route, line } })),
    )
    .sort(byTime)
    .slice(0, 3);
}
