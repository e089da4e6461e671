/*
 * Builds order and line records and derives their amounts. The cart, direct purchases and the seed
 * use the same two builders, so totals follow from the lines and coupons rather than from what a
 * caller passes.
 */
import type { InvoiceRecord } from '../debts/debts.seed.ts';
import { daysAgo } from '../days-ago.ts';
import type { Order, OrderLine, ProductVariant } from '../schema.generated.ts';
import type { ShopRecord } from '../shops/shops.seed.ts';
import { sumUp } from './sums.ts';

export type OrderRecord = Omit<Order, 'invoice'> & {
  owner: string;
  shop: string;
  invoice: InvoiceRecord | null;
  /** Whether the order was bought without the cart. Its tickets are then in use at once. */
  isDirect: boolean;
};

/** Makes an order, with amounts computed from its lines and coupons. */
export function anOrder(
  shop: ShopRecord,
  own: Pick<OrderRecord, 'id' | 'owner' | 'code' | 'lines'> & Partial<OrderRecord>,
): OrderRecord {
  const createdAt = own.createdAt ?? daysAgo(0);
  // Defaults come first, then the caller's values, then the sums. A cart passed in again with
  // changed lines therefore loses its former totals.
  return {
    shop: shop.id,
    active: false,
    state: 'PaymentSettled',
    updatedAt: createdAt,
    orderPlacedAt: createdAt,
    currencyCode: 'EUR',
    payments: [],
    invoice: null,
    isDirect: false,
    billingAddress: null,
    shippingAddress: null,
    ...own,
    createdAt,
    ...sumUp(shop, own.lines, own.promotions),
  };
}

export const aLine = (id: string, variant: ProductVariant, own: Partial<OrderLine> = {}): OrderLine => {
  // The line price is computed last, from the merged values: 3 units at 150 give 450, even if
  // "own" carries an older line price.
  const line = { quantity: 1, unitPrice: variant.price, unitPriceWithTax: variant.priceWithTax, ...own };
  return {
    id,
    createdAt: daysAgo(0),
    productVariant: variant,
    customFields: null,
    ...line,
    linePriceWithTax: line.unitPriceWithTax * line.quantity,
  };
};

const PAID = ['PaymentSettled', 'Delivered'];
export const isPaid = ({ state }: Pick<OrderRecord, 'state'>) => PAID.includes(state);
