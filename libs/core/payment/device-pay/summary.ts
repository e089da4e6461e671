import type { Order } from '@core/shop/order/order';

type Summarized = Pick<Order, 'totalWithTax' | 'shippingWithTax'> & {
  lines: { linePriceWithTax: number; productVariant: { name: string } }[];
  discounts: { description: string; amountWithTax: number }[];
};

/** Returns the rows of the phone's payment sheet, in major units. The sheet takes the last one for the total. */
export function summarize(order: Summarized, translate: (key: string) => string): { label: string; amount: number }[] {
  const { lines, shippingWithTax: fees, discounts, totalWithTax } = order;
  const items: [string, number][] = [
    ...lines.map((line): [string, number] => [line.productVariant.name, line.linePriceWithTax]),
    ...(fees ? [[translate('account.order.detail.totalWithShippingFees'), fees] as [string, number]] : []),
    ...discounts.map((discount): [string, number] => [discount.description, discount.amountWithTax]),
    [translate('payments.total'), totalWithTax],
  ];
  return items.map(([label, cents]) => ({ label, amount: cents / 100 }));
}
