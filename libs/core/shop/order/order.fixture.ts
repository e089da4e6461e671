/*
 * Builds carts and cart lines for tests, complete enough that a test names just the fields it
 * cares about. `anOrder` adds up the lines that `aLine` makes.
 */
import type { Order, OrderLine } from './order';

type Product = OrderLine['productVariant']['product'];

interface LineSeed extends Partial<Omit<OrderLine, 'productVariant'>> {
  /** Id of the product, and of its variant. */
  id: string;
  /**
   * Merged into the custom fields one by one, whereas a `product` inside `variant` replaces the
   * whole product.
   */
  product?: Partial<Product['customFields']>;
  variant?: Partial<OrderLine['productVariant']>;
}

/** A line of the cart with single tickets, which cost 1.70 € each. */
export function aLine({ id, product, variant, quantity = 1, ...own }: LineSeed): OrderLine {
  // Two tickets cost 340. The given fields come after the defaults, so a price of its own wins
  // over the computed one, but the id keeps its prefix: 'day' gives `line-day`.
  return {
    id: `line-${id}`,
    createdAt: '2026-03-12T08:00:00Z',
    quantity,
    linePriceWithTax: quantity * 170,
    customFields: null,
    ...own,
    productVariant: {
      id,
      name: id,
      translations: [],
      assets: [],
      currencyCode: 'EUR',
      customFields: { publicationDateFrom: null, publicationDateUntil: null },
      product: {
        id,
        assets: [],
        customFields: {
          additionalInfos: null,
          paymentTypes: ['pre-payment'],
          paymentCards: ['stripe'],
          autoActivation: false,
          profiles: [],
          ageFrom: null,
          ageUntil: null,
          service: 'ydv2-ostrel:plume',
          type: 'ticket',
          maxQuantity: -1,
          ...product,
        },
      },
      ...variant,
    },
  };
}

/** An open cart. Its total is the sum of its lines. */
export function anOrder(lines: OrderLine[] = [aLine({ id: 'hour' })], own: Partial<Order> = {}): Order {
  // Lines of 340 and 170 give 510. A `total` in `own` replaces this sum.
  const total = lines.reduce((sum, { linePriceWithTax }) => sum + linePriceWithTax, 0);
  return {
    id: 'order',
    code: 'B7QK2M9T',
    active: true,
    state: 'AddingItems',
    createdAt: '2026-03-12T08:00:00Z',
    updatedAt: '2026-03-12T08:00:00Z',
    currencyCode: 'EUR',
    total,
    totalWithTax: total,
    totalQuantity: lines.length,
    shipping: 0,
    shippingWithTax: 0,
    discounts: [],
    payments: [],
    lines,
    ...own,
  };
}
