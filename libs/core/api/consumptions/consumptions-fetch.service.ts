/*
 * Exposes two 'no-cache' reads of the current user's consumptions: a detailed page and the figures
 * for totals.
 */
import { Service } from '@angular/core';
import { FetchService } from '@core/api/fetch.base';
import { GetConsumptionsGQL, GetTotalConsumptionsGQL } from './consumptions.generated';

@Service()
export class ConsumptionsFetchService extends FetchService {
  readonly getAll = this.send(GetConsumptionsGQL, 'no-cache');
  readonly getTotal = this.send(GetTotalConsumptionsGQL, 'no-cache');
}
