import { Service } from '@angular/core';
import { FetchService } from '@core/api/fetch.base';
import { GetTicketsGQL, ValidateItemGQL } from './tickets.generated';

@Service()
export class TicketsFetchService extends FetchService {
  readonly getAll = this.send(GetTicketsGQL, 'no-cache');
  /**
   * The passenger is getting on, so `TicketingService` tries again by itself, and soon. By the moment that it carries, any
   * gateway knows it again.
   */
  readonly validate = this.send(ValidateItemGQL, 'no-cache', { isRepeatedByCaller: true });
}
