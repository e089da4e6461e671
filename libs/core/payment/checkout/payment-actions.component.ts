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

/** The network lists a card a while after it has paid. */
const LISTED_AFTER = { tries: 4, delayMs: 1000 };

/** The foot of a cart: what it costs, and what pays, and the swipe that does. */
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

  /** To be settled in the place of the cart: only a saved card does that. */
  readonly debt = input<DebtInvoice>();
  /** Translation key. */
  readonly textTotal = input('tickets.cart.total');
  /** Those that aren't offered. */
  readonly filteredPaymentMethod = input<PaymentMethodKey[]>([]);
  /** The host's own lock. */
  readonly disabled = input(false);

  /** Where the tickets are found once they are paid. */
  readonly service = input<{ id: string }>();
  /** The money is only set aside, as for a rental. */
  readonly orderIsDeposit = input(false);
  /** Translation key of what stands above the terms. */
  readonly additionalCGVText = input<string>();
  /** Adds the payment in the place of the chosen method. */
  readonly addSpecificPaymentToOrder = input<PaymentMethodConfig['addPaymentToOrder']>();

  /** Whether the order is paid, as its sheet begins to close; nothing when that isn't known. */
  readonly paymentEnd = output<boolean | undefined>();

  protected readonly order = computed(() => this.debt()?.debtOrder ?? this.checkout.order());
  protected readonly isPaying = computed(() => this.checkout.isPaying() || this.debts.isPaying());
  protected readonly kind = computed(() => (this.debt() ? 'debt' : 'cart'));
  private readonly outcomes = inject(PaymentOutcomeService);
  protected readonly isChecking = computed(() => this.outcomes.isChecking(this.kind()));
  /** The passenger may pay again, but not for anything else: the former payment may still arrive. */
  protected readonly isCartHeld = computed(
    () => !this.debt() && this.checkout.isPaymentComing() && !this.isPaying() && !this.isChecking(),
  );
  private readonly methods = inject(PaymentService);
  private readonly cards = loaded(thisPassenger(), () => this.cardPayment.loadCards());
  protected readonly authorizedPaymentMethod$ = computed(() =>
    this.debt() ? ['CB'] : getAuthorizePaymentMethodIntersectionFor(this.checkout.order()),
  );
  /** Another total is on its way. */
  protected readonly isOld = computed(() => !this.debt() && this.changes.isChanging() && !this.checkout.isPaying());
  private readonly paymentMethodOfOrderIncompatible$ = computed(
    () => !!this.order()?.lines.length && !this.authorizedPaymentMethod$().includes(this.methods.$currentPaymentMethod()),
  );
  private readonly today = followToday();
  /** What is free needs no card. */
  private readonly hasExpiredCard = computed(() => {
    this.today();
    return this.methods.$currentPaymentMethod() === 'CB' && isOver(this.card()) && !!this.order()?.totalWithTax;
  });
  /** Why the chosen method can't pay this: a translation key. */
  protected readonly warning = computed(() => {
    if (this.paymentMethodOfOrderIncompatible$()) return 'payments.selection.incompatiblePayment';
    return this.hasExpiredCard() ? 'payments.cardExpiredToaster' : undefined;
  });
  /** The passenger has no saved card, and the shop also takes one that is typed for this payment. */
  private readonly isCardToBeTyped = computed(
    () => !this.debt() && !!this.order()?.totalWithTax && this.methods.canUseAlternativePaymentFlow$(),
  );
  /** The passenger's cards aren't known yet, or lack the one that was just saved: for now, another one would pay. */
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
    // A wallet may hold something else by now.
    void this.methods.isMethodAccessible(this.methods.getSelectedPaymentProvider());
    // A card that was picked by hand pays this once.
    this.destroyRef.onDestroy(() => this.cardChoice.setSelectedCardId());
  }

  protected async swipeOnEnd(): Promise<void> {
    await (this.isCardToBeTyped() ? this.manageNoSavedCbPayment() : this.managePaymentOrder());
  }

  /** Opens the sheet in which a card is typed that pays this once. */
  protected async manageNoSavedCbPayment(): Promise<void> {
    this.sheet.hold(true);
    const answer = await this.modals
      .ask(DIRECT_PAYMENT, { service: this.service() })
      .catch((error: unknown) => console.error(error)) // its file got lost, which is told
      .finally(() => this.sheet.hold(false));
    if (!this.sheet.isOpen()) return;
    if (!answer) return this.swipe().release();
    const { paymentSucceeded, stripeCardId } = answer;
    if (stripeCardId) void this.cardChoice.fetchCardsOrRetry(stripeCardId, LISTED_AFTER.tries, LISTED_AFTER.delayMs);
    await this.end(paymentSucceeded);
  }

  /** The outcome is told as the closing begins: afterwards nobody would hear it. */
  private end(isPaid: boolean | undefined): Promise<void> {
    const closing = this.sheet.close();
    // A sign-out has closed it before: the next start of its passenger tells.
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
