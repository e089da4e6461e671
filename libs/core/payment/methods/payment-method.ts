import type { Signal, Type } from '@angular/core';
import type { AddPaymentToOrderMutation } from '@core/api/orders/orders.generated';
import type { Icon } from '@core/design/icons/icon';
import type { PaymentCard } from '@core/foundation/passenger/user-state';
import type { Order } from '@core/shop/order/order';
import type { Observable } from 'rxjs';

/** As edition and shop name them. "CB" is any bank card, whoever the provider is. */
export type PaymentMethodKey = 'CB' | 'wallet' | 'bank-transfer' | 'wave' | 'orange-money' | 'maxit' | 'apple-pay' | 'google-pay';

/** What pays, where that is one of several. */
export type PaymentData = (Pick<PaymentCard, 'id'> & Partial<Pick<PaymentCard, 'meta'>>) | undefined;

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

/** What the shop is told of a payment. */
export const toPayment = (shopId: string, paymentMethodCode: string, paymentCardMetadata: object) => ({
  shopId,
  paymentInput: { network: shopId.replace(/^[^:]*:/, ''), paymentMethodCode, paymentCardMetadata },
});

/** Fetches a component once it is to be shown. */
type ComponentLoader = () => Promise<Type<unknown>>;

/** One way to pay, as its own service describes it. */
export interface PaymentMethodConfig {
  /** Its tile among the others. */
  card: ComponentLoader;
  /** Translation key. */
  name: string;
  icon: Icon;
  /** "img": the icon is the address of a picture, and stands beside the label. */
  typeIcon?: 'img';
  /** What pays by now, such as a card's last digits; else the method's name. */
  label: Signal<string>;
  /** What the passenger is asked once the method is chosen. */
  selectionSteps: ComponentLoader[];
  /** Emits once the passenger has chosen all that this method asks for, such as a card. */
  actionsCompleted: Observable<true>;
  getPaymentData: () => Promise<PaymentData>;
  /** Whether this passenger can use it on this device. */
  isAccessible: () => Promise<boolean>;
  /** Nothing more is to be chosen. */
  selectionIsDone: Signal<boolean>;
  /** Only where there are no steps, which tell by themselves. */
  notifyActionCompleted?: () => void;
  /** Minor units. */
  canPay: (amount: number) => Signal<boolean>;
  addPaymentToOrder: (request: AddPaymentRequest) => Promise<{ data?: AddPaymentToOrderMutation | null }>;
  /** All that must happen once the payment is added, up to whether the order is paid. */
  managePayment: (order: Order, paymentData: PaymentData) => Promise<boolean>;
}
