import { HOUR, MINUTE } from '../timetable/town-time.ts';
import { metresBetween } from '../town/shapes.ts';
import { STOPS } from '../town/stops.ts';
import { streetWay, straight, stopsBeside } from './footways.ts';
import { durationOf, goFrom, toPlan, walkLeg, type Plan } from './legs.ts';
import type { Question } from './search.ts';

const METRES_A_SECOND = 8;
const SETS_OUT_EVERY = 30 * MINUTE;
/** Distance in metres from the town hall beyond which the minibus serves stops. */
const OUTSKIRTS = 2200;

/** Plans a ride by minibus from the nearest stop to an outlying one. The minibus leaves every half hour. */
export function callMinibus({ from, to, at, direction, speed }: Question): Plan | null {
  const [start] = stopsBeside(from);
  const end = STOPS.filter(({ spot }) => metresBetween([0, 0], spot) > OUTSKIRTS)
    .toSorted((a, b) => metresBetween(a.spot, to) - metresBetween(b.spot, to))
    .find((stop) => stopsBeside(to).includes(stop));
  if (!end || end === start) return null;
  const [access, egress] = [walkLeg(straight(from, start.spot), speed), walkLeg(straight(end.spot, to), speed)];
  const way = streetWay(start.spot, end.spot);
  const duration = Math.round((way.metres / METRES_A_SECOND) * 1000);
  const leaves =
    direction === 1
      ? Math.ceil((at + access.duration) / SETS_OUT_EVERY) * SETS_OUT_EVERY
      : Math.floor((at - egress.duration - duration) / SETS_OUT_EVERY) * SETS_OUT_EVERY;
  return toPlan([
    ...goFrom(leaves - durationOf([access]), [access]),
    { kind: 'call', way, from: start, to: end, leaves, arrives: leaves + duration },
    ...goFrom(leaves + duration, [egress]),
  ]);
}

/** Whether a bus or tram runs around the time asked for. */
export const isServed = (plans: Plan[], { at, direction }: Question) =>
  plans.some(
    ({ legs, leaves, arrives }) =>
      legs.some(({ kind }) => kind === 'ride') && Math.abs((direction === 1 ? leaves : arrives) - at) < HOUR,
  );
