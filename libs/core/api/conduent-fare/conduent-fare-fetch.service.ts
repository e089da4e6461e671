import { Service } from '@angular/core';
import { FetchService } from '@core/api/fetch.base';
import { GetConduentFaresGQL, GetConduentFaresRequestIdGQL } from './conduent-fare.generated';

/** Name of the client for the gateway of the outside ticketing operator. */
const MOBILITY_PROVIDER = 'MOBILITY_PROVIDER';

@Service()
export class ConduentFareFetchService extends FetchService {
  readonly getConduentFaresRequestId = this.send(GetConduentFaresRequestIdGQL, 'no-cache', { client: MOBILITY_PROVIDER });
  readonly getConduentFares = this.send(GetConduentFaresGQL, 'no-cache', { client: MOBILITY_PROVIDER });
}
