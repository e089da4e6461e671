import type { GetTripsQuery } from '@core/api/journeys/journeys.generated';
import type { NavitiaOf } from '@core/api/navitia-of';
import type { LineString } from 'geojson';

export type LineTrips = NavitiaOf<GetTripsQuery>['trips'];

/** The journey of one vehicle. The coordinates are those of its stops, in the same order. */
export interface Trajectory {
  /** Time of arrival at each stop, in seconds since 1970. */
  wayPoints: { arrival: number }[];
  lineString: Pick<LineString, 'coordinates'>;
}

type Schedule = LineTrips['trips'][number]['tripSchedules'][number]['dateTime']['arrival'];

const seconds = (time: string | null) => Date.parse(time ?? '') / 1000;
const realTime = ({ rtDateTime, baseDateTime }: Schedule) => seconds(rtDateTime ?? baseDateTime);

/** Joins each trip with its line, its shape and its stops, which are sorted by real time. */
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

/** Returns the index of the stop that a vehicle has left. -1 before its first stop and after its last one. */
export const findSegment = ({ wayPoints }: Trajectory, now: number): number =>
  wayPoints.findIndex(({ arrival }, index) => arrival < now && now < (wayPoints[index + 1]?.arrival ?? 0));
