/*
 * Computes a cart's sums from its lines, the shop's promotions and the coupons entered. The amount
 * to pay starts at the price of the goods and shrinks with each promotion, so a later percentage
 * is taken from what is left. The fee depends on the goods alone.
 */
import type { Discount, Order, OrderLine, Promotion } from '../schema.generated.ts';
import { withoutTax } from '../shops/product.ts';
import type { PromotionRecord } from '../shops/promotions.seed.ts';
import type { ShopRecord } from '../shops/shops.seed.ts';

type Sums = Pick<Order, 'total' | 'totalWithTax' | 'totalQuantity' | 'shipping' | 'shippingWithTax' | 'discounts' | 'promotions'>;

const add = (numbers: number[]) => numbers.reduce((sum, number) => sum + number, 0);
const priceOf = (lines: OrderLine[]) => add(lines.map(({ linePriceWithTax }) => linePriceWithTax));

/**
 * A promotion is over at the very moment of `endsAt`; without one it has no end.
 */
export const isRunning = ({ enabled, endsAt }: Promotion, now = Date.now()) => enabled && (!endsAt || Date.parse(endsAt) > now);

/** Amount that a promotion takes off some lines. */
function reductionOf({ product, amount, percent = 0 }: PromotionRecord, lines: OrderLine[], toPay: number): number {
  const meant = product ? lines.filter(({ productVariant }) => productVariant.productId === product.id) : lines;
  // Quantities are added over all lines of the product, so lines of 4 and 1 reach a threshold of
  // 5.
  if (product && add(meant.map(({ quantity }) => quantity)) < product.from) return 0;
  const share = Math.round(((product ? priceOf(meant) : toPay) * percent) / 100);
  // A fixed amount wins over the percentage, and neither exceeds what is left: 200 off 170 takes
  // 170.
  return Math.min(toPay, amount ?? share);
}

/** Adds up a cart. Promotions apply in the shop's order. The service fee is added last, without a reduction. */
export function sumUp(shop: ShopRecord, lines: OrderLine[], applied: Promotion[] = []): Sums {
  const coupons = applied.map(({ couponCode }) => couponCode);
  const goods = priceOf(lines);
  let toPay = goods;
  const discounts: Discount[] = [];
  const promotions = shop.promotions.filter((promotion) => {
    const { id, couponCode, description } = promotion;
    if (!isRunning(promotion) || (couponCode && !coupons.includes(couponCode))) return false;
    const reduction = reductionOf(promotion, lines, toPay);
    toPay -= reduction;
    if (reduction)
      discounts.push({ adjustmentSource: id, description, amount: -withoutTax(reduction), amountWithTax: -reduction });
    // A coupon stays listed even if it took nothing off; other promotions must have reduced
    // something.
    return !!couponCode || reduction > 0;
  });
  const { amount, waivedFrom } = shop.serviceFee;
  const hasFee = lines.some(({ productVariant }) =>
    shop.sells.some(({ id, hasFee }) => hasFee && id === productVariant.productId),
  );
  // The waiver looks at the goods before reductions, so a coupon can't bring the fee back.
  const shippingWithTax = hasFee && goods < waivedFrom ? amount : 0;
  const totalWithTax = toPay + shippingWithTax;
  return {
    discounts,
    promotions,
    totalWithTax,
    total: withoutTax(totalWithTax),
    shippingWithTax,
    shipping: withoutTax(shippingWithTax),
    totalQuantity: add(lines.map(({ quantity }) => quantity)),
  };
}
