/*
 * Offers the operations on mobility cards and payment cards as functions. The two kinds are
 * removed differently: a mobility card is updated to a disabled state, a payment card has a
 * mutation of its own. In `delete`, the state comes after the spread, so it overrides any state
 * the caller passes.
 */
import { inject, Service } from '@angular/core';
import { FetchService } from '@core/api/fetch.base';
import {
  CreateCardGQL,
  CreatePaymentCardWordlineGQL,
  GetCardsGQL,
  GetPaymentCardsGQL,
  PaymentCardConfigGQL,
  RemovePaymentCardGQL,
  UpdateCardGQL,
  type UpdateCardMutationVariables,
} from './cards.generated';
import { CardState } from '@core/api/schema.generated';
import { SHOP_ID } from './shop-id.token';

@Service()
export class CardsFetchService extends FetchService {
  readonly getAll = this.send(GetCardsGQL, 'no-cache');
  readonly getAllPaymentsCards = this.send(GetPaymentCardsGQL, 'no-cache');
  readonly create = this.send(CreateCardGQL);
  readonly createWordlineCard = this.send(CreatePaymentCardWordlineGQL, 'no-cache');
  readonly removePaymentCard = this.send(RemovePaymentCardGQL, 'no-cache');
  readonly update = this.send(UpdateCardGQL);
  private readonly shopId = inject(SHOP_ID);
  /**
   * Private, since `getCardDeletionStrategy` fills in the shop.
   */
  private readonly paymentCardConfig = this.send(PaymentCardConfigGQL, 'no-cache');

  /** Disables a mobility card: the backend can't delete one. */
  readonly delete = (variables: UpdateCardMutationVariables) => this.update({ ...variables, state: CardState.DISABLED });
  /**
   * Reads the shop's id at each call, not once at creation.
   */
  readonly getCardDeletionStrategy = () => this.paymentCardConfig({ shopId: this.shopId() });
}
