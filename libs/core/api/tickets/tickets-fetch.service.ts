import { Service } from '@angular/core';
import { FetchService } from '@core/api/fetch.base';
import { GetTicketsGQL, ValidateItemGQL } from './tickets.generated';

@Service()
export class TicketsFetchService extends FetchService {
  readonly getAll = this.send(GetTicketsGQL, 'no-cache');
  /** Somebody is getting on: it has little time, and carries the moment by which any gateway knows it again. */
  readonly validate = this.send(ValidateItemGQL, 'no-cache', { isRepeatedByCaller: true });
}
