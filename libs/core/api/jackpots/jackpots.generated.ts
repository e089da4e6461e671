/*
 * Pairs the text of each wallet and jackpot operation with the types of its variables and its
 * result. Each `Operation` constant carries both types, so code that takes the constant can infer
 * what to pass in and what comes back. The types are gone at run time and check no answer, so a
 * field added to or removed from a text needs the same change in its result type. In the texts,
 * `*` is not standard GraphQL: it follows the fields whose result type is an array.
 */
import type * as Types from '../schema.generated';

import type { FragmentPaginationFragment } from '../fragments.generated';
import type { Operation } from '../operation';
/** Internal type. DO NOT USE DIRECTLY. */
type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
export type GetNetworkJackpotQueryVariables = Exact<{
  networkId: string;
  options?: Types.ProductListOptionsArgs | null | undefined;
}>;


/**
 * Only `network` can be null here; the lists can be empty but not null. Variant ids sit three
 * lists deep: 2 shops with 3 products of 2 variants each give 12 ids. `__typename` is optional, as
 * the text doesn't ask for it.
 */
export type GetNetworkJackpotQuery = { network: { __typename?: 'Network', shops: Array<{ __typename?: 'Shop', products: { __typename?: 'ProductList', items: Array<{ __typename?: 'Product', slug: string, variants: Array<{ __typename?: 'ProductVariant', id: string }> }> } }> } | null };

export type GetWalletCardQueryVariables = Exact<{
  search?: Types.PaymentCardSearch | null | undefined;
}>;


/**
 * `meta` is `unknown`, so code must narrow it before reading anything from it.
 */
export type GetWalletCardQuery = { me: { __typename?: 'User', paymentCards: Array<{ __typename?: 'PaymentCard', id: string, isDefault: boolean, meta: unknown, psp: Types.PaymentServiceProvider }> } | null };

export type CreatePaymentCardWalletMutationVariables = Exact<{
  card: Types.PaymentCardWalletInput;
}>;


export type CreatePaymentCardWalletMutation = { createPaymentCardWallet: { __typename?: 'PaymentCardWallet', id: string, label: string | null, state: Types.PaymentCardStateEnum, metadata: unknown, createdAt: string, user: { __typename?: 'User', id: string }, shop: { __typename?: 'Shop', id: string } } };

/**
 * Only `search` is required; the sorting and paging variables can be left out or null.
 */
export type GetJackpotQueryVariables = Exact<{
  search: Types.WalletOperationSearch;
  sort?: Types.WalletOperationSort | null | undefined;
  limit?: number | null | undefined;
  offset?: number | null | undefined;
}>;


/**
 * An operation's currency is in its `shopAccount`, apart from the balance's own `currencyCode`, so
 * the two amounts needn't share a currency.
 */
export type GetJackpotQuery = { me: { __typename?: 'User', walletBalanceWithCurrency: { __typename?: 'WalletBalance', currencyCode: string, amount: number }, walletOperations: { __typename?: 'WalletOperationPage', operations: Array<{ __typename?: 'WalletOperation', id: string, amount: number, item: string | null, createdAt: string, type: Types.OperationTypeEnum, name: string | null, shopAccount: { __typename?: 'ShopAccount', currencyCode: string } }>, pagination: (
        { __typename?: 'Pagination' }
        & FragmentPaginationFragment
      ) } } | null };

/**
 * The transfer's details go one level down, as in `{ input: { ... } }`.
 */
export type TransferWalletAmountMutationVariables = Exact<{
  input: Types.CreateWalletTransferInput;
}>;


export type TransferWalletAmountMutation = { transferWalletAmount: { __typename?: 'WalletTransfer', state: Types.WalletTransferState } };


export const GetNetworkJackpotGQL: Operation<GetNetworkJackpotQuery, GetNetworkJackpotQueryVariables> = {
  text: 'query getNetworkJackpot($networkId:ID!$options:ProductListOptionsArgs){network(id:$networkId){shops*{products(options:$options)!{items*{slug variants*{id}}}}}}',
};

export const GetWalletCardGQL: Operation<GetWalletCardQuery, GetWalletCardQueryVariables> = {
  text: 'query getWalletCard($search:PaymentCardSearch){me{paymentCards(search:$search)*{id isDefault meta psp}}}',
};

export const CreatePaymentCardWalletGQL: Operation<CreatePaymentCardWalletMutation, CreatePaymentCardWalletMutationVariables> = {
  text: 'mutation CreatePaymentCardWallet($card:PaymentCardWalletInput!){createPaymentCardWallet(card:$card){id label user{id}shop{id}state metadata createdAt}}',
};

/**
 * Both fields get the same `$search`, so a change to it affects the balance request as well as the
 * list. Paging goes to the list alone: with limit 20 and offset 40, the balance field still
 * receives just the search.
 */
export const GetJackpotGQL: Operation<GetJackpotQuery, GetJackpotQueryVariables> = {
  text: 'query getJackpot($search:WalletOperationSearch!$sort:WalletOperationSort$limit:Int$offset:Int){me{walletBalanceWithCurrency(search:$search){currencyCode amount}walletOperations(search:$search sort:$sort limit:$limit offset:$offset){operations*{id amount item createdAt type name shopAccount{currencyCode}}pagination{limit offset totalCount hasNextPage}}}}',
};

/**
 * Selects `state` alone, so the answer holds no id by which to find the transfer later.
 */
export const TransferWalletAmountGQL: Operation<TransferWalletAmountMutation, TransferWalletAmountMutationVariables> = {
  text: 'mutation TransferWalletAmount($input:CreateWalletTransferInput!){transferWalletAmount(input:$input){state}}',
};
