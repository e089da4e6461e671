import type { FragmentJourneysOutputFragment } from '@core/api/fragments.generated';
import type { ItineraryCalculatorGeoveloQuery, ItineraryCalculatorKarosQuery } from '@core/api/journeys/journeys.generated';

/** A journey by public transport, shared bike or on foot. Rides on demand belong to it. */
export type Journey = FragmentJourneysOutputFragment['journeys'][number];
/** A journey on the passenger's own bike. */
export type JourneyGeovelo = NonNullable<ItineraryCalculatorGeoveloQuery['itineraryCalculator']['geovelo']>['journeys'][number];
/** A car-pool journey. */
export type JourneyKaros = NonNullable<ItineraryCalculatorKarosQuery['itineraryCalculator']['karos']>['journeys'][number];
export type PlannedJourney = Journey | JourneyGeovelo | JourneyKaros;

/** The answer of a planner, with the best journey first. */
export interface PlannedJourneys {
  journeys: PlannedJourney[];
  /** Emission of the same trip by car, in grams. Missing in the answers of the planners for bikes and car pools. */
  carbonFootprintByCar?: number | null;
}
