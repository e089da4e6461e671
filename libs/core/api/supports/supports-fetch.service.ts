/*
 * Offers the contact message mutation as a field built by send with 'no-cache'.
 */
import { Service } from '@angular/core';
import { FetchService } from '@core/api/fetch.base';
import { CreateContactMessageGQL } from './supports.generated';

@Service()
export class SupportsFetchService extends FetchService {
  readonly sendMessage = this.send(CreateContactMessageGQL, 'no-cache');
}
