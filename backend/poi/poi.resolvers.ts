/*
 * Answers map and list queries about points and vehicles. A network's list is filtered, measured
 * from the position asked for, sorted and then cut into a page, while areas return their matches
 * unsorted and whole. What is free at a point isn't stored but worked out from the backend's clock
 * when `data` is asked for.
 */
import { cut } from '../page.ts';
import type { GenericData, RectangleArgs, Resolvers } from '../schema.generated.ts';
import { distance, type Position } from '../town/ground.ts';
import { nearestAddress } from '../town/search.ts';
import { availability } from './availability.ts';
import type { PoiRecord } from './poi.seed.ts';
import { vehiclesAt } from './vehicles.seed.ts';

interface Asked {
  categories?: string[] | null;
  sources?: string[] | null;
  /** A network among the sources means all of its providers. */
  network?: string | null;
}

/**
 * An empty list filters nothing, just like a missing one. When the sources include the network's
 * id, points from `izivia` or `citiz` pass, but those from `open-street-map` need to be named
 * themselves.
 */
const ofKind =
  ({ categories, sources, network }: Asked) =>
  ({ category: { category, source } }: PoiRecord) =>
    (!categories?.length || categories.includes(category)) &&
    (!sources?.length || sources.includes(source) || (source !== 'open-street-map' && !!network && sources.includes(network)));

/**
 * The edges count as inside. A missing corner gives false, so without an excluded box nothing is
 * excluded.
 */
const isInside = ([east, north]: Position, southWest?: Position | null, northEast?: Position | null) =>
  !!southWest && !!northEast && east >= southWest[0] && east <= northEast[0] && north >= southWest[1] && north <= northEast[1];

const inBox =
  ({ swCornerCoord, neCornerCoord, swCornerCoordExclude, neCornerCoordExclude }: RectangleArgs) =>
  ({ position }: PoiRecord) =>
    isInside(position, swCornerCoord, neCornerCoord) && !isInside(position, swCornerCoordExclude, neCornerCoordExclude);

/** Adds the distance in metres from a position. */
const measured = <T>(all: T[], from: Position | null | undefined, positionOf: (one: T) => Position) =>
  all.map((one) => ({ ...one, distance: from ? Math.round(distance(from, positionOf(one))) : null }));

/**
 * Without a position all distances are null and compare as equal, and the stable sort keeps the
 * order of the list.
 */
const byDistance = (a: { distance: number | null }, b: { distance: number | null }) => (a.distance ?? 0) - (b.distance ?? 0);
const byName = (a: PoiRecord, b: PoiRecord) => a.name.localeCompare(b.name, 'fr');

export const poi: Resolvers = {
  Network: {
    pois: ({ id, pois }, asked) => {
      // The filter runs first, so distances are worked out only for points that match.
      const found = measured(pois.filter(ofKind({ ...asked, network: id })), asked.coord, ({ position }) => position);
      const ascending = found.toSorted(asked.sort?.startsWith('DISTANCE') ? byDistance : byName);
      // Reversing has to happen before the cut, or only the order within the page would change.
      const { items, pagination } = cut(asked.sort?.endsWith('DESC') ? ascending.toReversed() : ascending, asked);
      return { pois: items, pagination };
    },
    vehicles: ({ pois }, asked, { control }) => {
      // A network without points has no vehicles either.
      const found = (pois.length ? vehiclesAt(control.now()) : []).filter(
        ({ vehicleType }) => !asked.vehicleTypes?.length || asked.vehicleTypes.includes(vehicleType),
      );
      const ascending = measured(found, asked.coord, ({ coord }) => coord as Position).toSorted(byDistance);
      const { items, pagination } = cut(asked.sort === 'DISTANCE_DESC' ? ascending.toReversed() : ascending, asked);
      return { vehicles: items, pagination };
    },
  },
  Navitia: { area: ({ pois }, { rectangle }) => ({ pois: rectangle ? pois.filter(inBox(rectangle)) : pois }) },
  Area: { pois: ({ pois }, { networkId, ...asked }) => pois.filter(ofKind({ ...asked, network: networkId })) },
  Poi: {
    coord: ({ position }) => position,
    poiCategory: ({ category }) => category,
    // Only a network's list measures distances, so points reached through an area give null.
    distance: ({ distance }) => distance ?? null,
    data: (place, _, { control }) => {
      const near = nearestAddress(place.position);
      // Without a near address this keeps the empty result instead of failing on its fields.
      const address = near && `${near.number} ${near.street}`;
      return { __typename: place.kind, address, ...availability(place, control.now()) } as GenericData;
    },
  },
};
