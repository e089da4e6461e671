import { daysAgo } from '../days-ago.ts';
import type { Promotion } from '../schema.generated.ts';

/** A reduction by an amount or a percentage. It doesn't apply to the service fee. */
export type PromotionRecord = Promotion & {
  description: string;
  /** In cents. */
  amount?: number;
  percent?: number;
  /** Limits the reduction to a product, from a quantity on. A promotion without a coupon applies by itself. */
  product?: { id: string; from: number };
};

const aPromotion = (own: Pick<PromotionRecord, 'id' | 'description'> & Partial<PromotionRecord>): PromotionRecord => ({
  enabled: true,
  couponCode: null,
  createdAt: daysAgo(120),
  endsAt: null,
  ...own,
});

export const ostrelPromotions = (): PromotionRecord[] => [
  aPromotion({ id: 'five-tickets', description: 'Dès 5 tickets, 10 %', percent: 10, product: { id: 'hour', from: 5 } }),
  aPromotion({ id: 'welcome', couponCode: 'BIENVENUE', description: 'Bienvenue, 2 €', amount: 200 }),
  aPromotion({ id: 'autumn', couponCode: 'RENTREE', description: 'Rentrée, 10 %', percent: 10, endsAt: daysAgo(-60) }),
  aPromotion({ id: 'summer', couponCode: 'ETE', description: 'Été, 20 %', percent: 20, endsAt: daysAgo(3) }),
];
