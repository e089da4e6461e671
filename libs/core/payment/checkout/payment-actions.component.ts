import { Component, computed, DestroyRef, inject, input, output, viewChild } from '@angular/core';
import { SwipeToActionComponent } from '@core/design/swipe/swipe-to-action.component';
import { followToday } from '@core/foundation/language/today.base';
import { loaded } from '@core/foundation/loading/loaded.base';
import { ModalService } from '@core/foundation/modals/modal.service';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import type { DebtInvoice } from '@core/foundation/passenger/user-state';
import { isOver } from '@core/payment/card/card-end';
import { CbPaymentService } from '@core/payment/card/cb-payment.service';
import { DIRECT_PAYMENT } from '@core/payment/card/cb-direct-payment.sheet';
import { CbService } from '@core/payment/card/cb.service';
import { DebtPaymentService } from '@core/payment/debts/debt-payment.service';
import type { PaymentMethodConfig, PaymentMethodKey } from '@core/payment/methods/payment-method';
import { PaymentService } from '@core/payment/methods/payment.service';
import { PaymentCheckComponent } from '@core/payment/outcome/payment-check.component';
import { PaymentOutcomeService } from '@core/payment/outcome/payment-outcome.service';
import { CartChangesService } from '@core/shop/order/cart-changes.service';
import { checkQuantityIsValid, getAuthorizePaymentMethodIntersectionFor } from '@core/shop/order/order';
import { TranslatePipe } from '@ngx-translate/core';
import { CheckoutService, type PaymentWay } from './checkout.service';
import { PaymentCgvComponent } from './payment-cgv.component';
import { PaymentPriceComponent } from './payment-price.component';
import { PaymentSelectorComponent } from './payment-selector.component';

/**
 * How often and at which intervals the cards are loaded again after a payment: the network lists a new one only a while later.
 */
const LISTED_AFTER = { tries: 4, delayMs: 1000 };

/** The foot of a cart: the price, the payment method, and the slide that pays. */
@Component({
  selector: 'app-payment-actions',
  imports: [
    PaymentCgvComponent,
    PaymentCheckComponent,
    PaymentPriceComponent,
    PaymentSelectorComponent,
    SwipeToActionComponent,
    TranslatePipe,
  ],
  templateUrl: './payment-actions.component.html',
  styleUrl: './payment-actions.component.scss',
})
export class PaymentActionsComponent {
  private readonly changes = inject(CartChangesService);
  private readonly checkout = inject(CheckoutService);
  private readonly cardPayment = inject(CbPaymentService);
  private readonly debts = inject(DebtPaymentService);
  private readonly cardChoice = inject(CbService);
  private readonly card = this.cardChoice.getSelectedCardData;
  private readonly modals = inject(ModalService);
  private readonly sheet = thisSheet();
  private readonly destroyRef = inject(DestroyRef);
  private readonly swipe = viewChild.required(SwipeToActionComponent);

  /** A debt to be paid in place of the cart. Only saved cards can pay it. */
  readonly debt = input<DebtInvoice>();
  /** Translation key. */
  readonly textTotal = input('tickets.cart.total');
  /** Methods that aren't offered. */
  readonly filteredPaymentMethod = input<PaymentMethodKey[]>([]);
  /** Whether the parent keeps the passenger from paying. */
  readonly disabled = input(false);

  /** The service whose wallet shows the tickets once they are paid. */
  readonly service = input<{ id: string }>();
  /** Whether the money is only reserved, for example the deposit for a rental. Kept for future editions; none uses it. */
  readonly orderIsDeposit = input(false);
  /** Translation key of a text above the terms of sale. Kept for future editions; none uses it. */
  readonly additionalCGVText = input<string>();
  /** Adds the payment to the order, in place of the selected method. Kept for future editions; none uses it. */
  readonly addSpecificPaymentToOrder = input<PaymentMethodConfig['addPaymentToOrder']>();

  /**
   * Emits whether the order is paid, or undefined if that isn't known. The sheet around this component closes at the same time.
   */
  readonly paymentEnd = output<boolean | undefined>();

  protected readonly order = computed(() => this.debt()?.debtOrder ?? this.checkout.order());
  protected readonly isPaying = computed(() => this.checkout.isPaying() || this.debts.isPaying());
  protected readonly kind = computed(() => (this.debt() ? 'debt' : 'cart'));
  private readonly outcomes = inject(PaymentOutcomeService);
  protected readonly isChecking = computed(() => this.outcomes.isChecking(this.kind()));
  /** Whether the cart can be paid, but not changed: an earlier payment of it may still arrive. */
  protected readonly isCartHeld = computed(
    () => !this.debt() && this.checkout.isPaymentComing() && !this.isPaying() && !this.isChecking(),
  );
  private readonly methods = inject(PaymentService);
  private readonly cards = loaded(thisPassenger(), () => this.cardPayment.loadCards());
  protected readonly authorizedPaymentMethod$ = computed(() =>
    this.debt() ? ['CB'] : getAuthorizePaymentMethodIntersectionFor(this.checkout.order()),
  );
  /** Whether the total is out of date, because a change of the cart is under way. */
  protected readonly isOld = computed(() => !this.debt() && this.changes.isChanging() && !this.checkout.isPaying());
  private readonly paymentMethodOfOrderIncompatible$ = computed(
    () => !!this.order()?.lines.length && !this.authorizedPaymentMethod$().includes(this.methods.$currentPaymentMethod()),
  );
  private readonly today = followToday();
  /** Whether the selected card has expired. An order that costs nothing needs no card. */
  private readonly hasExpiredCard = computed(() => {
    this.today();
    return this.methods.$currentPaymentMethod() === 'CB' && isOver(this.card()) && !!this.order()?.totalWithTax;
  });
  /** Translation key of the reason why the selected method can't pay this order. */
  protected readonly warning = computed(() => {
    if (this.paymentMethodOfOrderIncompatible$()) return 'payments.selection.incompatiblePayment';
    return this.hasExpiredCard() ? 'payments.cardExpiredToaster' : undefined;
  });
  /** Whether the passenger has to type a card: none is saved, and the shop also takes one for a single payment. */
  private readonly isCardToBeTyped = computed(
    () => !this.debt() && !!this.order()?.totalWithTax && this.methods.canUseAlternativePaymentFlow$(),
  );
  /** Whether the right card is still being loaded. Meanwhile nothing can be paid, because another card would be charged. */
  protected readonly isCardComing = computed(
    () =>
      this.methods.$currentPaymentMethod() === 'CB' &&
      (this.cardChoice.isCardComing() || (!this.card() && this.cards.state() === 'loading')),
  );
  protected readonly canTryToPay$ = computed(() => {
    const { lines = [], totalWithTax = 0 } = this.order() ?? {};
    return (
      lines.length > 0 &&
      (!!this.debt() || checkQuantityIsValid(this.checkout.order())) &&
      !this.warning() &&
      (!totalWithTax || this.isCardToBeTyped() || this.methods.$canPayChecker()(totalWithTax)())
    );
  });

  constructor() {
    // Loads the wallet's balance, which may have changed since the method was selected.
    void this.methods.isMethodAccessible(this.methods.getSelectedPaymentProvider());
    // A picked card pays only this once. After that, the default one is selected again.
    this.destroyRef.onDestroy(() => this.cardChoice.setSelectedCardId());
  }

  protected async swipeOnEnd(): Promise<void> {
    await (this.isCardToBeTyped() ? this.manageNoSavedCbPayment() : this.managePaymentOrder());
  }

  /** Opens the sheet in which the passenger types a card for this payment. */
  protected async manageNoSavedCbPayment(): Promise<void> {
    this.sheet.hold(true);
    const answer = await this.modals
      .ask(DIRECT_PAYMENT, { service: this.service() })
      .catch((error: unknown) => console.error(error)) // the sheet's file couldn't be loaded: a toast has said so
      .finally(() => this.sheet.hold(false));
    if (!this.sheet.isOpen()) return;
    if (!answer) return this.swipe().release();
    const { paymentSucceeded, stripeCardId } = answer;
    if (stripeCardId) void this.cardChoice.fetchCardsOrRetry(stripeCardId, LISTED_AFTER.tries, LISTED_AFTER.delayMs);
    await this.end(paymentSucceeded);
  }

  /**
   * Closes the sheet and emits the outcome. That happens at the same time, since the parent no longer listens once the sheet is
   * closed.
   */
  private end(isPaid: boolean | undefined): Promise<void> {
    const closing = this.sheet.close();
    // A sign-out has already closed the sheet. Its passenger hears the outcome at their next start.
    if (!this.destroyRef.destroyed) this.paymentEnd.emit(isPaid);
    return closing;
  }

  private async managePaymentOrder(): Promise<void> {
    const debt = this.debt();
    const end = (isPaid: boolean | undefined) => this.end(isPaid);
    const isSent = await (debt
      ? this.debts.pay(this.sheet, end, debt)
      : this.checkout.pay(this.sheet, end, this.getMethod(), this.service()));
    if (!isSent && this.sheet.isOpen()) this.swipe().release();
  }

  private getMethod(): PaymentWay {
    const key = this.methods.getSelectedPaymentProvider();
    const add = this.addSpecificPaymentToOrder() ?? this.methods.getAddPaymentToOrderMethod(key);
    return {
      getPaymentData: () => this.methods.getSelectedPaymentMethodData(),
      addPaymentToOrder: (request) => add({ ...request, isDeposit: this.orderIsDeposit() }),
      managePayment: this.methods.getManagePayment(key),
    };
  }
}
