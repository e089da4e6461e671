/*
 * Binds the jackpot, wallet and payment card operations to callable fields, which the inherited
 * `send` builds with 'no-cache' when the service is created. Callers use the public fields
 * directly, but make a transfer through `transferWallet`.
 */
import { Service } from '@angular/core';
import { FetchService } from '@core/api/fetch.base';
import {
  CreatePaymentCardWalletGQL,
  GetJackpotGQL,
  GetNetworkJackpotGQL,
  GetWalletCardGQL,
  TransferWalletAmountGQL,
  type TransferWalletAmountMutationVariables,
} from './jackpots.generated';

@Service()
export class JackpotsFetchService extends FetchService {
  readonly getWalletCard = this.send(GetWalletCardGQL, 'no-cache');
  readonly getJackpot = this.send(GetJackpotGQL, 'no-cache');
  readonly getNetworkJackpot = this.send(GetNetworkJackpotGQL, 'no-cache');
  readonly createWalletPaymentCard = this.send(CreatePaymentCardWalletGQL, 'no-cache');
  /**
   * Private, so other classes get the outcome from `transferWallet` instead of the whole result.
   */
  private readonly transfer = this.send(TransferWalletAmountGQL, 'no-cache');

  /** Returns the transfer's outcome; undefined if the answer lacks it. */
  async transferWallet(variables: TransferWalletAmountMutationVariables) {
    const { data } = await this.transfer(variables);
    // Without `data`, `?.` skips the whole chain, including the read of `state`.
    return data?.transferWalletAmount.state;
  }
}
