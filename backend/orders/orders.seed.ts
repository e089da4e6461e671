import { daysAgo } from '../days-ago.ts';
import type { InvoiceRecord } from '../debts/debts.seed.ts';
import type { Order, OrderLine, ProductVariant } from '../schema.generated.ts';
import { FUNICULAR_TICKET, PAY_LATER_JOURNEY, SINGLE_TICKET } from '../shops/shops.seed.ts';

export type OrderRecord = Omit<Order, 'invoice'> & { owner: string; shop: string; invoice: InvoiceRecord | null };

/** Its amounts are the sums of its lines. */
export function anOrder(own: Pick<OrderRecord, 'id' | 'owner' | 'shop' | 'code' | 'lines'> & Partial<OrderRecord>): OrderRecord {
  const sum = (amount: (line: OrderLine) => number) => own.lines.reduce((total, line) => total + amount(line), 0);
  const createdAt = own.createdAt ?? daysAgo(0);
  return {
    active: false,
    state: 'PaymentSettled',
    createdAt,
    updatedAt: createdAt,
    orderPlacedAt: createdAt,
    currencyCode: 'EUR',
    total: sum(({ quantity, unitPrice }) => quantity * unitPrice),
    totalWithTax: sum(({ linePriceWithTax }) => linePriceWithTax),
    totalQuantity: sum(({ quantity }) => quantity),
    shipping: 0,
    shippingWithTax: 0,
    discounts: [],
    promotions: [],
    payments: [],
    invoice: null,
    billingAddress: null,
    shippingAddress: null,
    ...own,
  };
}

export const aLine = (id: string, variant: ProductVariant, own: Partial<OrderLine> = {}): OrderLine => ({
  id,
  createdAt: daysAgo(0),
  quantity: 1,
  unitPrice: variant.price,
  unitPriceWithTax: variant.priceWithTax,
  linePriceWithTax: variant.priceWithTax * (own.quantity ?? 1),
  productVariant: variant,
  customFields: null,
  ...own,
});

/** Three journeys of last month that the card did not pay. */
function unpaidJourneys(): OrderRecord {
  const [journey] = PAY_LATER_JOURNEY.variants;
  if (!journey) throw new Error('The journey has no variant');
  return anOrder({
    id: 'unpaid-order',
    owner: 'in-debt',
    shop: 'vendure:ydv2-ostrel',
    code: 'OSTREL-1042',
    state: 'ArrangingPayment',
    createdAt: daysAgo(30),
    lines: [34, 33, 31].map((days, index) =>
      aLine(`unpaid-${index + 1}`, journey, {
        createdAt: daysAgo(days),
        customFields: { additionalInfos: null, origin: null, destination: null, date: daysAgo(days) },
      }),
    ),
  });
}

/** Bought where each way has its price: a ticket to use, and one in use. */
const ticketsOfTheWay = (network: string): OrderRecord =>
  anOrder({
    id: `order-${network}`,
    owner: 'complete',
    shop: `vendure:ydv2-${network}`,
    code: `${network.toUpperCase()}-318`,
    createdAt: daysAgo(1),
    lines: [SINGLE_TICKET, FUNICULAR_TICKET].flatMap(({ variants }) =>
      variants.map((variant) => aLine(`${network}-${variant.id}`, variant, { createdAt: daysAgo(1) })),
    ),
  });

export const seedOrders = (): OrderRecord[] => [unpaidJourneys(), ticketsOfTheWay('sebral'), ticketsOfTheWay('conduent')];
