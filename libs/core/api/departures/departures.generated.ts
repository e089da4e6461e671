/*
 * Defines the typed queries for upcoming departures, all reached through a network and, for stops,
 * its navitia field. Three of them search stop areas around a coordinate and nest a few departures
 * in each; the fourth asks for departures directly by stop area or line. The map-style query can
 * also bring points of interest and vehicles, switched by boolean variables. Network and navitia
 * can both be null, so a result needs both checks before its lists are read.
 */
import type * as Types from '../schema.generated';

import type { FragmentDeparturesFragment, FragmentPoiStationsFragment, FragmentVehicleStationsFragment } from '../fragments.generated';
import type { Operation } from '../operation';
import { fragmentDepartures, fragmentPoiStations, fragmentTransportLine, fragmentVehicleStations } from '../fragments.generated';
/** Internal type. DO NOT USE DIRECTLY. */
type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
export type DeparturesStopAreasQueryVariables = Exact<{
  networkId: string;
  /**
   * Longitude comes first, as in the coordinates of the returned points. The shapes differ,
   * though: this is a bare pair, while a result holds an object with type and coordinates, so pass
   * on only its coordinates, such as [2.35, 48.85].
   */
  coord?: [longitude: number | null, latitude: number | null] | null | undefined;
  limit?: number | null | undefined;
  /**
   * Limits the departures inside a stop area, whereas distanceStop limits the search for stop
   * areas. This one is Int and distanceStop is Float in the query, so 250.5 is valid for
   * distanceStop only.
   */
  distance?: number | null | undefined;
  distanceStop?: number | null | undefined;
  fromDatetime?: string | null | undefined;
  modes?: Array<Types.PhysicalMode> | null | undefined;
}>;


export type DeparturesStopAreasQuery = { network: { __typename?: 'Network', navitia: { __typename?: 'Navitia', stopAreas: { __typename?: 'StopAreaPage', stopAreas: Array<{ __typename?: 'StopArea', id: string, name: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, departures: Array<(
            { __typename?: 'Departure', displayDirection: string | null, trip: { __typename?: 'Trip', id: string } | null }
            & FragmentDeparturesFragment
          )> }> } } | null } | null };

export type DeparturesFavoritesLineQueryVariables = Exact<{
  networkId: string;
  coord?: [longitude: number | null, latitude: number | null] | null | undefined;
  limit?: number | null | undefined;
  /**
   * Applies to the departures only; the radius for finding stop areas is fixed in the query text.
   */
  distance?: number | null | undefined;
  line?: string | null | undefined;
  fromDatetime?: string | null | undefined;
  modes?: Array<Types.PhysicalMode> | null | undefined;
}>;


export type DeparturesFavoritesLineQuery = { network: { __typename?: 'Network', navitia: { __typename?: 'Navitia', stopAreas: { __typename?: 'StopAreaPage', stopAreas: Array<{ __typename?: 'StopArea', id: string, name: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, departures: Array<(
            { __typename?: 'Departure' }
            & FragmentDeparturesFragment
          )> }> } } | null } | null };

/**
 * Line and stop area are both optional and can be combined to narrow the result. No limit can be
 * passed, so the number of departures is up to the server.
 */
export type StopDeparturesByLineQueryVariables = Exact<{
  networkId: string;
  line?: string | null | undefined;
  stopArea?: string | null | undefined;
  fromDatetime?: string | null | undefined;
}>;


export type StopDeparturesByLineQuery = { network: { __typename?: 'Network', navitia: { __typename?: 'Navitia', departures: { __typename?: 'DeparturePage', departures: Array<(
          { __typename?: 'Departure' }
          & FragmentDeparturesFragment
        )> } } | null } | null };

export type MainDeparturesQueryVariables = Exact<{
  coord: [longitude: number | null, latitude: number | null];
  /**
   * Shared by stop areas, points of interest and vehicles, and applied to each list on its own:
   * with 10 and all three switches on, up to 30 entries can come back.
   */
  limit?: number | null | undefined;
  withPoi: boolean;
  vehicleTypes?: Array<string> | null | undefined;
  distance?: number | null | undefined;
  distanceStop?: number | null | undefined;
  fromDatetime?: string | null | undefined;
  /**
   * Filters the vehicles only. The network that the whole query starts from is networkId, which is
   * required.
   */
  network?: string | null | undefined;
  sources?: Array<string> | null | undefined;
  categories?: Array<string> | null | undefined;
  withVehicle: boolean;
  /**
   * Switches off the stop areas, not navitia around them, so with false navitia can still be an
   * object that merely lacks stopAreas.
   */
  withDepartures: boolean;
  modesDepartures?: Array<Types.PhysicalMode> | null | undefined;
  networkId: string;
  /**
   * Orders the stop areas only; points of interest and vehicles have their nearest-first order
   * written into the query.
   */
  sort?: Types.StopAreasSort | null | undefined;
}>;


export type MainDeparturesQuery = { network: { __typename?: 'Network', navitia: { __typename?: 'Navitia', stopAreas?: { __typename?: 'StopAreaPage', stopAreas: Array<{ __typename?: 'StopArea', id: string, name: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, stopPoints: Array<{ __typename?: 'StopPoint', equipments: Array<Types.Equipment>, wheelchairBoarding: boolean | null }>, departures: Array<(
            { __typename?: 'Departure' }
            & FragmentDeparturesFragment
          )> }> } } | null, pois?: { __typename?: 'PoiPage', pois: Array<(
        { __typename?: 'Poi' }
        & FragmentPoiStationsFragment
      )> }, vehicles?: { __typename?: 'VehiclePage', vehicles: Array<(
        { __typename?: 'Vehicle' }
        & FragmentVehicleStationsFragment
      )> } } | null };


/**
 * Departures are capped at 3 per stop area in the text, while limit caps the stop areas: with
 * limit 5, at most 15 departures come back. Trip id and displayDirection are selected on top of
 * the shared fragment, so the type lists them separately.
 */
export const DeparturesStopAreasGQL: Operation<DeparturesStopAreasQuery, DeparturesStopAreasQueryVariables> = {
  text: 'query departuresStopAreas($networkId:ID!$coord:Coord$limit:Int$distance:Int$distanceStop:Float$fromDatetime:DateTimeOffset$modes:[PhysicalMode!]){network(id:$networkId){navitia{stopAreas(distance:$distanceStop sort:DISTANCE_ASC limit:$limit coord:$coord)!{stopAreas*{id name coord departures(limit:3 distance:$distance modes:$modes fromDatetime:$fromDatetime)*{trip{id}displayDirection ...fragmentDepartures}}}}}}',
  fragments: [fragmentDepartures, fragmentTransportLine],
};

/**
 * The line is passed twice, to pick stop areas it serves and again to filter their departures.
 * Without the second use, a matching stop could show other lines among its 3 departures.
 */
export const DeparturesFavoritesLineGQL: Operation<DeparturesFavoritesLineQuery, DeparturesFavoritesLineQueryVariables> = {
  text: 'query departuresFavoritesLine($networkId:ID!$coord:Coord$limit:Int$distance:Int$line:String$fromDatetime:DateTimeOffset$modes:[PhysicalMode!]){network(id:$networkId){navitia{stopAreas(line:$line distance:1000 limit:$limit sort:DISTANCE_ASC coord:$coord)!{stopAreas*{id name coord departures(limit:3 line:$line distance:$distance modes:$modes fromDatetime:$fromDatetime)*{...fragmentDepartures}}}}}}',
  fragments: [fragmentDepartures, fragmentTransportLine],
};

/**
 * The text spreads only fragmentDepartures, yet fragmentTransportLine is attached too, since
 * nested spreads also need their definitions.
 */
export const StopDeparturesByLineGQL: Operation<StopDeparturesByLineQuery, StopDeparturesByLineQueryVariables> = {
  text: 'query stopDeparturesByLine($networkId:ID!$line:String$stopArea:ID$fromDatetime:DateTimeOffset){network(id:$networkId){navitia{departures(fromDatetime:$fromDatetime stopArea:$stopArea line:$line)!{departures*{...fragmentDepartures}}}}}',
  fragments: [fragmentDepartures, fragmentTransportLine],
};

/**
 * Stop areas, points of interest and vehicles are fetched in one request so that a single position
 * serves all of them. Vehicles use a fixed offset of 0, so only the first batch can be read. The
 * four attached fragments are sent whatever the switches say, because the text still names their
 * spreads when a part is skipped.
 */
export const MainDeparturesGQL: Operation<MainDeparturesQuery, MainDeparturesQueryVariables> = {
  text: 'query mainDepartures($coord:Coord!$limit:Int$withPoi:Boolean!$vehicleTypes:[String!]$distance:Int$distanceStop:Float$fromDatetime:DateTimeOffset$network:ID$sources:[String!]$categories:[String!]$withVehicle:Boolean!$withDepartures:Boolean!$modesDepartures:[PhysicalMode!]$networkId:ID!$sort:StopAreasSort){network(id:$networkId){navitia{stopAreas(distance:$distanceStop limit:$limit coord:$coord sort:$sort)@include(if:$withDepartures){stopAreas*{id name coord stopPoints*{equipments* wheelchairBoarding}departures(limit:3 distance:$distance modes:$modesDepartures fromDatetime:$fromDatetime)*{...fragmentDepartures}}}}pois(categories:$categories limit:$limit sources:$sources sort:DISTANCE_ASC coord:$coord)@include(if:$withPoi){pois*{...fragmentPoiStations}}vehicles(coord:$coord network:$network limit:$limit offset:0 sort:DISTANCE_ASC vehicleTypes:$vehicleTypes)@include(if:$withVehicle){vehicles*{...fragmentVehicleStations}}}}',
  fragments: [fragmentDepartures, fragmentPoiStations, fragmentTransportLine, fragmentVehicleStations],
};
