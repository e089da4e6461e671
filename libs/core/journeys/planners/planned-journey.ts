import type { FragmentJourneysOutputFragment } from '@core/api/fragments.generated';
import type { ItineraryCalculatorGeoveloQuery, ItineraryCalculatorKarosQuery } from '@core/api/journeys/journeys.generated';

/** By tram, bus, shared bike, on demand and on foot. */
export type Journey = FragmentJourneysOutputFragment['journeys'][number];
/** On a bike of one's own. */
export type JourneyGeovelo = NonNullable<ItineraryCalculatorGeoveloQuery['itineraryCalculator']['geovelo']>['journeys'][number];
/** In somebody's car. */
export type JourneyKaros = NonNullable<ItineraryCalculatorKarosQuery['itineraryCalculator']['karos']>['journeys'][number];
export type PlannedJourney = Journey | JourneyGeovelo | JourneyKaros;

/** What a planner answers, the best journey first. */
export interface PlannedJourneys {
  journeys: PlannedJourney[];
  /** Grams; planners of bikes and shared cars don't tell. */
  carbonFootprintByCar?: number | null;
}
