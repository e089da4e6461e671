/*
 * Offers the network queries as fields, each made by `send` from a generated operation.
 * `getByCoordinates` wraps a private one, so that callers get one network rather than the whole
 * answer.
 */
import { Service } from '@angular/core';
import { FetchService } from '@core/api/fetch.base';
import {
  GetAllNetworksGQL,
  GetNetworkPaymentAvailableGQL,
  NetworkByCoordinatesGQL,
  type NetworkByCoordinatesQueryVariables,
  NetworkByIDGQL,
} from './networks.generated';

@Service()
export class NetworksFetchService extends FetchService {
  readonly getById = this.send(NetworkByIDGQL, 'no-cache');
  readonly getAll = this.send(GetAllNetworksGQL, 'no-cache');
  readonly getPaymentMethodsAvailable = this.send(GetNetworkPaymentAvailableGQL, 'no-cache');
  private readonly byCoordinates = this.send(NetworkByCoordinatesGQL, 'no-cache');

  /** Returns the nearest network; undefined if there is none. */
  async getByCoordinates(variables: NetworkByCoordinatesQueryVariables) {
    const { data } = await this.byCoordinates(variables);
    // `at(0)` gives undefined for an empty list, and `data?.` does so for an answer without data.
    return data?.networks.networks.at(0);
  }
}
