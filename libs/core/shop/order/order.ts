import type { FragmentOrderFragment } from '@core/api/fragments.generated';
import { ORDER_STATES } from '@core/foundation/patterns/shared-enums';
import { normalizePspCode } from './psp-code';

export type Order = FragmentOrderFragment;
/** The order that the shop answers to a question for the cart also tells its coupons, the answer to a change doesn't. */
export type Cart = Order & { promotions?: { couponCode: string | null }[] };
export type OrderLine = Order['lines'][number];

const { SETTLED, DELIVRED, ARRANGING, AUTHORIZED } = ORDER_STATES;

/** The largest quantity of one line, where its product doesn't say. */
export const USUAL_MAXIMUM = 99;
const NO_LIMIT = -1;

export function answered<T>(answer: T | null | undefined): T {
  if (!answer) throw new Error('The shop has no answer');
  return answer;
}

/** Paid, whether or not its tickets are there yet. */
export const isPaid = ({ state }: Pick<Order, 'state'>): boolean => [SETTLED, DELIVRED].includes(state);

/** Its bank or provider hasn't answered yet, or has only set the money aside. Any change would take that payment back. */
export const isBeingPaid = ({ state }: Pick<Order, 'state'>): boolean => [ARRANGING, AUTHORIZED].includes(state);

/** The methods that pay every line: what accepts a card provider takes bank cards. */
export function getAuthorizePaymentMethodIntersectionFor(order?: Pick<Order, 'lines'> | null): string[] {
  const codes = order?.lines.map(({ productVariant }) => productVariant.product.customFields?.paymentCards ?? []) ?? [];
  const isEverywhere = (code: string) => codes.every((accepted) => accepted.includes(code));
  return [...new Set(codes.flat())].filter(isEverywhere).map(normalizePspCode);
}

/** 0 says as little as no maximum at all. */
export function isQuantityValid({ quantity, productVariant }: Pick<OrderLine, 'quantity' | 'productVariant'>): boolean {
  const maximum = productVariant.product.customFields?.maxQuantity || USUAL_MAXIMUM;
  return maximum === NO_LIMIT || (quantity > 0 && quantity <= maximum);
}

export const checkQuantityIsValid = (order: Pick<Order, 'lines'> | null): boolean => !!order?.lines.every(isQuantityValid);
