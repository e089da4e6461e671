import type { Resolvers } from '../schema.generated.ts';
import { pointsAlong, shapeOf } from '../stops/stop-points.ts';
import { callTimes } from '../timetable/real-time.ts';
import { HOUR, toInstant } from '../timetable/town-time.ts';
import { routesOf, tripsLeaving, type TownRoute } from '../timetable/trips.ts';
import { isCalled } from '../stops/stops.resolvers.ts';

const A_DAY = 24;

const directionOf = ({ isReturn }: TownRoute) => (isReturn ? 'BACKWARD' : 'FORWARD');
const shapeId = ({ id }: TownRoute) => id.replace('route', 'shape');

export const routes: Resolvers = {
  Navitia: {
    routeSchedules: ({ lines }, { lineId, directionType, fromDatetime, duration, limit }, { control }) => {
      const now = control.now();
      const from = fromDatetime ? toInstant(fromDatetime) : now;
      const line = lines.find(({ id }) => id === lineId);
      const wanted = (line ? routesOf(line) : []).filter((route) =>
        [null, undefined, 'ALL', directionOf(route)].includes(directionType),
      );
      const routeSchedules = wanted.slice(0, limit ?? undefined).map((route) => {
        const trips = tripsLeaving(route, from, from + (duration ?? A_DAY) * HOUR);
        const times = trips.map((trip) => callTimes(trip, now));
        return {
          direction: route.destination.name,
          geojson: { type: 'MultiLineString', coordinates: [shapeOf(route)] },
          trips,
          stopSchedules: pointsAlong(route).map((stopPoint, index) => ({
            stopPoint,
            dateTimes: times.flatMap((ofTrip) => ofTrip[index] ?? []),
          })),
        };
      });
      return { routeSchedules };
    },
    trips: ({ lines }, { line: asked, fromDatetime, duration }, { control }) => {
      const from = fromDatetime ? toInstant(fromDatetime) : control.now();
      const to = from + (duration ?? 0) * 1000;
      const routes = lines.filter(isCalled(asked)).flatMap(routesOf);
      return {
        routes,
        stops: routes.flatMap(pointsAlong),
        shapes: routes.map((route) => ({ id: shapeId(route), geojson: { type: 'LineString', coordinates: shapeOf(route) } })),
        trips: routes.flatMap((route) => tripsLeaving(route, from - 2 * HOUR, to)).filter(({ arrives }) => arrives >= from),
      };
    },
  },
  Route: {
    name: ({ origin, destination }) => `${origin.name} – ${destination.name}`,
    isFrequence: () => false,
    direction: ({ destination }) => destination,
    directionType: directionOf,
  },
  Trip: {
    routeId: ({ route }) => route.id,
    shapeId: ({ route }) => shapeId(route),
    tripSchedules: (trip, _, { control }) => {
      const times = callTimes(trip, control.now());
      return pointsAlong(trip.route)
        .map(({ id }, index) => ({ stopId: id, dateTime: times[index] }))
        .filter((_, index) => trip.planned[index] !== null);
    },
  },
};
