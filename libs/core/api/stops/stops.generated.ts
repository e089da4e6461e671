/*
 * Describes the queries that read stop areas, their stop points and their lines, all reached
 * through network and then navitia. Either of those levels can be null, so callers must check both
 * before they reach a stop area or a page of them. Two queries return pages driven by limit and
 * offset; the others look up one stop area by id.
 */
import type * as Types from '../schema.generated';

import type { FragmentTransportLineFragment, FragmentPassageTimesFragment, FragmentStopAreasFragment } from '../fragments.generated';
import type { Operation } from '../operation';
import { fragmentPassageTimes, fragmentTransportLine } from '../fragments.generated';
/** Internal type. DO NOT USE DIRECTLY. */
type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
/**
 * stopArea and stopAreaId play different parts: the first picks the stop area to load, the second
 * is handed to departures as its stopArea argument. Leaving out stopAreaId therefore still loads
 * the area and its lines.
 */
export type StopDetailsLinesQueryVariables = Exact<{
  networkId: string;
  stopArea: string;
  stopAreaId?: string | null | undefined;
  fromDatetime?: string | null | undefined;
}>;


/**
 * Departures hang under their line, so a board sorted by time across lines has to be merged by the
 * caller. stopDateTime gets its fields from FragmentPassageTimesFragment.
 */
export type StopDetailsLinesQuery = { network: { __typename?: 'Network', navitia: { __typename?: 'Navitia', stopArea: { __typename?: 'StopArea', stopPoints: Array<{ __typename?: 'StopPoint', equipments: Array<Types.Equipment> }>, lines: Array<(
          { __typename?: 'Line', departures: Array<{ __typename?: 'Departure', route: { __typename?: 'Route', id: string, name: string, direction: { __typename?: 'StopArea', id: string, name: string, label: string } }, stopDateTime: (
              { __typename?: 'PtDateTime' }
              & FragmentPassageTimesFragment
            ) }> }
          & FragmentTransportLineFragment
        )> } | null } | null } | null };

export type StopLinesQueryVariables = Exact<{
  networkId: string;
  stopArea: string;
}>;


/**
 * Only the direction of a route is selected here, without the route's own id or name, so routes
 * can be told apart only by where they lead.
 */
export type StopLinesQuery = { network: { __typename?: 'Network', navitia: { __typename?: 'Navitia', stopArea: { __typename?: 'StopArea', lines: Array<(
          { __typename?: 'Line', routes: Array<{ __typename?: 'Route', direction: { __typename?: 'StopArea', id: string, name: string, label: string } }> }
          & FragmentTransportLineFragment
        )> } | null } | null } | null };

export type StopAreasByIdQueryVariables = Exact<{
  networkId: string;
  stopAreaId: string;
}>;


/**
 * Coordinates follow the GeoJSON order, longitude first: [2.35, 48.85] means longitude 2.35 and
 * latitude 48.85. Swap them for a map API that expects latitude first.
 */
export type StopAreasByIdQuery = { network: { __typename?: 'Network', navitia: { __typename?: 'Navitia', stopArea: { __typename?: 'StopArea', id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, name: string, label: string, stopPoints: Array<{ __typename?: 'StopPoint', coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, id: string, label: string, name: string }> } | null } | null } | null };

export type StopAreasLightQueryVariables = Exact<{
  networkId: string;
  limit: number;
  offset: number;
  search?: string | null | undefined;
}>;


/**
 * The page fields come from FragmentStopAreasFragment, although the query text writes them out
 * instead of spreading a fragment. A new field has to appear in both places to be fetched and
 * typed.
 */
export type StopAreasLightQuery = { network: { __typename?: 'Network', navitia: { __typename?: 'Navitia', stopAreas: (
        { __typename?: 'StopAreaPage' }
        & FragmentStopAreasFragment
      ) } | null } | null };

export type StopAreasByModeQueryVariables = Exact<{
  networkId: string;
  mode: Types.PhysicalMode;
  limit: number;
  offset: number;
  search?: string | null | undefined;
}>;


export type StopAreasByModeQuery = { network: { __typename?: 'Network', navitia: { __typename?: 'Navitia', stopAreas: (
        { __typename?: 'StopAreaPage' }
        & FragmentStopAreasFragment
      ) } | null } | null };


/**
 * The limit of 6 is fixed in the text and applies to departures within each line, not to the whole
 * board: an area with 4 lines asks for up to 24 departures. Changing it means editing the text, as
 * no variable feeds it.
 */
export const StopDetailsLinesGQL: Operation<StopDetailsLinesQuery, StopDetailsLinesQueryVariables> = {
  text: 'query stopDetailsLines($networkId:ID!$stopArea:ID!$stopAreaId:ID$fromDatetime:DateTimeOffset){network(id:$networkId){navitia{stopArea(id:$stopArea){stopPoints*{equipments*}lines*{...fragmentTransportLine departures(stopArea:$stopAreaId limit:6 fromDatetime:$fromDatetime)*{route{id name direction{id name label}}stopDateTime{...fragmentPassageTimes}}}}}}}',
  fragments: [fragmentPassageTimes, fragmentTransportLine],
};

/**
 * fragmentTransportLine is the one fragment spread here, so it is the one listed; a spread without
 * its definition makes a GraphQL document invalid.
 */
export const StopLinesGQL: Operation<StopLinesQuery, StopLinesQueryVariables> = {
  text: 'query stopLines($networkId:ID!$stopArea:ID!){network(id:$networkId){navitia{stopArea(id:$stopArea){lines*{...fragmentTransportLine routes*{direction{id name label}}}}}}}',
  fragments: [fragmentTransportLine],
};

/**
 * The variable is called stopAreaId here but stopArea in the two line queries, although all of
 * them fill the id argument of stopArea.
 */
export const StopAreasByIdGQL: Operation<StopAreasByIdQuery, StopAreasByIdQueryVariables> = {
  text: 'query stopAreasById($networkId:ID!$stopAreaId:ID!){network(id:$networkId){navitia{stopArea(id:$stopAreaId){id coord name label stopPoints*{coord id label name}}}}}',
};

/**
 * limit is used twice, for the areas on the page and for the stop points inside each area, while
 * the inner offset stays 0. With limit 20 and offset 20 the query asks for the second 20 areas,
 * each with its first 20 stop points. A small page size thus also shortens the stop point lists.
 */
export const StopAreasLightGQL: Operation<StopAreasLightQuery, StopAreasLightQueryVariables> = {
  text: 'query stopAreasLight($networkId:ID!$limit:Int!$offset:Int!$search:String){network(id:$networkId){navitia{stopAreas(limit:$limit offset:$offset search:$search){pagination{limit offset totalCount hasNextPage}stopAreas*{id name coord stopPoints(limit:$limit offset:0)*{id name label coord equipments*}}}}}}',
};

/**
 * Same selection as stopAreasLight plus a required mode filter, so both results share one shape.
 * Keep the two selections equal when adding a field.
 */
export const StopAreasByModeGQL: Operation<StopAreasByModeQuery, StopAreasByModeQueryVariables> = {
  text: 'query stopAreasByMode($networkId:ID!$mode:PhysicalMode!$limit:Int!$offset:Int!$search:String){network(id:$networkId){navitia{stopAreas(limit:$limit offset:$offset mode:$mode search:$search){pagination{limit offset totalCount hasNextPage}stopAreas*{id name coord stopPoints(limit:$limit offset:0)*{id name label coord equipments*}}}}}}',
};
