/*
 * Prices a journey in two steps. The first query computes a ticket for each public transport
 * section and stores the fares with their owner in the state; the second finds them again by the
 * id that the first returned, and gives them out once their waiting time is over. An id that
 * belongs to another user fails just like an unknown one.
 */
import { randomUUID } from 'node:crypto';
import { GraphQLError } from 'graphql';
import { self, signedIn } from '../context.ts';
import { ticketFor } from '../journeys/fares.ts';
import type { JourneySectionArgs, Resolvers, SectionFare } from '../schema.generated.ts';
import { pointsOf } from '../stops/stop-points.ts';
import { LINES } from '../town/lines.ts';

export interface FareRequest {
  id: string;
  owner: string;
  /** Time from which the fares can be read. This operator needs seconds to compute them, and the app polls until then. */
  readyAt: number;
  fares: SectionFare[];
}

const TIME_TO_PRICE = 2500;

const funicular = LINES.filter(({ mode }) => mode === 'FUNICULAR')
  .flatMap(({ stops }) => stops.flatMap(pointsOf))
  .map(({ id }) => id);
/**
 * Both ends must be stops of the funicular. A section with one end elsewhere, or with an end
 * without an id, gets a bus ticket.
 */
const isFunicular = ({ from, to }: JourneySectionArgs) => [from, to].every(({ id }) => !!id && funicular.includes(id));

export const conduentFares: Resolvers = {
  Query: {
    getConduentFaresRequestId: (_, { customerId, journey }, context) => {
      const fares = journey.sections
        .filter(({ transferType }) => transferType === 'PUBLIC_TRANSPORT')
        .map((section) => ({
          sectionId: section.id,
          productVariants: [ticketFor(isFunicular(section) ? 'FUNICULAR' : 'BUS')],
        }));
      const request = { id: randomUUID(), owner: self(context, customerId).id, readyAt: Date.now() + TIME_TO_PRICE, fares };
      context.state.fareRequests.push(request);
      return { requestId: request.id };
    },
    getConduentFares: (_, { requestId }, context) => {
      const { id } = signedIn(context);
      const request = context.state.fareRequests.find((one) => one.id === requestId && one.owner === id);
      if (!request) throw new GraphQLError(`There is no request ${requestId}`);
      return request.readyAt <= Date.now() ? request.fares : null;
    },
  },
};
