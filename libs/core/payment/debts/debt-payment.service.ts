import { inject, Service } from '@angular/core';
import { PaymentsFetchService } from '@core/api/payments/payments-fetch.service';
import { inTime } from '@core/foundation/connectivity/in-time';
import { busy } from '@core/foundation/loading/busy.base';
import { NetworkService } from '@core/foundation/network/network.service';
import type { DebtInvoice } from '@core/foundation/passenger/user-state';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { UserPartsService } from '@core/identity/user/user-parts.service';
import { CbPaymentService } from '@core/payment/card/cb-payment.service';
import { providerIdOf } from '@core/payment/card/card-picture';
import { CbService } from '@core/payment/card/cb.service';
import { askUntilKnown } from '@core/payment/checkout/ask-until-known';

/** Pays what a passenger owes with one of their saved cards. */
@Service()
export class DebtPaymentService {
  private readonly payments = inject(PaymentsFetchService);
  private readonly networks = inject(NetworkService);
  private readonly parts = inject(UserPartsService);
  private readonly cards = inject(CbService);
  private readonly toaster = inject(ToasterService);
  private readonly cardPayment = inject(CbPaymentService);

  /** False when nothing was sent. Else `end` hears whether the debt is paid, or nothing when that isn't known. */
  readonly pay = busy(async (debt: DebtInvoice, end: (isPaid: boolean | undefined) => Promise<void>): Promise<boolean> => {
    // Another device, or the network's counter, may have been quicker.
    const isOwed = await this.isOwed(debt);
    if (isOwed === undefined) {
      this.toaster.enabled({ content: 'other.needConnectionToPayment' });
      return false;
    }
    const isPaid = !isOwed || (await this.payRegularization(debt).catch((error: unknown) => console.error(error)));
    const isStillOwed = isPaid ? false : await askUntilKnown(() => this.isOwed(debt));
    await end(isStillOwed === undefined ? undefined : !isStillOwed);
    return true;
  });

  private async payRegularization({ id: invoiceId }: DebtInvoice): Promise<boolean> {
    const card = this.cards.getSelectedCardData();
    if (!card) throw new Error('There is no card to pay with');
    const input = {
      network: this.networks.current()?.id ?? '',
      online: true,
      paymentCardMetadata: { id: providerIdOf(card) },
      paymentMethodCode: this.cardPayment.getPaymentMethodCode(),
    };
    const payment = (await this.payments.regularizeInvoiceGQL({ invoiceId, input })).data?.regularizeInvoice;
    return !!payment && this.cardPayment.managePayment({ payments: [payment] }, card);
  }

  /** What is paid is no debt any more. Undefined when the network doesn't answer. */
  private async isOwed({ id }: DebtInvoice): Promise<boolean | undefined> {
    const user = await inTime(this.parts.getDebts(false)).catch(() => undefined);
    return user?.debtInvoices?.some((debt) => debt.id === id);
  }
}
