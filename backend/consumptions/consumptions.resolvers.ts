/*
 * Lists the uses of services by a user, a community member or, within one service, the user named
 * in the search. These lists share one function that filters, sorts and then cuts out a page.
 * Records hold ids, which the resolvers at the end turn into tickets, orders, networks and
 * services.
 */
import { GraphQLError } from 'graphql';
import { ownedBy } from '../accounts/ownership.ts';
import { maySee } from '../communities/communities.ts';
import { signedIn } from '../context.ts';
import { cut } from '../page.ts';
import type { DateRangeFilter, IdFilter, Resolvers, UserConsumptionsArgs } from '../schema.generated.ts';
import type { State } from '../state.ts';
import { toInstant } from '../timetable/town-time.ts';
import { findService } from '../users/users.resolvers.ts';
import type { ConsumptionRecord } from './use.ts';

interface Search {
  from?: DateRangeFilter | null;
  network?: IdFilter | null;
}

/** Added to the end of a range: the app writes it in whole seconds, and includes the last one. */
const SECOND = 1000;

const isAsked =
  ({ from, network }: Search) =>
  (use: ConsumptionRecord): boolean => {
    // A condition that is left out passes: without `eq`, the use's network is compared with
    // itself. The range applies to the start of a use. With an end of 23:59:59, a use at
    // 23:59:59.500 still counts, and one at midnight doesn't.
    const [at, range] = [Date.parse(use.from.date), from?.between];
    return (
      (network?.eq ?? use.network) === use.network &&
      (network?.in?.includes(use.network) ?? true) &&
      (!range || (toInstant(range.start) <= at && at < toInstant(range.end) + SECOND))
    );
  };

/** Filters, sorts and pages uses. Without a limit it returns all of them. */
function search(uses: ConsumptionRecord[], { search, sort, limit, offset }: Partial<UserConsumptionsArgs>) {
  // Sorts by the time of recording, which can be much later than the start that the range looks
  // at.
  const direction = sort?.createdAt === 'ASC' ? 1 : -1;
  const found = uses
    .filter(isAsked(search ?? {}))
    .toSorted((a, b) => direction * (Date.parse(a.createdAt) - Date.parse(b.createdAt)));
  const { items, pagination } = cut(found, { offset, limit: limit ?? found.length });
  return { consumptions: items, pagination };
}

const usesOf = ({ consumptions }: State, account: { id: string }) => ownedBy(consumptions, account);

export const consumptions: Resolvers = {
  User: { consumptions: (account, asked, { state }) => search(usesOf(state, account), asked) },
  Member: { consumptions: ({ account }, asked, { state }) => search(usesOf(state, account), asked) },
  Service: {
    consumptions: ({ id: service }, { search: asked }, context) => {
      const viewer = signedIn(context);
      // Without a user id, the viewer's own uses are meant.
      const id = asked?.userId ?? viewer.id;
      if (!maySee(context.state, viewer, id))
        throw new GraphQLError('This belongs to another user', { extensions: { code: 'FORBIDDEN' } });
      // Neither sort nor limit is passed on, so this gives all matches, the newest first.
      return search(
        usesOf(context.state, { id }).filter((use) => use.service === service),
        { search: asked },
      );
    },
  },
  Consumption: {
    ticket: ({ ticket }, _, { state }) => state.tickets.find(({ id }) => id === ticket) ?? null,
    order: ({ order }, _, { state }) => state.orders.find(({ id }) => id === order) ?? null,
    network: ({ network }, _, { state }) => state.networks.find(({ id }) => id === network) ?? state.networks[0],
    service: ({ service }, _, { state }) => findService(state, service),
  },
};
