import { daysAgo } from '../days-ago.ts';
import type { Promotion } from '../schema.generated.ts';

/** Takes an amount or a share off the lines, the service fee aside. */
export type PromotionRecord = Promotion & {
  description: string;
  /** Minor units. */
  amount?: number;
  percent?: number;
  /** Only off this product, from so many on. Without a coupon it comes by itself. */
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
