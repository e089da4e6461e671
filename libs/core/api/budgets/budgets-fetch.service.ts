/*
 * Offers reading, setting and deleting a shop's budget as functions, all with the 'no-cache'
 * policy.
 */
import { Service } from '@angular/core';
import { FetchService } from '@core/api/fetch.base';
import { DeleteBudgetGQL, GetBudgetGQL, SetBudgetGQL } from './budgets.generated';

@Service()
export class BudgetsFetchService extends FetchService {
  readonly get = this.send(GetBudgetGQL, 'no-cache');
  readonly set = this.send(SetBudgetGQL, 'no-cache');
  readonly delete = this.send(DeleteBudgetGQL, 'no-cache');
}
