/*
 * Finds drivers who can take a passenger along and turns each lift into a journey of walk, ride
 * and walk. `findLifts` calculates in metres and in instants of milliseconds; `toCarPool` then
 * needs the lift together with the wish it was found for, and turns them into texts, addresses and
 * whole seconds. Neither keeps anything between calls.
 */
import type { ResolversParentTypes } from '../schema.generated.ts';
import { dateOf, dayOf, MINUTE, startOfDay, toText } from '../timetable/town-time.ts';
import type { Spot } from '../town/ground.ts';
import { metresBetween, nearestOn } from '../town/shapes.ts';
import { gramsOf } from './carbon.ts';
import { driversOf, type Driver } from './drivers.ts';
import { stopsBeside, straight, streetWay, type Way } from './footways.ts';
import { addressAt } from './places.ts';
import { section } from './sections.ts';

type JourneyRecord = ResolversParentTypes['JourneyKaros'];

export interface Wish {
  from: Spot;
  to: Spot;
  at: number;
  now: number;
  /** Largest distance in metres between the driver's route and either end. */
  departureRadius: number;
  arrivalRadius: number;
  /** Largest difference to `at`, in milliseconds. */
  delta: number;
}

/**
 * About 32 km/h. It serves both for the driver's way to the meeting place and for the shared ride,
 * so 2700 m take 300 seconds.
 */
const METRES_A_SECOND = 9;
const WALKING_SPEED = 1.2;
const MOST_LIFTS = 5;
/**
 * In metres, measured between the meeting places and not between the ends that the passenger asked
 * for.
 */
const SHORTEST_RIDE = 800;
const FARTHEST_MEETING = 800;

/**
 * The four times are instants in milliseconds, in the order `leaves`, `picksUp`, `drops`,
 * `arrives`. `leaves` is when the passenger sets off on foot, unlike `driver.leaves`, which counts
 * minutes from the start of the day.
 */
interface Lift {
  driver: Driver;
  way: Way;
  /** Walks to the meeting place and from the place where the passenger gets off. */
  before: Way;
  after: Way;
  picksUp: number;
  drops: number;
  leaves: number;
  arrives: number;
}

const timeFor = (metres: number, speed: number) => Math.round((metres / speed) * 1000);

/** Where driver and passenger meet: at the nearest stop, or at the given place where no stop is near. */
function meetingPlace(spot: Spot): Spot {
  const [stop] = stopsBeside(spot);
  return metresBetween(spot, stop.spot) < FARTHEST_MEETING ? stop.spot : spot;
}

/** Drivers who pass both ends around the time asked for and can still be reached, sorted by the difference in time. */
export function findLifts({ from, to, at, now, departureRadius, arrivalRadius, delta }: Wish): Lift[] {
  const [meeting, end] = [from, to].map(meetingPlace);
  const [before, way, after] = [straight(from, meeting), streetWay(meeting, end), straight(end, to)];
  // Both ends may have moved to the same stop, which leaves no ride at all, so this is checked
  // before any driver is looked at.
  if (way.metres < SHORTEST_RIDE) return [];
  // The window can reach over midnight: 23:30 with an hour either way touches two days, and each
  // driver is tried on both. Otherwise the set keeps a single day, so that no driver appears
  // twice.
  return [...new Set([dayOf(at - delta), dayOf(at + delta)])]
    .flatMap((day) =>
      driversOf().flatMap((driver): Lift[] => {
        const [start, goal] = [from, to].map((spot) => nearestOn(driver.way, spot));
        // `after` tells how far along the driver's route the nearest point lies. If the goal
        // doesn't come after the start, the driver is going the other way.
        if (start.metres > departureRadius || goal.metres > arrivalRadius || goal.after <= start.after) return [];
        // The distance from the route to the passenger's start counts as driven too: 2600 m along
        // the route and 100 m aside make 2700 m, or 300 seconds. A driver who leaves at minute 470
        // then picks up at minute 475 of the day.
        const driven = timeFor(start.after + start.metres, METRES_A_SECOND);
        const picksUp = startOfDay(day) + driver.leaves * MINUTE + driven;
        const drops = picksUp + timeFor(way.metres, METRES_A_SECOND);
        // Counted back from the pick-up, so the passenger arrives just in time. The filter below
        // compares it with the earlier of `now` and `at`, so that a search for a past time still
        // finds lifts.
        const leaves = picksUp - timeFor(before.metres, WALKING_SPEED);
        return [{ driver, way, before, after, picksUp, drops, leaves, arrives: drops + timeFor(after.metres, WALKING_SPEED) }];
      }),
    )
    .filter(({ picksUp, leaves }) => Math.abs(picksUp - at) <= delta && leaves >= Math.min(now, at))
    .sort((a, b) => Math.abs(a.picksUp - at) - Math.abs(b.picksUp - at))
    .slice(0, MOST_LIFTS);
}

/** The address without its name: this operator doesn't name the destination. */
const nameless = (spot: Spot) => ({ ...addressAt(spot), name: '', label: '' });

export function toCarPool(lift: Lift, { from, to, at }: Wish, address: string): JourneyRecord {
  const { driver, way, before, after, picksUp, drops, leaves, arrives } = lift;
  // The ride's own first and last spots, so its addresses fit the drawn way even where a stop
  // replaced the place asked for.
  const [meeting, end] = [way.spots[0], way.spots[way.spots.length - 1]].map(addressAt);
  const [start, goal] = [addressAt(from), nameless(to)];
  // The day belongs in the link because the same driver can be offered on two days.
  const link = `${address}/car-pool/rides/${driver.id}/${dateOf(dayOf(picksUp))}`;
  const app = (platform: string) => ({
    uri: `covoiturage://rides/${driver.id}`,
    universalLink: link,
    storeUrl: `${address}/stores/${platform}`,
  });
  // Each step starts when the one before it ends, which is why the waiting time below is 0. Steps
  // without a duration are dropped at the end, such as the walk when the meeting place is the
  // start itself.
  const steps = [
    section('WALKING', { from: start, to: meeting, leaves, arrives: picksUp }, before),
    section('RIDE_SHARING', { from: meeting, to: end, leaves: picksUp, arrives: drops }, way),
    section('WALKING', { from: end, to: goal, leaves: drops, arrives }, after),
  ];
  const seconds = (duration: number) => Math.round(duration / 1000);
  // Walking is the sum of both walks. Setting off at 0 s, picked up at 300 s, dropped at 1300 s
  // and arriving at 1500 s gives 500 s of walking and 1000 s of riding. Both are rounded on their
  // own, so their total can differ from `duration` by a second.
  const [walking, ridesharing] = [picksUp - leaves + arrives - drops, drops - picksUp].map(seconds);
  return {
    type: null,
    status: null,
    from: start,
    to: goal,
    requestedDateTime: toText(at),
    departureDateTime: toText(leaves),
    arrivalDateTime: toText(arrives),
    duration: seconds(arrives - leaves),
    durations: {
      bike: 0,
      car: ridesharing,
      ridesharing,
      taxi: 0,
      total: walking + ridesharing,
      transitTime: 0,
      waitingTime: 0,
      walking,
    },
    distances: {
      bike: 0,
      car: Math.round(way.metres),
      ridesharing: Math.round(way.metres),
      taxi: 0,
      walking: Math.round(before.metres + after.metres),
    },
    nbTransfers: 0,
    // The car's emissions, divided between driver and passenger.
    carbonFootprint: gramsOf('CAR', way.metres) / 2,
    driverName: driver.name,
    driverPhoto: driver.hasPhoto ? `${address}/car-pool/drivers/${driver.id}.svg` : null,
    driverRating: driver.rating,
    carModel: driver.car,
    availableSeats: driver.seats,
    deepLink: { ios: app('ios'), android: app('android') },
    sections: steps.filter(({ duration }) => duration),
  };
}
