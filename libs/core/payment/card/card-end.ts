import type { PaymentCard } from '@core/foundation/passenger/user-state';

type Card = Pick<PaymentCard, 'expirationDate'> | undefined;

const endOf = (card: Card): Date | null => (card?.expirationDate ? new Date(card.expirationDate) : null);

/** A card is good until the end of its month. */
export function isOver(card: Card, now = new Date()): boolean {
  const end = endOf(card);
  return !!end && end < new Date(now.getFullYear(), now.getMonth());
}

/** Whether it is still good next month. */
export function isGoodNextMonth(card: Card, now = new Date()): boolean {
  const end = endOf(card);
  return !!end && end > new Date(now.getFullYear(), now.getMonth() + 1, 0);
}
