import { inject, Service, signal } from '@angular/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { PriceService } from '@core/design/display/price.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { loaded } from '@core/foundation/loading/loaded.base';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import type { PaymentMethodConfig } from '@core/payment/methods/payment-method';
import { JackpotPaymentService } from './jackpot-payment.service';

const NAME = 'payments.selection.jackpot.name';

/** The wallet as a way to pay: it shows what it holds, and pays no more than that. */
@Service()
export class JackpotService {
  private readonly payment = inject(JackpotPaymentService);
  private readonly prices = inject(PriceService);
  private readonly i18n = inject(I18nService);
  private readonly passenger = thisPassenger();

  /** Nobody asks before somebody looks at it. */
  private readonly isWanted = signal(false);
  private readonly wallet = loaded(
    () => (this.isWanted() ? this.passenger() : undefined),
    async () => {
      const [card] = await this.payment.isJackpotActivated();
      return card ? { card, balance: (await this.payment.getJackpot(1, 0)).walletBalanceWithCurrency } : { card: undefined };
    },
  );

  readonly CONFIG: PaymentMethodConfig = {
    name: NAME,
    icon: IconEnum.FAR.faPiggyBank,
    label: () => {
      const balance = this.wallet.value()?.balance;
      return balance && `${this.i18n.instant(NAME)} (${this.prices.format(balance.amount / 100, balance.currencyCode)})`;
    },
    isAccessible: () => !!this.wallet.value()?.card,
    selectionIsDone: () => true,
    canPay: (amount) => (this.wallet.value()?.balance?.amount ?? -1) >= amount,
    getPaymentData: () => this.wallet.value()?.card,
    addPaymentToOrder: (request) => this.payment.addPaymentToOrder(request),
    managePayment: (order, card) => this.payment.managePayment(order, card),
    refresh: () => {
      this.isWanted.set(true);
      this.wallet.refresh();
    },
  };
}
