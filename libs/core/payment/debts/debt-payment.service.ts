/*
 * Charges one unpaid invoice to the card selected in `CbService`. `pay` hands
 * `PaymentSendingService` two functions: `send` has the shop create a payment for the invoice,
 * while `confirm` takes up the one that the invoice already has. Both finish with the same local
 * step, which passes the payment and the card to `CbPaymentService`.
 */
import { inject, Service } from '@angular/core';
import { PaymentsFetchService } from '@core/api/payments/payments-fetch.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { perPassenger } from '@core/foundation/passenger/this-passenger.base';
import type { DebtInvoice } from '@core/foundation/passenger/user-state';
import { CbPaymentService } from '@core/payment/card/cb-payment.service';
import { providerIdOf } from '@core/payment/card/card-picture';
import { readAttempt } from '@core/payment/card/card-provider.service';
import { CbService } from '@core/payment/card/cb.service';
import type { PaidBy } from '@core/payment/methods/payment-method';
import { HoldingsService } from '@core/payment/outcome/holdings.service';
import { PaymentSendingService, type Attempt } from '@core/payment/sending/payment-sending.service';

/** Pays what a passenger owes with one of their saved cards. */
@Service()
export class DebtPaymentService {
  private readonly payments = inject(PaymentsFetchService);
  private readonly networks = inject(NetworkService);
  private readonly cards = inject(CbService);
  private readonly cardPayment = inject(CbPaymentService);
  private readonly sending = inject(PaymentSendingService);
  private readonly holdings = inject(HoldingsService);
  private readonly paying = perPassenger(() => false);
  readonly isPaying = this.paying.asReadonly();

  /**
   * Returns false if the passenger can try again. Otherwise calls `end` with whether the debt is paid, or with undefined if that
   * isn't known.
   */
  async pay(sheet: Attempt['sheet'], end: Attempt['end'], { id: invoiceId }: DebtInvoice): Promise<boolean> {
    const card = this.cards.getSelectedCardData();
    // Nothing is awaited between this check and setting the flag, so a second tap gets false and
    // starts no second payment.
    if (!card || this.isPaying()) return false;
    // Cleared in `finally`, so also after a failure; otherwise each later call would return false.
    this.paying.set(true);
    const confirm = async (paid?: PaidBy | null) =>
      paid ? readAttempt(await this.cardPayment.managePayment(paid, card), paid) : undefined;
    return this.sending
      .pay({
        wish: { kind: 'debt', invoiceId },
        sheet,
        end,
        // The single payment is wrapped in a list to fit `PaidBy`. If the shop returns none, the
        // card step is skipped and the result is undefined.
        send: async () => {
          const payment = await this.regularize(invoiceId, providerIdOf(card));
          return confirm(payment && { payments: [payment] });
        },
        // Searches the debts by id instead of using the invoice given to `pay`, which was read
        // before anything was sent. It doesn't call `regularize`, so it requests no new payment.
        confirm: async () => confirm((await this.holdings.findDebts()).find(({ id }) => id === invoiceId)?.debtOrder),
      })
      .finally(() => this.paying.set(false));
  }

  private async regularize(invoiceId: string, id: string | undefined) {
    const input = {
      network: this.networks.getId(),
      online: true,
      paymentCardMetadata: { id },
      paymentMethodCode: this.cardPayment.getPaymentMethodCode(),
    };
    return (await this.payments.regularizeInvoiceGQL({ invoiceId, input })).data?.regularizeInvoice;
  }
}
