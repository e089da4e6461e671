import { Service } from '@angular/core';
import { FetchService } from '@core/api/fetch.base';
import { ArrivalsInstanceGQL } from './arrivals.generated';

@Service()
export class ArrivalsFetchService extends FetchService {
  /** Waits for an edition to come. */
  readonly getAll = this.send(ArrivalsInstanceGQL, 'no-cache');
}
