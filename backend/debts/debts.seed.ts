import type { Account } from '../accounts/account.ts';
import type { OrderLine } from '../schema.generated.ts';
import { PAY_LATER_JOURNEY } from '../shops/shops.seed.ts';

const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000).toISOString();

/** Three journeys of last month that the card did not pay. */
export function unpaidJourneys(): Account['debtInvoices'][number] {
  const [journey] = PAY_LATER_JOURNEY.variants;
  if (!journey) throw new Error('The journey has no variant');
  const lines: OrderLine[] = [34, 33, 31].map((days, index) => ({
    id: `unpaid-${index + 1}`,
    createdAt: daysAgo(days),
    quantity: 1,
    unitPrice: journey.price,
    unitPriceWithTax: journey.priceWithTax,
    linePriceWithTax: journey.priceWithTax,
    productVariant: journey,
    customFields: { additionalInfos: null, origin: null, destination: null, date: daysAgo(days) },
  }));
  const total = lines.reduce((sum, line) => sum + line.linePriceWithTax, 0);
  return {
    id: 'unpaid-journeys',
    shop: 'vendure:ydv2-ostrel',
    pdf: null,
    debtOrder: {
      id: 'unpaid-order',
      code: 'OSTREL-1042',
      active: false,
      state: 'ArrangingPayment',
      createdAt: daysAgo(30),
      updatedAt: daysAgo(30),
      orderPlacedAt: daysAgo(30),
      currencyCode: 'EUR',
      total: lines.length * journey.price,
      totalWithTax: total,
      shipping: 0,
      shippingWithTax: 0,
      totalQuantity: lines.length,
      discounts: [],
      promotions: [],
      payments: [],
      lines,
      invoice: null,
      billingAddress: null,
      shippingAddress: null,
    },
  };
}
