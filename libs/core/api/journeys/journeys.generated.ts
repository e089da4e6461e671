/*
 * Defines six GraphQL requests for journeys and trips, pairing each query text with the shape of
 * its variables and of its answer. An Operation constant near the end carries the text plus the
 * fragments it relies on, and its two type arguments tie it to the Query and QueryVariables types
 * above it. Those types vanish at run time; the constants and the imported fragment values remain.
 * The text is a plain string that TypeScript does not compare with the types, so a variable or a
 * selected field has to change in both places. Shared types such as RouteSort come from the schema
 * module.
 */
import type * as Types from '../schema.generated';

import type { FragmentPlace_Address_Fragment, FragmentPlace_AdministrativeRegion_Fragment, FragmentPlace_PoiPlace_Fragment, FragmentPlace_StopArea_Fragment, FragmentPlace_StopPoint_Fragment, FragmentJourneysOutputFragment, FragmentTransportLineFragment, FragmentPassageTimesFragment } from '../fragments.generated';
import type { Operation } from '../operation';
import { fragmentJourneysOutput, fragmentPassageTimes, fragmentPlace, fragmentPlaceFrom, fragmentTransportLine } from '../fragments.generated';
/** Internal type. DO NOT USE DIRECTLY. */
type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
/**
 * Property names here must equal the dollar names in the text of ItineraryCalculatorGeoveloGQL,
 * because GraphQL matches variables by name. Exact maps over the keys one by one and keeps their
 * optional marks, so three properties stay required (from, to, departureDate) and three may be
 * left out. The required ones correspond to the variables declared with an exclamation mark in the
 * text.
 */
export type ItineraryCalculatorGeoveloQueryVariables = Exact<{
  /**
   * Longitude comes first, then latitude. The tuple labels are documentation for the reader and
   * are not checked: a point at longitude 2.35 and latitude 48.85 must be written [2.35, 48.85],
   * yet [48.85, 2.35] compiles just as well and names a different place. The value goes to the
   * itineraryCalculator field, not to the nested geovelo field.
   */
  from: [longitude: number | null, latitude: number | null];
  /**
   * Has the same type as from, so the compiler cannot notice when the two are exchanged; the
   * request would simply describe the trip in the opposite direction. Both ends are required
   * because the text declares them as Coord!.
   */
  to: [longitude: number | null, latitude: number | null];
  /**
   * A plain string for TypeScript, so a malformed date is not caught at compile time. The text
   * declares this variable as DateTime!, while the date variables of the other operations are
   * DateTimeOffset; do not assume that one formatted string suits both scalars. There is no
   * datetimeRepresents beside it, so this request cannot say that the moment is meant as an
   * arrival.
   */
  departureDate: string;
  /**
   * Passed straight to the geovelo field. The text gives the variable no default, so leaving it
   * out means the argument is not supplied and the server decides what applies. An explicit null
   * is a different input in GraphQL: the argument is then supplied with the value null.
   */
  cyclingProfile?: Types.GeoveloProfile | null | undefined;
  /**
   * Has more than two states: true, false, and not given. A caller that turns a missing preference
   * into false sends a definite answer instead of leaving the choice to the server.
   */
  eBike?: boolean | null | undefined;
  /**
   * Sorting is requested from the server through the geovelo argument; nothing in this module
   * reorders the journeys array afterwards. Code that shows the list in another order has to sort
   * its own result.
   */
  sort?: Types.RouteSort | null | undefined;
}>;


/**
 * Answer for the cycling calculator. The itineraryCalculator level is typed as present, but
 * geovelo may be null, so check it before reading journeys; an empty array is a separate case.
 * Places are spelled out inline instead of through a fragment. An address, region or point of
 * interest may have a null name or label, while stop areas and stop points have both. The section
 * variants share the same fields, and WaitingSection alone allows null for to and from, so code
 * walking the sections needs a null check or a narrowing step first. A section's geojson can also
 * be null.
 */
export type ItineraryCalculatorGeoveloQuery = { itineraryCalculator: { __typename?: 'ItineraryCalculator', geovelo: { __typename?: 'GeoveloJourneys', journeys: Array<{ __typename?: 'JourneyGeovelo', verticalLoss: number | null, verticalGain: number | null, cyclewayDistance: number | null, type: Types.JourneyType | null, status: Types.JourneyStatus | null, requestedDateTime: string | null, nbTransfers: number, duration: number, departureDateTime: string, carbonFootprint: number | null, calories: number | null, arrivalDateTime: string, to:
          | { __typename?: 'Address', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'AdministrativeRegion', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'PoiPlace', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopArea', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopPoint', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
        , sections: Array<
          | { __typename?: 'AlightingSection', type: string | null, transferType: Types.TransferType, id: string, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, duration: number, departureDateTime: string, arrivalDateTime: string, to:
              | { __typename?: 'Address', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'AdministrativeRegion', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'PoiPlace', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopArea', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopPoint', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
            , from:
              | { __typename?: 'Address', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'AdministrativeRegion', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'PoiPlace', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopArea', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopPoint', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
             }
          | { __typename?: 'BoardingSection', type: string | null, transferType: Types.TransferType, id: string, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, duration: number, departureDateTime: string, arrivalDateTime: string, to:
              | { __typename?: 'Address', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'AdministrativeRegion', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'PoiPlace', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopArea', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopPoint', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
            , from:
              | { __typename?: 'Address', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'AdministrativeRegion', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'PoiPlace', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopArea', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopPoint', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
             }
          | { __typename?: 'BssPutBackSection', type: string | null, transferType: Types.TransferType, id: string, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, duration: number, departureDateTime: string, arrivalDateTime: string, to:
              | { __typename?: 'Address', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'AdministrativeRegion', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'PoiPlace', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopArea', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopPoint', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
            , from:
              | { __typename?: 'Address', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'AdministrativeRegion', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'PoiPlace', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopArea', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopPoint', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
             }
          | { __typename?: 'BssRentSection', type: string | null, transferType: Types.TransferType, id: string, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, duration: number, departureDateTime: string, arrivalDateTime: string, to:
              | { __typename?: 'Address', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'AdministrativeRegion', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'PoiPlace', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopArea', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopPoint', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
            , from:
              | { __typename?: 'Address', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'AdministrativeRegion', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'PoiPlace', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopArea', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopPoint', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
             }
          | { __typename?: 'CrowFlySection', type: string | null, transferType: Types.TransferType, id: string, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, duration: number, departureDateTime: string, arrivalDateTime: string, to:
              | { __typename?: 'Address', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'AdministrativeRegion', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'PoiPlace', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopArea', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopPoint', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
            , from:
              | { __typename?: 'Address', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'AdministrativeRegion', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'PoiPlace', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopArea', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopPoint', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
             }
          | { __typename?: 'LandingSection', type: string | null, transferType: Types.TransferType, id: string, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, duration: number, departureDateTime: string, arrivalDateTime: string, to:
              | { __typename?: 'Address', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'AdministrativeRegion', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'PoiPlace', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopArea', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopPoint', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
            , from:
              | { __typename?: 'Address', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'AdministrativeRegion', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'PoiPlace', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopArea', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopPoint', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
             }
          | { __typename?: 'OnDemandTransportSection', type: string | null, transferType: Types.TransferType, id: string, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, duration: number, departureDateTime: string, arrivalDateTime: string, to:
              | { __typename?: 'Address', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'AdministrativeRegion', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'PoiPlace', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopArea', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopPoint', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
            , from:
              | { __typename?: 'Address', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'AdministrativeRegion', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'PoiPlace', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopArea', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopPoint', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
             }
          | { __typename?: 'ParkSection', type: string | null, transferType: Types.TransferType, id: string, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, duration: number, departureDateTime: string, arrivalDateTime: string, to:
              | { __typename?: 'Address', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'AdministrativeRegion', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'PoiPlace', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopArea', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopPoint', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
            , from:
              | { __typename?: 'Address', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'AdministrativeRegion', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'PoiPlace', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopArea', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopPoint', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
             }
          | { __typename?: 'PublicTransportSection', type: string | null, transferType: Types.TransferType, id: string, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, duration: number, departureDateTime: string, arrivalDateTime: string, to:
              | { __typename?: 'Address', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'AdministrativeRegion', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'PoiPlace', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopArea', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopPoint', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
            , from:
              | { __typename?: 'Address', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'AdministrativeRegion', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'PoiPlace', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopArea', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopPoint', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
             }
          | { __typename?: 'RideSharingSection', type: string | null, transferType: Types.TransferType, id: string, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, duration: number, departureDateTime: string, arrivalDateTime: string, to:
              | { __typename?: 'Address', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'AdministrativeRegion', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'PoiPlace', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopArea', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopPoint', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
            , from:
              | { __typename?: 'Address', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'AdministrativeRegion', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'PoiPlace', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopArea', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopPoint', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
             }
          | { __typename?: 'StayInSection', type: string | null, transferType: Types.TransferType, id: string, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, duration: number, departureDateTime: string, arrivalDateTime: string, to:
              | { __typename?: 'Address', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'AdministrativeRegion', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'PoiPlace', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopArea', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopPoint', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
            , from:
              | { __typename?: 'Address', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'AdministrativeRegion', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'PoiPlace', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopArea', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopPoint', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
             }
          | { __typename?: 'StreetNetworkSection', type: string | null, transferType: Types.TransferType, id: string, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, duration: number, departureDateTime: string, arrivalDateTime: string, to:
              | { __typename?: 'Address', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'AdministrativeRegion', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'PoiPlace', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopArea', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopPoint', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
            , from:
              | { __typename?: 'Address', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'AdministrativeRegion', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'PoiPlace', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopArea', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopPoint', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
             }
          | { __typename?: 'TransferSection', type: string | null, transferType: Types.TransferType, id: string, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, duration: number, departureDateTime: string, arrivalDateTime: string, to:
              | { __typename?: 'Address', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'AdministrativeRegion', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'PoiPlace', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopArea', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopPoint', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
            , from:
              | { __typename?: 'Address', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'AdministrativeRegion', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'PoiPlace', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopArea', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopPoint', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
             }
          | { __typename?: 'WaitingSection', type: string | null, transferType: Types.TransferType, id: string, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, duration: number, departureDateTime: string, arrivalDateTime: string, to:
              | { __typename?: 'Address', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'AdministrativeRegion', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'PoiPlace', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopArea', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopPoint', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
             | null, from:
              | { __typename?: 'Address', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'AdministrativeRegion', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'PoiPlace', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopArea', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
              | { __typename?: 'StopPoint', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
             | null }
        >, from:
          | { __typename?: 'Address', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'AdministrativeRegion', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'PoiPlace', name: string | null, label: string | null, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopArea', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopPoint', name: string, label: string, id: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
         }> } | null } };

/**
 * Five of the seven properties are required, which is stricter than the cycling request: both
 * radii and the time delta have to be chosen by the caller. The matching text declares all three
 * as Int!, so omitting one makes the request invalid under GraphQL rules instead of falling back
 * to a server value.
 */
export type ItineraryCalculatorKarosQueryVariables = Exact<{
  /**
   * The tuple itself is mandatory, although its two slots accept null in the type. Coordinates
   * found in answers have the same longitude-first order and no nulls, so the coordinates array of
   * a returned place can be passed here unchanged. Pass that array and not the surrounding coord
   * object, which also holds the 'Point' type tag.
   */
  from: [longitude: number | null, latitude: number | null];
  /**
   * Sent to the itineraryCalculator field together with from, one level above the karos arguments.
   * The radii and the date therefore belong to karos, while the two end points belong to its
   * parent; keep that split when editing the query text.
   */
  to: [longitude: number | null, latitude: number | null];
  /**
   * Declared as DateTimeOffset! and forwarded to a karos argument that is also called date. In the
   * Navitia and Fluo requests a variable of the same name feeds an argument called datetime, so
   * argument names cannot be copied between those texts without checking them.
   */
  date: string;
  /**
   * TypeScript sees a number, but the text declares Int!, which covers whole numbers in the signed
   * 32-bit range. A computed value such as 1.5 compiles and is then refused by GraphQL validation,
   * so round before sending. No unit is expressed in the type or in the text.
   */
  departureRadius: number;
  /**
   * Independent of departureRadius: neither value stands in for the other, so a caller that wants
   * the same radius at both ends has to pass it twice. The same whole-number limit applies, since
   * the variable is Int! as well.
   */
  arrivalRadius: number;
  /**
   * Also a required whole number. Zero is a valid Int and is sent as a real value, which differs
   * from leaving the property out; truthiness checks such as "if (timeDelta)" in a caller would
   * blur the two.
   */
  timeDelta: number;
  /**
   * The one optional property of this request. Its type is the RouteSort that the cycling, Navitia
   * and OTP requests also use, so one sort choice can be shared between those four; the Fluo
   * request has no such variable.
   */
  sort?: Types.RouteSort | null | undefined;
}>;


/**
 * Answer for the ride-sharing calculator, laid out like the cycling one: karos may be null, and
 * below it sits a journeys array with sections. Places are built by intersecting a __typename
 * object with the matching FragmentPlace type, so their fields follow the shared fragment and
 * change with it. Driver name, photo, rating, car model and free seats can each be null. The
 * durations, distances and deepLink objects may be missing as a whole, and inside them the single
 * values may be null again, for example deepLink?.ios?.universalLink. As in the cycling answer,
 * the ends of a WaitingSection can be null.
 */
export type ItineraryCalculatorKarosQuery = { itineraryCalculator: { __typename?: 'ItineraryCalculator', karos: { __typename?: 'KarosJourneys', journeys: Array<{ __typename?: 'JourneyKaros', type: Types.JourneyType | null, status: Types.JourneyStatus | null, requestedDateTime: string | null, nbTransfers: number, duration: number, driverRating: number | null, driverPhoto: string | null, driverName: string | null, departureDateTime: string, carbonFootprint: number | null, carModel: string | null, availableSeats: number | null, arrivalDateTime: string, to:
          | (
            { __typename?: 'Address' }
            & FragmentPlace_Address_Fragment
          )
          | (
            { __typename?: 'AdministrativeRegion' }
            & FragmentPlace_AdministrativeRegion_Fragment
          )
          | (
            { __typename?: 'PoiPlace' }
            & FragmentPlace_PoiPlace_Fragment
          )
          | (
            { __typename?: 'StopArea' }
            & FragmentPlace_StopArea_Fragment
          )
          | (
            { __typename?: 'StopPoint' }
            & FragmentPlace_StopPoint_Fragment
          )
        , sections: Array<
          | { __typename?: 'AlightingSection', type: string | null, transferType: Types.TransferType, id: string, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, duration: number, departureDateTime: string, arrivalDateTime: string, to:
              | (
                { __typename?: 'Address' }
                & FragmentPlace_Address_Fragment
              )
              | (
                { __typename?: 'AdministrativeRegion' }
                & FragmentPlace_AdministrativeRegion_Fragment
              )
              | (
                { __typename?: 'PoiPlace' }
                & FragmentPlace_PoiPlace_Fragment
              )
              | (
                { __typename?: 'StopArea' }
                & FragmentPlace_StopArea_Fragment
              )
              | (
                { __typename?: 'StopPoint' }
                & FragmentPlace_StopPoint_Fragment
              )
            , from:
              | (
                { __typename?: 'Address' }
                & FragmentPlace_Address_Fragment
              )
              | (
                { __typename?: 'AdministrativeRegion' }
                & FragmentPlace_AdministrativeRegion_Fragment
              )
              | (
                { __typename?: 'PoiPlace' }
                & FragmentPlace_PoiPlace_Fragment
              )
              | (
                { __typename?: 'StopArea' }
                & FragmentPlace_StopArea_Fragment
              )
              | (
                { __typename?: 'StopPoint' }
                & FragmentPlace_StopPoint_Fragment
              )
             }
          | { __typename?: 'BoardingSection', type: string | null, transferType: Types.TransferType, id: string, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, duration: number, departureDateTime: string, arrivalDateTime: string, to:
              | (
                { __typename?: 'Address' }
                & FragmentPlace_Address_Fragment
              )
              | (
                { __typename?: 'AdministrativeRegion' }
                & FragmentPlace_AdministrativeRegion_Fragment
              )
              | (
                { __typename?: 'PoiPlace' }
                & FragmentPlace_PoiPlace_Fragment
              )
              | (
                { __typename?: 'StopArea' }
                & FragmentPlace_StopArea_Fragment
              )
              | (
                { __typename?: 'StopPoint' }
                & FragmentPlace_StopPoint_Fragment
              )
            , from:
              | (
                { __typename?: 'Address' }
                & FragmentPlace_Address_Fragment
              )
              | (
                { __typename?: 'AdministrativeRegion' }
                & FragmentPlace_AdministrativeRegion_Fragment
              )
              | (
                { __typename?: 'PoiPlace' }
                & FragmentPlace_PoiPlace_Fragment
              )
              | (
                { __typename?: 'StopArea' }
                & FragmentPlace_StopArea_Fragment
              )
              | (
                { __typename?: 'StopPoint' }
                & FragmentPlace_StopPoint_Fragment
              )
             }
          | { __typename?: 'BssPutBackSection', type: string | null, transferType: Types.TransferType, id: string, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, duration: number, departureDateTime: string, arrivalDateTime: string, to:
              | (
                { __typename?: 'Address' }
                & FragmentPlace_Address_Fragment
              )
              | (
                { __typename?: 'AdministrativeRegion' }
                & FragmentPlace_AdministrativeRegion_Fragment
              )
              | (
                { __typename?: 'PoiPlace' }
                & FragmentPlace_PoiPlace_Fragment
              )
              | (
                { __typename?: 'StopArea' }
                & FragmentPlace_StopArea_Fragment
              )
              | (
                { __typename?: 'StopPoint' }
                & FragmentPlace_StopPoint_Fragment
              )
            , from:
              | (
                { __typename?: 'Address' }
                & FragmentPlace_Address_Fragment
              )
              | (
                { __typename?: 'AdministrativeRegion' }
                & FragmentPlace_AdministrativeRegion_Fragment
              )
              | (
                { __typename?: 'PoiPlace' }
                & FragmentPlace_PoiPlace_Fragment
              )
              | (
                { __typename?: 'StopArea' }
                & FragmentPlace_StopArea_Fragment
              )
              | (
                { __typename?: 'StopPoint' }
                & FragmentPlace_StopPoint_Fragment
              )
             }
          | { __typename?: 'BssRentSection', type: string | null, transferType: Types.TransferType, id: string, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, duration: number, departureDateTime: string, arrivalDateTime: string, to:
              | (
                { __typename?: 'Address' }
                & FragmentPlace_Address_Fragment
              )
              | (
                { __typename?: 'AdministrativeRegion' }
                & FragmentPlace_AdministrativeRegion_Fragment
              )
              | (
                { __typename?: 'PoiPlace' }
                & FragmentPlace_PoiPlace_Fragment
              )
              | (
                { __typename?: 'StopArea' }
                & FragmentPlace_StopArea_Fragment
              )
              | (
                { __typename?: 'StopPoint' }
                & FragmentPlace_StopPoint_Fragment
              )
            , from:
              | (
                { __typename?: 'Address' }
                & FragmentPlace_Address_Fragment
              )
              | (
                { __typename?: 'AdministrativeRegion' }
                & FragmentPlace_AdministrativeRegion_Fragment
              )
              | (
                { __typename?: 'PoiPlace' }
                & FragmentPlace_PoiPlace_Fragment
              )
              | (
                { __typename?: 'StopArea' }
                & FragmentPlace_StopArea_Fragment
              )
              | (
                { __typename?: 'StopPoint' }
                & FragmentPlace_StopPoint_Fragment
              )
             }
          | { __typename?: 'CrowFlySection', type: string | null, transferType: Types.TransferType, id: string, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, duration: number, departureDateTime: string, arrivalDateTime: string, to:
              | (
                { __typename?: 'Address' }
                & FragmentPlace_Address_Fragment
              )
              | (
                { __typename?: 'AdministrativeRegion' }
                & FragmentPlace_AdministrativeRegion_Fragment
              )
              | (
                { __typename?: 'PoiPlace' }
                & FragmentPlace_PoiPlace_Fragment
              )
              | (
                { __typename?: 'StopArea' }
                & FragmentPlace_StopArea_Fragment
              )
              | (
                { __typename?: 'StopPoint' }
                & FragmentPlace_StopPoint_Fragment
              )
            , from:
              | (
                { __typename?: 'Address' }
                & FragmentPlace_Address_Fragment
              )
              | (
                { __typename?: 'AdministrativeRegion' }
                & FragmentPlace_AdministrativeRegion_Fragment
              )
              | (
                { __typename?: 'PoiPlace' }
                & FragmentPlace_PoiPlace_Fragment
              )
              | (
                { __typename?: 'StopArea' }
                & FragmentPlace_StopArea_Fragment
              )
              | (
                { __typename?: 'StopPoint' }
                & FragmentPlace_StopPoint_Fragment
              )
             }
          | { __typename?: 'LandingSection', type: string | null, transferType: Types.TransferType, id: string, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, duration: number, departureDateTime: string, arrivalDateTime: string, to:
              | (
                { __typename?: 'Address' }
                & FragmentPlace_Address_Fragment
              )
              | (
                { __typename?: 'AdministrativeRegion' }
                & FragmentPlace_AdministrativeRegion_Fragment
              )
              | (
                { __typename?: 'PoiPlace' }
                & FragmentPlace_PoiPlace_Fragment
              )
              | (
                { __typename?: 'StopArea' }
                & FragmentPlace_StopArea_Fragment
              )
              | (
                { __typename?: 'StopPoint' }
                & FragmentPlace_StopPoint_Fragment
              )
            , from:
              | (
                { __typename?: 'Address' }
                & FragmentPlace_Address_Fragment
              )
              | (
                { __typename?: 'AdministrativeRegion' }
                & FragmentPlace_AdministrativeRegion_Fragment
              )
              | (
                { __typename?: 'PoiPlace' }
                & FragmentPlace_PoiPlace_Fragment
              )
              | (
                { __typename?: 'StopArea' }
                & FragmentPlace_StopArea_Fragment
              )
              | (
                { __typename?: 'StopPoint' }
                & FragmentPlace_StopPoint_Fragment
              )
             }
          | { __typename?: 'OnDemandTransportSection', type: string | null, transferType: Types.TransferType, id: string, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, duration: number, departureDateTime: string, arrivalDateTime: string, to:
              | (
                { __typename?: 'Address' }
                & FragmentPlace_Address_Fragment
              )
              | (
                { __typename?: 'AdministrativeRegion' }
                & FragmentPlace_AdministrativeRegion_Fragment
              )
              | (
                { __typename?: 'PoiPlace' }
                & FragmentPlace_PoiPlace_Fragment
              )
              | (
                { __typename?: 'StopArea' }
                & FragmentPlace_StopArea_Fragment
              )
              | (
                { __typename?: 'StopPoint' }
                & FragmentPlace_StopPoint_Fragment
              )
            , from:
              | (
                { __typename?: 'Address' }
                & FragmentPlace_Address_Fragment
              )
              | (
                { __typename?: 'AdministrativeRegion' }
                & FragmentPlace_AdministrativeRegion_Fragment
              )
              | (
                { __typename?: 'PoiPlace' }
                & FragmentPlace_PoiPlace_Fragment
              )
              | (
                { __typename?: 'StopArea' }
                & FragmentPlace_StopArea_Fragment
              )
              | (
                { __typename?: 'StopPoint' }
                & FragmentPlace_StopPoint_Fragment
              )
             }
          | { __typename?: 'ParkSection', type: string | null, transferType: Types.TransferType, id: string, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, duration: number, departureDateTime: string, arrivalDateTime: string, to:
              | (
                { __typename?: 'Address' }
                & FragmentPlace_Address_Fragment
              )
              | (
                { __typename?: 'AdministrativeRegion' }
                & FragmentPlace_AdministrativeRegion_Fragment
              )
              | (
                { __typename?: 'PoiPlace' }
                & FragmentPlace_PoiPlace_Fragment
              )
              | (
                { __typename?: 'StopArea' }
                & FragmentPlace_StopArea_Fragment
              )
              | (
                { __typename?: 'StopPoint' }
                & FragmentPlace_StopPoint_Fragment
              )
            , from:
              | (
                { __typename?: 'Address' }
                & FragmentPlace_Address_Fragment
              )
              | (
                { __typename?: 'AdministrativeRegion' }
                & FragmentPlace_AdministrativeRegion_Fragment
              )
              | (
                { __typename?: 'PoiPlace' }
                & FragmentPlace_PoiPlace_Fragment
              )
              | (
                { __typename?: 'StopArea' }
                & FragmentPlace_StopArea_Fragment
              )
              | (
                { __typename?: 'StopPoint' }
                & FragmentPlace_StopPoint_Fragment
              )
             }
          | { __typename?: 'PublicTransportSection', type: string | null, transferType: Types.TransferType, id: string, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, duration: number, departureDateTime: string, arrivalDateTime: string, to:
              | (
                { __typename?: 'Address' }
                & FragmentPlace_Address_Fragment
              )
              | (
                { __typename?: 'AdministrativeRegion' }
                & FragmentPlace_AdministrativeRegion_Fragment
              )
              | (
                { __typename?: 'PoiPlace' }
                & FragmentPlace_PoiPlace_Fragment
              )
              | (
                { __typename?: 'StopArea' }
                & FragmentPlace_StopArea_Fragment
              )
              | (
                { __typename?: 'StopPoint' }
                & FragmentPlace_StopPoint_Fragment
              )
            , from:
              | (
                { __typename?: 'Address' }
                & FragmentPlace_Address_Fragment
              )
              | (
                { __typename?: 'AdministrativeRegion' }
                & FragmentPlace_AdministrativeRegion_Fragment
              )
              | (
                { __typename?: 'PoiPlace' }
                & FragmentPlace_PoiPlace_Fragment
              )
              | (
                { __typename?: 'StopArea' }
                & FragmentPlace_StopArea_Fragment
              )
              | (
                { __typename?: 'StopPoint' }
                & FragmentPlace_StopPoint_Fragment
              )
             }
          | { __typename?: 'RideSharingSection', type: string | null, transferType: Types.TransferType, id: string, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, duration: number, departureDateTime: string, arrivalDateTime: string, to:
              | (
                { __typename?: 'Address' }
                & FragmentPlace_Address_Fragment
              )
              | (
                { __typename?: 'AdministrativeRegion' }
                & FragmentPlace_AdministrativeRegion_Fragment
              )
              | (
                { __typename?: 'PoiPlace' }
                & FragmentPlace_PoiPlace_Fragment
              )
              | (
                { __typename?: 'StopArea' }
                & FragmentPlace_StopArea_Fragment
              )
              | (
                { __typename?: 'StopPoint' }
                & FragmentPlace_StopPoint_Fragment
              )
            , from:
              | (
                { __typename?: 'Address' }
                & FragmentPlace_Address_Fragment
              )
              | (
                { __typename?: 'AdministrativeRegion' }
                & FragmentPlace_AdministrativeRegion_Fragment
              )
              | (
                { __typename?: 'PoiPlace' }
                & FragmentPlace_PoiPlace_Fragment
              )
              | (
                { __typename?: 'StopArea' }
                & FragmentPlace_StopArea_Fragment
              )
              | (
                { __typename?: 'StopPoint' }
                & FragmentPlace_StopPoint_Fragment
              )
             }
          | { __typename?: 'StayInSection', type: string | null, transferType: Types.TransferType, id: string, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, duration: number, departureDateTime: string, arrivalDateTime: string, to:
              | (
                { __typename?: 'Address' }
                & FragmentPlace_Address_Fragment
              )
              | (
                { __typename?: 'AdministrativeRegion' }
                & FragmentPlace_AdministrativeRegion_Fragment
              )
              | (
                { __typename?: 'PoiPlace' }
                & FragmentPlace_PoiPlace_Fragment
              )
              | (
                { __typename?: 'StopArea' }
                & FragmentPlace_StopArea_Fragment
              )
              | (
                { __typename?: 'StopPoint' }
                & FragmentPlace_StopPoint_Fragment
              )
            , from:
              | (
                { __typename?: 'Address' }
                & FragmentPlace_Address_Fragment
              )
              | (
                { __typename?: 'AdministrativeRegion' }
                & FragmentPlace_AdministrativeRegion_Fragment
              )
              | (
                { __typename?: 'PoiPlace' }
                & FragmentPlace_PoiPlace_Fragment
              )
              | (
                { __typename?: 'StopArea' }
                & FragmentPlace_StopArea_Fragment
              )
              | (
                { __typename?: 'StopPoint' }
                & FragmentPlace_StopPoint_Fragment
              )
             }
          | { __typename?: 'StreetNetworkSection', type: string | null, transferType: Types.TransferType, id: string, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, duration: number, departureDateTime: string, arrivalDateTime: string, to:
              | (
                { __typename?: 'Address' }
                & FragmentPlace_Address_Fragment
              )
              | (
                { __typename?: 'AdministrativeRegion' }
                & FragmentPlace_AdministrativeRegion_Fragment
              )
              | (
                { __typename?: 'PoiPlace' }
                & FragmentPlace_PoiPlace_Fragment
              )
              | (
                { __typename?: 'StopArea' }
                & FragmentPlace_StopArea_Fragment
              )
              | (
                { __typename?: 'StopPoint' }
                & FragmentPlace_StopPoint_Fragment
              )
            , from:
              | (
                { __typename?: 'Address' }
                & FragmentPlace_Address_Fragment
              )
              | (
                { __typename?: 'AdministrativeRegion' }
                & FragmentPlace_AdministrativeRegion_Fragment
              )
              | (
                { __typename?: 'PoiPlace' }
                & FragmentPlace_PoiPlace_Fragment
              )
              | (
                { __typename?: 'StopArea' }
                & FragmentPlace_StopArea_Fragment
              )
              | (
                { __typename?: 'StopPoint' }
                & FragmentPlace_StopPoint_Fragment
              )
             }
          | { __typename?: 'TransferSection', type: string | null, transferType: Types.TransferType, id: string, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, duration: number, departureDateTime: string, arrivalDateTime: string, to:
              | (
                { __typename?: 'Address' }
                & FragmentPlace_Address_Fragment
              )
              | (
                { __typename?: 'AdministrativeRegion' }
                & FragmentPlace_AdministrativeRegion_Fragment
              )
              | (
                { __typename?: 'PoiPlace' }
                & FragmentPlace_PoiPlace_Fragment
              )
              | (
                { __typename?: 'StopArea' }
                & FragmentPlace_StopArea_Fragment
              )
              | (
                { __typename?: 'StopPoint' }
                & FragmentPlace_StopPoint_Fragment
              )
            , from:
              | (
                { __typename?: 'Address' }
                & FragmentPlace_Address_Fragment
              )
              | (
                { __typename?: 'AdministrativeRegion' }
                & FragmentPlace_AdministrativeRegion_Fragment
              )
              | (
                { __typename?: 'PoiPlace' }
                & FragmentPlace_PoiPlace_Fragment
              )
              | (
                { __typename?: 'StopArea' }
                & FragmentPlace_StopArea_Fragment
              )
              | (
                { __typename?: 'StopPoint' }
                & FragmentPlace_StopPoint_Fragment
              )
             }
          | { __typename?: 'WaitingSection', type: string | null, transferType: Types.TransferType, id: string, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, duration: number, departureDateTime: string, arrivalDateTime: string, to:
              | (
                { __typename?: 'Address' }
                & FragmentPlace_Address_Fragment
              )
              | (
                { __typename?: 'AdministrativeRegion' }
                & FragmentPlace_AdministrativeRegion_Fragment
              )
              | (
                { __typename?: 'PoiPlace' }
                & FragmentPlace_PoiPlace_Fragment
              )
              | (
                { __typename?: 'StopArea' }
                & FragmentPlace_StopArea_Fragment
              )
              | (
                { __typename?: 'StopPoint' }
                & FragmentPlace_StopPoint_Fragment
              )
             | null, from:
              | (
                { __typename?: 'Address' }
                & FragmentPlace_Address_Fragment
              )
              | (
                { __typename?: 'AdministrativeRegion' }
                & FragmentPlace_AdministrativeRegion_Fragment
              )
              | (
                { __typename?: 'PoiPlace' }
                & FragmentPlace_PoiPlace_Fragment
              )
              | (
                { __typename?: 'StopArea' }
                & FragmentPlace_StopArea_Fragment
              )
              | (
                { __typename?: 'StopPoint' }
                & FragmentPlace_StopPoint_Fragment
              )
             | null }
        >, durations: { __typename?: 'JourneyDurations', walking: number | null, car: number | null } | null, distances: { __typename?: 'JourneyDistances', walking: number | null, car: number | null, ridesharing: number | null } | null, deepLink: { __typename?: 'DeepLink', ios: { __typename?: 'AppLink', uri: string | null, universalLink: string | null, storeUrl: string | null } | null, android: { __typename?: 'AppLink', uri: string | null, universalLink: string | null, storeUrl: string | null } | null } | null, from:
          | (
            { __typename?: 'Address' }
            & FragmentPlace_Address_Fragment
          )
          | (
            { __typename?: 'AdministrativeRegion' }
            & FragmentPlace_AdministrativeRegion_Fragment
          )
          | (
            { __typename?: 'PoiPlace' }
            & FragmentPlace_PoiPlace_Fragment
          )
          | (
            { __typename?: 'StopArea' }
            & FragmentPlace_StopArea_Fragment
          )
          | (
            { __typename?: 'StopPoint' }
            & FragmentPlace_StopPoint_Fragment
          )
         }> } | null } };

/**
 * The widest of the three JourneysOutput planner requests that also has an algorithm choice:
 * twelve properties, six of them required. The seven properties of the Fluo request appear here
 * with the same names and types, so a Navitia variables object can be assigned where Fluo
 * variables are expected. The reverse works as well, because the five additional properties are
 * optional.
 */
export type JourneysRequestNavitiaQueryVariables = Exact<{
  /**
   * Goes to the routePlanner field, the parent of navitia, so the search options and the end
   * points sit on different levels of the query. As in the other requests, longitude is the first
   * slot and latitude the second.
   */
  from: [longitude: number | null, latitude: number | null];
  /**
   * Declared as Coord!, so a request without it fails variable checking before a field is
   * resolved. Null inside a slot passes the TypeScript check, which means that a half-filled point
   * such as [2.35, null] is not stopped here; the caller has to make sure the place has been
   * resolved.
   */
  to: [longitude: number | null, latitude: number | null];
  /**
   * The list may be omitted or null, but its elements may not be null, matching [PhysicalMode!] in
   * the text. An empty array is sent as an empty list and is not the same input as leaving the
   * property out, so a caller that means "no restriction chosen" should omit it instead of relying
   * on [] to be read that way.
   */
  modes?: Array<Types.PhysicalMode> | null | undefined;
  /**
   * Required even when the answer is no: pass false explicitly, since the text declares Boolean!.
   * It is a separate argument from modes, so changing the list of modes does not change this flag.
   */
  allowBss: boolean;
  /**
   * Reaches the server under another name: the text binds $date to the datetime argument of
   * navitia. Renaming this property needs the same change in the variable declaration and in that
   * binding, while the argument name has to stay as the schema has it.
   */
  date: string;
  /**
   * Belongs together with date, because the same moment leads to a different search when this
   * value changes. It is mandatory, so there is no implied meaning for date; a caller has to state
   * its choice with each request.
   */
  datetimeRepresents: Types.DatetimeRepresents;
  /**
   * Required here and in the Fluo request, and absent from the OTP one. Code that builds variables
   * for several planners from one form therefore has to supply this value for the first two and
   * drop it for the third.
   */
  algorithmType: Types.AlgorithmType;
  /**
   * Optional whole number, as the text declares Int. Leaving it out sends no limit from this side.
   * Zero is not a way to say "no limit": it is transmitted as the number 0. The OTP request has a
   * variable of the same name and type, and the Fluo request does not.
   */
  maxDurationToPoint?: number | null | undefined;
  /**
   * Sent as an argument of navitia, so the ordering is applied where the journeys are produced.
   * When it is absent the text supplies no default, and the order of the answer is whatever the
   * server chooses.
   */
  sort?: Types.RouteSort | null | undefined;
  /**
   * Unique to this request among the six. It travels beside maxDurationToPoint as its own
   * argument, and the two are not combined or compared in this module; when both are set, both are
   * sent, and the server determines how they interact.
   */
  maxWalkingDurationToPoint?: number | null | undefined;
  /**
   * Nullable, so "unknown" can be kept apart from false. Both the Navitia and the OTP request
   * forward it, but the Fluo request does not declare it, and a choice made by the traveller has
   * no route into a Fluo search through these variables.
   */
  hasWheelchair?: boolean | null | undefined;
  /**
   * An enum value and not a numeric speed, so a figure such as 4.5 does not type-check here. The
   * accepted members are defined by WalkingSpeedEnum in the schema types, which the OTP request
   * uses too.
   */
  walkingSpeed?: Types.WalkingSpeedEnum | null | undefined;
}>;


/**
 * The navitia value is either null or the full JourneysOutput fragment, so one null check is
 * enough to reach the fragment's own fields. The intersection adds an optional __typename to
 * FragmentJourneysOutputFragment; the fields of the journeys are defined with that fragment and
 * not here. Fluo and OTP answers use the same fragment type, which lets one mapping function take
 * the output of the three planners after the wrapper levels have been removed.
 */
export type JourneysRequestNavitiaQuery = { routePlanner: { __typename?: 'RoutePlanner', navitia: (
      { __typename?: 'JourneysOutput' }
      & FragmentJourneysOutputFragment
    ) | null } };

/**
 * Holds the seven properties shared with the Navitia request and none of its sorting, duration,
 * walking speed or wheelchair options. TypeScript reports surplus properties for object literals,
 * but a wider object held in a variable is accepted without complaint. Its surplus properties
 * would not influence the fluo field, because the text neither declares nor uses them.
 */
export type JourneysRequestFluoQueryVariables = Exact<{
  /**
   * Bound to the same routePlanner argument as in the Navitia request, so a point prepared for one
   * can be reused for the other without conversion.
   */
  from: [longitude: number | null, latitude: number | null];
  /**
   * Required like from. Identical end points are not ruled out by the type: a request with the
   * same tuple in both properties compiles, so a caller that does not want such a search has to
   * test for it beforehand.
   */
  to: [longitude: number | null, latitude: number | null];
  /**
   * Uses PhysicalMode, the same element type as the Navitia request, so one selection can serve
   * both. The OTP request takes RoutingMode instead and needs a list of its own.
   */
  modes?: Array<Types.PhysicalMode> | null | undefined;
  /**
   * Has no default in the text, so an undefined value coming from an unset form control would make
   * the variable missing and the request invalid. Convert it to a real boolean before the call.
   */
  allowBss: boolean;
  /**
   * Bound to the datetime argument of fluo. The scalar is DateTimeOffset!, and the type is merely
   * string, so the compiler gives no help with the format or with a missing offset.
   */
  date: string;
  /**
   * Mandatory as in the Navitia request and typed by the same enum. Send the same value to both
   * planners when their results are to be shown side by side, otherwise the two lists answer
   * different questions.
   */
  datetimeRepresents: Types.DatetimeRepresents;
  /**
   * The last of the required values: six of the seven properties of this request must be present,
   * and modes is the exception.
   */
  algorithmType: Types.AlgorithmType;
}>;


/**
 * Mirrors the Navitia answer with fluo as the property name under routePlanner. The wrapper object
 * is typed as present and its planner value as nullable, so a missing result shows up as fluo
 * being null and not as routePlanner being null. A reader that handles both planners has to pick
 * the right property before it can treat the fragment data alike.
 */
export type JourneysRequestFluoQuery = { routePlanner: { __typename?: 'RoutePlanner', fluo: (
      { __typename?: 'JourneysOutput' }
      & FragmentJourneysOutputFragment
    ) | null } };

/**
 * Addresses a planner through a network, which is why it needs an identifier that the Navitia and
 * Fluo requests lack. Four of the eleven properties are required: network, from, to and
 * datetimeRepresents. Unlike the other two planners it can be sent without a date, it accepts a
 * timezone, and it has neither allowBss nor algorithmType.
 */
export type JourneysRequestOTPQueryVariables = Exact<{
  /**
   * Bound to the id argument of the root network field and declared as ID!. The answer type lets
   * network be null, so a caller must be prepared for an identifier that yields no network object
   * at all.
   */
  network: string;
  /**
   * Here the end points are arguments of the journeys field, two levels below the root, whereas
   * the other planners receive them on the root field. The tuple format is unchanged, so the
   * difference matters for edits to the query text and not for callers.
   */
  from: [longitude: number | null, latitude: number | null];
  /**
   * Sits next to the search options in the same argument list, so the whole search is described on
   * the journeys field and network carries just the identifier.
   */
  to: [longitude: number | null, latitude: number | null];
  /**
   * Optional, in contrast to the required date of the Navitia and Fluo requests, and named after
   * the argument it feeds. When it is left out no moment is sent and the server settles which one
   * is used; a caller that needs a reproducible search should pass a value.
   */
  datetime?: string | null | undefined;
  /**
   * Separate free-form string, declared as String in the text. Neither its format nor its
   * agreement with an offset inside datetime is checked here, so two contradicting values would be
   * sent side by side.
   */
  timezone?: string | null | undefined;
  /**
   * The elements are RoutingMode values and not the PhysicalMode values of the other planners. The
   * two lists are distinct schema types, so map the traveller's choice to the right one instead of
   * casting between them. As in the other requests the list may be absent, but it may not contain
   * null.
   */
  modes?: Array<Types.RoutingMode> | null | undefined;
  /**
   * Same RouteSort type as elsewhere, placed on the journeys field. Lists from several planners
   * are sorted separately by their own requests, so joining two sorted arrays does not give a
   * sorted whole; merge them with a comparison of your own.
   */
  sort?: Types.RouteSort | null | undefined;
  /**
   * Optional, with no default in the text. Passing the same value here and to the Navitia request
   * keeps this preference equal in both searches; leaving it out of one of them lets that server
   * apply its own assumption.
   */
  walkingSpeed?: Types.WalkingSpeedEnum | null | undefined;
  /**
   * Forwarded unchanged, including an explicit null. For a traveller who needs step-free travel,
   * true has to be passed with each new request, because nothing in these definitions remembers it
   * from an earlier one.
   */
  hasWheelchair?: boolean | null | undefined;
  /**
   * Required although datetime is optional, so a request without a moment still has to state this
   * value. A caller that fills both from one form should therefore not drop the pair together when
   * the date is empty.
   */
  datetimeRepresents: Types.DatetimeRepresents;
  /**
   * The last limit available for this planner: there is no counterpart to
   * maxWalkingDurationToPoint, so a walking limit entered for a Navitia search cannot be expressed
   * here under its own name. The text declares Int, so fractions have to be rounded first.
   */
  maxDurationToPoint?: number | null | undefined;
}>;


/**
 * Contains one more wrapper than the Navitia and Fluo answers, and null can occur at two places.
 * The network object may be null, and so may journeys inside otp, while otp itself is typed as
 * present once network exists. A read such as result.network?.otp.journeys covers both cases,
 * giving undefined for a missing network and null for missing journeys. Note that journeys is a
 * single JourneysOutput object here and not an array as in the cycling and ride-sharing answers.
 */
export type JourneysRequestOTPQuery = { network: { __typename?: 'Network', otp: { __typename?: 'OtpPlanner', journeys: (
        { __typename?: 'JourneysOutput' }
        & FragmentJourneysOutputFragment
      ) | null } } | null };

/**
 * Describes a query by line instead of by end points: there is no from or to. The network and line
 * are mandatory, and the starting moment and the duration may be left out independently of each
 * other, so a duration without a start is a valid input as far as the types go.
 */
export type GetTripsQueryVariables = Exact<{
  /**
   * The counterpart of the network property in the OTP request under a different name. Both feed
   * the id argument of the network field, so the same identifier type is used, but an object built
   * for one request does not fit the other.
   */
  networkId: string;
  /**
   * Declared as String! in the text although the network beside it is ID!. The type accepts an
   * empty string, so a caller should wait until a line has been chosen before sending the request.
   */
  line: string;
  /**
   * Start of the requested period, as a DateTimeOffset string. It is forwarded to the trips
   * argument of the same name, and no default is filled in by the text when it is missing.
   */
  fromDatetime?: string | null | undefined;
  /**
   * Declared as Float, unlike the Int limits of the planner requests, so a fraction such as 1.5 is
   * accepted by GraphQL here. The unit is not visible in the type or the text; check the schema
   * before computing a value.
   */
  duration?: number | null | undefined;
}>;


/**
 * A flat set of lists that refer to one another by id. A trip names its route through routeId and
 * its drawing through shapeId, and its tripSchedules name stops through stopId, so a reader looks
 * these up in routes, shapes and stops; building a Map per list avoids repeated scans. Because
 * shapeId may be null, a trip can lack a shape, and the line's own MultiLineString geojson may be
 * null too. Both network and navitia need a null check, after which trips is typed as present. The
 * outer trips is an object, and the inner trips is the array.
 */
export type GetTripsQuery = { network: { __typename?: 'Network', navitia: { __typename?: 'Navitia', trips: { __typename?: 'LineTrips', shapes: Array<{ __typename?: 'TripShape', id: string, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } }>, stops: Array<{ __typename?: 'StopPoint', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, equipments: Array<Types.Equipment>, stopArea: { __typename?: 'StopArea', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } } }>, routes: Array<{ __typename?: 'Route', id: string, name: string, directionType: Types.DirectionType | null, direction: { __typename?: 'StopArea', id: string, name: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, label: string }, line: (
            { __typename?: 'Line', geojson: { type: 'MultiLineString'; coordinates: [longitude: number, latitude: number][][] } | null }
            & FragmentTransportLineFragment
          ) }>, trips: Array<{ __typename?: 'Trip', id: string, routeId: string, shapeId: string | null, tripSchedules: Array<{ __typename?: 'TripSchedule', stopId: string, dateTime: (
              { __typename?: 'PtDateTime' }
              & FragmentPassageTimesFragment
            ) }> }> } } | null } | null };


/**
 * Needs no fragments entry, since the text spells out name, label, id and coord for the four
 * places it selects: both ends of the journey and both ends of a section. Adding a place field
 * means editing these four selections and the place variants in the answer type. The stars after
 * journeys and sections are not standard GraphQL selection syntax; they mark the fields whose
 * answer type is Array. The selections coord and geojson have no braces because they are scalars
 * in the query, although their values are typed as objects, so they arrive whole.
 */
export const ItineraryCalculatorGeoveloGQL: Operation<ItineraryCalculatorGeoveloQuery, ItineraryCalculatorGeoveloQueryVariables> = {
  text: 'query itineraryCalculatorGeovelo($from:Coord!$to:Coord!$departureDate:DateTime!$cyclingProfile:GeoveloProfile$eBike:Boolean$sort:RouteSort){itineraryCalculator(from:$from to:$to){geovelo(departureDate:$departureDate cyclingProfile:$cyclingProfile eBike:$eBike sort:$sort){journeys*{verticalLoss verticalGain cyclewayDistance type to{name label id coord}status sections*{type transferType to{name label id coord}id geojson from{name label id coord}duration departureDateTime arrivalDateTime}requestedDateTime nbTransfers from{name label id coord}duration departureDateTime carbonFootprint calories arrivalDateTime}}}}',
};

/**
 * Spreads fragmentPlace at the four place positions, so its definition has to be listed in
 * fragments: a GraphQL document that spreads an undefined fragment is invalid. One entry is enough
 * however often the fragment is spread. In return, a new field in the shared fragment reaches
 * these places without an edit to the text. The selections for durations, distances and deepLink
 * are written inline and must be kept in step with ItineraryCalculatorKarosQuery by hand or by
 * regenerating both.
 */
export const ItineraryCalculatorKarosGQL: Operation<ItineraryCalculatorKarosQuery, ItineraryCalculatorKarosQueryVariables> = {
  text: 'query ItineraryCalculatorKaros($from:Coord!$to:Coord!$date:DateTimeOffset!$departureRadius:Int!$arrivalRadius:Int!$timeDelta:Int!$sort:RouteSort){itineraryCalculator(from:$from to:$to){karos(date:$date departureRadius:$departureRadius arrivalRadius:$arrivalRadius timeDelta:$timeDelta sort:$sort){journeys*{type to{...fragmentPlace}status sections*{type transferType to{...fragmentPlace}id geojson from{...fragmentPlace}duration departureDateTime arrivalDateTime}requestedDateTime nbTransfers durations{walking car}duration driverRating driverPhoto driverName distances{walking car ridesharing}departureDateTime deepLink{ios{uri universalLink storeUrl}android{uri universalLink storeUrl}}carbonFootprint carModel availableSeats arrivalDateTime from{...fragmentPlace}}}}}',
  fragments: [fragmentPlace],
};

/**
 * Each variable occurs twice in the text, once in the declaration and once as an argument, and
 * both are needed: a declared but unused variable breaks GraphQL validation just as an undeclared
 * one does. The names match except for date, which is bound to datetime. The text itself spreads
 * just fragmentJourneysOutput, but fragmentPlaceFrom is listed too, because the list has to cover
 * fragments reached through other fragments as well. Removing an entry that looks unused from this
 * line alone can therefore leave a spread without its definition.
 */
export const JourneysRequestNavitiaGQL: Operation<JourneysRequestNavitiaQuery, JourneysRequestNavitiaQueryVariables> = {
  text: 'query journeysRequestNavitia($from:Coord!$to:Coord!$modes:[PhysicalMode!]$allowBss:Boolean!$date:DateTimeOffset!$datetimeRepresents:DatetimeRepresents!$algorithmType:AlgorithmType!$maxDurationToPoint:Int$sort:RouteSort$maxWalkingDurationToPoint:Int$hasWheelchair:Boolean$walkingSpeed:WalkingSpeedEnum){routePlanner(from:$from to:$to){navitia(datetime:$date modes:$modes allowBss:$allowBss datetimeRepresents:$datetimeRepresents algorithmType:$algorithmType maxDurationToPoint:$maxDurationToPoint sort:$sort maxWalkingDurationToPoint:$maxWalkingDurationToPoint hasWheelchair:$hasWheelchair walkingSpeed:$walkingSpeed){...fragmentJourneysOutput}}}',
  fragments: [fragmentJourneysOutput, fragmentPlaceFrom],
};

/**
 * Shares its fragment list with the Navitia operation, so a change to either fragment affects both
 * answers, and the OTP one as well. The argument list stops at algorithmType. To offer another
 * option for this planner, three edits belong together: the property in
 * JourneysRequestFluoQueryVariables, the variable declaration at the head of the text, and the
 * argument on the fluo field. The fluo argument must exist in the schema, otherwise validation
 * rejects the whole request and not just the new option.
 */
export const JourneysRequestFluoGQL: Operation<JourneysRequestFluoQuery, JourneysRequestFluoQueryVariables> = {
  text: 'query journeysRequestFluo($from:Coord!$to:Coord!$modes:[PhysicalMode!]$allowBss:Boolean!$date:DateTimeOffset!$datetimeRepresents:DatetimeRepresents!$algorithmType:AlgorithmType!){routePlanner(from:$from to:$to){fluo(datetime:$date modes:$modes allowBss:$allowBss datetimeRepresents:$datetimeRepresents algorithmType:$algorithmType){...fragmentJourneysOutput}}}',
  fragments: [fragmentJourneysOutput, fragmentPlaceFrom],
};

/**
 * The path is network, then otp, then journeys, and the search arguments are attached to the last
 * step. Variable and argument names agree throughout except for network, which is bound to id. The
 * exclamation marks in the declaration line up with the required properties of the variables type:
 * network, from, to and datetimeRepresents. Making one of them optional on the TypeScript side
 * alone would let callers compile a request that the server has to refuse. The fragments are the
 * same two as for the Navitia and Fluo operations, which is what gives the three answers a common
 * JourneysOutput shape.
 */
export const JourneysRequestOTPGQL: Operation<JourneysRequestOTPQuery, JourneysRequestOTPQueryVariables> = {
  text: 'query journeysRequestOTP($network:ID!$from:Coord!$to:Coord!$datetime:DateTimeOffset$timezone:String$modes:[RoutingMode!]$sort:RouteSort$walkingSpeed:WalkingSpeedEnum$hasWheelchair:Boolean$datetimeRepresents:DatetimeRepresents!$maxDurationToPoint:Int){network(id:$network){otp{journeys(from:$from to:$to datetime:$datetime timezone:$timezone modes:$modes sort:$sort walkingSpeed:$walkingSpeed hasWheelchair:$hasWheelchair datetimeRepresents:$datetimeRepresents maxDurationToPoint:$maxDurationToPoint){...fragmentJourneysOutput}}}}',
  fragments: [fragmentJourneysOutput, fragmentPlaceFrom],
};

/**
 * Combines inline selections with two fragments: fragmentTransportLine describes the line of a
 * route, with geojson added next to it, and fragmentPassageTimes describes the dateTime of a
 * scheduled stop. Their order in the list does not matter to GraphQL, which resolves fragments by
 * name. The stars again follow the fields typed as Array, here including equipments, which has no
 * sub-selection. The exclamation mark after the trips arguments is likewise not standard selection
 * syntax; in the answer type the field carries no null. The ids of routes, stops and shapes must
 * stay selected, because the trips refer to them.
 */
export const GetTripsGQL: Operation<GetTripsQuery, GetTripsQueryVariables> = {
  text: 'query getTrips($networkId:ID!$line:String!$fromDatetime:DateTimeOffset$duration:Float){network(id:$networkId){navitia{trips(line:$line fromDatetime:$fromDatetime duration:$duration)!{shapes*{id geojson}stops*{id name label coord equipments* stopArea{id name label coord}}routes*{id name directionType direction{id name coord label}line{...fragmentTransportLine geojson}}trips*{id routeId shapeId tripSchedules*{stopId dateTime{...fragmentPassageTimes}}}}}}}',
  fragments: [fragmentPassageTimes, fragmentTransportLine],
};
