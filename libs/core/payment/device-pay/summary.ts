import type { Order } from '@core/shop/order/order';

type Summarized = Pick<Order, 'totalWithTax' | 'shippingWithTax'> & {
  lines: { linePriceWithTax: number; productVariant: { name: string } }[];
  discounts: { description: string; amountWithTax: number }[];
};

/** What the phone's sheet lists, in major units. It takes the last item for the total. */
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
