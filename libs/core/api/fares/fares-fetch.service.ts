/*
 * Looks up fare origins, destinations and suggestions, bypassing the cache each time. Every
 * variable is optional, so each method can be called without arguments.
 */
import { Service } from '@angular/core';
import { FetchService } from '@core/api/fetch.base';
import { GetFaresDestinationsGQL, GetFaresOriginsGQL, GetFaresSuggestionsGQL } from './fares.generated';

@Service()
export class FaresFetchService extends FetchService {
  readonly getOrigins = this.send(GetFaresOriginsGQL, 'no-cache');
  readonly getDestinations = this.send(GetFaresDestinationsGQL, 'no-cache');
  readonly getSuggestions = this.send(GetFaresSuggestionsGQL, 'no-cache');
}
