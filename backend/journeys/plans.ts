import { HOUR, MINUTE } from '../timetable/town-time.ts';
import { footway } from './footways.ts';
import { durationOf, goFrom, toPlan, walkAll, type OwnLeg, type Plan } from './legs.ts';
import { findRides, type Question } from './search.ts';
import { bikeAll, stationsOf } from './shared-bikes.ts';

export type Order = (question: Question) => (a: Plan, b: Plan) => number;

const MOST_PLANS = 6;
const MOST_OF_A_KIND = 3;

export const minutes = (duration: number) => Math.floor(duration / MINUTE);

/** Number of changes, including those from a shared bike to a bus. */
export const changesOf = ({ legs }: Plan) => Math.max(0, legs.filter(({ kind }) => kind !== 'walk').length - 1);
export const minutesOf = ({ leaves, arrives }: Plan) => minutes(arrives - leaves);

/** Effort of a journey in minutes. Each change counts as five minutes, and each two minutes on foot as three. */
const trouble = (plan: Plan) => minutesOf(plan) + 5 * changesOf(plan) + plan.walked / 150;

/** Whether `plan` is at least as good as `other` in every way: departure, arrival, changes and metres on foot. */
const isAsGood = (plan: Plan, other: Plan) =>
  minutes(plan.leaves) >= minutes(other.leaves) &&
  minutes(plan.arrives) <= minutes(other.arrives) &&
  plan.rides <= other.rides &&
  plan.walked <= other.walked + 50;

/**
 * Whether going on foot or by bike (`own`) is better than a ride (`plan`). As that needs no timetable, it may take three minutes
 * longer.
 */
const isBetterWithout = (own: Plan, plan: Plan) => minutesOf(own) <= minutesOf(plan) + 3 && trouble(own) <= trouble(plan) + 3;

/** Returns a text that is the same for all plans with the same lines and stops, whatever their times. */
const linesOf = ({ legs }: Plan) =>
  legs.flatMap((leg) => (leg.kind === 'ride' ? `${leg.ride.trip.route.id} ${leg.ride.from} ${leg.ride.to}` : [])).join();

/** Time between the time asked for and the arrival, or the departure if the passenger has asked when to arrive. */
export const waitOf =
  ({ at, direction }: Question) =>
  ({ leaves, arrives }: Plan) =>
    direction === 1 ? arrives - at : at - leaves;

/** Chooses the rides that are worth showing, the soonest first. */
function chooseRides(plans: Plan[], walk: Plan, question: Question): Plan[] {
  const wait = waitOf(question);
  const useful = plans
    .filter((plan) => !isBetterWithout(walk, plan))
    .sort((a, b) => trouble(a) - trouble(b) || wait(a) - wait(b))
    .filter((plan, index, all) => !all.slice(0, index).some((better) => isAsGood(better, plan)))
    .sort((a, b) => wait(a) - wait(b));
  const alternatives = isNear(walk, question) ? [walk, ...useful] : useful;
  const latest = Math.min(...alternatives.map(wait)) + HOUR;
  const most = 1.4 * Math.min(...useful.map(trouble)) + 8;
  return useful
    .filter((plan) => wait(plan) <= latest && trouble(plan) <= most)
    .filter((plan, index, all) => all.slice(0, index).filter((one) => linesOf(one) === linesOf(plan)).length < MOST_OF_A_KIND);
}

const isNear = ({ walked }: Plan, { longestWalk, speed }: Question) => walked <= longestWalk * speed;

/** Plans journeys, and returns those worth showing in the given order. */
export function findPlans(question: Question, order: Order): Plan[] {
  const { from, to, at, now, direction, speed, pois } = question;
  const wait = waitOf(question);
  const isPossible = ({ leaves }: Plan) => at <= now || leaves >= now;
  const atAnyTime = (legs: OwnLeg[]) => toPlan(goFrom(direction === 1 ? at : at - durationOf(legs), legs));

  const walk = atAnyTime([walkAll(footway(from, to), speed)]);
  const found = findRides(question);
  const rides = chooseRides(found.plans.filter(isPossible), walk, question);

  const bike = bikeAll(from, to, stationsOf(pois, now), speed);
  const onBike = bike ? [atAnyTime(bike)] : [];
  // A bike followed by a ride is shown only if neither of them alone is as good.
  const bikeAndRide = found.afterBike
    .slice(-1)
    .filter((plan) => ![...onBike, walk].some((own) => isBetterWithout(own, plan)))
    .filter((plan) => !rides.some((other) => isAsGood(other, plan)));
  const others = [...onBike.filter((plan) => minutesOf(plan) < minutesOf(walk) - 2), ...bikeAndRide];
  // A walk beyond the passenger's limit is shown only if nothing else arrives sooner, for example at night.
  const walks = isNear(walk, question) || [...rides, ...others].every((plan) => wait(plan) > wait(walk)) ? [walk] : [];
  const beside = [...others, ...walks].filter(isPossible);

  const [best] = rides.toSorted(order(question));
  const next = rides.filter((plan) => plan !== best);
  return [...(best ? [best, ...next].slice(0, MOST_PLANS - beside.length) : []), ...beside].sort(order(question));
}
