/*
 * Sends the enrollment mutation through the CB2D client and keeps its answer out of the cache.
 */
import { Service } from '@angular/core';
import { FetchService } from '@core/api/fetch.base';
import { EnrollmentGQL } from './enrollment.generated';

@Service()
export class EnrollmentFetchService extends FetchService {
  /**
   * The returned promise rejects when the gateway has no client named CB2D.
   */
  readonly enroll = this.send(EnrollmentGQL, 'no-cache', { client: 'CB2D' });
}
