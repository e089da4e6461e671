import { Service } from '@angular/core';
import type { Trip } from '@core/foundation/addresses/address-map';
import { perTraveller } from '@core/foundation/passenger/this-passenger.base';
import type { ItineraryParams } from '@core/journeys/planners/itinerary-params';

/** A search for journeys, as the passenger has asked for it. */
export interface Wishes {
  /** The ends as they were chosen. "My position" gets its coordinates with each search. */
  trip: Trip;
  params: ItineraryParams;
  modeFilter: string[];
}

/**
 * Keeps the last search while the map's page is closed, and the planner with it. A passenger who returns from the news of a line
 * finds the same journeys again.
 */
@Service()
export class LastSearchService {
  readonly latest = perTraveller<Wishes | null>(() => null);
}
