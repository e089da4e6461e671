/*
 * Registers a direct debit on the order from the account and day held by the debit's state
 * service, turning the day into a full date: day 15 on 20 December becomes 15 January.
 */
import { inject, Service } from '@angular/core';
import { OrdersFetchService } from '@core/api/orders/orders-fetch.service';
import { describeMethod } from '@core/payment/methods/method-state.base';
import { isSettled, toPayment, type AddPaymentRequest } from '@core/payment/methods/payment-method';
import type { Order } from '@core/shop/order/order';
import { DebitService } from './debit.service';
import { findWithdrawalDate } from './withdrawal-date';

/** Pays by direct debit from the passenger's bank account, on the day of the month that they choose. */
@Service()
export class DebitPaymentService {
  private readonly orders = inject(OrdersFetchService);
  /**
   * Must stay above CONFIG, whose initializer reads it.
   */
  private readonly debit = inject(DebitService);

  readonly CONFIG = describeMethod(this.debit, this, 'DebitCardComponent', {
    selectionSteps: [async () => (await import('./debit-selector.component')).DebitSelectorComponent],
  });

  async addPaymentToOrder({ shopId, userId }: AddPaymentRequest) {
    const info = this.debit.getDebitInfo();
    // Stops before the order is touched if the passenger hasn't submitted the form.
    if (!info) throw new Error('Missing payment info');
    const withdrawalDate = findWithdrawalDate(info.withdrawalDate);
    const metadata = { paymentMethodId: '', userId, iban: info.iban, withdrawalDate };
    return this.orders.addPaymentToOrder(toPayment(shopId, 'bank-transfer', metadata));
  }

  async managePayment(order: Order): Promise<boolean> {
    // No sheet or further step follows: the order itself tells the outcome.
    return isSettled(order);
  }
}
