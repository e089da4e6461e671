/*
 * Holds the typed operations for two separate kinds of card: `Card`, with a serial and a state,
 * and `PaymentCard`, with a payment provider and an expiry. Each operation joins its text with the
 * types of its variables and its answer. The mutations on a `Card` return no more than its id, so
 * its new state has to come from what the caller sent or from another query.
 */
import type * as Types from '../schema.generated';

import type { Operation } from '../operation';
/** Internal type. DO NOT USE DIRECTLY. */
type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
export type CreateCardMutationVariables = Exact<{
  card?: Types.CreateCardInput | null | undefined;
}>;


export type CreateCardMutation = { createCard: { __typename?: 'Card', id: string } };

/**
 * Only the id is required. `CardsFetchService.delete` uses this mutation too, with the state set
 * to DISABLED.
 */
export type UpdateCardMutationVariables = Exact<{
  updateCardId: string;
  serial?: string | null | undefined;
  state?: Types.CardState | null | undefined;
}>;


export type UpdateCardMutation = { updateCard: { __typename?: 'Card', id: string } };

export type PaymentCardConfigQueryVariables = Exact<{
  shopId: string;
}>;


/**
 * Null is a possible answer, so a caller needs a plan for a shop without a configuration.
 */
export type PaymentCardConfigQuery = { paymentCardConfig: { __typename?: 'PaymentCardConfig', id: string, deletionStrategy: Types.DeletionStrategy, shopId: string, createdAt: string } | null };

export type GetPaymentCardsQueryVariables = Exact<{
  search?: Types.PaymentCardSearch | null | undefined;
}>;


/**
 * `meta` is `unknown` and must be checked before use. The expiry, last digits, brand and label can
 * each be null, so a card can't be counted on to have a text to show.
 */
export type GetPaymentCardsQuery = { me: { __typename?: 'User', paymentCards: Array<{ __typename?: 'PaymentCard', id: string, psp: Types.PaymentServiceProvider, isDefault: boolean, state: Types.PaymentCardStateEnum, createdAt: string, meta: unknown, expirationState: Types.PaymentCardStateExpiredEnum | null, expirationDate: string | null, last4: string | null, brand: string | null, label: string | null }> } | null };

export type CreatePaymentCardWordlineMutationVariables = Exact<{
  psp: Types.PaymentServiceProvider;
  card: Types.PaymentCardWordlineInput;
  reusable: boolean;
}>;


/**
 * The extra data is called `metadata` here but `meta` in the list of payment cards, so the two
 * answers can't share one type unchanged.
 */
export type CreatePaymentCardWordlineMutation = { createPaymentCardWordline: { __typename?: 'PaymentCardWordline', id: string, label: string | null, isDefault: boolean, state: Types.PaymentCardStateEnum, brand: string | null, metadata: unknown } };

export type RemovePaymentCardMutationVariables = Exact<{
  paymentCardId: string;
}>;


export type RemovePaymentCardMutation = { deletePaymentCard: { __typename?: 'PaymentCard', id: string } };

export type GetCardsQueryVariables = Exact<{
  search?: Types.CardSearch | null | undefined;
}>;


/**
 * The list is wrapped: the cards are at `me.cards.cards`, and only `me` can be null on the way
 * there.
 */
export type GetCardsQuery = { me: { __typename?: 'User', cards: { __typename?: 'CardList', cards: Array<{ __typename?: 'Card', enabled: boolean, updatedAt: string, createdAt: string, name: string | null, serial: string | null, state: Types.CardState, id: string }> } } | null };


export const CreateCardGQL: Operation<CreateCardMutation, CreateCardMutationVariables> = {
  text: 'mutation CreateCard($card:CreateCardInput){createCard(card:$card){id}}',
};

/**
 * `serial` and `state` are nullable in the mutation, so a call can send one without the other.
 */
export const UpdateCardGQL: Operation<UpdateCardMutation, UpdateCardMutationVariables> = {
  text: 'mutation UpdateCard($updateCardId:ID!$serial:String$state:CardState){updateCard(id:$updateCardId serial:$serial state:$state){id}}',
};

export const PaymentCardConfigGQL: Operation<PaymentCardConfigQuery, PaymentCardConfigQueryVariables> = {
  text: 'query PaymentCardConfig($shopId:ID!){paymentCardConfig(shopId:$shopId){id deletionStrategy shopId createdAt}}',
};

/**
 * `$search` is optional and goes to the backend as it is; no filter is applied here.
 */
export const GetPaymentCardsGQL: Operation<GetPaymentCardsQuery, GetPaymentCardsQueryVariables> = {
  text: 'query getPaymentCards($search:PaymentCardSearch){me{paymentCards(search:$search)*{id psp isDefault state createdAt meta expirationState expirationDate last4 brand label}}}',
};

export const CreatePaymentCardWordlineGQL: Operation<CreatePaymentCardWordlineMutation, CreatePaymentCardWordlineMutationVariables> = {
  text: 'mutation CreatePaymentCardWordline($psp:PaymentServiceProvider!$card:PaymentCardWordlineInput!$reusable:Boolean!){createPaymentCardWordline(psp:$psp card:$card reusable:$reusable){id label isDefault state brand metadata}}',
};

/**
 * The operation is named `removePaymentCard`, but the field it calls, and thus the key in the
 * answer, is `deletePaymentCard`.
 */
export const RemovePaymentCardGQL: Operation<RemovePaymentCardMutation, RemovePaymentCardMutationVariables> = {
  text: 'mutation removePaymentCard($paymentCardId:ID!){deletePaymentCard(paymentCardId:$paymentCardId){id}}',
};

/**
 * Besides the asterisk after arrays, this text has an exclamation mark after the outer `cards`,
 * whose type excludes null. Neither mark is GraphQL in that place, so the text has to be converted
 * before it is sent.
 */
export const GetCardsGQL: Operation<GetCardsQuery, GetCardsQueryVariables> = {
  text: 'query getCards($search:CardSearch){me{cards(search:$search)!{cards*{enabled updatedAt createdAt name serial state id}}}}',
};
