/*
 * Finds bike routes between two spots and converts them to the gateway's journeys. `bikeWays`
 * weighs the streets in three ways for the rider's speeds, takes the best chain of streets for
 * each, and has `describe` measure the results. The weights only choose a route; its seconds and
 * calories are worked out afterwards from lengths and heights. `toBikeJourney` turns one such
 * result into an answer.
 */
import type { GeoveloProfile, ResolversParentTypes } from '../schema.generated.ts';
import { toText } from '../timetable/town-time.ts';
import type { Spot } from '../town/ground.ts';
import { climbOf } from '../town/heights.ts';
import { joined } from '../town/shapes.ts';
import { linksBetween, type Street, type Taste } from '../town/ways.ts';
import { stopsBeside, straight, type Way } from './footways.ts';
import { addressAt } from './places.ts';
import { section } from './sections.ts';

interface Rider {
  /** Speeds in metres a second: on the avenues' cycle lanes, and among the cars of other streets. */
  apart: number;
  inTraffic: number;
  /** Extra seconds for each metre of height. */
  climbing: number;
}

const RIDERS: Record<GeoveloProfile, Rider> = {
  BEGINNER: { apart: 3.6, inTraffic: 1.7, climbing: 9 },
  MEDIAN: { apart: 4.6, inTraffic: 3.9, climbing: 6 },
  EXPERT: { apart: 6, inTraffic: 5.9, climbing: 4 },
  VTC: { apart: 4.2, inTraffic: 3.9, climbing: 5 },
};

/**
 * A motor adds speed and leaves a fifth of the extra time for climbs: MEDIAN becomes 5.9 and 4.9
 * metres a second, with 1.2 extra seconds a metre of height.
 */
const withMotor = ({ apart, inTraffic, climbing }: Rider): Rider => ({
  apart: apart + 1.3,
  inTraffic: inTraffic + 1,
  climbing: climbing / 5,
});

export interface BikeWay {
  spots: Spot[];
  metres: number;
  /** Metres on cycle lanes. */
  apart: number;
  seconds: number;
  up: number;
  down: number;
  calories: number;
}

const isApart = ({ kind }: Street) => kind === 'avenue';

/** Ways to weigh streets. Each counts climbs as half of the height difference, so that a route is the same in both directions. */
const tastesOf = ({ apart, inTraffic, climbing }: Rider): Taste[] => {
  const seconds = (street: Street) => street.metres / (isApart(street) ? apart : inTraffic);
  const climb = ({ way }: Street) => {
    const { up, down } = climbOf(way);
    return (climbing * (up + down)) / 2;
  };
  // By plain time, with time off the avenues counted three times, and with climbs counted six
  // times. For MEDIAN, a flat lane of 390 metres weighs 100, 300 and 100.
  return [
    (street) => seconds(street) + climb(street),
    (street) => seconds(street) * (isApart(street) ? 1 : 3) + climb(street),
    (street) => seconds(street) + 6 * climb(street),
  ];
};

/**
 * Here only metres upwards cost time, unlike in `tastesOf`, so the same route takes longer uphill.
 * For MEDIAN, 4600 metres on avenues, 390 on other streets and 10 upwards take 1000 + 100 + 60 =
 * 1160 seconds.
 */
function describe(streets: Street[], rider: Rider, eBike: boolean): BikeWay {
  const spots = joined(streets.map(({ way }) => way));
  const metresOf = (some: Street[]) => some.reduce((sum, { metres }) => sum + metres, 0);
  const [metres, apart] = [metresOf(streets), metresOf(streets.filter(isApart))];
  const { up, down } = climbOf(spots);
  return {
    spots,
    metres,
    apart,
    up,
    down,
    seconds: apart / rider.apart + (metres - apart) / rider.inTraffic + up * rider.climbing,
    calories: (22 * metres + 900 * up) * (eBike ? 0.45 : 1),
  };
}

const toStreet = ({ spots, metres }: Way): Street => ({ way: spots, metres, kind: 'lane' });

/** The fastest route for this rider, and others with more cycle lanes or less height, if there are any. */
export function bikeWays(from: Spot, to: Spot, profile: GeoveloProfile, eBike: boolean): BikeWay[] {
  const rider = eBike ? withMotor(RIDERS[profile]) : RIDERS[profile];
  const ends = stopsBeside(to);
  const ways = tastesOf(rider).map((taste) => {
    const lengthOf = (streets: Street[]) => streets.reduce((sum, street) => sum + taste(street), 0);
    // Up to three stops at each end give up to nine chains to compare. `reduce` has no start
    // value, so both ends need at least one stop.
    return stopsBeside(from)
      .flatMap((first) =>
        ends.map((last) => [
          toStreet(straight(from, first.spot)),
          ...(linksBetween(first, last, taste) ?? []),
          toStreet(straight(last.spot, to)),
        ]),
      )
      .reduce((best, streets) => (lengthOf(streets) < lengthOf(best) ? streets : best));
  });
  // Two weighings may choose the same streets. A route less than a metre longer or shorter than an
  // earlier one is dropped, so one to three remain, the fastest first.
  return ways
    .map((streets) => describe(streets, rider, eBike))
    .filter(({ metres }, index, all) => all.findIndex((way) => Math.abs(way.metres - metres) < 1) === index)
    .sort((a, b) => a.seconds - b.seconds);
}

/** Converts a route to a journey with a single section. */
export function toBikeJourney(way: BikeWay, isBest: boolean, leaves: number): ResolversParentTypes['JourneyGeovelo'] {
  // Rounded before the sum, so that the arrival agrees with `duration`.
  const arrives = leaves + Math.round(way.seconds) * 1000;
  const [from, to] = [way.spots[0], way.spots[way.spots.length - 1]].map(addressAt);
  return {
    type: isBest ? 'BEST' : null,
    status: null,
    from,
    to,
    requestedDateTime: toText(leaves),
    departureDateTime: toText(leaves),
    arrivalDateTime: toText(arrives),
    duration: Math.round(way.seconds),
    nbTransfers: 0,
    cyclewayDistance: Math.round(way.apart),
    calories: Math.round(way.calories),
    verticalGain: Math.round(way.up),
    verticalLoss: Math.round(way.down),
    carbonFootprint: 0,
    sections: [section('STREET_NETWORK', { from, to, leaves, arrives }, way)],
  };
}
