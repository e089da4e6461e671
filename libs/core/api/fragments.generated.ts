/*
 * Describes reusable GraphQL selections as types through which callers read answers, and as
 * fragment texts that operations spread by name. Types nest by intersection where texts nest by
 * spread, so an invoice type contains its order, payments and lines. The constants are plain
 * strings that TypeScript doesn't compare with the types, so a changed field must be changed in
 * both. In the texts, `*` follows a field whose type is a non-null array; it isn't GraphQL syntax,
 * so a text can't go to a standard parser as it stands. No text asks for `__typename`, and every
 * type makes it optional.
 */
import type * as Types from './schema.generated';

/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
/**
 * Despite the name, the times sit under `stopDateTime.arrival`; there is no `departure` here.
 * `rtDateTime` can be null, and so can `baseDateTime`, so a fallback from one to the other still
 * needs a last case. The line's name, code and colors come from FragmentTransportLineFragment. Its
 * `geojson` nests three levels: lines, points, then a pair with longitude first, as in [2.35,
 * 48.85].
 */
export type FragmentDeparturesFragment = { __typename?: 'Departure', route: { __typename?: 'Route', id: string, name: string, line: (
      { __typename?: 'Line', geojson: { type: 'MultiLineString'; coordinates: [longitude: number, latitude: number][][] } | null }
      & FragmentTransportLineFragment
    ), direction: { __typename?: 'StopArea', id: string, name: string, label: string } }, stopPoint: { __typename?: 'StopPoint', id: string, name: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, label: string, stopArea: { __typename?: 'StopArea', id: string } }, stopDateTime: { __typename?: 'PtDateTime', arrival: { __typename?: 'Schedule', baseDateTime: string | null, rtDateTime: string | null, dataFreshness: Types.DataFreshness } } };

/**
 * Carries more than FragmentDeparturesFragment: opening and closing times of the line, coordinates
 * of the direction, equipment of the stop point, and both arrival and departure times through
 * FragmentPassageTimesFragment. `isFrequence` has three states, so null must not be read as false
 * without thought. A function written for this type can't take a departure.
 */
export type FragmentArrivalFragment = { __typename?: 'Arrival', route: { __typename?: 'Route', id: string, name: string, isFrequence: boolean | null, directionType: Types.DirectionType | null, line: (
      { __typename?: 'Line', geojson: { type: 'MultiLineString'; coordinates: [longitude: number, latitude: number][][] } | null, openingTime: string | null, closingTime: string | null }
      & FragmentTransportLineFragment
    ), direction: { __typename?: 'StopArea', id: string, name: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, label: string } }, stopPoint: { __typename?: 'StopPoint', id: string, name: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, label: string, equipments: Array<Types.Equipment>, stopArea: { __typename?: 'StopArea', id: string } }, stopDateTime: (
    { __typename?: 'PtDateTime' }
    & FragmentPassageTimesFragment
  ) };

/**
 * `name`, `label` and `houseNumber` may all be null at once, leaving only the id and the
 * coordinates to show. The house number is a number, so zero would be lost by a plain truthiness
 * test.
 */
export type FragmentPlaceFrom_Address_Fragment = { __typename?: 'Address', houseNumber: number | null, id: string, name: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, label: string | null };

/**
 * Both `level` and `zipCode` can be null in addition to the name and label. The zip code is a
 * string, which keeps a leading zero such as in 01000; converting it to a number would drop it.
 */
export type FragmentPlaceFrom_AdministrativeRegion_Fragment = { __typename?: 'AdministrativeRegion', level: number | null, zipCode: string | null, id: string, name: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, label: string | null };

/**
 * Has only the fields common to all places. Its name and label may be null, unlike those of the
 * two stop types in the same union.
 */
export type FragmentPlaceFrom_PoiPlace_Fragment = { __typename?: 'PoiPlace', id: string, name: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, label: string | null };

/**
 * The stop points and departures are reduced to ids: enough to tell which points and routes belong
 * to the area, not to display them. Nothing makes the route ids unique, so two departures on one
 * route give the same id twice; remove duplicates before listing routes. Either array may be
 * empty.
 */
export type FragmentPlaceFrom_StopArea_Fragment = { __typename?: 'StopArea', id: string, name: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, label: string, stopPoints: Array<{ __typename?: 'StopPoint', id: string }>, departures: Array<{ __typename?: 'Departure', route: { __typename?: 'Route', id: string } }> };

/**
 * `stopArea.id` leads from the point to the area that holds it, and the point's own id is a
 * different one. `equipments` is never null, so a point with none has an empty array.
 */
export type FragmentPlaceFrom_StopPoint_Fragment = { __typename?: 'StopPoint', equipments: Array<Types.Equipment>, id: string, name: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, label: string, stopArea: { __typename?: 'StopArea', id: string } };

/**
 * Id, name, coordinates and label can be read without telling the types apart, but name and label
 * count as nullable because three of the five types allow null. The other fields need narrowing by
 * `__typename`. As that is optional, an equality test narrows the type, while an inequality test
 * doesn't rule a type out.
 */
export type FragmentPlaceFromFragment =
  | FragmentPlaceFrom_Address_Fragment
  | FragmentPlaceFrom_AdministrativeRegion_Fragment
  | FragmentPlaceFrom_PoiPlace_Fragment
  | FragmentPlaceFrom_StopArea_Fragment
  | FragmentPlaceFrom_StopPoint_Fragment
;

/**
 * Has the same fields as the address in FragmentPlaceFromFragment, so a value of either type can
 * be given where the other is expected. Only the order in which the fields are written differs.
 */
export type FragmentPlace_Address_Fragment = { __typename?: 'Address', houseNumber: number | null, id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } };

/**
 * Interchangeable with the region type of FragmentPlaceFromFragment, as the fields and their
 * nullability are the same.
 */
export type FragmentPlace_AdministrativeRegion_Fragment = { __typename?: 'AdministrativeRegion', level: number | null, zipCode: string | null, id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } };

/**
 * Also the same shape as its counterpart in FragmentPlaceFromFragment; code that shows a point of
 * interest can serve both unions.
 */
export type FragmentPlace_PoiPlace_Fragment = { __typename?: 'PoiPlace', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } };

/**
 * Leaves out the stop points and departures. A stop area from FragmentPlaceFromFragment fits here,
 * but not the other way round: code that needs the routes of an area must get the fuller type.
 */
export type FragmentPlace_StopArea_Fragment = { __typename?: 'StopArea', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } };

/**
 * Without `equipments` and `stopArea`, so neither accessibility details nor the parent area can be
 * looked up from this value. The name and label are always strings.
 */
export type FragmentPlace_StopPoint_Fragment = { __typename?: 'StopPoint', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } };

/**
 * The narrower of the two place unions. Each type in FragmentPlaceFromFragment has at least the
 * fields of its namesake here, so a function that takes this union also accepts those places, for
 * instance the `from` and `to` of a journey.
 */
export type FragmentPlaceFragment =
  | FragmentPlace_Address_Fragment
  | FragmentPlace_AdministrativeRegion_Fragment
  | FragmentPlace_PoiPlace_Fragment
  | FragmentPlace_StopArea_Fragment
  | FragmentPlace_StopPoint_Fragment
;

/**
 * All kinds of section share the timing, path, steps and alerts. Only PublicTransportSection and
 * OnDemandTransportSection add line details, and only the former has `stopDateTimes`. The ends of
 * a section are never null except in WaitingSection, so code that reads `from` or `to` across the
 * union must check for it. Section ends are spelled out and give a stop point its
 * `administrativeRegions`; journey ends use the FragmentPlaceFrom types instead. `navigationSteps`
 * and `alerts` can be null as well as empty. `carbonFootprintByCar` is one figure for the whole
 * output, whereas `carbonFootprint` belongs to each journey.
 */
export type FragmentJourneysOutputFragment = { __typename?: 'JourneysOutput', carbonFootprintByCar: number | null, journeys: Array<{ __typename?: 'Journey', departureDateTime: string, requestedDateTime: string | null, carbonFootprint: number | null, arrivalDateTime: string, nbTransfers: number, status: Types.JourneyStatus | null, type: Types.JourneyType | null, sections: Array<
      | { __typename?: 'AlightingSection', id: string, duration: number, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, transferType: Types.TransferType, departureDateTime: string, arrivalDateTime: string, type: string | null, navigationSteps: Array<{ __typename?: 'NavigationStep', distance: number | null, relativeDirection: string | null, streetName: string | null, absoluteDirection: string | null, stayOn: boolean | null, walkingBike: boolean | null, lat: number | null, lon: number | null, elevation: string | null }> | null, alerts: Array<{ __typename?: 'SectionAlert', alertHeaderText: string | null, alertDescriptionText: string | null, alertUrl: string | null, effectiveStartDate: string | null, effectiveEndDate: string | null }> | null, from:
          | { __typename?: 'Address', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'AdministrativeRegion', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'PoiPlace', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopArea', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopPoint', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, administrativeRegions: Array<{ __typename?: 'AdministrativeRegion', name: string | null }> }
        , to:
          | { __typename?: 'Address', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'AdministrativeRegion', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'PoiPlace', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopArea', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopPoint', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, administrativeRegions: Array<{ __typename?: 'AdministrativeRegion', name: string | null }> }
         }
      | { __typename?: 'BoardingSection', id: string, duration: number, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, transferType: Types.TransferType, departureDateTime: string, arrivalDateTime: string, type: string | null, navigationSteps: Array<{ __typename?: 'NavigationStep', distance: number | null, relativeDirection: string | null, streetName: string | null, absoluteDirection: string | null, stayOn: boolean | null, walkingBike: boolean | null, lat: number | null, lon: number | null, elevation: string | null }> | null, alerts: Array<{ __typename?: 'SectionAlert', alertHeaderText: string | null, alertDescriptionText: string | null, alertUrl: string | null, effectiveStartDate: string | null, effectiveEndDate: string | null }> | null, from:
          | { __typename?: 'Address', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'AdministrativeRegion', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'PoiPlace', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopArea', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopPoint', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, administrativeRegions: Array<{ __typename?: 'AdministrativeRegion', name: string | null }> }
        , to:
          | { __typename?: 'Address', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'AdministrativeRegion', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'PoiPlace', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopArea', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopPoint', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, administrativeRegions: Array<{ __typename?: 'AdministrativeRegion', name: string | null }> }
         }
      | { __typename?: 'BssPutBackSection', id: string, duration: number, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, transferType: Types.TransferType, departureDateTime: string, arrivalDateTime: string, type: string | null, navigationSteps: Array<{ __typename?: 'NavigationStep', distance: number | null, relativeDirection: string | null, streetName: string | null, absoluteDirection: string | null, stayOn: boolean | null, walkingBike: boolean | null, lat: number | null, lon: number | null, elevation: string | null }> | null, alerts: Array<{ __typename?: 'SectionAlert', alertHeaderText: string | null, alertDescriptionText: string | null, alertUrl: string | null, effectiveStartDate: string | null, effectiveEndDate: string | null }> | null, from:
          | { __typename?: 'Address', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'AdministrativeRegion', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'PoiPlace', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopArea', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopPoint', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, administrativeRegions: Array<{ __typename?: 'AdministrativeRegion', name: string | null }> }
        , to:
          | { __typename?: 'Address', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'AdministrativeRegion', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'PoiPlace', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopArea', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopPoint', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, administrativeRegions: Array<{ __typename?: 'AdministrativeRegion', name: string | null }> }
         }
      | { __typename?: 'BssRentSection', id: string, duration: number, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, transferType: Types.TransferType, departureDateTime: string, arrivalDateTime: string, type: string | null, navigationSteps: Array<{ __typename?: 'NavigationStep', distance: number | null, relativeDirection: string | null, streetName: string | null, absoluteDirection: string | null, stayOn: boolean | null, walkingBike: boolean | null, lat: number | null, lon: number | null, elevation: string | null }> | null, alerts: Array<{ __typename?: 'SectionAlert', alertHeaderText: string | null, alertDescriptionText: string | null, alertUrl: string | null, effectiveStartDate: string | null, effectiveEndDate: string | null }> | null, from:
          | { __typename?: 'Address', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'AdministrativeRegion', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'PoiPlace', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopArea', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopPoint', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, administrativeRegions: Array<{ __typename?: 'AdministrativeRegion', name: string | null }> }
        , to:
          | { __typename?: 'Address', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'AdministrativeRegion', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'PoiPlace', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopArea', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopPoint', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, administrativeRegions: Array<{ __typename?: 'AdministrativeRegion', name: string | null }> }
         }
      | { __typename?: 'CrowFlySection', id: string, duration: number, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, transferType: Types.TransferType, departureDateTime: string, arrivalDateTime: string, type: string | null, navigationSteps: Array<{ __typename?: 'NavigationStep', distance: number | null, relativeDirection: string | null, streetName: string | null, absoluteDirection: string | null, stayOn: boolean | null, walkingBike: boolean | null, lat: number | null, lon: number | null, elevation: string | null }> | null, alerts: Array<{ __typename?: 'SectionAlert', alertHeaderText: string | null, alertDescriptionText: string | null, alertUrl: string | null, effectiveStartDate: string | null, effectiveEndDate: string | null }> | null, from:
          | { __typename?: 'Address', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'AdministrativeRegion', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'PoiPlace', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopArea', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopPoint', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, administrativeRegions: Array<{ __typename?: 'AdministrativeRegion', name: string | null }> }
        , to:
          | { __typename?: 'Address', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'AdministrativeRegion', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'PoiPlace', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopArea', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopPoint', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, administrativeRegions: Array<{ __typename?: 'AdministrativeRegion', name: string | null }> }
         }
      | { __typename?: 'LandingSection', id: string, duration: number, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, transferType: Types.TransferType, departureDateTime: string, arrivalDateTime: string, type: string | null, navigationSteps: Array<{ __typename?: 'NavigationStep', distance: number | null, relativeDirection: string | null, streetName: string | null, absoluteDirection: string | null, stayOn: boolean | null, walkingBike: boolean | null, lat: number | null, lon: number | null, elevation: string | null }> | null, alerts: Array<{ __typename?: 'SectionAlert', alertHeaderText: string | null, alertDescriptionText: string | null, alertUrl: string | null, effectiveStartDate: string | null, effectiveEndDate: string | null }> | null, from:
          | { __typename?: 'Address', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'AdministrativeRegion', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'PoiPlace', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopArea', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopPoint', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, administrativeRegions: Array<{ __typename?: 'AdministrativeRegion', name: string | null }> }
        , to:
          | { __typename?: 'Address', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'AdministrativeRegion', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'PoiPlace', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopArea', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopPoint', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, administrativeRegions: Array<{ __typename?: 'AdministrativeRegion', name: string | null }> }
         }
      | { __typename?: 'OnDemandTransportSection', code: string | null, color: string | null, textColor: string | null, direction: string | null, label: string | null, id: string, duration: number, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, transferType: Types.TransferType, departureDateTime: string, arrivalDateTime: string, type: string | null, navigationSteps: Array<{ __typename?: 'NavigationStep', distance: number | null, relativeDirection: string | null, streetName: string | null, absoluteDirection: string | null, stayOn: boolean | null, walkingBike: boolean | null, lat: number | null, lon: number | null, elevation: string | null }> | null, alerts: Array<{ __typename?: 'SectionAlert', alertHeaderText: string | null, alertDescriptionText: string | null, alertUrl: string | null, effectiveStartDate: string | null, effectiveEndDate: string | null }> | null, from:
          | { __typename?: 'Address', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'AdministrativeRegion', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'PoiPlace', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopArea', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopPoint', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, administrativeRegions: Array<{ __typename?: 'AdministrativeRegion', name: string | null }> }
        , to:
          | { __typename?: 'Address', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'AdministrativeRegion', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'PoiPlace', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopArea', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopPoint', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, administrativeRegions: Array<{ __typename?: 'AdministrativeRegion', name: string | null }> }
         }
      | { __typename?: 'ParkSection', id: string, duration: number, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, transferType: Types.TransferType, departureDateTime: string, arrivalDateTime: string, type: string | null, navigationSteps: Array<{ __typename?: 'NavigationStep', distance: number | null, relativeDirection: string | null, streetName: string | null, absoluteDirection: string | null, stayOn: boolean | null, walkingBike: boolean | null, lat: number | null, lon: number | null, elevation: string | null }> | null, alerts: Array<{ __typename?: 'SectionAlert', alertHeaderText: string | null, alertDescriptionText: string | null, alertUrl: string | null, effectiveStartDate: string | null, effectiveEndDate: string | null }> | null, from:
          | { __typename?: 'Address', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'AdministrativeRegion', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'PoiPlace', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopArea', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopPoint', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, administrativeRegions: Array<{ __typename?: 'AdministrativeRegion', name: string | null }> }
        , to:
          | { __typename?: 'Address', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'AdministrativeRegion', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'PoiPlace', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopArea', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopPoint', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, administrativeRegions: Array<{ __typename?: 'AdministrativeRegion', name: string | null }> }
         }
      | { __typename?: 'PublicTransportSection', routeId: string | null, code: string | null, color: string | null, textColor: string | null, commercialMode: string | null, direction: string | null, label: string | null, id: string, duration: number, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, transferType: Types.TransferType, departureDateTime: string, arrivalDateTime: string, type: string | null, stopDateTimes: Array<{ __typename?: 'SectionStop', stopPoint: { __typename?: 'StopPoint', id: string, name: string, equipments: Array<Types.Equipment> } }> | null, navigationSteps: Array<{ __typename?: 'NavigationStep', distance: number | null, relativeDirection: string | null, streetName: string | null, absoluteDirection: string | null, stayOn: boolean | null, walkingBike: boolean | null, lat: number | null, lon: number | null, elevation: string | null }> | null, alerts: Array<{ __typename?: 'SectionAlert', alertHeaderText: string | null, alertDescriptionText: string | null, alertUrl: string | null, effectiveStartDate: string | null, effectiveEndDate: string | null }> | null, from:
          | { __typename?: 'Address', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'AdministrativeRegion', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'PoiPlace', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopArea', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopPoint', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, administrativeRegions: Array<{ __typename?: 'AdministrativeRegion', name: string | null }> }
        , to:
          | { __typename?: 'Address', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'AdministrativeRegion', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'PoiPlace', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopArea', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopPoint', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, administrativeRegions: Array<{ __typename?: 'AdministrativeRegion', name: string | null }> }
         }
      | { __typename?: 'RideSharingSection', id: string, duration: number, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, transferType: Types.TransferType, departureDateTime: string, arrivalDateTime: string, type: string | null, navigationSteps: Array<{ __typename?: 'NavigationStep', distance: number | null, relativeDirection: string | null, streetName: string | null, absoluteDirection: string | null, stayOn: boolean | null, walkingBike: boolean | null, lat: number | null, lon: number | null, elevation: string | null }> | null, alerts: Array<{ __typename?: 'SectionAlert', alertHeaderText: string | null, alertDescriptionText: string | null, alertUrl: string | null, effectiveStartDate: string | null, effectiveEndDate: string | null }> | null, from:
          | { __typename?: 'Address', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'AdministrativeRegion', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'PoiPlace', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopArea', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopPoint', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, administrativeRegions: Array<{ __typename?: 'AdministrativeRegion', name: string | null }> }
        , to:
          | { __typename?: 'Address', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'AdministrativeRegion', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'PoiPlace', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopArea', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopPoint', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, administrativeRegions: Array<{ __typename?: 'AdministrativeRegion', name: string | null }> }
         }
      | { __typename?: 'StayInSection', id: string, duration: number, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, transferType: Types.TransferType, departureDateTime: string, arrivalDateTime: string, type: string | null, navigationSteps: Array<{ __typename?: 'NavigationStep', distance: number | null, relativeDirection: string | null, streetName: string | null, absoluteDirection: string | null, stayOn: boolean | null, walkingBike: boolean | null, lat: number | null, lon: number | null, elevation: string | null }> | null, alerts: Array<{ __typename?: 'SectionAlert', alertHeaderText: string | null, alertDescriptionText: string | null, alertUrl: string | null, effectiveStartDate: string | null, effectiveEndDate: string | null }> | null, from:
          | { __typename?: 'Address', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'AdministrativeRegion', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'PoiPlace', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopArea', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopPoint', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, administrativeRegions: Array<{ __typename?: 'AdministrativeRegion', name: string | null }> }
        , to:
          | { __typename?: 'Address', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'AdministrativeRegion', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'PoiPlace', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopArea', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopPoint', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, administrativeRegions: Array<{ __typename?: 'AdministrativeRegion', name: string | null }> }
         }
      | { __typename?: 'StreetNetworkSection', id: string, duration: number, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, transferType: Types.TransferType, departureDateTime: string, arrivalDateTime: string, type: string | null, navigationSteps: Array<{ __typename?: 'NavigationStep', distance: number | null, relativeDirection: string | null, streetName: string | null, absoluteDirection: string | null, stayOn: boolean | null, walkingBike: boolean | null, lat: number | null, lon: number | null, elevation: string | null }> | null, alerts: Array<{ __typename?: 'SectionAlert', alertHeaderText: string | null, alertDescriptionText: string | null, alertUrl: string | null, effectiveStartDate: string | null, effectiveEndDate: string | null }> | null, from:
          | { __typename?: 'Address', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'AdministrativeRegion', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'PoiPlace', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopArea', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopPoint', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, administrativeRegions: Array<{ __typename?: 'AdministrativeRegion', name: string | null }> }
        , to:
          | { __typename?: 'Address', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'AdministrativeRegion', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'PoiPlace', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopArea', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopPoint', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, administrativeRegions: Array<{ __typename?: 'AdministrativeRegion', name: string | null }> }
         }
      | { __typename?: 'TransferSection', id: string, duration: number, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, transferType: Types.TransferType, departureDateTime: string, arrivalDateTime: string, type: string | null, navigationSteps: Array<{ __typename?: 'NavigationStep', distance: number | null, relativeDirection: string | null, streetName: string | null, absoluteDirection: string | null, stayOn: boolean | null, walkingBike: boolean | null, lat: number | null, lon: number | null, elevation: string | null }> | null, alerts: Array<{ __typename?: 'SectionAlert', alertHeaderText: string | null, alertDescriptionText: string | null, alertUrl: string | null, effectiveStartDate: string | null, effectiveEndDate: string | null }> | null, from:
          | { __typename?: 'Address', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'AdministrativeRegion', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'PoiPlace', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopArea', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopPoint', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, administrativeRegions: Array<{ __typename?: 'AdministrativeRegion', name: string | null }> }
        , to:
          | { __typename?: 'Address', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'AdministrativeRegion', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'PoiPlace', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopArea', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopPoint', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, administrativeRegions: Array<{ __typename?: 'AdministrativeRegion', name: string | null }> }
         }
      | { __typename?: 'WaitingSection', id: string, duration: number, geojson: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] } | null, transferType: Types.TransferType, departureDateTime: string, arrivalDateTime: string, type: string | null, navigationSteps: Array<{ __typename?: 'NavigationStep', distance: number | null, relativeDirection: string | null, streetName: string | null, absoluteDirection: string | null, stayOn: boolean | null, walkingBike: boolean | null, lat: number | null, lon: number | null, elevation: string | null }> | null, alerts: Array<{ __typename?: 'SectionAlert', alertHeaderText: string | null, alertDescriptionText: string | null, alertUrl: string | null, effectiveStartDate: string | null, effectiveEndDate: string | null }> | null, from:
          | { __typename?: 'Address', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'AdministrativeRegion', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'PoiPlace', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopArea', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopPoint', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, administrativeRegions: Array<{ __typename?: 'AdministrativeRegion', name: string | null }> }
         | null, to:
          | { __typename?: 'Address', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'AdministrativeRegion', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'PoiPlace', id: string, name: string | null, label: string | null, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopArea', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] } }
          | { __typename?: 'StopPoint', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, administrativeRegions: Array<{ __typename?: 'AdministrativeRegion', name: string | null }> }
         | null }
    >, durations: { __typename?: 'JourneyDurations', bike: number | null, car: number | null, ridesharing: number | null, taxi: number | null, total: number | null, transitTime: number | null, waitingTime: number | null, walking: number | null } | null, distances: { __typename?: 'JourneyDistances', bike: number | null, car: number | null, ridesharing: number | null, taxi: number | null, walking: number | null } | null, fare: { __typename?: 'JourneyFare', amount: number, currencyCode: string | null, tickets: Array<{ __typename?: 'JourneyTicket', id: string, amount: number, currencyCode: string | null, routes: Array<string> }> } | null, from:
      | (
        { __typename?: 'Address' }
        & FragmentPlaceFrom_Address_Fragment
      )
      | (
        { __typename?: 'AdministrativeRegion' }
        & FragmentPlaceFrom_AdministrativeRegion_Fragment
      )
      | (
        { __typename?: 'PoiPlace' }
        & FragmentPlaceFrom_PoiPlace_Fragment
      )
      | (
        { __typename?: 'StopArea' }
        & FragmentPlaceFrom_StopArea_Fragment
      )
      | (
        { __typename?: 'StopPoint' }
        & FragmentPlaceFrom_StopPoint_Fragment
      )
    , to:
      | (
        { __typename?: 'Address' }
        & FragmentPlaceFrom_Address_Fragment
      )
      | (
        { __typename?: 'AdministrativeRegion' }
        & FragmentPlaceFrom_AdministrativeRegion_Fragment
      )
      | (
        { __typename?: 'PoiPlace' }
        & FragmentPlaceFrom_PoiPlace_Fragment
      )
      | (
        { __typename?: 'StopArea' }
        & FragmentPlaceFrom_StopArea_Fragment
      )
      | (
        { __typename?: 'StopPoint' }
        & FragmentPlaceFrom_StopPoint_Fragment
      )
     }> };

/**
 * One page of areas, each with its stop points and their own coordinates. The area itself has no
 * label here, only a name, while its points have both. Look at `pagination.hasNextPage` rather
 * than at the length of the array to learn whether more areas follow.
 */
export type FragmentStopAreasFragment = { __typename?: 'StopAreaPage', pagination: (
    { __typename?: 'Pagination' }
    & FragmentPaginationFragment
  ), stopAreas: Array<{ __typename?: 'StopArea', id: string, name: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, stopPoints: Array<{ __typename?: 'StopPoint', id: string, name: string, label: string, coord: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, equipments: Array<Types.Equipment> }> }> };

/**
 * Every type of `data` has `address`, so `data?.address` works without narrowing; the string
 * itself may still be null. Capacity and free places exist only for DataBikeRental and
 * DataParking, under different names: `availableSlots` and `freeSlots` against `available` and
 * `closed`. A count of 0 is an answer and null is none, so compare with null instead of testing
 * truthiness. `coord` is a bare number array here, not a GeoJSON point, so `coord.coordinates`
 * doesn't exist.
 */
export type FragmentPoiStationsFragment = { __typename?: 'Poi', id: string, name: string, coord: Array<number>, distance: number | null, poiCategory: { __typename?: 'PoiCategory', category: string, source: string, displayDistanceMin: number | null, displayDistanceMax: number | null }, data:
    | { __typename?: 'DataAdministration', address: string | null }
    | { __typename?: 'DataAeroport', address: string | null }
    | { __typename?: 'DataBakery', address: string | null }
    | { __typename?: 'DataBar', address: string | null }
    | { __typename?: 'DataBikeParking', address: string | null }
    | { __typename?: 'DataBikeRental', capacity: number | null, availableSlots: number | null, freeSlots: number | null, externalId: string | null, address: string | null }
    | { __typename?: 'DataBusStation', address: string | null }
    | { __typename?: 'DataCafe', address: string | null }
    | { __typename?: 'DataCampSite', address: string | null }
    | { __typename?: 'DataCarPooling', address: string | null }
    | { __typename?: 'DataCarRental', address: string | null }
    | { __typename?: 'DataCastle', address: string | null }
    | { __typename?: 'DataChamberOfCommerce', address: string | null }
    | { __typename?: 'DataChargingStation', externalId: string | null, address: string | null }
    | { __typename?: 'DataClinic', address: string | null }
    | { __typename?: 'DataCollege', address: string | null }
    | { __typename?: 'DataEmploymentAgency', address: string | null }
    | { __typename?: 'DataGarden', address: string | null }
    | { __typename?: 'DataHospital', address: string | null }
    | { __typename?: 'DataHotel', address: string | null }
    | { __typename?: 'DataMall', address: string | null }
    | { __typename?: 'DataMuseum', address: string | null }
    | { __typename?: 'DataNewsAgent', address: string | null }
    | { __typename?: 'DataPark', address: string | null }
    | { __typename?: 'DataParking', capacity: number | null, available: number | null, closed: number | null, externalId: string | null, address: string | null }
    | { __typename?: 'DataParkingPr', address: string | null }
    | { __typename?: 'DataPolice', address: string | null }
    | { __typename?: 'DataPostOffice', address: string | null }
    | { __typename?: 'DataRestaurant', address: string | null }
    | { __typename?: 'DataShopTicket', address: string | null }
    | { __typename?: 'DataSocialCentre', address: string | null }
    | { __typename?: 'DataSupermarket', address: string | null }
    | { __typename?: 'DataSwimmingPool', address: string | null }
    | { __typename?: 'DataTheatre', address: string | null }
    | { __typename?: 'DataTourismOffice', address: string | null }
    | { __typename?: 'DataTownhall', address: string | null }
    | { __typename?: 'DataTrainStation', address: string | null }
    | { __typename?: 'DataUniversity', address: string | null }
   | null };

/**
 * DynamicDataCarSharing has no fields of its own, so such a vehicle can yield an empty `data`
 * object, which differs from null. `isAvailable` exists for scooters and taxis and may be null, a
 * third state beside true and false. A battery of 0 must not be taken for an unknown one. As in
 * FragmentPoiStationsFragment, `coord` is a bare array.
 */
export type FragmentVehicleStationsFragment = { __typename?: 'Vehicle', id: string, coord: Array<number>, vehicleType: string, distance: number | null, service: { __typename?: 'Service', id: string } | null, data:
    | { __typename?: 'DynamicDataCarSharing' }
    | { __typename?: 'DynamicDataScooter', isAvailable: boolean | null, hasHelmetBox: boolean | null, maxSpeed: number | null, hasHelmet: boolean | null, licencePlate: string | null, battery: number | null }
    | { __typename?: 'DynamicDataTaxi', isAvailable: boolean | null, taxiConstructor: string | null, taxiColor: string | null }
   | null };

/**
 * Label and link exist both on the agreement and in each translation. A reader that looks for a
 * language must be ready to find no entry, and then has the agreement's own label to fall back on.
 * A translation's `url` may be null even when its label is set. `file` and `url` are separate and
 * can both be null.
 */
export type FragmentAgreementFragment = { __typename?: 'Agreement', id: string, label: string, category: Types.AgreementCategory, file: string | null, url: string | null, version: number, active: boolean, mandatory: boolean, onLoad: boolean, checkbox: boolean, displayOrder: number | null, translations: Array<{ __typename?: 'AgreementTranslation', languageCode: Types.LanguageCode, label: string, url: string | null }> };

/**
 * Several steps on the way to the card's payment types can be null: `cardIssuer`, its `product`,
 * the product's `customFields` and `paymentTypes` itself, so each needs a check.
 * `requiredDocumentTypes` is a plain array under `profiles` but nullable under `services`.
 * `navitia` may be null too, and with it the commercial modes. `configV1` is `unknown` and has to
 * be narrowed before any field is read. Sorting by `position` must place the null ones, as
 * categories, services and modes can all lack one. Services can be listed while `enabled` is
 * false.
 */
export type FragmentNetworkFragment = { __typename?: 'Network', id: string, name: string, distance: number | null, createdAt: string, configV1: unknown, features: Array<Types.Feature>, region: { __typename?: 'Region', center: { type: 'Point'; coordinates: [longitude: number, latitude: number] }, timezone: string, level: { __typename?: 'RegionLevel', name: string } | null }, documentTypes: Array<{ __typename?: 'RequiredDocumentType', type: Types.DocumentType }>, poiCategories: Array<{ __typename?: 'PoiCategory', category: string, source: string, position: number | null }>, cardIssuer: { __typename?: 'CardIssuer', cardProduct: string | null, allowCreation: Types.CardCreationPolicy | null, product: { __typename?: 'Product', id: string, variants: Array<{ __typename?: 'ProductVariant', id: string, price: number, priceWithTax: number }>, customFields: { __typename?: 'ProductCustomFields', paymentTypes: Array<string> | null } | null } | null } | null, profiles: Array<{ __typename?: 'NetworkProfile', id: string, name: string, requiredDocumentTypes: Array<{ __typename?: 'RequiredDocumentType', config: { __typename?: 'DocumentConfig', type: Types.DocumentType } }> }>, services: Array<{ __typename?: 'Service', id: string, name: string, enabled: boolean, category: Types.ServiceCategory, state: string | null, type: Types.ServiceType | null, position: number | null, autoSubscription: boolean | null, requiredDocumentTypes: Array<{ __typename?: 'RequiredDocumentType', config: { __typename?: 'DocumentConfig', type: Types.DocumentType } }> | null, requiredCertificationAttributes: Array<{ __typename?: 'RequiredCertificationAttribute', attribute: Types.CertificationAttribute }>, agreements: Array<(
      { __typename?: 'Agreement' }
      & FragmentAgreementFragment
    )>, qrCodeConfig: { __typename?: 'QrCodeConfig', createdAt: string | null, generator: string | null, regex: string | null, updatedAt: string | null, service: string | null } | null }>, navitia: { __typename?: 'Navitia', coverageId: string, datasetId: string | null, commercialModes: Array<{ __typename?: 'CommercialModeEntity', id: string, name: string, position: number | null }> } | null, shops: Array<{ __typename?: 'Shop', id: string, paymentMethods: { __typename?: 'PaymentMethodList', totalItems: number, items: Array<{ __typename?: 'PaymentMethod', id: string, enabled: boolean, name: string, code: string, customFields: { __typename?: 'PaymentMethodCustomFields', type: string | null } | null }> } }> };

/**
 * A record proves only that there was an answer: `consent` may be false, so test the flag and not
 * the presence of the object. The agreement is given by id alone, so its version and label have to
 * be looked up in an FragmentAgreementFragment with that id. `deviceId` may be null.
 */
export type FragmentConsentsFragment = { __typename?: 'Consent', id: string, consent: boolean, createdAt: string, deviceId: string | null, agreement: { __typename?: 'Agreement', id: string } };

/**
 * Joins a state to a service by id only. For the service's name or category, match `service.id`
 * with the `services` of a FragmentNetworkFragment. The subscription's own `id` is something else
 * and won't match there.
 */
export type FragmentServiceSubscriptionFragment = { __typename?: 'ServiceSubscription', id: string, state: Types.ServiceSubscriptionState, service: { __typename?: 'Service', id: string } };

/**
 * Every attribute can be null, so a user with nothing filled in still gives an object, just
 * without values. `quenvoAccount` distinguishes false from null. The birthdate is a string and
 * needs parsing before an age can be computed.
 */
export type FragmentAttributesFragment = { __typename?: 'UserAttributes', phone: string | null, pictureStatus: Types.PictureStatus | null, birthdate: string | null, gender: Types.Gender | null, locale: string | null, quenvoAccount: boolean | null };

/**
 * Four enums that are always present and independent in type: none can be derived from another
 * here, and a check on one says nothing about the rest.
 */
export type FragmentStatesFragment = { __typename?: 'States', accountState: Types.AccountStateEnum, activityState: Types.ActivityStateEnum, closedState: Types.ClosedStateEnum, userState: Types.UserStateEnum };

/**
 * `userState` has the same name as in FragmentStatesFragment but another enum, NetworkUserState
 * instead of UserStateEnum. Don't pass one where the other is expected, even if some of the values
 * read alike.
 */
export type FragmentUserStatesFragment = { __typename?: 'UserStates', shopState: Types.ShopUserState, userState: Types.NetworkUserState };

/**
 * `expirationDate` may be null, so a test for expiry needs a branch for profiles without a date.
 * Passing null to `new Date` gives 1 January 1970, which would make such a profile look long
 * expired.
 */
export type FragmentProfilesFragment = { __typename?: 'Profile', id: string, name: string, createdAt: string, updatedAt: string, expirationDate: string | null };

/**
 * Has no id. By default Apollo's cache identifies an object by its type name and id, so without a
 * policy for Tag these entries are stored inside their parent, not shared between queries. The
 * service is part of each entry, so a search by `key` alone can find the tags of several services.
 */
export type FragmentTagsFragment = { __typename?: 'Tag', userId: string, key: string, value: string, createdAt: string, service: { __typename?: 'Service', id: string } };

/**
 * The kind of document is under `config.type`, not on the document itself. `files` may be empty
 * even though the document exists, and holds only names, sizes and extensions, not the content. As
 * `expirationDate` is separate from `status`, a reader interested in both has to look at both.
 */
export type FragmentDocumentsFragment = { __typename?: 'Document', id: string, status: Types.DocumentStatus, createdAt: string, updatedAt: string, expirationDate: string | null, files: Array<{ __typename?: 'DocumentFile', filename: string, size: number, extension: string }>, config: { __typename?: 'DocumentConfig', type: Types.DocumentType } };

/**
 * Whether the address is the default is stored for each association, not for the address. With two
 * associations, one may have `isDefault` true and the other false, so filter by `type` before
 * reading the flag. All the postal parts may be null; join only those that are set. `coordinates`
 * is a nullable bare array, unlike the GeoJSON points of the place types.
 */
export type FragmentAddressFragment = { __typename?: 'UserAddress', id: string, zip: string | null, streetLine2: string | null, street: string | null, state: string | null, company: string | null, coordinates: Array<number> | null, city: string | null, associations: Array<{ __typename?: 'AddressAssociation', type: Types.AddressType, isDefault: boolean }> };

/**
 * Tells when a transfer was made and how far it got, without the people involved. A ticket holds
 * an array of these, so check the state of each entry; having entries doesn't by itself mean that
 * a transfer succeeded.
 */
export type FragmentTicketTransfertFragment = { __typename?: 'Transfer', id: string, createdAt: string, state: Types.TransferState };

/**
 * The full ticket. `firstValidation`, `lastValidValidation` and the entries of `validations` carry
 * all validation fields, whereas `lastValidationStatus` has just an id and a state. Those single
 * fields are null when there is nothing to report, while the list is then empty and needs
 * `validations.validations` to reach. `ticketOrderLine` and `completeOrderLine` are independent
 * and both nullable: the first leads to the order and payment schedule, the second to the picture
 * and external id. `dateFrom` and `dateUntil` may each be null, so a range can be open on either
 * side.
 */
export type FragmentTicketsUserFragment = { __typename?: 'Ticket', id: string, deviceId: string | null, userId: string, createdAt: string, enabled: boolean, language: Types.LanguageCode | null, name: string, description: string | null, origin: string | null, destination: string | null, allowTransfer: boolean, autoValidation: boolean, dateFrom: string | null, dateUntil: string | null, maxValidations: number, maxValidationDelay: number, validationDuration: number, maxPassengers: number, isPhotoRequired: Types.IsPhotoRequiredEnum | null, minPassengers: number, nbValidations: number, ageFrom: number | null, ageUntil: number | null, profiles: Array<string>, ready: boolean, antiPassback: number | null, ageCanValidUntil: string | null, transfers: Array<(
    { __typename?: 'Transfer' }
    & FragmentTicketTransfertFragment
  )>, signature: { __typename?: 'TicketSignature', keyId: string, signature: string } | null, translations: Array<{ __typename?: 'TicketTranslation', languageCode: Types.LanguageCode, name: string, description: string | null }>, service: { __typename?: 'Service', id: string }, ticketOrderLine: { __typename?: 'TicketOrderLine', id: string, paymentScheduler: { __typename?: 'PaymentScheduler', id: string, enabled: boolean, recurrenceRule: string | null } | null, order: { __typename?: 'Order', id: string }, productVariant: { __typename?: 'ProductVariant', id: string, sku: string, currencyCode: string } | null } | null, completeOrderLine: { __typename?: 'CompleteOrderLine', productVariant: { __typename?: 'ProductVariant', customFields: { __typename?: 'ProductVariantCustomFields', externalId: string | null } | null }, featuredAsset: { __typename?: 'Asset', id: string, mimeType: string, name: string, preview: string, source: string, type: Types.AssetType } | null } | null, passengers: Array<{ __typename?: 'Passenger', id: string, email: string | null, age: number | null, lastname: string | null, firstname: string | null, birthdate: string | null, profiles: Array<string> | null, profilePhotoCertification: Types.CertificationLevelEnum | null }>, validations: { __typename?: 'ValidationList', validations: Array<(
      { __typename?: 'Validation' }
      & FragmentValidationFragment
    )> }, firstValidation: (
    { __typename?: 'Validation' }
    & FragmentValidationFragment
  ) | null, lastValidationStatus: { __typename?: 'Validation', id: string, state: Types.ValidationState } | null, lastValidValidation: (
    { __typename?: 'Validation' }
    & FragmentValidationFragment
  ) | null };

/**
 * The small version of FragmentTicketsUserFragment, with passengers reduced to ids and validations
 * to id, times and state. A full ticket can be passed where this type is expected, but not the
 * reverse: name, signature and QR code are absent here. Code that only needs dates, limits and
 * counts should ask for this one so that it accepts both.
 */
export type FragmentTicketFragment = { __typename?: 'Ticket', id: string, enabled: boolean, allowTransfer: boolean, autoValidation: boolean, dateFrom: string | null, dateUntil: string | null, maxValidations: number, maxValidationDelay: number, validationDuration: number, maxPassengers: number, minPassengers: number, nbValidations: number, ageCanValidUntil: string | null, ready: boolean, service: { __typename?: 'Service', id: string }, passengers: Array<{ __typename?: 'Passenger', id: string }>, firstValidation: { __typename?: 'Validation', id: string, createdAt: string, validUntil: string | null, state: Types.ValidationState } | null, lastValidValidation: { __typename?: 'Validation', id: string, createdAt: string, validUntil: string | null, state: Types.ValidationState } | null };

/**
 * The variants lie two lists deep: `collections.items`, then `productVariants.items` in each.
 * Nothing in the type keeps a variant from appearing in two collections, so remove duplicates by
 * id when flattening. Sale fields come from FragmentSoldVariantFragment and rules such as ages and
 * passengers from `product.customFields`, which may be null as a whole. The product has no name of
 * its own here, only in `translations`; the variant and the collection do have one.
 */
export type FragmentShopsServicesFragment = { __typename?: 'Shop', id: string, collections: { __typename?: 'CollectionList', items: Array<{ __typename?: 'Collection', id: string, name: string, description: string, translations: Array<{ __typename?: 'ProductTranslation', id: string, languageCode: Types.LanguageCode, name: string, description: string, slug: string }>, assets: Array<{ __typename?: 'Asset', id: string, name: string, source: string, type: Types.AssetType }>, productVariants: { __typename?: 'ProductVariantList', items: Array<(
          { __typename?: 'ProductVariant', product: { __typename?: 'Product', id: string, slug: string, description: string, assets: Array<{ __typename?: 'Asset', source: string }>, customFields: { __typename?: 'ProductCustomFields', additionalInfos: unknown, paymentTypes: Array<string> | null, autoActivation: boolean | null, profiles: Array<string> | null, conditions: string | null, minPassengers: number | null, maxPassengers: number | null, maxQuantity: number | null, quantityAsPassengers: boolean | null, ageFrom: number | null, ageUntil: number | null, type: string | null, phone: string | null, phoneCode: string | null } | null, translations: Array<{ __typename?: 'ProductTranslation', id: string, languageCode: Types.LanguageCode, name: string, description: string, slug: string }> } }
          & FragmentSoldVariantFragment
        )> } }> } };

/**
 * `state` and `method` are plain strings, not enums, so the compiler won't notice a misspelled
 * comparison. `metadata` is `unknown` and needs narrowing. `errorMessage` and `transactionId` may
 * be null and aren't tied to `state` by the type, so don't infer one from the other.
 */
export type FragmentPaymentsFragment = { __typename?: 'Payment', amount: number, createdAt: string, errorMessage: string | null, id: string, metadata: unknown, method: string, state: string, transactionId: string | null, updatedAt: string };

/**
 * There are three `customFields`: on the line, on the variant and on the product, each nullable by
 * itself. `additionalInfos` is a string or null on the line but `unknown` on the product, so the
 * two can't be handled by the same code without narrowing. The picture may come from the variant's
 * `assets` or the product's; either array can be empty.
 */
export type FragmentLineFragment = { __typename?: 'OrderLine', id: string, createdAt: string, linePriceWithTax: number, quantity: number, productVariant: { __typename?: 'ProductVariant', id: string, name: string, currencyCode: string, assets: Array<{ __typename?: 'Asset', id: string, mimeType: string, name: string, preview: string, source: string, type: Types.AssetType }>, customFields: { __typename?: 'ProductVariantCustomFields', publicationDateFrom: string | null, publicationDateUntil: string | null } | null, translations: Array<{ __typename?: 'ProductVariantTranslation', id: string, languageCode: Types.LanguageCode, name: string }>, product: { __typename?: 'Product', id: string, customFields: { __typename?: 'ProductCustomFields', additionalInfos: unknown, paymentTypes: Array<string> | null, paymentCards: Array<string> | null, autoActivation: boolean | null, profiles: Array<string> | null, ageFrom: number | null, ageUntil: number | null, service: string | null, type: string | null, maxQuantity: number | null } | null, assets: Array<{ __typename?: 'Asset', id: string, source: string }> } }, customFields: { __typename?: 'OrderLineCustomFields', additionalInfos: string | null, origin: string | null, destination: string | null, date: string | null } | null };

/**
 * Net and gross amounts stand side by side: `total` with `totalWithTax`, `shipping` with
 * `shippingWithTax`. Take both figures from the same side when you compare or subtract. `payments`
 * may hold several entries or none, and each has its own state, so the presence of a payment
 * doesn't settle the order. `state` is a plain string.
 */
export type FragmentOrderFragment = { __typename?: 'Order', active: boolean, state: string, id: string, code: string, createdAt: string, currencyCode: string, total: number, shipping: number, shippingWithTax: number, totalQuantity: number, totalWithTax: number, updatedAt: string, discounts: Array<{ __typename?: 'Discount', adjustmentSource: string, amount: number, amountWithTax: number, description: string }>, payments: Array<(
    { __typename?: 'Payment' }
    & FragmentPaymentsFragment
  )>, lines: Array<(
    { __typename?: 'OrderLine' }
    & FragmentLineFragment
  )> };

/**
 * The GraphQL type is Invoice, and the amounts are found only through `debtOrder`. That may be
 * null, in which case the invoice has an id but nothing to show or pay. The invoice's id differs
 * from the order's, so take care which one is passed on.
 */
export type FragmentDebtsFragment = { __typename?: 'Invoice', id: string, debtOrder: (
    { __typename?: 'Order' }
    & FragmentOrderFragment
  ) | null };

/**
 * `title` and `label` are templates: `text` may be null, and `vars` gives the values as key and
 * value pairs to fill in. `to` may be null as a whole while `from` is required, so a trip can lack
 * an end; the location of either end is nullable too. A null price isn't the same as a price of 0.
 * What `transportInfo` offers depends on its type, and it may be null. In CarCharging, `energy` is
 * a number but `kwhPrice` is a string, so convert it before multiplying.
 */
export type FragmentConsumptionFragment = { __typename?: 'Consumption', id: string, updatedAt: string, createdAt: string, distance: number | null, duration: number | null, price: number | null, status: string, title: { __typename?: 'TemplateText', text: string | null, vars: Array<{ __typename?: 'TemplateVariable', key: string, value: string }> }, label: { __typename?: 'TemplateText', text: string | null, vars: Array<{ __typename?: 'TemplateVariable', key: string, value: string }> }, ticket: { __typename?: 'Ticket', id: string } | null, transportInfo:
    | { __typename?: 'BikeSharing', exceptionalFees: number | null }
    | { __typename?: 'CarCharging', energy: number | null, kwhPrice: string | null, locationLabel: string | null, stationLabel: string | null, evseLabel: string | null }
    | { __typename?: 'CarSharing', exceptionalFees: number | null, vehicleName: string | null }
    | { __typename?: 'PublicTransport', name: string, passengers: number, translations: Array<{ __typename?: 'PublicTransportTranslation', languageCode: Types.LanguageCode, name: string }> }
   | null, from: { __typename?: 'ConsumptionPlace', date: string, id: string | null, label: string | null, location: { type: 'Point'; coordinates: [longitude: number, latitude: number] } | null }, to: { __typename?: 'ConsumptionPlace', date: string, id: string | null, label: string | null, location: { type: 'Point'; coordinates: [longitude: number, latitude: number] } | null } | null, network: { __typename?: 'Network', id: string }, service: { __typename?: 'Service', id: string } };

/**
 * Has two pairs of dates, `displayStart` with `displayEnd` and `start` with `end`; each of the
 * four can be null, leaving that side open. Decide on purpose which pair a filter uses. `networks`
 * holds plain strings, but `fullLines` holds objects with code and colors. `link` and
 * `redirectToLink` are nullable separately, so a redirect needs a check of both.
 */
export type FragmentNotificationFragment = { __typename?: 'Notification', category: string | null, content: string, createdAt: string, displayEnd: string | null, displayStart: string | null, end: string | null, id: string, link: string | null, redirectToLink: boolean | null, networks: Array<string>, severity: Types.NotificationSeverityEnum | null, start: string | null, title: string, type: Types.NotificationType, from: { __typename?: 'NotificationSender', label: string | null } | null, fullLines: Array<{ __typename?: 'NotificationLine', id: string, code: string, name: string, textColor: string, lineColor: string }> };

/**
 * The next page starts at `offset + limit`: with offset 0 and limit 25 that is 25. `limit` may be
 * null, and in JavaScript `0 + null` is 0, which would ask for the first page again, so check it
 * first. `totalCount` can be larger than the number of entries at hand.
 */
export type FragmentPaginationFragment = { __typename?: 'Pagination', limit: number | null, offset: number, totalCount: number, hasNextPage: boolean };

/**
 * The arrival and departure objects are always present, but either date in them may be null, so
 * test the dates and not the objects. Each has its own `dataFreshness`: the one for the arrival
 * says nothing about the departure.
 */
export type FragmentPassageTimesFragment = { __typename?: 'PtDateTime', arrival: { __typename?: 'Schedule', baseDateTime: string | null, rtDateTime: string | null, dataFreshness: Types.DataFreshness }, departure: { __typename?: 'Schedule', baseDateTime: string | null, rtDateTime: string | null, dataFreshness: Types.DataFreshness } };

/**
 * `validUntil` may be null, so a validity check needs a case for no end. If `externalQrCode` is
 * set, its `value` is too, but `refreshDelay` may be null; a timer started with null would fire at
 * once. `passengers` is a nullable count, not the list of the same name on a ticket.
 */
export type FragmentValidationFragment = { __typename?: 'Validation', id: string, coordinates: Array<number> | null, createdAt: string, validUntil: string | null, state: Types.ValidationState, passengers: number | null, externalQrCode: { __typename?: 'ExternalQrCode', refreshDelay: number | null, value: string, type: Types.ExternalQrCodeType } | null };

/**
 * Adds the answer to the agreement and gives three cases: `lastConsent` null means no answer,
 * `consent` true means accepted, and `consent` false means declined. Testing
 * `lastConsent?.consent` for truthiness merges the first and the last, which matters when only
 * unanswered agreements should be asked again.
 */
export type FragmentAnsweredAgreementFragment = (
  { __typename?: 'Agreement', lastConsent: (
    { __typename?: 'Consent' }
    & FragmentConsentsFragment
  ) | null }
  & FragmentAgreementFragment
);

/**
 * Wraps an order that may be null. There are two ids, that of the ShopOrder and that of the order
 * within it, and only the outer one is sure to exist.
 */
export type FragmentShopOrderFragment = { __typename?: 'ShopOrder', id: string, order: (
    { __typename?: 'Order' }
    & FragmentOrderFragment
  ) | null };

/**
 * Offers the raw material for a sum, not the sum. Add up `price` with null counted as 0: for 200,
 * null and 50 that is 250. If the query limits the page, `totalCount` can exceed the number of
 * prices, and the sum then covers that page only.
 */
export type FragmentConsumptionTotalsFragment = { __typename?: 'ConsumptionPage', pagination: { __typename?: 'Pagination', totalCount: number }, consumptions: Array<{ __typename?: 'Consumption', price: number | null }> };

/**
 * Starts from a subscription but leaves out its id and state, so it can't replace
 * FragmentServiceSubscriptionFragment. The two match through `service.id`. A service without
 * consumptions has an empty list there, not null.
 */
export type FragmentServiceTotalsFragment = { __typename?: 'ServiceSubscription', service: { __typename?: 'Service', id: string, name: string, enabled: boolean, consumptions: (
      { __typename?: 'ConsumptionPage' }
      & FragmentConsumptionTotalsFragment
    ) } };

/**
 * Shared by departures and arrivals, so a field added here shows up in both. None of the fields is
 * nullable, which lets a line badge be drawn without fallbacks. An empty string is still possible
 * for the type.
 */
export type FragmentTransportLineFragment = { __typename?: 'Line', id: string, name: string, code: string, color: string, textColor: string, commercialMode: { __typename?: 'CommercialModeEntity', id: string, name: string } };

/**
 * Used by the shop's catalog and by fare suggestions, whose texts select these fields inline.
 * `price` is without tax and `priceWithTax` includes it. Two date ranges are kept apart,
 * `dateFrom` with `dateUntil` and `publicationDateFrom` with `publicationDateUntil`, and each date
 * may be null. As `customFields` is nullable as a whole, the external id and the sorting position
 * can be absent together. `productId` refers to the product, `id` to the variant.
 */
export type FragmentSoldVariantFragment = { __typename?: 'ProductVariant', id: string, currencyCode: string, name: string, price: number, priceWithTax: number, productId: string, sku: string, assets: Array<{ __typename?: 'Asset', source: string }>, translations: Array<{ __typename?: 'ProductVariantTranslation', id: string, languageCode: Types.LanguageCode, name: string }>, customFields: { __typename?: 'ProductVariantCustomFields', dateFrom: string | null, dateUntil: string | null, publicationDateFrom: string | null, publicationDateUntil: string | null, externalId: string | null, position: number | null } | null };

/**
 * Separates the membership's `id` from the person's `userId`. Comparing one with the other never
 * finds the current user, although both are strings and the compiler accepts it.
 */
export type FragmentCommunityMember_Member_Fragment = { __typename?: 'Member', id: string, userId: string, firstName: string, lastName: string, role: Types.CommunityRole };

/**
 * Has the same fields as Member, none of them nullable; only the type name tells the two apart.
 */
export type FragmentCommunityMember_SimplifiedMember_Fragment = { __typename?: 'SimplifiedMember', id: string, userId: string, firstName: string, lastName: string, role: Types.CommunityRole };

/**
 * Since both types agree on every field except `__typename`, lists can be rendered without
 * narrowing. A field added to just one of them would no longer be readable on the union directly.
 */
export type FragmentCommunityMemberFragment =
  | FragmentCommunityMember_Member_Fragment
  | FragmentCommunityMember_SimplifiedMember_Fragment
;

/**
 * Spreads fragmentTransportLine, so a document that uses this text must also contain that
 * definition; GraphQL rejects a spread of an unknown fragment. Only `arrival` is selected under
 * `stopDateTime`, so a departure time has to be added here before the type can promise it.
 */
export const fragmentDepartures = 'fragment fragmentDepartures on Departure{route{id name line{...fragmentTransportLine geojson}direction{id name label}}stopPoint{id name coord label stopArea{id}}stopDateTime{arrival{baseDateTime rtDateTime dataFreshness}}}';
/**
 * Needs two further definitions in the document, fragmentTransportLine and fragmentPassageTimes.
 * The fields after the line's spread, `geojson`, `openingTime` and `closingTime`, are merged with
 * those of the shared fragment into one line object.
 */
export const fragmentArrival = 'fragment fragmentArrival on Arrival{route{id name isFrequence line{...fragmentTransportLine geojson openingTime closingTime}direction{id name coord label}directionType}stopPoint{id name coord label equipments* stopArea{id}}stopDateTime{...fragmentPassageTimes}}';
/**
 * Common fields are selected directly on Place, and each `...on` block adds those of one concrete
 * type. That is why the type above is split in five. The block for PoiPlace repeats `id` and
 * `name`, which GraphQL merges, so they arrive once.
 */
export const fragmentPlaceFrom = 'fragment fragmentPlaceFrom on Place{id name coord label ...on StopArea{stopPoints*{id}departures*{route{id}}}...on Address{houseNumber}...on StopPoint{equipments* stopArea{id}}...on AdministrativeRegion{level zipCode}...on PoiPlace{id name}}';
/**
 * Stop areas and stop points have no block of their own and therefore arrive with the four common
 * fields only. Use fragmentPlaceFrom where the stop points, the routes or the equipment are
 * needed.
 */
export const fragmentPlace = 'fragment fragmentPlace on Place{id name label coord ...on Address{houseNumber}...on AdministrativeRegion{level zipCode}}';
/**
 * Places are selected in two ways. The ends of a section are written out, with
 * `administrativeRegions` for a stop point, while the ends of the journey spread
 * fragmentPlaceFrom. That spread occurs twice but needs one definition in the document. Fields
 * shared by all sections are selected once at the front, and the two `...on` blocks cover the
 * kinds that have line details. `navigationSteps`, `alerts` and `stopDateTimes` have no `*`, in
 * line with their nullable types. A field added for section ends must be added to both `from` and
 * `to`.
 */
export const fragmentJourneysOutput = 'fragment fragmentJourneysOutput on JourneysOutput{carbonFootprintByCar journeys*{departureDateTime requestedDateTime carbonFootprint arrivalDateTime nbTransfers status type sections*{id duration geojson transferType departureDateTime arrivalDateTime type navigationSteps{distance relativeDirection streetName absoluteDirection stayOn walkingBike lat lon elevation}alerts{alertHeaderText alertDescriptionText alertUrl effectiveStartDate effectiveEndDate}...on PublicTransportSection{routeId code color textColor commercialMode direction label stopDateTimes{stopPoint{id name equipments*}}}...on OnDemandTransportSection{code color textColor direction label}from{id name label coord ...on StopPoint{administrativeRegions*{name}}}to{id name label coord ...on StopPoint{administrativeRegions*{name}}}}durations{bike car ridesharing taxi total transitTime waitingTime walking}distances{bike car ridesharing taxi walking}fare{amount currencyCode tickets*{id amount currencyCode routes*}}from{...fragmentPlaceFrom}to{...fragmentPlaceFrom}}}';
/**
 * `address` is selected before the `...on` blocks, so it is asked for every kind of `data`. The
 * blocks then add counts or the external id for three kinds. To show details for another kind, add
 * a block here and the same fields to its entry in the type.
 */
export const fragmentPoiStations = 'fragment fragmentPoiStations on Poi{id name coord poiCategory{category source displayDistanceMin displayDistanceMax}distance data{address ...on DataParking{capacity available closed externalId}...on DataBikeRental{capacity availableSlots freeSlots externalId}...on DataChargingStation{externalId address}}}';
/**
 * Under `data` there are only `...on` blocks, none of which matches car sharing, so nothing is
 * requested for it. The other two kinds both ask for `isAvailable`, each within its own block,
 * because it isn't selected at the common level.
 */
export const fragmentVehicleStations = 'fragment fragmentVehicleStations on Vehicle{id coord vehicleType service{id}distance data{...on DynamicDataScooter{isAvailable hasHelmetBox maxSpeed hasHelmet licencePlate battery}...on DynamicDataTaxi{isAvailable taxiConstructor taxiColor}}}';
/**
 * Spread by fragmentNetwork and by fragmentAnsweredAgreement, so a field added here makes both
 * answers larger. Inside a network it is fetched once for each agreement of each service.
 */
export const fragmentAgreement = 'fragment fragmentAgreement on Agreement{id label category file url version active mandatory onLoad checkbox displayOrder translations*{languageCode label url}}';
/**
 * Needs fragmentAgreement in the same document, because the agreements of each service spread it.
 * `requiredDocumentTypes` has the `*` under `profiles` but not under `services`, which matches the
 * nullable array in the type. Nested lists multiply here: 10 services with 3 agreements each
 * already carry 30 agreements with all their translations, so weigh a new field in an inner list.
 */
export const fragmentNetwork = 'fragment fragmentNetwork on Network{id name region{center timezone level{name}}distance createdAt configV1 features* documentTypes*{type}poiCategories*{category source position}cardIssuer{cardProduct allowCreation product{id variants*{id price priceWithTax}customFields{paymentTypes}}}profiles*{id name requiredDocumentTypes*{config{type}}}services*{id name enabled category state type position requiredDocumentTypes{config{type}}requiredCertificationAttributes*{attribute}agreements*{...fragmentAgreement}qrCodeConfig{createdAt generator regex updatedAt service}autoSubscription}navitia{coverageId datasetId commercialModes*{id name position}}shops*{id paymentMethods{totalItems items*{id enabled name code customFields{type}}}}}';
/**
 * Only the id of the agreement is selected. As fragmentAnsweredAgreement spreads this inside an
 * agreement, anything more would repeat what the outer object already holds.
 */
export const fragmentConsents = 'fragment fragmentConsents on Consent{id consent createdAt deviceId agreement{id}}';
/**
 * Stays flat and needs no other definition. fragmentServiceTotals is on the same GraphQL type, so
 * both can be spread on one subscription; their `service` fields are then merged into one object.
 */
export const fragmentServiceSubscription = 'fragment fragmentServiceSubscription on ServiceSubscription{id state service{id}}';
/**
 * Selects no id, so by default the cache keeps these values within the user they were read from.
 * Answer keys equal the field names as written here, so a spelling changed on one side only would
 * read as undefined.
 */
export const fragmentAttributes = 'fragment fragmentAttributes on UserAttributes{phone pictureStatus birthdate gender locale quenvoAccount}';
/**
 * Four plain enum fields without arguments or further spreads. It is on States, so it can't be
 * spread on UserStates even though that has a `userState` as well.
 */
export const fragmentStates = 'fragment fragmentStates on States{accountState activityState closedState userState}';
/**
 * Counterpart of fragmentStates for another GraphQL type. Selected side by side under different
 * parents, the two `userState` values don't collide.
 */
export const fragmentUserStates = 'fragment fragmentUserStates on UserStates{shopState userState}';
/**
 * Needs no other definition. The three dates arrive as strings, and only `expirationDate` is
 * allowed to be null by the type.
 */
export const fragmentProfiles = 'fragment fragmentProfiles on Profile{id name createdAt updatedAt expirationDate}';
/**
 * Nothing separates `service{id}` from `key`, and nothing has to: in GraphQL a brace ends a token
 * by itself. Two neighboring names, such as `value createdAt`, do need the space.
 */
export const fragmentTags = 'fragment fragmentTags on Tag{userId service{id}key value createdAt}';
/**
 * Asks for details of the files but not for a way to download them. `config{type}` is required to
 * know what the document is, so it must stay even if the rest is trimmed.
 */
export const fragmentDocuments = 'fragment fragmentDocuments on Document{id files*{filename size extension}config{type}status createdAt updatedAt expirationDate}';
/**
 * `type` and `isDefault` must be selected together: without the type, the flag couldn't be
 * assigned to a use of the address.
 */
export const fragmentAddress = 'fragment fragmentAddress on UserAddress{id zip streetLine2 street state company coordinates city associations*{type isDefault}}';
/**
 * Spread by fragmentTicketsUser for each entry of `transfers`, so a document with that fragment
 * has to include this one too.
 */
export const fragmentTicketTransfert = 'fragment fragmentTicketTransfert on Transfer{id createdAt state}';
/**
 * The seven validation fields are written out three times: in `validations`, in `firstValidation`
 * and in `lastValidValidation`. The type covers all three by FragmentValidationFragment, so a new
 * validation field must be added in each of the three places, or it would be typed but undefined
 * in some. The only spread is fragmentTicketTransfert, whose definition must be in the document.
 * `lastValidationStatus` is kept to id and state on purpose of its type; reading a time from it
 * requires a change here first.
 */
export const fragmentTicketsUser = 'fragment fragmentTicketsUser on Ticket{id deviceId userId createdAt enabled transfers*{...fragmentTicketTransfert}language signature{keyId signature}name description origin destination translations*{languageCode name description}allowTransfer autoValidation dateFrom dateUntil maxValidations maxValidationDelay validationDuration maxPassengers isPhotoRequired minPassengers nbValidations ageFrom ageUntil profiles* ready antiPassback ageCanValidUntil service{id}ticketOrderLine{id paymentScheduler{id enabled recurrenceRule}order{id}productVariant{id sku currencyCode}}completeOrderLine{productVariant{customFields{externalId}}featuredAsset{id mimeType name preview source type}}passengers*{id email age lastname firstname birthdate profiles profilePhotoCertification}validations!{validations*{id coordinates createdAt validUntil state passengers externalQrCode{refreshDelay value type}}}firstValidation{id coordinates createdAt validUntil state passengers externalQrCode{refreshDelay value type}}lastValidationStatus{id state}lastValidValidation{id coordinates createdAt validUntil state passengers externalQrCode{refreshDelay value type}}}';
/**
 * Every field here is also in fragmentTicketsUser. When a document spreads both on one ticket,
 * GraphQL merges them, so nothing is sent twice. Unlike the full text it needs no other
 * definition.
 */
export const fragmentTicket = 'fragment fragmentTicket on Ticket{id enabled allowTransfer autoValidation dateFrom dateUntil maxValidations maxValidationDelay validationDuration maxPassengers minPassengers nbValidations ageCanValidUntil ready service{id}passengers*{id}firstValidation{id createdAt validUntil state}lastValidValidation{id createdAt validUntil state}}';
/**
 * Uses the variable `$options`, which a fragment can't declare. Every operation that spreads this
 * text must therefore declare `$options` itself, or the document is invalid. The variant's fields
 * are written inline, matching FragmentSoldVariantFragment, so a change to that type has to be
 * repeated here and in the query for fare suggestions. The options apply to the collections only;
 * `productVariants` is selected without arguments.
 */
export const fragmentShopsServices = 'fragment fragmentShopsServices on Shop{id collections(options:$options)!{items*{id name description translations*{id languageCode name description slug}assets*{id name source type}productVariants!{items*{id assets*{source}currencyCode name price priceWithTax translations*{id languageCode name}productId sku customFields{dateFrom dateUntil publicationDateFrom publicationDateUntil externalId position}product{id slug assets*{source}customFields{additionalInfos paymentTypes autoActivation profiles conditions minPassengers maxPassengers maxQuantity quantityAsPassengers ageFrom ageUntil type phone phoneCode}description translations*{id languageCode name description slug}}}}}}}';
/**
 * The last link of the chain from debts through order to payments. A field added here is fetched
 * for each payment of each order that spreads it.
 */
export const fragmentPayments = 'fragment fragmentPayments on Payment{amount createdAt errorMessage id metadata method state transactionId updatedAt}';
/**
 * Selects `customFields` at three levels, and `additionalInfos` both for the product and for the
 * line, where the types differ. Pictures are requested for variant and product: full details for
 * the first, only id and source for the second, so a preview exists just on the variant's.
 */
export const fragmentLine = 'fragment fragmentLine on OrderLine{id createdAt linePriceWithTax productVariant{assets*{id mimeType name preview source type}customFields{publicationDateFrom publicationDateUntil}id name currencyCode translations*{id languageCode name}product{id customFields{additionalInfos paymentTypes paymentCards autoActivation profiles ageFrom ageUntil service type maxQuantity}assets*{id source}}}customFields{additionalInfos origin destination date}quantity}';
/**
 * Needs fragmentPayments and fragmentLine in the document. A price change can affect several of
 * these fields together, so keep the net and gross amounts in one selection; fetching them apart
 * could mix two states of the order.
 */
export const fragmentOrder = 'fragment fragmentOrder on Order{active state id code createdAt currencyCode total shipping shippingWithTax totalQuantity totalWithTax updatedAt discounts*{adjustmentSource amount amountWithTax description}payments*{...fragmentPayments}lines*{...fragmentLine}}';
/**
 * Names one fragment but needs three more definitions, since fragmentOrder in turn spreads
 * fragmentPayments and fragmentLine. The spec expects the operation getDebt followed by exactly
 * these four, each once.
 */
export const fragmentDebts = 'fragment fragmentDebts on Invoice{id debtOrder{...fragmentOrder}}';
/**
 * Both halves select the same three fields. Keep them alike, since code that handles a Schedule
 * can then take either the arrival or the departure.
 */
export const fragmentPassageTimes = 'fragment fragmentPassageTimes on PtDateTime{arrival{baseDateTime rtDateTime dataFreshness}departure{baseDateTime rtDateTime dataFreshness}}';
/**
 * Reads the variable `$user`, so an operation that spreads this must declare it; the consent
 * returned is the one selected for that argument. It also needs fragmentAgreement and
 * fragmentConsents. The nested agreement id in the consent is the id of this same agreement.
 */
export const fragmentAnsweredAgreement = 'fragment fragmentAnsweredAgreement on Agreement{...fragmentAgreement lastConsent(user:$user){...fragmentConsents}}';
/**
 * Requires the operation to declare `$consumptionsSearch`, and the same search applies to every
 * subscription in the answer. The counts and prices are selected inline, matching
 * FragmentConsumptionTotalsFragment. Only `price` is fetched for each consumption, which keeps a
 * long list small.
 */
export const fragmentServiceTotals = 'fragment fragmentServiceTotals on ServiceSubscription{service{consumptions(search:$consumptionsSearch){pagination{totalCount}consumptions*{price}}id name enabled}}';
/**
 * Needs no other definition and is spread inside `line` by fragmentDepartures and fragmentArrival.
 * Both add `geojson` beside the spread, so the path of the line isn't part of this shared
 * selection.
 */
export const fragmentTransportLine = 'fragment fragmentTransportLine on Line{id name code color textColor commercialMode{id name}}';
