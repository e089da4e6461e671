/*
 * Pairs the text of the query for a network's lines with the TypeScript types of its variables and
 * answer. `LinesForAllGQL` ties the three together through `Operation`, so code that sends it can
 * take both types from that one constant.
 */
import type * as Types from '../schema.generated';

import type { FragmentPaginationFragment, FragmentTransportLineFragment } from '../fragments.generated';
import type { Operation } from '../operation';
import { fragmentTransportLine } from '../fragments.generated';
/** Internal type. DO NOT USE DIRECTLY. */
type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
export type LinesForAllQueryVariables = Exact<{
  networkId: string;
  limit: number;
  offset: number;
  search?: string | null | undefined;
  modes?: Array<Types.PhysicalMode> | null | undefined;
}>;


/**
 * Both `network` and `navitia` can be null, so each needs a check before `lines` is read.
 */
export type LinesForAllQuery = { network: { __typename?: 'Network', navitia: { __typename?: 'Navitia', lines: { __typename?: 'LinePage', pagination: (
          { __typename?: 'Pagination' }
          & FragmentPaginationFragment
        ), lines: Array<(
          { __typename?: 'Line' }
          & FragmentTransportLineFragment
        )> } } | null } | null };


/**
 * The pagination fields are written out in the text, so `fragments` needs only
 * `fragmentTransportLine`, which the text spreads by name.
 */
export const LinesForAllGQL: Operation<LinesForAllQuery, LinesForAllQueryVariables> = {
  text: 'query linesForAll($networkId:ID!$limit:Int!$offset:Int!$search:String$modes:[PhysicalMode!]){network(id:$networkId){navitia{lines(limit:$limit offset:$offset search:$search modes:$modes){pagination{limit offset totalCount hasNextPage}lines*{...fragmentTransportLine}}}}}',
  fragments: [fragmentTransportLine],
};
