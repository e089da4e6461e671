import { Service } from '@angular/core';
import { FetchService } from '@core/api/fetch.base';
import { ArrivalsInstanceGQL } from './arrivals.generated';

@Service()
export class ArrivalsFetchService extends FetchService {
  /** Kept for future editions; none uses it. */
  readonly getAll = this.send(ArrivalsInstanceGQL, 'no-cache');
}
