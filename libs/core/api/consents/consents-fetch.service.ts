/*
 * Offers reading the user's consents, with 'no-cache', and recording one, with send's default
 * policy.
 */
import { Service } from '@angular/core';
import { FetchService } from '@core/api/fetch.base';
import { CreateConsentGQL, GetConsentsGQL } from './consents.generated';

@Service()
export class ConsentsFetchService extends FetchService {
  readonly getAll = this.send(GetConsentsGQL, 'no-cache');
  readonly create = this.send(CreateConsentGQL);
}
