/*
 * Defines a paged query for the current user's tickets and a mutation that validates one ticket,
 * each tied to its types by an Operation constant.
 */
import type * as Types from '../schema.generated';

import type { FragmentTicketsUserFragment, FragmentPaginationFragment } from '../fragments.generated';
import type { Operation } from '../operation';
import { fragmentTicketTransfert, fragmentTicketsUser } from '../fragments.generated';
/** Internal type. DO NOT USE DIRECTLY. */
type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
export type GetTicketsQueryVariables = Exact<{
  offset?: number | null | undefined;
  networks?: Array<string> | null | undefined;
  timeFrames?: Array<Types.TicketsSearchTimeFrame> | null | undefined;
}>;


/**
 * Null can occur at two levels: me itself, and the tickets array inside the page. pagination is
 * present whenever me is.
 */
export type GetTicketsQuery = { me: { __typename?: 'User', tickets: { __typename?: 'TicketPage', tickets: Array<(
        { __typename?: 'Ticket' }
        & FragmentTicketsUserFragment
      )> | null, pagination: (
        { __typename?: 'Pagination' }
        & FragmentPaginationFragment
      ) } } | null };

export type ValidateItemMutationVariables = Exact<{
  input: Types.ValidateTicketInput;
  ticketId: string;
  currentDate?: string | null | undefined;
}>;


export type ValidateItemMutation = { validateTicket: boolean };


/**
 * Sort order and enabled:true are fixed in the text, so disabled tickets aren't asked for. No
 * limit is sent either: the page size is the server's choice and comes back in pagination. If it
 * reports limit 20 at offset 0 with hasNextPage true, the next call needs offset 20.
 */
export const GetTicketsGQL: Operation<GetTicketsQuery, GetTicketsQueryVariables> = {
  text: 'query getTickets($offset:Int$networks:[ID!]$timeFrames:[TicketsSearchTimeFrame!]){me{tickets(offset:$offset sort:{createdAt:DESC}input:{enabled:true networks:$networks timeFrames:$timeFrames}){tickets{...fragmentTicketsUser}pagination{limit offset totalCount hasNextPage}}}}',
  fragments: [fragmentTicketTransfert, fragmentTicketsUser],
};

/**
 * ticketId is declared as String!, not ID!, and must match the type of the server argument.
 * currentDate is optional and travels as a string.
 */
export const ValidateItemGQL: Operation<ValidateItemMutation, ValidateItemMutationVariables> = {
  text: 'mutation validateItem($input:ValidateTicketInput!$ticketId:String!$currentDate:DateTimeOffset){validateTicket(input:$input ticketId:$ticketId currentDate:$currentDate)}',
};
