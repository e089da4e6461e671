import type { Context } from '../context.ts';
import type { Resolvers, ResolversParentTypes, RoutePlannerNavitiaArgs } from '../schema.generated.ts';
import { toInstant } from '../timetable/town-time.ts';
import { toSpot } from '../town/ground.ts';
import { findLifts, toCarPool } from './car-pools.ts';
import { gramsOf } from './carbon.ts';
import { bikeWays, toBikeJourney } from './cyclists.ts';
import { streetWay } from './footways.ts';
import { toJourney } from './journey.ts';
import { addressAt } from './places.ts';
import { findPlans } from './plans.ts';
import { isInReach, linesOfModes, orderOf, SPEEDS, type EndsRecord } from './question.ts';

type Output = ResolversParentTypes['JourneysOutput'];

const LONGEST_WALK = 1800;

const spotsOf = ({ from, to }: EndsRecord) => [toSpot(from), toSpot(to)];
const areInReach = (ends: EndsRecord) => spotsOf(ends).every(isInReach);

function answer({ from, to }: EndsRecord, asked: Partial<RoutePlannerNavitiaArgs>, { state, control }: Context): Output {
  const [start, end] = spotsOf({ from, to });
  if (!areInReach({ from, to })) return { carbonFootprintByCar: null, journeys: [] };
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
    itineraryCalculator: (_, ends) => ends,
  },
  RoutePlanner: {
    navitia: (ends, asked, context) => answer(ends, asked, context),
    fluo: (ends, asked, context) => answer(ends, asked, context),
  },
  ItineraryCalculator: {
    geovelo: (ends, { departureDate, cyclingProfile, eBike }) => {
      const [from, to] = spotsOf(ends);
      const ways = areInReach(ends) ? bikeWays(from, to, cyclingProfile ?? 'MEDIAN', !!eBike) : [];
      return { journeys: ways.map((way, index) => toBikeJourney(way, !index, toInstant(departureDate))) };
    },
    karos: (ends, { date, departureRadius, arrivalRadius, timeDelta }, { control, address }) => {
      const [from, to] = spotsOf(ends);
      const radii = { departureRadius: departureRadius * 1000, arrivalRadius: arrivalRadius * 1000 };
      const wish = { from, to, at: toInstant(date), now: control.now(), delta: timeDelta * 1000, ...radii };
      return { journeys: (areInReach(ends) ? findLifts(wish) : []).map((lift) => toCarPool(lift, wish, address)) };
    },
  },
};
