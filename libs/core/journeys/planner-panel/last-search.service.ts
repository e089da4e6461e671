import { Service } from '@angular/core';
import type { Trip } from '@core/foundation/addresses/address-map';
import { perTraveller } from '@core/foundation/passenger/this-passenger.base';
import type { ItineraryParams } from '@core/journeys/planners/itinerary-params';

/** What is asked of the planner. */
export interface Wishes {
  /** Its ends as they were chosen: "my position" is looked for with each search. */
  trip: Trip;
  params: ItineraryParams;
  modeFilter: string[];
}

/**
 * Keeps the last search while the map, and the planner with it, is closed: a passenger who comes back from a line's news goes on
 * with it.
 */
@Service()
export class LastSearchService {
  readonly latest = perTraveller<Wishes | null>(() => null);
}
