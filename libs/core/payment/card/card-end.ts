import type { PaymentCard } from '@core/foundation/passenger/user-state';

type Card = Pick<PaymentCard, 'expirationDate'> | undefined;

/**
 * Reads year and month from the text. As a `Date`, the first of a month could fall into the month before: that depends on the
 * phone's time zone.
 */
export function readCardEnd(card: Card): { year: number; month: number } | null {
  const [, year, month] = /^(\d{4})-(\d\d)/.exec(card?.expirationDate ?? '') ?? [];
  return year ? { year: Number(year), month: Number(month) } : null;
}

/** Months until the card's last one; negative once it has expired. */
function monthsLeft(card: Card, now: Date): number | null {
  const end = readCardEnd(card);
  return end && (end.year - now.getFullYear()) * 12 + end.month - 1 - now.getMonth();
}

/** Whether the card has expired. It is valid until the end of its last month. */
export const isOver = (card: Card, now = new Date()): boolean => (monthsLeft(card, now) ?? 0) < 0;

/** Whether the card is still valid next month. */
export const isGoodNextMonth = (card: Card, now = new Date()): boolean => (monthsLeft(card, now) ?? 0) > 0;
