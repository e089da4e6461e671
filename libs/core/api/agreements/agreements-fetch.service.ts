/*
 * Offers the agreement queries as ready-made functions. Both pass 'no-cache', Apollo's policy for
 * neither reading nor storing cached answers.
 */
import { Service } from '@angular/core';
import { FetchService } from '@core/api/fetch.base';
import { GetAgreementsOfClientAndNetworkGQL, GetAgreementsOfClientNetworkServicesGQL } from './agreements.generated';

@Service()
export class AgreementsFetchService extends FetchService {
  readonly getOfNetworkServices = this.send(GetAgreementsOfClientNetworkServicesGQL, 'no-cache');
  readonly getWithNetwork = this.send(GetAgreementsOfClientAndNetworkGQL, 'no-cache');
}
