import type { PaymentCard } from '@core/foundation/passenger/user-state';

type Card = Pick<PaymentCard, 'expirationDate'> | undefined;

/** Year and month as they are written, wherever the phone is: its own clock would turn the first of a month into the month before. */
export function readCardEnd(card: Card): { year: number; month: number } | null {
  const [, year, month] = /^(\d{4})-(\d\d)/.exec(card?.expirationDate ?? '') ?? [];
  return year ? { year: Number(year), month: Number(month) } : null;
}

/** Months since this one; less than 0 once it has ended. */
function monthsLeft(card: Card, now: Date): number | null {
  const end = readCardEnd(card);
  return end && (end.year - now.getFullYear()) * 12 + end.month - 1 - now.getMonth();
}

/** A card is good until the end of its month. */
export const isOver = (card: Card, now = new Date()): boolean => (monthsLeft(card, now) ?? 0) < 0;

/** Whether it is still good next month. */
export const isGoodNextMonth = (card: Card, now = new Date()): boolean => (monthsLeft(card, now) ?? 0) > 0;
