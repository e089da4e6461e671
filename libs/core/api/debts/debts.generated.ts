import type * as Types from '../schema.generated';

import type { FragmentDebtsFragment } from '../fragments.generated';
import { Query } from 'apollo-angular';
import { documentOf } from '../document';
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


export class GetDebtGQL extends Query<GetDebtQuery, GetDebtQueryVariables> {
  override readonly document = documentOf('query getDebt($shop:ID!){me{debtInvoices(shop:$shop){...fragmentDebts}}}', [fragmentDebts, fragmentLine, fragmentOrder, fragmentPayments]);
}