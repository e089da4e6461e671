import { inject, Service } from '@angular/core';
import { OrdersFetchService } from '@core/api/orders/orders-fetch.service';
import { IconEnum } from '@core/design/icons/icon-enum';
import { perPassenger } from '@core/foundation/passenger/this-passenger.base';
import { isSettled, type AddPaymentRequest, type PaymentMethodConfig } from '@core/payment/methods/payment-method';
import { findWithdrawalDate } from './withdrawal-date';

export interface DebitInfo {
  /** Without blanks. */
  iban: string;
  /** Day of the month. */
  withdrawalDate: number;
}

/** Takes the money from the passenger's account, on the day of the month that they choose. */
@Service()
export class DebitPaymentService {
  private readonly orders = inject(OrdersFetchService);
  /** Never kept on the phone. */
  readonly debitInfo = perPassenger<DebitInfo | undefined>(() => undefined);

  readonly CONFIG: PaymentMethodConfig = {
    name: 'payments.selection.debit.name',
    icon: IconEnum.FAR.faFileAlt,
    label: () => this.debitInfo() && '*'.repeat(25) + this.debitInfo()?.iban.slice(-2),
    selectionStep: 'debit',
    isAccessible: () => true,
    selectionIsDone: () => !!this.debitInfo(),
    canPay: () => !!this.debitInfo(),
    getPaymentData: () => undefined,
    addPaymentToOrder: (request) => this.addPaymentToOrder(request),
    managePayment: async (order) => isSettled(order),
  };

  private async addPaymentToOrder({ shopId, userId }: AddPaymentRequest) {
    const info = this.debitInfo();
    if (!info) throw new Error('Missing payment info');
    const withdrawalDate = findWithdrawalDate(info.withdrawalDate);
    return this.orders.addPaymentToOrder({
      shopId,
      paymentInput: {
        network: shopId.replace(/^[^:]*:/, ''),
        paymentMethodCode: 'bank-transfer',
        paymentCardMetadata: { paymentMethodId: '', userId, iban: info.iban, withdrawalDate },
      },
    });
  }
}
