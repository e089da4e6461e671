import type * as Types from '../schema.generated';

import { Mutation, Query } from 'apollo-angular';
import { documentOf } from '../document';
/** Internal type. DO NOT USE DIRECTLY. */
type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
export type GetNetworkJackpotQueryVariables = Exact<{
  networkId: string;
  options?: Types.ProductListOptionsArgs | null | undefined;
}>;


export type GetNetworkJackpotQuery = { network: { __typename?: 'Network', shops: Array<{ __typename?: 'Shop', products: { __typename?: 'ProductList', items: Array<{ __typename?: 'Product', slug: string, variants: Array<{ __typename?: 'ProductVariant', id: string }> }> } }> } | null };

export type GetWalletCardQueryVariables = Exact<{
  search?: Types.PaymentCardSearch | null | undefined;
}>;


export type GetWalletCardQuery = { me: { __typename?: 'User', paymentCards: Array<{ __typename?: 'PaymentCard', id: string, isDefault: boolean, meta: unknown, psp: Types.PaymentServiceProvider }> } | null };

export type CreatePaymentCardWalletMutationVariables = Exact<{
  card: Types.PaymentCardWalletInput;
}>;


export type CreatePaymentCardWalletMutation = { createPaymentCardWallet: { __typename?: 'PaymentCardWallet', id: string, label: string | null, state: Types.PaymentCardStateEnum, metadata: unknown, createdAt: string, user: { __typename?: 'User', id: string }, shop: { __typename?: 'Shop', id: string } } };

export type GetJackpotQueryVariables = Exact<{
  search: Types.WalletOperationSearch;
  sort?: Types.WalletOperationSort | null | undefined;
  limit?: number | null | undefined;
  offset?: number | null | undefined;
}>;


export type GetJackpotQuery = { me: { __typename?: 'User', walletBalanceWithCurrency: { __typename?: 'WalletBalance', currencyCode: string, amount: number }, walletOperations: { __typename?: 'WalletOperationPage', operations: Array<{ __typename?: 'WalletOperation', id: string, amount: number, item: string | null, createdAt: string, type: Types.OperationTypeEnum, name: string | null, shopAccount: { __typename?: 'ShopAccount', currencyCode: string } }>, pagination: { __typename?: 'Pagination', hasNextPage: boolean, limit: number, offset: number, totalCount: number } } } | null };

export type TransferWalletAmountMutationVariables = Exact<{
  input: Types.CreateWalletTransferInput;
}>;


export type TransferWalletAmountMutation = { transferWalletAmount: { __typename?: 'WalletTransfer', state: Types.WalletTransferState } };


export class GetNetworkJackpotGQL extends Query<GetNetworkJackpotQuery, GetNetworkJackpotQueryVariables> {
  override readonly document = documentOf('query getNetworkJackpot($networkId:ID!$options:ProductListOptionsArgs){network(id:$networkId){shops{products(options:$options){items{slug variants{id}}}}}}');
}

export class GetWalletCardGQL extends Query<GetWalletCardQuery, GetWalletCardQueryVariables> {
  override readonly document = documentOf('query getWalletCard($search:PaymentCardSearch){me{paymentCards(search:$search){id isDefault meta psp}}}');
}

export class CreatePaymentCardWalletGQL extends Mutation<CreatePaymentCardWalletMutation, CreatePaymentCardWalletMutationVariables> {
  override readonly document = documentOf('mutation CreatePaymentCardWallet($card:PaymentCardWalletInput!){createPaymentCardWallet(card:$card){id label user{id}shop{id}state metadata createdAt}}');
}

export class GetJackpotGQL extends Query<GetJackpotQuery, GetJackpotQueryVariables> {
  override readonly document = documentOf('query getJackpot($search:WalletOperationSearch!$sort:WalletOperationSort$limit:Int$offset:Int){me{walletBalanceWithCurrency(search:$search){currencyCode amount}walletOperations(search:$search sort:$sort limit:$limit offset:$offset){operations{id amount item createdAt type name shopAccount{currencyCode}}pagination{hasNextPage limit offset totalCount}}}}');
}

export class TransferWalletAmountGQL extends Mutation<TransferWalletAmountMutation, TransferWalletAmountMutationVariables> {
  override readonly document = documentOf('mutation TransferWalletAmount($input:CreateWalletTransferInput!){transferWalletAmount(input:$input){state}}');
}