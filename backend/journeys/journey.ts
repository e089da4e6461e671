/*
 * Turns a finished plan into the journey that the gateway returns. Legs are grouped by kind, and
 * their times and lengths are added up into durations, distances and carbon, while `sectionsOf`
 * makes the detailed parts. Plans hold milliseconds; the answer has whole seconds and metres.
 */
import type { JourneyFare, JourneyType, ResolversParentTypes } from '../schema.generated.ts';
import { toText } from '../timetable/town-time.ts';
import { lengthOf } from '../town/shapes.ts';
import { wayAlong } from '../stops/stop-points.ts';
import { gramsOf } from './carbon.ts';
import type { Leg, Plan } from './legs.ts';
import { changesOf } from './plans.ts';
import { sectionsOf, type Ends } from './sections.ts';

const seconds = (legs: Leg[]) => Math.round(legs.reduce((sum, { leaves, arrives }) => sum + arrives - leaves, 0) / 1000);
const metres = (legs: Leg[]) => Math.round(legs.reduce((sum, leg) => sum + (leg.kind === 'ride' ? 0 : leg.way.metres), 0));

/**
 * Only plans without a ride or minibus get a type here: a single leg by shared bike is enough for
 * the bike type, else it is a walk.
 */
function typeOf({ legs }: Plan): JourneyType | null {
  if (legs.some(({ kind }) => kind === 'ride' || kind === 'call')) return null;
  return legs.some(({ kind }) => kind === 'bike') ? 'NON_PT_BSS' : 'NON_PT_WALK';
}

/**
 * Walks and bikes add nothing. A ride counts the length of its route between the two stops, not a
 * straight line.
 */
const carbonOf = ({ legs }: Plan) =>
  legs.reduce((grams, leg) => {
    if (leg.kind === 'call') return grams + gramsOf('CAR', leg.way.metres);
    if (leg.kind !== 'ride') return grams;
    const { trip, from, to } = leg.ride;
    return grams + gramsOf(trip.route.line.mode, lengthOf(wayAlong(trip.route, from, to)));
  }, 0);

/** Converts a plan to the gateway's answer. The first plan is marked as the best. */
export function toJourney(
  plan: Plan,
  isBest: boolean,
  ends: Ends,
  asked: { at: number; now: number },
  fare: JourneyFare | null,
): ResolversParentTypes['Journey'] {
  const of = (kind: Leg['kind']) => plan.legs.filter((leg) => leg.kind === kind);
  const [walks, bikes, rides] = [of('walk'), of('bike'), [...of('ride'), ...of('call')]];
  // What the legs don't cover is waiting: a plan of 1200 seconds whose legs take 1020 has a
  // `waitingTime` of 180.
  const total = Math.round((plan.arrives - plan.leaves) / 1000);
  return {
    type: isBest ? 'BEST' : typeOf(plan),
    status: null,
    from: ends.from,
    to: ends.to,
    requestedDateTime: toText(asked.at),
    departureDateTime: toText(plan.leaves),
    arrivalDateTime: toText(plan.arrives),
    nbTransfers: changesOf(plan),
    carbonFootprint: carbonOf(plan),
    durations: {
      bike: seconds(bikes),
      car: 0,
      ridesharing: 0,
      taxi: 0,
      total,
      transitTime: seconds(rides),
      waitingTime: total - seconds(plan.legs),
      walking: seconds(walks),
    },
    distances: { bike: metres(bikes), car: 0, ridesharing: 0, taxi: 0, walking: metres(walks) },
    fare,
    sections: sectionsOf(plan, ends, asked.now),
  };
}
