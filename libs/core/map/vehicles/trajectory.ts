import type { GetTripsQuery } from '@core/api/journeys/journeys.generated';
import type { LineString } from 'geojson';

export type LineTrips = NonNullable<GetTripsQuery['network']>['navitia']['trips'];

/** The way of one vehicle: the n-th point is the place of its n-th stop. */
export interface Trajectory {
  /** Seconds since 1970. */
  wayPoints: { arrival: number }[];
  lineString: Pick<LineString, 'coordinates'>;
}

type Schedule = LineTrips['trips'][number]['tripSchedules'][number]['dateTime']['arrival'];

const seconds = (time: string | null) => Date.parse(time ?? '') / 1000;
const realTime = ({ rtDateTime, baseDateTime }: Schedule) => seconds(rtDateTime ?? baseDateTime);

/** Each trip with its line, its way and its stops in the order of their real times. */
export const prepareTrips = ({ routes, stops, shapes, trips }: LineTrips) =>
  trips.map(({ id, routeId, shapeId, tripSchedules }) => {
    const line = routes.find((route) => route.id === routeId)?.line;
    const shape = shapes.find((shape) => shape.id === shapeId);
    return {
      id,
      route: { id: routeId, color: line?.color, icon: line?.code },
      shape: { id: shapeId, lineString: shape?.geojson },
      tripSchedules: tripSchedules
        .map(({ stopId, dateTime: { arrival, departure } }) => ({
          stop: { id: stopId, coord: stops.find((stop) => stop.id === stopId)?.coord },
          arrival: realTime(arrival),
          departure: realTime(departure),
          delay: realTime(arrival) - seconds(arrival.baseDateTime),
        }))
        .sort((one, other) => one.arrival - other.arrival),
    };
  });

/** The stop that a vehicle has left; -1 before its first and after its last one. */
export const findSegment = ({ wayPoints }: Trajectory, now: number): number =>
  wayPoints.findIndex(({ arrival }, index) => arrival < now && now < (wayPoints[index + 1]?.arrival ?? 0));
