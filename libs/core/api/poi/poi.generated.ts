/*
 * Describes two station queries that share one fragment for the stations but differ in the path to
 * them. The search by coordinate goes from the network straight to a page with pagination, while
 * the search by rectangle goes through navitia and area to a plain array. Code that reads one
 * answer therefore can't read the other without an adapter, even though the stations have the same
 * type.
 */
import type * as Types from '../schema.generated';

import type { FragmentPoiStationsFragment, FragmentPaginationFragment } from '../fragments.generated';
import type { Operation } from '../operation';
import { fragmentPoiStations } from '../fragments.generated';
/** Internal type. DO NOT USE DIRECTLY. */
type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
export type PoiStationsQueryVariables = Exact<{
  /**
   * Longitude comes first, as in GeoJSON: longitude 2.35 and latitude 48.85 are given as [2.35,
   * 48.85]. Both numbers have the same type, so the compiler can't catch a swapped pair.
   */
  coord: [longitude: number | null, latitude: number | null];
  limit?: number | null | undefined;
  offset?: number | null | undefined;
  sort?: Types.SortArgsEnum | null | undefined;
  poiTypes?: Array<string> | null | undefined;
  sources?: Array<string> | null | undefined;
  networkId: string;
}>;


export type PoiStationsQuery = { network: { __typename?: 'Network', pois: { __typename?: 'PoiPage', pois: Array<(
        { __typename?: 'Poi' }
        & FragmentPoiStationsFragment
      )>, pagination: (
        { __typename?: 'Pagination' }
        & FragmentPaginationFragment
      ) } } | null };

export type PoiStationsRectanglesQueryVariables = Exact<{
  /**
   * The rectangle may be left out as far as the types go, whereas the coordinate of the other
   * query is required.
   */
  rectangle?: Types.RectangleArgs | null | undefined;
  poiTypes?: Array<string> | null | undefined;
  sources?: Array<string> | null | undefined;
  networkId: string;
}>;


/**
 * Both network and navitia can be null, but area can't. There is no pagination here, so the answer
 * doesn't tell whether further stations exist.
 */
export type PoiStationsRectanglesQuery = { network: { __typename?: 'Network', navitia: { __typename?: 'Navitia', area: { __typename?: 'Area', pois: Array<(
          { __typename?: 'Poi' }
          & FragmentPoiStationsFragment
        )> } } | null } | null };


/**
 * The variable poiTypes is passed as the argument categories. The pagination fields are written
 * out here although the answer uses a fragment type for them, so only the station fragment has to
 * be listed.
 */
export const PoiStationsGQL: Operation<PoiStationsQuery, PoiStationsQueryVariables> = {
  text: 'query PoiStations($coord:Coord!$limit:Int$offset:Int$sort:SortArgsEnum$poiTypes:[String!]$sources:[String!]$networkId:ID!){network(id:$networkId){pois(categories:$poiTypes limit:$limit offset:$offset sources:$sources sort:$sort coord:$coord){pois*{...fragmentPoiStations}pagination{limit offset totalCount hasNextPage}}}}',
  fragments: [fragmentPoiStations],
};

export const PoiStationsRectanglesGQL: Operation<PoiStationsRectanglesQuery, PoiStationsRectanglesQueryVariables> = {
  text: 'query PoiStationsRectangles($rectangle:RectangleArgs$poiTypes:[String!]$sources:[String!]$networkId:ID!){network(id:$networkId){navitia{area(rectangle:$rectangle)!{pois(categories:$poiTypes sources:$sources networkId:$networkId)*{...fragmentPoiStations}}}}}',
  fragments: [fragmentPoiStations],
};
