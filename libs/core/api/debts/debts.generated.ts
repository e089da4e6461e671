/*
 * Defines the typed query for the current user's unpaid invoices in one shop, where a null me
 * differs from an empty list.
 */
import type * as Types from '../schema.generated';

import type { FragmentDebtsFragment } from '../fragments.generated';
import type { Operation } from '../operation';
import { fragmentDebts, fragmentLine, fragmentOrder, fragmentPayments } from '../fragments.generated';
/** Internal type. DO NOT USE DIRECTLY. */
type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
export type GetDebtQueryVariables = Exact<{
  shop: string;
}>;


export type GetDebtQuery = { me: { __typename?: 'User', debtInvoices: Array<(
      { __typename?: 'Invoice' }
      & FragmentDebtsFragment
    )> } | null };


/**
 * The text names only fragmentDebts. The other fragments are attached as well because a spread
 * nested inside a fragment also needs its definition in the document.
 */
export const GetDebtGQL: Operation<GetDebtQuery, GetDebtQueryVariables> = {
  text: 'query getDebt($shop:ID!){me{debtInvoices(shop:$shop)*{...fragmentDebts}}}',
  fragments: [fragmentDebts, fragmentLine, fragmentOrder, fragmentPayments],
};
