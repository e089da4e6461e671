import type { Signal, Type } from '@angular/core';
import type { AddPaymentToOrderMutation } from '@core/api/orders/orders.generated';
import type { Icon } from '@core/design/icons/icon';
import type { PaymentCard } from '@core/foundation/passenger/user-state';
import type { Order } from '@core/shop/order/order';
import type { Observable } from 'rxjs';

/**
 * Names of the payment methods, in the edition's configuration and in the shop. "CB" is any bank card, whoever the provider is.
 */
export type PaymentMethodKey = 'CB' | 'wallet' | 'bank-transfer' | 'wave' | 'orange-money' | 'maxit' | 'apple-pay' | 'google-pay';

/**
 * The saved card that pays, or the card that stands for a wallet. Undefined for methods without cards, and for a card that isn't
 * saved.
 */
export type PaymentData = (Pick<PaymentCard, 'id'> & Partial<Pick<PaymentCard, 'meta'>>) | undefined;

/** An order or a debt with its payments, of which only the last one counts. */
export interface PaidBy {
  payments: Pick<Order['payments'][number], 'state' | 'metadata'>[];
}

export const isSettled = ({ payments }: PaidBy): boolean => ['Settled', 'PaymentSettled'].includes(payments.at(-1)?.state ?? '');

export interface AddPaymentRequest {
  shopId: string;
  userId: string;
  paymentData: PaymentData;
  isDeposit?: boolean;
}

/** Returns the variables with which a payment is added to an order. */
export const toPayment = (shopId: string, paymentMethodCode: string, paymentCardMetadata: object) => ({
  shopId,
  paymentInput: { network: shopId.replace(/^[^:]*:/, ''), paymentMethodCode, paymentCardMetadata },
});

/** Loads a component when it is about to be shown. */
type ComponentLoader = () => Promise<Type<unknown>>;

/** A payment method: how it looks, what it asks the passenger, and how it pays. */
export interface PaymentMethodConfig {
  /** The method's tile in the list of methods. */
  card: ComponentLoader;
  /** Translation key. */
  name: string;
  icon: Icon;
  /** "img" if `icon` is the address of a picture, which is shown beside the label. */
  typeIcon?: 'img';
  /** What will pay, such as a card's last digits. The method's name if nothing is chosen yet. */
  label: Signal<string>;
  /** Components that ask the passenger for more once the method is selected, such as which card. */
  selectionSteps: ComponentLoader[];
  /** Emits once the passenger has chosen all that this method asks for, such as a card. */
  actionsCompleted: Observable<true>;
  getPaymentData: () => Promise<PaymentData>;
  /** Whether this passenger can use the method on this device. */
  isAccessible: () => Promise<boolean>;
  /** Whether the passenger has chosen all that the method needs. */
  selectionIsDone: Signal<boolean>;
  /** Makes `actionsCompleted` emit. Missing for methods with selection steps, which do so themselves. */
  notifyActionCompleted?: () => void;
  /** Whether the method can pay this amount, in minor units. */
  canPay: (amount: number) => Signal<boolean>;
  addPaymentToOrder: (request: AddPaymentRequest) => Promise<{ data?: AddPaymentToOrderMutation | null }>;
  /**
   * Does what is left once the payment is added to the order, such as asking the card's bank. Resolves to whether the order is
   * paid.
   */
  managePayment: (order: Order, paymentData: PaymentData) => Promise<boolean>;
}
