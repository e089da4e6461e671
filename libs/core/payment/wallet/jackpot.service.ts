import { computed, inject, Service, type Signal } from '@angular/core';
import { PriceService } from '@core/design/display/price.service';
import { IconEnum } from '@core/design/icons/icon-enum';
import { inTime } from '@core/foundation/connectivity/in-time';
import { perPassenger, thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { describeMethod, MethodState } from '@core/payment/methods/method-state.base';
import type { PaymentData } from '@core/payment/methods/payment-method';
import { JackpotPaymentService } from './jackpot-payment.service';

interface Wallet {
  card: PaymentData;
  balance: { amount: number; currencyCode: string };
}

/** The wallet as a payment method. Its label shows the balance, which limits what it can pay. */
@Service()
export class JackpotService extends MethodState {
  readonly PAYMENT_METHOD_NAME = 'payments.selection.jackpot.name';
  readonly PAYMENT_METHOD_ICON = IconEnum.FAR.faPiggyBank;

  private readonly payment = inject(JackpotPaymentService);
  private readonly prices = inject(PriceService);
  private readonly passenger = thisPassenger();
  /** The wallet as it was loaded last. */
  private readonly wallet = perPassenger<Wallet | undefined>(() => undefined);

  override readonly $label = computed(() => {
    const balance = this.wallet()?.balance;
    return balance ? `${this.$name()} (${this.prices.format(balance.amount / 100, balance.currencyCode)})` : this.$name();
  });
  override readonly getSelectedCardData = () => this.wallet()?.card;

  readonly CONFIG = describeMethod(this, this.payment, 'JackpotCardComponent');

  /**
   * Whether the passenger has a wallet. Each call loads it again, for the balance, but waits for the answer only while no wallet
   * is known: an activated one is never taken away.
   */
  override async isAccessible(): Promise<boolean> {
    const answer = this.look().catch((error: unknown) => console.error(error));
    if (!this.wallet()) await answer;
    return !!this.wallet();
  }

  override canPay(amount: number): Signal<boolean> {
    return computed(() => (this.wallet()?.balance.amount ?? -1) >= amount);
  }

  private async look(): Promise<void> {
    const passenger = this.passenger();
    if (!passenger) return;
    const [card] = await inTime(this.payment.isJackpotActivated());
    const balance = card && (await inTime(this.payment.getJackpot(1, 0))).walletBalanceWithCurrency;
    if (passenger === this.passenger()) this.wallet.set(card && { card, balance });
  }
}
