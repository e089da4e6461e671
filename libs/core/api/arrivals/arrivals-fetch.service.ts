import { Service } from '@angular/core';
import { FetchService } from '../fetch.base';
import { ArrivalsInstanceGQL } from './arrivals.generated';

@Service()
export class ArrivalsFetchService extends FetchService {
  readonly getAll = this.send(ArrivalsInstanceGQL, 'no-cache');
}
