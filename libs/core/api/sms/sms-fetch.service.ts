/*
 * Exposes one mutation, built by send, that asks the server for a phone validation SMS.
 */
import { Service } from '@angular/core';
import { FetchService } from '@core/api/fetch.base';
import { SendValidatePhoneSmsGQL } from './sms.generated';

@Service()
export class SmsFetchService extends FetchService {
  readonly sendValidate = this.send(SendValidatePhoneSmsGQL, 'no-cache', { isNeverTheSame: true });
}
