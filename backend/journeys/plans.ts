import { HOUR, MINUTE } from '../timetable/town-time.ts';
import { footway } from './footways.ts';
import { durationOf, goFrom, toPlan, walkAll, type OwnLeg, type Plan } from './legs.ts';
import { findRides, type Question } from './search.ts';
import { bikeAll, stationsOf } from './shared-bikes.ts';

export type Order = (question: Question) => (a: Plan, b: Plan) => number;

const MOST_PLANS = 6;
const MOST_OF_A_KIND = 3;

export const minutes = (duration: number) => Math.floor(duration / MINUTE);

/** How often the passenger changes, from a shared bike to a bus included. */
export const changesOf = ({ legs }: Plan) => Math.max(0, legs.filter(({ kind }) => kind !== 'walk').length - 1);
export const minutesOf = ({ leaves, arrives }: Plan) => minutes(arrives - leaves);

/** How much trouble a way is, in minutes: a change is as bad as five of them, and two on foot are as bad as three. */
const trouble = (plan: Plan) => minutesOf(plan) + 5 * changesOf(plan) + plan.walked / 150;

/** Whether `plan` leaves no reason to take `other`: it doesn't leave earlier, arrive later, ride more often or walk farther. */
const isAsGood = (plan: Plan, other: Plan) =>
  minutes(plan.leaves) >= minutes(other.leaves) &&
  minutes(plan.arrives) <= minutes(other.arrives) &&
  plan.rides <= other.rides &&
  plan.walked <= other.walked + 50;

/**
 * Whether going by oneself (`own`), on foot or by bike, is better than a ride (`plan`): it needs no timetable, so that a minute
 * or a few steps saved are no reason to wait for a bus.
 */
const isBetterWithout = (own: Plan, plan: Plan) => minutesOf(own) <= minutesOf(plan) + 3 && trouble(own) <= trouble(plan) + 3;

/** The same lines from and to the same stops, at any time. */
const linesOf = ({ legs }: Plan) =>
  legs.flatMap((leg) => (leg.kind === 'ride' ? `${leg.ride.trip.route.id} ${leg.ride.from} ${leg.ride.to}` : [])).join();

/**
 * How long after the time asked for the passenger arrives. When they have to be there by that time: how long before it they
 * leave.
 */
export const waitOf =
  ({ at, direction }: Question) =>
  ({ leaves, arrives }: Plan) =>
    direction === 1 ? arrives - at : at - leaves;

/** Of all rides those that a local would think of, the soonest first. */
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

/** The ways that somebody who knows the town would take, the best by that order first. */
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
  // Bike and ride together are worth it only if neither alone is as good.
  const bikeAndRide = found.afterBike
    .slice(-1)
    .filter((plan) => ![...onBike, walk].some((own) => isBetterWithout(own, plan)))
    .filter((plan) => !rides.some((other) => isAsGood(other, plan)));
  const others = [...onBike.filter((plan) => minutesOf(plan) < minutesOf(walk) - 2), ...bikeAndRide];
  // A walk longer than the passenger likes is shown only if nothing else gets there sooner, as at night.
  const walks = isNear(walk, question) || [...rides, ...others].every((plan) => wait(plan) > wait(walk)) ? [walk] : [];
  const beside = [...others, ...walks].filter(isPossible);

  const [best] = rides.toSorted(order(question));
  const next = rides.filter((plan) => plan !== best);
  return [...(best ? [best, ...next].slice(0, MOST_PLANS - beside.length) : []), ...beside].sort(order(question));
}
