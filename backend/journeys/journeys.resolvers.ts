/*
 * Answers the gateway's journey queries: public transport through two planners, bike routes and
 * car pools. The root resolvers pass the requested ends on as the parent, and the planners below
 * read them from there. Both public transport planners check the reach, build a `Question`, let
 * `findPlans` search and hand the sorted plans to `toOutput`, but differ in how they read modes,
 * name the ends and give prices. Ends out of reach lead to an empty list of journeys.
 */
import type { Context } from '../context.ts';
import type { NetworkRecord } from '../networks/networks.seed.ts';
import type {
  DatetimeRepresents,
  JourneyFare,
  OtpPlannerJourneysArgs,
  PhysicalMode,
  RequireFields,
  Resolvers,
  ResolversParentTypes,
  RoutePlannerNavitiaArgs,
  WalkingSpeedEnum,
} from '../schema.generated.ts';
import { toInstant } from '../timetable/town-time.ts';
import type { Mode } from '../town/lines.ts';
import { findLifts, toCarPool } from './car-pools.ts';
import { gramsOf } from './carbon.ts';
import { bikeWays, toBikeJourney } from './cyclists.ts';
import { fareOf, isPricedByRoute } from './fares.ts';
import { streetWay } from './footways.ts';
import { toJourney } from './journey.ts';
import type { Plan } from './legs.ts';
import { callMinibus, isServed } from './on-call.ts';
import { addressAt, unnamed } from './places.ts';
import { findPlans } from './plans.ts';
import { areInReach, linesOfModes, orderOf, SPEEDS, spotsOf, type EndsRecord } from './question.ts';
import type { Question } from './search.ts';
import type { Ends } from './sections.ts';

type Output = ResolversParentTypes['JourneysOutput'];

/**
 * In seconds, used when the request sets no limit.
 */
const LONGEST_WALK = 1800;
const NOTHING: Output = { carbonFootprintByCar: null, journeys: [] };

interface Asked {
  datetime?: string | null;
  datetimeRepresents: DatetimeRepresents;
  hasWheelchair?: boolean | null;
  walkingSpeed?: WalkingSpeedEnum | null;
  longestWalk?: number | null;
}

/** Lines and bike stations of several networks. Those that belong to more than one network are listed once. */
const together = (networks: NetworkRecord[], modes: PhysicalMode[], takesBikes: boolean) => ({
  lines: [...new Set(networks.flatMap(({ lines }) => linesOfModes(lines, modes)))],
  pois: takesBikes ? [...new Set(networks.flatMap(({ pois }) => pois))] : [],
});

/**
 * Without a time the search starts now. An arrival time turns the direction to -1, so the search
 * runs back from it. A `longestWalk` of 0 is kept, as `??` replaces only null and undefined.
 */
function toQuestion(ends: EndsRecord, asked: Asked, means: Pick<Question, 'lines' | 'pois'>, now: number): Question {
  const [from, to] = spotsOf(ends);
  return {
    from,
    to,
    now,
    ...means,
    at: asked.datetime ? toInstant(asked.datetime) : now,
    direction: asked.datetimeRepresents === 'ARRIVAL' ? -1 : 1,
    wheelchair: !!asked.hasWheelchair,
    speed: SPEEDS[asked.walkingSpeed ?? 'MEDIUM'],
    longestWalk: asked.longestWalk ?? LONGEST_WALK,
  };
}

/**
 * The first plan is marked as the best, so `plans` must come in their final order. The car's
 * carbon is worked out for the street way between the ends, whatever the plans use.
 */
const toOutput = (plans: Plan[], question: Question, ends: Ends, priceOf = (_: Plan): JourneyFare | null => null): Output => ({
  carbonFootprintByCar: gramsOf('CAR', streetWay(question.from, question.to).metres),
  journeys: plans.map((plan, index) => toJourney(plan, !index, ends, question, priceOf(plan))),
});

function planByModes(ends: EndsRecord, asked: Partial<RoutePlannerNavitiaArgs>, { state, control }: Context): Output {
  if (!areInReach(ends)) return NOTHING;
  const { modes, allowBss, hasWheelchair, algorithmType, sort } = asked;
  // Bikes need a request without wheelchair, and either `allowBss` or the mode BIKE.
  const means = together(state.networks, modes ?? [], !hasWheelchair && !!(allowBss || modes?.includes('BIKE')));
  const wanted = { datetimeRepresents: 'DEPARTURE' as const, ...asked, longestWalk: asked.maxWalkingDurationToPoint };
  const question = toQuestion(ends, wanted, means, control.now());
  const plans = findPlans(question, orderOf(algorithmType ?? 'DEFAULT', sort));
  return toOutput(plans, question, { from: addressAt(question.from), to: addressAt(question.to), bikesAsOne: false });
}

/** Modes of the town by the names that `planByRouting` accepts. There are no trains: "RAIL" means trams. */
const RAILS: Partial<Record<string, Mode>> = { BUS: 'BUS', RAIL: 'TRAMWAY', MONORAIL: 'FUNICULAR' };

/**
 * Answers like a planner that names both ends "Origin" and "Destination", and offers an on-call minibus where no other line runs.
 */
function planByRouting(
  network: NetworkRecord,
  asked: RequireFields<OtpPlannerJourneysArgs, 'from' | 'to'>,
  { control }: Context,
): Output {
  if (!areInReach(asked)) return NOTHING;
  const modes = asked.modes?.length ? asked.modes : ['TRANSIT', 'FLEX', 'BICYCLE_RENT'];
  const allLines = modes.includes('TRANSIT');
  // Names without an entry, such as TRANSIT or FLEX, add nothing here.
  const named = modes.flatMap((mode) => RAILS[mode] ?? []);
  const { lines, pois } = together([network], named, !asked.hasWheelchair && modes.includes('BICYCLE_RENT'));
  // TRANSIT outweighs named modes: with TRANSIT and BUS, all lines of the network are searched.
  // With neither, as for FLEX alone, the list is emptied here, whatever `linesOfModes` returns for
  // no modes.
  const means = { lines: allLines ? network.lines : named.length ? lines : [], pois };
  const question = toQuestion(asked, { ...asked, longestWalk: asked.maxDurationToPoint }, means, control.now());
  const order = orderOf('DEFAULT', asked.sort);
  const found = findPlans(question, order);
  // The minibus is offered only if FLEX is wanted and no plan found has a ride around the
  // requested time. It can still be null, such as when no outlying stop lies beside the
  // destination.
  const minibus = modes.includes('FLEX') && !isServed(found, question) ? callMinibus(question) : null;
  // With the minibus, at most five of the others are kept, and sorting again puts it where it
  // belongs in the requested order.
  const plans = minibus ? [minibus, ...found.slice(0, 5)].sort(order(question)) : found;
  const ends = { from: unnamed(question.from, 'Origin'), to: unnamed(question.to, 'Destination'), bikesAsOne: true };
  return toOutput(plans, question, ends, isPricedByRoute(network) ? fareOf : undefined);
}

export const journeys: Resolvers = {
  Query: {
    // The arguments become the parent of the fields below, which is how `navitia` or `geovelo` get
    // the ends.
    routePlanner: (_, ends) => ends,
    itineraryCalculator: (_, ends) => ends,
  },
  Network: { otp: (network) => network },
  OtpPlanner: { journeys: planByRouting },
  RoutePlanner: { navitia: planByModes, fluo: planByModes },
  WaitingSection: { from: () => null, to: () => null },
  ItineraryCalculator: {
    geovelo: (ends, { departureDate, cyclingProfile, eBike }) => {
      const [from, to] = spotsOf(ends);
      const ways = areInReach(ends) ? bikeWays(from, to, cyclingProfile ?? 'MEDIAN', !!eBike) : [];
      return { journeys: ways.map((way, index) => toBikeJourney(way, !index, toInstant(departureDate))) };
    },
    karos: (ends, { date, departureRadius, arrivalRadius, timeDelta }, { control, address }) => {
      const [from, to] = spotsOf(ends);
      // Radii and `timeDelta` are multiplied by 1000, so a delta of 900 becomes 900000, in
      // milliseconds like `at` and `now`.
      const radii = { departureRadius: departureRadius * 1000, arrivalRadius: arrivalRadius * 1000 };
      const wish = { from, to, at: toInstant(date), now: control.now(), delta: timeDelta * 1000, ...radii };
      return { journeys: (areInReach(ends) ? findLifts(wish) : []).map((lift) => toCarPool(lift, wish, address)) };
    },
  },
};
