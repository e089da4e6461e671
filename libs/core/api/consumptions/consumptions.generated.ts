import type * as Types from '../schema.generated';

import type { FragmentConsumptionFragment } from '../fragments.generated';
import type { Operation } from '../operation';
import { fragmentConsumption } from '../fragments.generated';
/** Internal type. DO NOT USE DIRECTLY. */
type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
export type GetConsumptionsQueryVariables = Exact<{
  limit?: number | null | undefined;
  offset?: number | null | undefined;
  sort?: Types.ConsumptionsSort | null | undefined;
  search?: Types.ConsumptionsSearchByUserInput | null | undefined;
}>;


export type GetConsumptionsQuery = { me: { __typename?: 'User', consumptions: { __typename?: 'ConsumptionPage', consumptions: Array<(
        { __typename?: 'Consumption', invoice: { __typename?: 'Invoice', pdf: string | null } | null, order: { __typename?: 'Order', id: string, currencyCode: string, total: number, totalWithTax: number, invoice: { __typename?: 'Invoice', pdf: string | null } | null } | null }
        & FragmentConsumptionFragment
      )>, pagination: { __typename?: 'Pagination', limit: number, offset: number, totalCount: number, hasNextPage: boolean } } } | null };

export type GetTotalConsumptionsQueryVariables = Exact<{
  search?: Types.ConsumptionsSearchByUserInput | null | undefined;
  searchSubscription?: Types.ServiceSubscriptionsInput | null | undefined;
  consumptionsSearch?: Types.ConsumptionsSearchByServiceInput | null | undefined;
}>;


export type GetTotalConsumptionsQuery = { me: { __typename?: 'User', consumptions: { __typename?: 'ConsumptionPage', pagination: { __typename?: 'Pagination', totalCount: number }, consumptions: Array<{ __typename?: 'Consumption', price: number | null }> }, serviceSubscriptions: Array<{ __typename?: 'ServiceSubscription', service: { __typename?: 'Service', id: string, name: string, enabled: boolean, consumptions: { __typename?: 'ConsumptionPage', pagination: { __typename?: 'Pagination', totalCount: number }, consumptions: Array<{ __typename?: 'Consumption', price: number | null }> } } }> } | null };


export const GetConsumptionsGQL: Operation<GetConsumptionsQuery, GetConsumptionsQueryVariables> = {
  text: 'query getConsumptions($limit:Int$offset:Int$sort:ConsumptionsSort$search:ConsumptionsSearchByUserInput){me{consumptions(limit:$limit offset:$offset sort:$sort search:$search){consumptions{...fragmentConsumption invoice{pdf}order{id currencyCode total totalWithTax invoice{pdf}}}pagination{limit offset totalCount hasNextPage}}}}',
  fragments: [fragmentConsumption],
};

export const GetTotalConsumptionsGQL: Operation<GetTotalConsumptionsQuery, GetTotalConsumptionsQueryVariables> = {
  text: 'query getTotalConsumptions($search:ConsumptionsSearchByUserInput$searchSubscription:ServiceSubscriptionsInput$consumptionsSearch:ConsumptionsSearchByServiceInput){me{consumptions(search:$search){pagination{totalCount}consumptions{price}}serviceSubscriptions(search:$searchSubscription){service{consumptions(search:$consumptionsSearch){pagination{totalCount}consumptions{price}}id name enabled}}}}',
};