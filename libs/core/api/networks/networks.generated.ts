/*
 * Holds four network queries, each as a constant that joins the query text to the types of its
 * variables and its answer through `Operation`. Variables marked `!` in a text are required in the
 * type; the others can be left out or null. Text and types have to change together: the text is a
 * plain string, so the compiler doesn't notice a field that is missing from it.
 */
import type * as Types from '../schema.generated';

import type { FragmentNetworkFragment, FragmentPaginationFragment } from '../fragments.generated';
import type { Operation } from '../operation';
import { fragmentAgreement, fragmentNetwork } from '../fragments.generated';
/** Internal type. DO NOT USE DIRECTLY. */
type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
export type NetworkByIDQueryVariables = Exact<{
  id: string;
  withParent: boolean;
}>;


/**
 * `parents` is optional because the text includes it only if `withParent` is true. Each parent's
 * `navitia` can be null, as can `network` itself.
 */
export type NetworkByIDQuery = { network: (
    { __typename?: 'Network', parents?: Array<{ __typename?: 'Network', id: string, navitia: { __typename?: 'Navitia', coverageId: string } | null }> }
    & FragmentNetworkFragment
  ) | null };

export type NetworkByCoordinatesQueryVariables = Exact<{
  /**
   * Longitude comes first. Either number can be null, as can the whole pair.
   */
  coord?: [longitude: number | null, latitude: number | null] | null | undefined;
}>;


export type NetworkByCoordinatesQuery = { networks: { __typename?: 'NetworkPage', networks: Array<{ __typename?: 'Network', id: string, name: string }> } };

export type GetAllNetworksQueryVariables = Exact<{
  clientId: string;
  sort?: Types.Sort | null | undefined;
  enabled?: boolean | null | undefined;
  search?: string | null | undefined;
  offset?: number | null | undefined;
  limit?: number | null | undefined;
  coord?: [longitude: number | null, latitude: number | null] | null | undefined;
  osmLevel?: number | null | undefined;
}>;


/**
 * `client` can be null as a whole, and `distance` can be null for a network that is in the list.
 */
export type GetAllNetworksQuery = { client: { __typename?: 'Client', networks: { __typename?: 'NetworkPage', networks: Array<{ __typename?: 'Network', distance: number | null, id: string, name: string }>, pagination: (
        { __typename?: 'Pagination' }
        & FragmentPaginationFragment
      ) } } | null };

export type GetNetworkPaymentAvailableQueryVariables = Exact<{
  shopId: string;
}>;


/**
 * Null can occur at three levels: `shop`, a method's `customFields` and the `type` in them.
 */
export type GetNetworkPaymentAvailableQuery = { shop: { __typename?: 'Shop', paymentMethods: { __typename?: 'PaymentMethodList', items: Array<{ __typename?: 'PaymentMethod', code: string, id: string, enabled: boolean, customFields: { __typename?: 'PaymentMethodCustomFields', type: string | null } | null }> } } | null };


/**
 * The mock layer finds its `networkByID` answer by the kind and name at the start of this text, so
 * a new name has to be entered there too.
 */
export const NetworkByIDGQL: Operation<NetworkByIDQuery, NetworkByIDQueryVariables> = {
  text: 'query networkByID($id:ID!$withParent:Boolean!){network(id:$id){...fragmentNetwork parents@include(if:$withParent){id navitia{coverageId}}}}',
  fragments: [fragmentAgreement, fragmentNetwork],
};

/**
 * Sorting by distance with a limit of 1 makes the first entry the nearest network; `coord` is the
 * only part that callers set.
 */
export const NetworkByCoordinatesGQL: Operation<NetworkByCoordinatesQuery, NetworkByCoordinatesQueryVariables> = {
  text: 'query networkByCoordinates($coord:Coord){networks(sort:DISTANCE_ASC coord:$coord limit:1 osmLevel:8 offset:0)!{networks*{id name}}}',
};

/**
 * The pagination fields are written out in the text, so this operation lists no fragments although
 * its answer type uses one.
 */
export const GetAllNetworksGQL: Operation<GetAllNetworksQuery, GetAllNetworksQueryVariables> = {
  text: 'query getAllNetworks($clientId:String!$sort:Sort$enabled:Boolean$search:String$offset:Int$limit:Int$coord:Coord$osmLevel:Int){client(id:$clientId){networks(sort:$sort enabled:$enabled search:$search offset:$offset limit:$limit coord:$coord osmLevel:$osmLevel){networks*{distance id name}pagination{limit offset totalCount hasNextPage}}}}',
};

/**
 * The text doesn't filter on `enabled` but asks for it with each method, so callers have to check
 * it themselves.
 */
export const GetNetworkPaymentAvailableGQL: Operation<GetNetworkPaymentAvailableQuery, GetNetworkPaymentAvailableQueryVariables> = {
  text: 'query getNetworkPaymentAvailable($shopId:ID!){shop(shopId:$shopId){paymentMethods!{items*{code id enabled customFields{type}}}}}',
};
