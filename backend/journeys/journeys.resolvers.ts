import type { Context } from '../context.ts';
import type { Resolvers, ResolversParentTypes, RoutePlannerNavitiaArgs } from '../schema.generated.ts';
import { toInstant } from '../timetable/town-time.ts';
import { toSpot } from '../town/ground.ts';
import { gramsOf } from './carbon.ts';
import { streetWay } from './footways.ts';
import { toJourney } from './journey.ts';
import { addressAt } from './places.ts';
import { findPlans } from './plans.ts';
import { isInReach, linesOfModes, orderOf, SPEEDS, type EndsRecord } from './question.ts';

type Output = ResolversParentTypes['JourneysOutput'];

const LONGEST_WALK = 1800;

function answer({ from, to }: EndsRecord, asked: Partial<RoutePlannerNavitiaArgs>, { state, control }: Context): Output {
  const [start, end] = [toSpot(from), toSpot(to)];
  if (![start, end].every(isInReach)) return { carbonFootprintByCar: null, journeys: [] };
  const now = control.now();
  const at = asked.datetime ? toInstant(asked.datetime) : now;
  const { modes, hasWheelchair, walkingSpeed, maxWalkingDurationToPoint } = asked;
  const takesBikes = !hasWheelchair && (asked.allowBss || modes?.includes('BIKE'));
  const question = {
    from: start,
    to: end,
    at,
    now,
    direction: asked.datetimeRepresents === 'ARRIVAL' ? (-1 as const) : (1 as const),
    // Some networks share their lines and stations.
    lines: [...new Set(state.networks.flatMap(({ lines }) => linesOfModes(lines, modes)))],
    pois: takesBikes ? [...new Set(state.networks.flatMap(({ pois }) => pois))] : [],
    wheelchair: !!hasWheelchair,
    speed: SPEEDS[walkingSpeed ?? 'MEDIUM'],
    longestWalk: maxWalkingDurationToPoint ?? LONGEST_WALK,
  };
  const plans = findPlans(question, orderOf(asked.algorithmType ?? 'DEFAULT', asked.sort));
  const ends = { from: addressAt(start), to: addressAt(end), bikesAsOne: false };
  return {
    carbonFootprintByCar: gramsOf('CAR', streetWay(start, end).metres),
    journeys: plans.map((plan, index) => toJourney(plan, !index, ends, { at, now })),
  };
}

export const journeys: Resolvers = {
  Query: {
    routePlanner: (_, ends) => ends,
  },
  RoutePlanner: {
    navitia: (ends, asked, context) => answer(ends, asked, context),
    fluo: (ends, asked, context) => answer(ends, asked, context),
  },
};
