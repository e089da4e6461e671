/*
 * Gives callers ticket listing and ticket validation as fields built by send, both with
 * 'no-cache'.
 */
import { Service } from '@angular/core';
import { FetchService } from '@core/api/fetch.base';
import { GetTicketsGQL, ValidateItemGQL } from './tickets.generated';

@Service()
export class TicketsFetchService extends FetchService {
  readonly getAll = this.send(GetTicketsGQL, 'no-cache');
  readonly validate = this.send(ValidateItemGQL, 'no-cache');
}
