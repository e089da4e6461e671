/*
 * Answers the queries for a user's tickets and fills in the fields that TicketRecord doesn't
 * store. searchTickets narrows the account's tickets, sorts them by creation and cuts out a page;
 * the Ticket resolvers then work out the remaining fields of each record from the state. The count
 * and the first and last trips come from tripsOf and so skip refused validations, whereas
 * lastValidationStatus doesn't. The mutation is handed on to validateTicket.
 */
import type { Account } from '../accounts/account.ts';
import { ownedBy } from '../accounts/ownership.ts';
import type { Context } from '../context.ts';
import { cut } from '../page.ts';
import type { Resolvers, TicketsSearchTimeFrame, UserTicketsArgs } from '../schema.generated.ts';
import type { State } from '../state.ts';
import { findService } from '../users/users.resolvers.ts';
import { codeOf } from './codes.ts';
import { passengersOf } from './passengers.ts';
import type { TicketRecord } from './ticket.ts';
import { isGoodAt } from './rules.ts';
import { tripsOf } from './trips.ts';
import { validateTicket } from './validate.ts';

/** Default size of a page, since the app asks for none. */
const PAGE = 20;

function timeFrameOf({ dateFrom, dateUntil }: TicketRecord, now: number): TicketsSearchTimeFrame {
  // Both ends are inclusive: a ticket whose dateFrom or dateUntil is exactly now counts as NOW,
  // and a missing date sets no limit on its side.
  if (dateFrom && Date.parse(dateFrom) > now) return 'FUTURE';
  return dateUntil && Date.parse(dateUntil) < now ? 'PAST' : 'NOW';
}

/** Whether the ticket can be used, or is in use. */
const isInValidation = (state: State, ticket: TicketRecord, now: number) =>
  isGoodAt(ticket, passengersOf(state, ticket), now) ||
  tripsOf(ticket).some(({ validUntil }) => !validUntil || Date.parse(validUntil) > now);

/** Finds the order line with which a ticket was bought, and its order. */
function findPurchase({ orders }: State, { orderLine }: TicketRecord) {
  for (const order of orders) {
    const line = order.lines.find(({ id }) => id === orderLine);
    if (line) return { order, line };
  }
  return null;
}

export function searchTickets(
  account: Account,
  { input, sort, limit, offset }: Partial<UserTicketsArgs>,
  { state, control }: Context,
) {
  const now = control.now();
  // A filter that is absent or null lets each ticket through, but an empty list of networks or
  // time frames matches none. Only shownAt is compared with the real clock; the rest uses
  // control.now().
  const found = ownedBy(state.tickets, account)
    .filter(
      (ticket) =>
        ticket.shownAt <= Date.now() &&
        (input?.enabled ?? ticket.enabled) === ticket.enabled &&
        (input?.networks?.includes(ticket.network) ?? true) &&
        (input?.timeFrames?.includes(timeFrameOf(ticket, now)) ?? true) &&
        (input?.inValidation === undefined ||
          input.inValidation === null ||
          input.inValidation === isInValidation(state, ticket, now)),
    )
    .toSorted((a, b) => (sort?.createdAt === 'DESC' ? -1 : 1) * (Date.parse(a.createdAt) - Date.parse(b.createdAt)));
  const { items, pagination } = cut(found, { limit: limit ?? PAGE, offset });
  // The page is cut with the default size, yet the answer repeats the limit as asked, so it is
  // null when none was given.
  return { tickets: items, pagination: { ...pagination, limit: limit ?? null } };
}

export const tickets: Resolvers = {
  User: { tickets: searchTickets },
  Mutation: { validateTicket: (_, asked, context) => validateTicket(context, asked) },
  Ticket: {
    userId: ({ owner }) => owner,
    service: ({ service }, _, { state }) => findService(state, service),
    transfers: ({ id }, _, { state }) => state.transfers.filter(({ ticket }) => ticket === id),
    ticketOrderLine: (ticket, _, { state }) => {
      const purchase = findPurchase(state, ticket);
      if (!purchase) return null;
      const { order, line } = purchase;
      // A deleted product is hidden here, while completeOrderLine still returns it from the same
      // purchase.
      const productVariant = ticket.isDiscontinued ? null : line.productVariant;
      return { id: line.id, order, productVariant, paymentScheduler: ticket.renewal };
    },
    completeOrderLine: (ticket, _, { state }) => {
      const variant = findPurchase(state, ticket)?.line.productVariant;
      return variant ? { productVariant: variant, featuredAsset: variant.assets[0] ?? null } : null;
    },
    passengers: (ticket, _, { state }) => passengersOf(state, ticket),
    validations: ({ validations }) => ({ validations }),
    nbValidations: (ticket) => tripsOf(ticket).length,
    firstValidation: (ticket) => tripsOf(ticket)[0] ?? null,
    // withTrip keeps the validations sorted by time, so the last entry is the latest one, refused
    // or not.
    lastValidationStatus: ({ validations }) => validations.at(-1) ?? null,
    lastValidValidation: (ticket) => tripsOf(ticket).at(-1) ?? null,
  },
  Validation: {
    externalQrCode: (validation, _, { address }) => codeOf(validation, address),
  },
};
