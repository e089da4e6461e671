import type { FragmentOrderFragment } from '@core/api/fragments.generated';
import { ORDER_STATES } from '@core/foundation/patterns/shared-enums';
import { normalizePspCode } from './psp-code';

export type Order = FragmentOrderFragment;
/** The cart. Its coupons are missing in the shop's answers to changes. */
export type Cart = Order & { promotions?: { couponCode: string | null }[] };
export type OrderLine = Order['lines'][number];

const { SETTLED, DELIVRED, ADDING, ARRANGING, AUTHORIZED } = ORDER_STATES;
const REFUSED = ['Declined', 'Cancelled', 'Error'];

/** Maximum quantity of a line whose product doesn't name one. */
export const USUAL_MAXIMUM = 99;
const NO_LIMIT = -1;

export function answered<T>(answer: T | null | undefined): T {
  if (!answer) throw new Error('The shop has no answer');
  return answer;
}

/** Whether an order is paid. Its tickets may still be missing. Mobile money may leave it "Settled". */
export const isPaid = ({ state }: Pick<Order, 'state'>): boolean => ['Settled', SETTLED, DELIVRED].includes(state);

/** Whether a payment has ended without taking money. */
export const tookNothing = ({ state }: { state: string }): boolean => REFUSED.includes(state);

interface Payable {
  state: string;
  payments: { state: string }[];
}

/**
 * Whether an order waits for its bank or provider, which may have reserved the money already. Any change of the order would
 * cancel the payment.
 */
export const isBeingPaid = ({ state, payments }: Payable): boolean =>
  [ARRANGING, AUTHORIZED].includes(state) && !payments.every(tookNothing);

/** Milliseconds for which a shop may not list a payment that has begun. */
const UNLISTED_MS = 30_000;

/**
 * Whether somebody may just be paying an order, perhaps on another phone: shops may list a payment only once its provider has
 * answered.
 */
export const isPaymentBeginning = ({ state, payments, updatedAt }: Order): boolean =>
  state === ARRANGING && !payments.length && Math.abs(Date.now() - Date.parse(updatedAt)) < UNLISTED_MS;

/** Whether an order can be paid. Shops may leave it in the state "ArrangingPayment" after a refused payment. */
export const isPayable = (order: Payable): boolean =>
  [ADDING, ARRANGING, AUTHORIZED].includes(order.state) && !isBeingPaid(order);

/** Returns the payment methods that all lines accept. Providers of card payments count as one method, "CB". */
export function getAuthorizePaymentMethodIntersectionFor(order?: Pick<Order, 'lines'> | null): string[] {
  const codes = order?.lines.map(({ productVariant }) => productVariant.product.customFields?.paymentCards ?? []) ?? [];
  const isEverywhere = (code: string) => codes.every((accepted) => accepted.includes(code));
  return [...new Set(codes.flat())].filter(isEverywhere).map(normalizePspCode);
}

/** Whether a line's quantity is allowed. A maximum of 0 counts as none. */
export function isQuantityValid({ quantity, productVariant }: Pick<OrderLine, 'quantity' | 'productVariant'>): boolean {
  const maximum = productVariant.product.customFields?.maxQuantity || USUAL_MAXIMUM;
  return maximum === NO_LIMIT || (quantity > 0 && quantity <= maximum);
}

export const checkQuantityIsValid = (order: Pick<Order, 'lines'> | null): boolean => !!order?.lines.every(isQuantityValid);
