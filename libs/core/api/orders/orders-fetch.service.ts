/*
 * Gives callers the order operations, from reading and changing the active order to paying for it,
 * as members made by the inherited send. They are created once with the service, after the base
 * constructor has run. No member calls another, so adding an item and then paying takes separate
 * calls, whereas createOrderAndPay takes items and payment together.
 */
import { Service } from '@angular/core';
import { FetchService } from '@core/api/fetch.base';
import {
  AddItemToOrderGQL,
  AddPaymentToOrderGQL,
  AdjustOrderLineGQL,
  ConvertProductToItemGQL,
  CreateOrderAndPayGQL,
  GetConditionFromOrderGQL,
  GetOrdersGQL,
  GetUserOrderStateGQL,
  RefreshActiveOrderGQL,
  RemoveAllOrderLinesGQL,
  RemoveOrderLineGQL,
} from './orders.generated';

@Service()
export class OrdersFetchService extends FetchService {
  readonly getAll = this.send(GetOrdersGQL, 'no-cache');
  /**
   * Bound to a query despite the word refresh in its constant, so isChange returns false for it.
   */
  readonly getActiveOrder = this.send(RefreshActiveOrderGQL, 'no-cache');
  readonly getUserOrderState = this.send(GetUserOrderStateGQL, 'no-cache');
  readonly getConditionFromOrder = this.send(GetConditionFromOrderGQL, 'no-cache');
  readonly createOrderAndPay = this.send(CreateOrderAndPayGQL, 'no-cache');
  readonly addPaymentToOrder = this.send(AddPaymentToOrderGQL, 'no-cache');
  readonly addItemToOrder = this.send(AddItemToOrderGQL, 'no-cache');
  readonly adjustOrderLine = this.send(AdjustOrderLineGQL, 'no-cache');
  readonly convertProductToItem = this.send(ConvertProductToItemGQL, 'no-cache');
  readonly removeOrderLine = this.send(RemoveOrderLineGQL, 'no-cache');
  readonly removeAllOrderLine = this.send(RemoveAllOrderLinesGQL, 'no-cache');
}
