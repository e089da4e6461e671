import type { AddPaymentToOrderMutation } from '@core/api/orders/orders.generated';
import type { Icon } from '@core/design/icons/icon';
import type { PaymentCard } from '@core/foundation/passenger/user-state';
import type { Order } from '@core/shop/order/order';

/** As edition and shop name them. "CB" is any bank card, whoever the provider is. */
export type PaymentMethodKey = 'CB' | 'wallet' | 'bank-transfer' | 'wave' | 'orange-money' | 'maxit' | 'apple-pay' | 'google-pay';

/** What pays, where that is one of several. */
export type PaymentData = Pick<PaymentCard, 'id' | 'meta'> | undefined;

/** An order, or a debt, by its payments; the last one counts. */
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

/** One way to pay. What is a function here may change while it is shown. */
export interface PaymentMethodConfig {
  /** Translation key. */
  name: string;
  icon: Icon;
  /** "img": the icon is the address of a picture. */
  typeIcon?: 'img';
  /** What pays by now, such as a card's last digits; without one, the name says enough. */
  label?: () => string | undefined;
  /** A question to the passenger that follows the choice of the method. */
  selectionStep?: 'card' | 'debit';
  /** Whether this passenger can use it on this device. */
  isAccessible: () => boolean;
  /** Nothing more is to be chosen. */
  selectionIsDone: () => boolean;
  /** Minor units. */
  canPay: (amount: number) => boolean;
  getPaymentData: () => PaymentData;
  addPaymentToOrder: (request: AddPaymentRequest) => Promise<{ data?: AddPaymentToOrderMutation | null }>;
  /** All that must happen once the payment is added, up to whether the order is paid. */
  managePayment: (order: Order, paymentData: PaymentData) => Promise<boolean>;
  /** The passenger looks at it: what it has may have changed. */
  refresh?: () => void;
}
