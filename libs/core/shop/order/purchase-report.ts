/*
 * Turns amounts from cents into texts with two decimals, and spreads `perItem` into each item,
 * where it can replace the name but not the quantity.
 */
import type { Order } from './order';

/**
 * 1250 becomes "12.50".
 */
const inEuros = (cents: number) => (cents / 100).toFixed(2);

/** Describes an order for the analytics. */
export const describeOrder = ({ currencyCode, totalWithTax, lines }: Order, perItem: object = {}) => ({
  currency: currencyCode,
  value: inEuros(totalWithTax),
  items: lines.map(({ id, productVariant, quantity, linePriceWithTax }) => ({
    item_id: id,
    item_name: productVariant.name,
    ...perItem,
    quantity,
    price: inEuros(linePriceWithTax),
  })),
});
