/*
 * Lets the passenger fill the wallet from a sheet. The step shown is derived rather than set:
 * `reached` holds where the passenger has got to, and `currentStep` chooses between card and
 * amount by whether a usable card is known. The typed text flows through `price` and
 * `isAmountValid` into `creditJackpot`, which hands amount and card to the wallet service. That
 * service reports back through `end`, which either shows the success step or closes the sheet.
 */
import { Component, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { PaymentMeanTypeIconSizePipe } from '@core/design/display/payment-mean-type-icon-size.pipe';
import { PricePipe } from '@core/design/display/price.pipe';
import { PriceService } from '@core/design/display/price.service';
import { ModalComponent } from '@core/design/frames/modal.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { busy } from '@core/foundation/loading/busy.base';
import { loaded } from '@core/foundation/loading/loaded.base';
import { ModalService } from '@core/foundation/modals/modal.service';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import type { PaymentCard } from '@core/foundation/passenger/user-state';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { AddCreditCardComponent } from '@core/payment/card/add-credit-card.component';
import { formatSecretCardNumbers } from '@core/payment/card/card-picture';
import { CbPaymentService } from '@core/payment/card/cb-payment.service';
import { CbService } from '@core/payment/card/cb.service';
import { CARD_MODAL } from '@core/payment/card/payment-method.sheet';
import { SavedCardsComponent } from '@core/payment/card/saved-cards.component';
import { PaymentCheckComponent } from '@core/payment/outcome/payment-check.component';
import { OrderService } from '@core/shop/order/order.service';
import { TranslatePipe } from '@ngx-translate/core';
import { readAmount } from './amount';
import { AmountComponent } from './amount.component';
import { JackpotPaymentService } from './jackpot-payment.service';
import { JackpotStep } from './jackpot-step';
import { JACKPOT_PAYMENT_MEANS } from './payment-means';

/** Fills the wallet in three steps: the card, the amount, the confirmation. */
@Component({
  selector: 'app-jackpot-credit',
  imports: [
    AddCreditCardComponent,
    AmountComponent,
    DsButtonComponent,
    IconComponent,
    LoadedComponent,
    ModalComponent,
    PaymentCheckComponent,
    PaymentMeanTypeIconSizePipe,
    PricePipe,
    SavedCardsComponent,
    TranslatePipe,
  ],
  templateUrl: './jackpot-credit.component.html',
  styleUrls: ['./jackpot-sheet.scss', './jackpot-credit.component.scss'],
})
export class JackpotCreditComponent {
  private readonly wallet = inject(JackpotPaymentService);
  private readonly cardPayment = inject(CbPaymentService);
  private readonly orders = inject(OrderService);
  private readonly modals = inject(ModalService);
  private readonly toaster = inject(ToasterService);
  private readonly i18n = inject(I18nService);
  private readonly prices = inject(PriceService);
  private readonly sheet = thisSheet();

  readonly step = input.required<JackpotStep>();

  protected readonly iconEnum = IconEnum;
  protected readonly steps = JackpotStep;
  protected readonly means = JACKPOT_PAYMENT_MEANS;
  protected readonly chosenPaymentMean = signal(JACKPOT_PAYMENT_MEANS[0]);
  protected readonly paymentCards = inject(CbService).cards;
  protected readonly isCardComing = inject(CbService).isCardComing;
  protected readonly loading = loaded(thisPassenger(), () => this.cardPayment.loadCards());
  private readonly chosenId = signal<string | undefined>(undefined);
  /**
   * The card that the passenger has picked, or else the default one. If a picked card is removed meanwhile, no other one takes
   * its place.
   */
  protected readonly chosenPaymentMethod = computed(() => {
    // Without a picked id the default card is sought. With one, only that id counts, so the result
    // is undefined if the card is gone, and `currentStep` then falls back to the choice of a card.
    const id = this.chosenId();
    return this.paymentCards().find((card) => (id ? card.id === id : card.isDefault));
  });
  protected readonly maskedNumber = computed(() => formatSecretCardNumbers(this.chosenPaymentMethod()?.last4));
  /**
   * Keeps the choice of a card on screen although a card is known. Picking a card resets it.
   */
  private readonly wantsOtherCard = signal(false);
  /**
   * Starts from the `step` input and can be set here as well. A new value of the input replaces
   * what was set.
   */
  private readonly reached = linkedSignal(this.step);
  /** A passenger with a default card begins with the amount. */
  protected readonly currentStep = computed(() => {
    const { CREDIT_CARD_CHOICE_STEP, AMOUNT_STEP } = JackpotStep;
    // Only the card and amount steps depend on the card. Others, such as `OK_STEP`, are shown just
    // as they were reached.
    if (![CREDIT_CARD_CHOICE_STEP, AMOUNT_STEP].includes(this.reached())) return this.reached();
    // Until the cards have loaded, no card counts as known, so the choice of a card comes first
    // even for a passenger with a default one.
    const isCardKnown = !!this.loading.value() && !!this.chosenPaymentMethod() && !this.wantsOtherCard();
    return isCardKnown ? AMOUNT_STEP : CREDIT_CARD_CHOICE_STEP;
  });

  protected readonly range = inject(ConfigService).getConfig('account.jackpot.range');
  /**
   * The field begins with the minimum, which is a valid amount: a range from 10 gives '10'.
   */
  protected readonly typed = signal(String(this.range.min));
  protected readonly price = computed(() => readAmount(this.typed()));
  /**
   * The field lets amounts below the minimum stand while they are typed, so they must be refused
   * here. With a range of 10 to 1000, '5' is read as 5 and is invalid, as is an empty field, whose
   * price is null. Both limits themselves are valid.
   */
  protected readonly isAmountValid = computed(() => {
    const price = this.price();
    return price !== null && price >= this.range.min && price <= this.range.max;
  });
  protected readonly amountError = computed(() => {
    const [minValue, maxValue] = [this.prices.format(this.range.min), this.prices.format(this.range.max)];
    return this.i18n.instant('jackpot.amountError', { minValue, maxValue });
  });

  protected choosePaymentMean(mean: (typeof JACKPOT_PAYMENT_MEANS)[number]): void {
    this.chosenPaymentMean.set(mean);
    this.reached.set(JackpotStep.CREDIT_CARD_CHOICE_STEP);
  }

  protected modifyCard(): void {
    this.wantsOtherCard.set(true);
  }

  protected selectCard({ id }: Pick<PaymentCard, 'id'>): void {
    this.chosenId.set(id);
    this.wantsOtherCard.set(false);
    this.loading.refresh(); // the card may have been removed on another phone
  }

  protected async addCard(): Promise<void> {
    const answer = await this.modals.ask(CARD_MODAL, { step: 'home' });
    // The sheet may answer with a card's id at once, or with a promise of a card that is still
    // being added. If it is dismissed without an answer, both are undefined and the earlier choice
    // stays.
    const id = answer?.card ?? (await answer?.coming)?.id;
    if (id) this.selectCard({ id });
  }

  protected readonly creditJackpot = busy(async () => {
    // Both are read once, at the press of the button, so the amount that was checked is also the
    // one that is sent.
    const [price, card] = [this.price(), this.chosenPaymentMethod()];
    // Reported before a missing card, with the limits in the message. Nothing has been sent at
    // this point, and the sheet stays open for another try.
    if (!price || !this.isAmountValid()) return this.toaster.enabled({ content: this.amountError() });
    if (!card) return;
    await this.wallet.creditJackpot(this.sheet, (isPaid) => this.end(isPaid), price, card);
  });

  protected completedProcessConfirm(): void {
    void this.sheet.close();
  }

  /**
   * A success keeps the sheet open on its last step. A refusal shows an error and closes it, while
   * an unknown result (undefined) closes it without an error, since the payment may still succeed.
   */
  private async end(isPaid: boolean | undefined): Promise<void> {
    if (isPaid) {
      // Not awaited: the wallet is already filled, so a failure to empty the cart is only logged
      // and doesn't hold back the success step.
      this.orders.removeAllOrderLines().catch((error: unknown) => console.error(error));
      return this.reached.set(JackpotStep.OK_STEP);
    }
    if (isPaid === false) this.toaster.enabled({ content: 'jackpot.creditError' });
    await this.sheet.close();
  }
}
