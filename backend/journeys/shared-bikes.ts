import { availability } from '../poi/availability.ts';
import type { PoiRecord } from '../poi/poi.seed.ts';
import { toSpot, type Spot } from '../town/ground.ts';
import { metresBetween } from '../town/shapes.ts';
import type { TownStop } from '../town/stops.ts';
import { footway, streetWay } from './footways.ts';
import { AT_THE_DOCK, walkLeg, type OwnLeg } from './legs.ts';

const METRES_A_SECOND = 4;
const FARTHEST_STATION = 700;
const BESIDE = 80;
/** Shortest and longest bike ride to a stop, in metres. */
const [SHORTEST_RIDE, FARTHEST_RIDE] = [800, 3500];

export interface Stations {
  /** Stations with a free bike. */
  lend: PoiRecord[];
  /** Stations with a free dock. */
  take: PoiRecord[];
}

export function stationsOf(pois: PoiRecord[], now: number): Stations {
  const stations = pois.filter(({ kind }) => kind === 'DataBikeRental').map((poi) => ({ poi, ...availability(poi, now) }));
  return {
    lend: stations.filter(({ availableSlots }) => availableSlots).map(({ poi }) => poi),
    take: stations.filter(({ freeSlots }) => freeSlots).map(({ poi }) => poi),
  };
}

function nearest(stations: PoiRecord[], spot: Spot): PoiRecord | undefined {
  const metres = (station: PoiRecord) => metresBetween(toSpot(station.position), spot);
  return stations.filter((station) => metres(station) < FARTHEST_STATION).sort((a, b) => metres(a) - metres(b))[0];
}

function ride(from: Spot, lent: PoiRecord, taken: PoiRecord, to: Spot, speed: number): OwnLeg[] {
  const [start, end] = [toSpot(lent.position), toSpot(taken.position)];
  const way = streetWay(start, end);
  const duration = Math.round((way.metres / METRES_A_SECOND) * 1000) + 2 * AT_THE_DOCK;
  const bike: OwnLeg = { kind: 'bike', from: lent, to: taken, way, duration };
  return [walkLeg(footway(from, start), speed), bike, walkLeg(footway(end, to), speed)];
}

/**
 * By bike from the station nearest to the start to the one nearest to the end, with the walks to and from them. Null without such
 * stations.
 */
export function bikeAll(from: Spot, to: Spot, { lend, take }: Stations, speed: number): OwnLeg[] | null {
  const [lent, taken] = [nearest(lend, from), nearest(take, to)];
  return lent && taken && lent !== taken ? ride(from, lent, taken, to, speed) : null;
}

/** By bike to each stop that has a station beside it. */
export function bikesToStops(from: Spot, stops: TownStop[], { lend, take }: Stations, speed: number): Map<TownStop, OwnLeg[]> {
  const lent = nearest(lend, from);
  if (!lent) return new Map();
  const near = stops.filter(({ spot }) => {
    const metres = metresBetween(spot, from);
    return metres > SHORTEST_RIDE && metres < FARTHEST_RIDE;
  });
  return new Map(
    near.flatMap((stop): [TownStop, OwnLeg[]][] => {
      const taken = take.find(({ position }) => metresBetween(toSpot(position), stop.spot) < BESIDE);
      return taken && taken !== lent ? [[stop, ride(from, lent, taken, stop.spot, speed)]] : [];
    }),
  );
}
