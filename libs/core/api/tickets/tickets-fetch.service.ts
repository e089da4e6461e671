import { Service } from '@angular/core';
import { FetchService } from '@core/api/fetch.base';
import { GetTicketsGQL, ValidateItemGQL } from './tickets.generated';

@Service()
export class TicketsFetchService extends FetchService {
  readonly getAll = this.send(GetTicketsGQL, 'no-cache');
  /**
   * Validates a ticket. `TicketingService` repeats a failed validation by itself, and sooner than the transport would, since the
   * passenger is getting on. Any gateway recognises the repetition by the time of validation among its variables.
   */
  readonly validate = this.send(ValidateItemGQL, 'no-cache', { isRepeatedByCaller: true });
}
