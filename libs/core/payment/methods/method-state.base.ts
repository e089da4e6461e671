import { computed, inject, signal, type Signal } from '@angular/core';
import type { Icon } from '@core/design/icons/icon';
import { I18nService } from '@core/foundation/language/i18n.service';
import { Subject } from 'rxjs';
import type * as cards from './method-cards.component';
import type { PaymentData, PaymentMethodConfig } from './payment-method';

/**
 * Base of the services that hold what the passenger has chosen for a payment method. By default, a method pays any amount, for
 * anybody, and needs no choice.
 */
export abstract class MethodState {
  private readonly i18n = inject(I18nService);
  private readonly completed = new Subject<true>();

  /** Translation key. */
  abstract readonly PAYMENT_METHOD_NAME: string;
  abstract readonly PAYMENT_METHOD_ICON: Icon;

  readonly $name = computed(() => this.i18n.instant(this.PAYMENT_METHOD_NAME));
  readonly $label: Signal<string> = this.$name;
  readonly $selectionIsDone: Signal<boolean> = signal(true).asReadonly();
  readonly $actionCompleted = this.completed.asObservable();
  readonly getSelectedCardData: () => PaymentData = () => undefined;

  async isAccessible(): Promise<boolean> {
    return true;
  }

  /** Whether the method can pay this amount, in minor units. */
  canPay(_amount: number): Signal<boolean> {
    return this.$selectionIsDone;
  }

  notifyActionComplete(): void {
    this.completed.next(true);
  }
}

/** Name of a method's tile in `method-cards.component.ts`. */
type CardName = keyof typeof cards;

/** Builds a payment method from its state, the service that pays with it, and its tile. */
export const describeMethod = (
  state: MethodState,
  payment: Pick<PaymentMethodConfig, 'addPaymentToOrder' | 'managePayment'>,
  card: CardName,
  { typeIcon, selectionSteps = [] }: Partial<Pick<PaymentMethodConfig, 'typeIcon' | 'selectionSteps'>> = {},
): PaymentMethodConfig => ({
  card: async () => (await import('./method-cards.component'))[card],
  name: state.PAYMENT_METHOD_NAME,
  icon: state.PAYMENT_METHOD_ICON,
  typeIcon,
  label: state.$label,
  selectionSteps,
  actionsCompleted: state.$actionCompleted,
  getPaymentData: async () => state.getSelectedCardData(),
  isAccessible: () => state.isAccessible(),
  selectionIsDone: state.$selectionIsDone,
  notifyActionCompleted: selectionSteps.length ? undefined : () => state.notifyActionComplete(),
  canPay: (amount) => state.canPay(amount),
  addPaymentToOrder: (request) => payment.addPaymentToOrder(request),
  managePayment: (order, paymentData) => payment.managePayment(order, paymentData),
});
