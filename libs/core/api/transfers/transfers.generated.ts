/*
 * Defines the query that lists the current user's ticket transfers and two mutations that start
 * one. Both mutations call the same server field, transferTicket, and differ in how they name the
 * recipient: by user id or by email. They return only the transfer's id, so details such as state
 * or history have to be read through the list query.
 */
import type * as Types from '../schema.generated';

import type { Operation } from '../operation';
/** Internal type. DO NOT USE DIRECTLY. */
type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
export type TransferTicketByIDMutationVariables = Exact<{
  ticketId: string;
  userId: string;
}>;


export type TransferTicketByIDMutation = { transferTicket: { __typename?: 'Transfer', id: string } };

/**
 * Unlike userId in the other mutation, email may be left out or null as far as the types go, so
 * the compiler won't catch a call without a recipient.
 */
export type TransferTicketByEmailMutationVariables = Exact<{
  ticketId: string;
  email?: string | null | undefined;
}>;


export type TransferTicketByEmailMutation = { transferTicket: { __typename?: 'Transfer', id: string } };

/**
 * Every variable is optional, so an empty object is a valid call and leaves paging, order and
 * filter to the server.
 */
export type GetTransfersQueryVariables = Exact<{
  limit?: number | null | undefined;
  offset?: number | null | undefined;
  sort?: Types.TransfersTicketSort | null | undefined;
  input?: Types.TransfersTicketSearch | null | undefined;
}>;


/**
 * ticket and toUser can be null while fromUser can't, so a row must render without a ticket or a
 * recipient. me.email is fetched beside the list, and toUser carries an email too, but fromUser
 * has none; compare ids to identify the sender. Event headline and description come as key/value
 * vars, without any template text in the selection.
 */
export type GetTransfersQuery = { me: { __typename?: 'User', email: string, transfers: { __typename?: 'TransferPage', pagination: { __typename?: 'Pagination', totalCount: number, hasNextPage: boolean }, transfers: Array<{ __typename?: 'Transfer', id: string, createdAt: string, state: Types.TransferState, ticket: { __typename?: 'Ticket', name: string, id: string, translations: Array<{ __typename?: 'TicketTranslation', languageCode: Types.LanguageCode, name: string }>, completeOrderLine: { __typename?: 'CompleteOrderLine', productVariant: { __typename?: 'ProductVariant', priceWithTax: number, currencyCode: string, product: { __typename?: 'Product', customFields: { __typename?: 'ProductCustomFields', groupQuantity: number | null } | null } } } | null }, toUser: { __typename?: 'User', id: string, lastName: string, firstName: string, email: string } | null, fromUser: { __typename?: 'User', firstName: string, lastName: string, id: string }, histories: { __typename?: 'TransferHistory', histories: Array<{ __typename?: 'TransferEvent', id: string, title: string | null, content: string | null, type: string | null, headline: { __typename?: 'TemplateText', vars: Array<{ __typename?: 'TemplateVariable', key: string, value: string }> } | null, description: { __typename?: 'TemplateText', vars: Array<{ __typename?: 'TemplateVariable', key: string, value: string }> } | null }> } }> } } | null };


export const TransferTicketByIDGQL: Operation<TransferTicketByIDMutation, TransferTicketByIDMutationVariables> = {
  text: 'mutation TransferTicketByID($ticketId:String!$userId:ID!){transferTicket(ticketId:$ticketId userId:$userId){id}}',
};

export const TransferTicketByEmailGQL: Operation<TransferTicketByEmailMutation, TransferTicketByEmailMutationVariables> = {
  text: 'mutation TransferTicketByEmail($ticketId:String!$email:String){transferTicket(ticketId:$ticketId email:$email){id}}',
};

/**
 * pagination returns totalCount and hasNextPage but not limit or offset, so the caller has to
 * remember what it asked for. After limit 10 and offset 0 with hasNextPage true, the next page
 * starts at offset 10.
 */
export const GetTransfersGQL: Operation<GetTransfersQuery, GetTransfersQueryVariables> = {
  text: 'query getTransfers($limit:Int$offset:Int$sort:TransfersTicketSort$input:TransfersTicketSearch){me{email transfers(limit:$limit offset:$offset sort:$sort input:$input){pagination{totalCount hasNextPage}transfers*{id createdAt state ticket{name id translations*{languageCode name}completeOrderLine{productVariant{priceWithTax currencyCode product{customFields{groupQuantity}}}}}toUser{id lastName firstName email}fromUser{firstName lastName id}histories!{histories*{id title content type headline{vars*{key value}}description{vars*{key value}}}}}}}}',
};
