/*
 * Defines two views of the current user's consumptions. One is a page of detailed rows with order
 * and invoice data; the other brings only prices and a count, together with service subscriptions,
 * for working out totals. Both start from me, which can be null, and share the same search type,
 * so one filter can serve the page and its totals.
 */
import type * as Types from '../schema.generated';

import type { FragmentConsumptionFragment, FragmentPaginationFragment, FragmentConsumptionTotalsFragment, FragmentServiceTotalsFragment } from '../fragments.generated';
import type { Operation } from '../operation';
import { fragmentServiceTotals } from '../fragments.generated';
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


/**
 * A PDF can sit in two places, on the consumption's own invoice or on the invoice of its order.
 * Order, invoice and pdf can each be null, so every step needs its own check.
 */
export type GetConsumptionsQuery = { me: { __typename?: 'User', consumptions: { __typename?: 'ConsumptionPage', consumptions: Array<(
        { __typename?: 'Consumption', invoice: { __typename?: 'Invoice', pdf: string | null } | null, order: { __typename?: 'Order', id: string, currencyCode: string, total: number, totalWithTax: number, invoice: { __typename?: 'Invoice', pdf: string | null } | null } | null }
        & FragmentConsumptionFragment
      )>, pagination: (
        { __typename?: 'Pagination' }
        & FragmentPaginationFragment
      ) } } | null };

export type GetTotalConsumptionsQueryVariables = Exact<{
  search?: Types.ConsumptionsSearchByUserInput | null | undefined;
  searchSubscription?: Types.ServiceSubscriptionsInput | null | undefined;
  /**
   * Not used in the query's own text; only the attached fragment can make use of it.
   */
  consumptionsSearch?: Types.ConsumptionsSearchByServiceInput | null | undefined;
}>;


export type GetTotalConsumptionsQuery = { me: { __typename?: 'User', consumptions: (
      { __typename?: 'ConsumptionPage' }
      & FragmentConsumptionTotalsFragment
    ), serviceSubscriptions: Array<(
      { __typename?: 'ServiceSubscription' }
      & FragmentServiceTotalsFragment
    )> } | null };


/**
 * Spells out the fragment's fields in the string, so a change to the fragment type has to be
 * repeated here. While hasNextPage is true, the next offset is offset plus limit: 0 and 20 lead to
 * 20.
 */
export const GetConsumptionsGQL: Operation<GetConsumptionsQuery, GetConsumptionsQueryVariables> = {
  text: 'query getConsumptions($limit:Int$offset:Int$sort:ConsumptionsSort$search:ConsumptionsSearchByUserInput){me{consumptions(limit:$limit offset:$offset sort:$sort search:$search){consumptions*{id title{vars*{key value}text}label{vars*{key value}text}ticket{id}updatedAt createdAt transportInfo{...on PublicTransport{name passengers translations*{languageCode name}}...on CarSharing{exceptionalFees vehicleName}...on BikeSharing{exceptionalFees}...on CarCharging{energy kwhPrice locationLabel stationLabel evseLabel}}distance duration from{date id label location}to{date id label location}price network{id}service{id}status invoice{pdf}order{id currencyCode total totalWithTax invoice{pdf}}}pagination{limit offset totalCount hasNextPage}}}}',
};

/**
 * The server is not asked for a sum. The caller adds up the prices itself, for example 2 and 3.5
 * to 5.5, and handles the subscriptions separately.
 */
export const GetTotalConsumptionsGQL: Operation<GetTotalConsumptionsQuery, GetTotalConsumptionsQueryVariables> = {
  text: 'query getTotalConsumptions($search:ConsumptionsSearchByUserInput$searchSubscription:ServiceSubscriptionsInput$consumptionsSearch:ConsumptionsSearchByServiceInput){me{consumptions(search:$search){pagination{totalCount}consumptions*{price}}serviceSubscriptions(search:$searchSubscription)*{...fragmentServiceTotals}}}',
  fragments: [fragmentServiceTotals],
};
