/*
 * Exposes one 'no-cache' read that lists the user's debt invoices for a shop.
 */
import { Service } from '@angular/core';
import { FetchService } from '@core/api/fetch.base';
import { GetDebtGQL } from './debts.generated';

@Service()
export class DebtsFetchService extends FetchService {
  readonly getAll = this.send(GetDebtGQL, 'no-cache');
}
