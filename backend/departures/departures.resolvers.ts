/*
 * Tells which vehicles leave or reach a stop next. The queries settle on a stop and its lines,
 * then pass both to the timetable with the moment from which to look. The passages that come back
 * get their route, stop point and direction from their trip. A stop that isn't found gives an
 * empty list, not an error.
 */
import type { Context } from '../context.ts';
import type { Resolvers } from '../schema.generated.ts';
import { pointsAlong } from '../stops/stop-points.ts';
import { isCalled, linesAt } from '../stops/stops.resolvers.ts';
import { nextPassages, pageOfPassages, type Passage } from '../timetable/passages.ts';
import { toInstant } from '../timetable/town-time.ts';

const PAGE = 20;
const A_WEEK = 7;

/** The first departure time that was asked for, and the present time, on which the known delays depend. */
const moment = (asked: string | null | undefined, { control }: Context) => {
  // Reads the clock once, so that `from` and `now` are the same instant when no time was asked
  // for.
  const now = control.now();
  return { from: asked ? toInstant(asked) : now, now };
};

const passage = {
  route: ({ trip }: Passage) => trip.route,
  // `index` is a position along the route of the trip, so it must be applied to the points of that
  // same route.
  stopPoint: ({ trip, index }: Passage) => pointsAlong(trip.route)[index],
};

export const departures: Resolvers = {
  Navitia: {
    departures: ({ stops, lines }, { stopArea, line, fromDatetime }, context) => {
      const stop = stops.find(({ id }) => id === stopArea);
      const wanted = { kind: 'departures', limit: PAGE, days: A_WEEK, ...moment(fromDatetime, context) } as const;
      return { departures: stop ? pageOfPassages({ stop, lines: lines.filter(isCalled(line)), ...wanted }) : [] };
    },
  },
  Line: {
    departures: (line, { stopArea, limit, fromDatetime }, context) => {
      // Searches only the stops of this line: a stop that exists elsewhere in the network gives an
      // empty list.
      const stop = line.stops.find(({ id }) => id === stopArea);
      const wanted = { kind: 'departures', limit: limit ?? PAGE, ...moment(fromDatetime, context) } as const;
      return stop ? nextPassages({ stop, lines: [line], ...wanted }) : [];
    },
  },
  StopArea: {
    departures: (stop, { limit, line, modes, fromDatetime }, context) => {
      const lines = linesAt(stop, context.state).filter(
        (one) => isCalled(line)(one) && (!modes?.length || modes.includes(one.mode)),
      );
      return nextPassages({ stop, lines, kind: 'departures', limit: limit ?? PAGE, ...moment(fromDatetime, context) });
    },
    arrivals: (stop, { limit, fromDatetime }, context) => {
      const lines = linesAt(stop, context.state);
      return nextPassages({ stop, lines, kind: 'arrivals', limit: limit ?? PAGE, ...moment(fromDatetime, context) });
    },
  },
  Schedule: {
    // The app gets null where only the planned time is known. Other callers still see the stored
    // value.
    rtDateTime: ({ rtDateTime = null, dataFreshness }, _, { isApp }) =>
      isApp && dataFreshness === 'BASE_SCHEDULE' ? null : rtDateTime,
  },
  Departure: { ...passage, displayDirection: ({ trip }) => trip.route.destination.name },
  Arrival: { ...passage, displayDirection: ({ trip }) => trip.route.origin.name },
};
