import type { StopDetailsLinesQuery } from '../../api/stops/stops.generated';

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

const time = ({ stopDateTime }: NextPassage) => Date.parse(stopDateTime.arrival.rtDateTime ?? '');

/** The soonest departures of the stop, whatever their lines. */
export function findNextPassages(lines: LineAtStop[], count = 3): NextPassage[] {
  return lines
    .flatMap(({ departures, ...line }, lineIndex) =>
      departures.map((departure) => ({ ...departure, lineIndex, route: { ...departure.route, line } })),
    )
    .sort((a, b) => time(a) - time(b))
    .slice(0, count);
}
