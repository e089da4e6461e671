/*
 * Holds the typed query for the next arrivals at one stop area of a network, with the fragments
 * that describe an arrival.
 */
import type * as Types from '../schema.generated';

import type { FragmentArrivalFragment } from '../fragments.generated';
import type { Operation } from '../operation';
import { fragmentArrival, fragmentPassageTimes, fragmentTransportLine } from '../fragments.generated';
/** Internal type. DO NOT USE DIRECTLY. */
type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
/**
 * `fromDatetime` is a string here but a DateTimeOffset in the query, so the compiler can't catch a
 * badly formed date.
 */
export type ArrivalsInstanceQueryVariables = Exact<{
  networkId: string;
  stopArea: string;
  fromDatetime?: string | null | undefined;
}>;


/**
 * `network`, `navitia` and `stopArea` can each be null, while `arrivals` is an array once they are
 * there.
 */
export type ArrivalsInstanceQuery = { network: { __typename?: 'Network', navitia: { __typename?: 'Navitia', stopArea: { __typename?: 'StopArea', id: string, arrivals: Array<(
          { __typename?: 'Arrival', displayDirection: string | null }
          & FragmentArrivalFragment
        )> } | null } | null } | null };


/**
 * The limit is fixed in the text: a caller gets at most three arrivals and can only move the start
 * with `fromDatetime`.
 */
export const ArrivalsInstanceGQL: Operation<ArrivalsInstanceQuery, ArrivalsInstanceQueryVariables> = {
  text: 'query arrivalsInstance($networkId:ID!$stopArea:ID!$fromDatetime:DateTimeOffset){network(id:$networkId){navitia{stopArea(id:$stopArea){id arrivals(limit:3 fromDatetime:$fromDatetime)*{displayDirection ...fragmentArrival}}}}}',
  fragments: [fragmentArrival, fragmentPassageTimes, fragmentTransportLine],
};
