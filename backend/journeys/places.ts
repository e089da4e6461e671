/*
 * Makes the places that journeys refer to: stop points, bike stations and addresses. Each carries
 * a `__typename`, by which GraphQL tells the kinds of `Place` apart. Addresses start from a spot
 * in the town, which is converted to a position for the lookup and the answer.
 */
import type { PoiRecord } from '../poi/poi.seed.ts';
import type { Address, ResolversParentTypes } from '../schema.generated.ts';
import { pointsAlong, pointsOf } from '../stops/stop-points.ts';
import type { TownRoute } from '../timetable/trips.ts';
import { distance, toPosition, toSpot, type Position, type Spot } from '../town/ground.ts';
import { nearestAddress } from '../town/search.ts';
import type { TownStop } from '../town/stops.ts';
import { townAt } from '../town/streets.ts';

export type PlaceRecord = ResolversParentTypes['Place'] & { __typename: string };

export const stopPointAt = (route: TownRoute, index: number): PlaceRecord => ({
  ...pointsAlong(route)[index],
  __typename: 'StopPoint',
});

/**
 * Without a route there is no telling which point is meant, so the first one stands for the stop.
 */
export const stopAt = (stop: TownStop): PlaceRecord => ({ ...pointsOf(stop)[0], __typename: 'StopPoint' });

export const stationAt = ({ id, name, position }: PoiRecord): PlaceRecord => ({
  __typename: 'PoiPlace',
  id,
  name,
  label: `${name} (${townAt(toSpot(position)).name})`,
  coord: position,
});

/** The nearest address, or only the position where no house is near. */
export function addressAt(spot: Spot): Address & { __typename: 'Address' } {
  const coord: Position = toPosition(spot);
  const found = nearestAddress(coord);
  // An address at a distance of 500 or more counts as none. Then `name` and `label` are empty and
  // `houseNumber` is null, but `id` and `coord` still give the place.
  const name = found && distance(found.position, coord) < 500 ? `${found.number} ${found.street}` : '';
  return {
    __typename: 'Address',
    id: coord.join(';'),
    name,
    label: name && `${name} (${townAt(spot).name})`,
    coord,
    houseNumber: (name && found?.number) || null,
  };
}

/** An end of a journey as a planner names it that looks up no addresses. */
export const unnamed = (spot: Spot, label: 'Origin' | 'Destination') => ({ ...addressAt(spot), name: label, label });
