/*
 * Describes the query that loads the route schedules of one line, with their stops and passage
 * times. The answer nests deeply: network, navitia, a list object, its schedules, and in each of
 * these the stops with their own times. The passage times come from a shared fragment, whose
 * definition is listed with the text. The types are checked only at compile time and have to
 * follow the text.
 */
import type * as Types from '../schema.generated';

import type { FragmentPassageTimesFragment } from '../fragments.generated';
import type { Operation } from '../operation';
import { fragmentPassageTimes } from '../fragments.generated';
/** Internal type. DO NOT USE DIRECTLY. */
type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
export type RouteByLineQueryVariables = Exact<{
  networkId: string;
  lineId: string;
  /**
   * A string for the compiler, but DateTimeOffset in the text, so a malformed date is accepted
   * here and can fail only once it is sent.
   */
  date: string;
  direction?: Types.DirectionType | null | undefined;
  duration: number;
}>;


/**
 * Network and navitia can be null, and so can geojson, so a schedule may have stops but no shape
 * to draw. The shape is an array of lines, each an array of positions with longitude first:
 * coordinates[0][1] is the second position of the first line. Each stop schedule has one stop
 * point and its own dateTimes, which is empty where no times are given.
 */
export type RouteByLineQuery = { network: { __typename?: 'Network', navitia: { __typename?: 'Navitia', routeSchedules: { __typename?: 'RouteScheduleList', routeSchedules: Array<{ __typename?: 'RouteSchedule', direction: string, geojson: { type: 'MultiLineString'; coordinates: [longitude: number, latitude: number][][] } | null, trips: Array<{ __typename?: 'Trip', id: string }>, stopSchedules: Array<{ __typename?: 'StopSchedule', stopPoint: { __typename?: 'StopPoint', id: string, equipments: Array<Types.Equipment>, name: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, stopArea: { __typename?: 'StopArea', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, lines: Array<{ __typename?: 'Line', id: string, code: string, color: string, textColor: string }> } }, dateTimes: Array<(
              { __typename?: 'PtDateTime' }
              & FragmentPassageTimesFragment
            )> }> }> } } | null } | null };


/**
 * Some variables are renamed on the way: direction becomes directionType, and date becomes
 * fromDatetime. The limit of 25 is written into the text and has no variable, so a caller can't
 * ask for more. The direction selected in the answer is a plain string and not the DirectionType
 * that was passed in.
 */
export const RouteByLineGQL: Operation<RouteByLineQuery, RouteByLineQueryVariables> = {
  text: 'query routeByLine($networkId:ID!$lineId:ID!$date:DateTimeOffset!$direction:DirectionType$duration:Int!){network(id:$networkId){navitia{routeSchedules(lineId:$lineId directionType:$direction fromDatetime:$date duration:$duration limit:25)!{routeSchedules*{direction geojson trips*{id}stopSchedules*{stopPoint{id equipments* name coord stopArea{id name label coord lines*{id code color textColor}}}dateTimes*{...fragmentPassageTimes}}}}}}}',
  fragments: [fragmentPassageTimes],
};
