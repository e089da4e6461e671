/*
 * Builds the cards that accounts start with, covering the disabled, enabled and pending states;
 * the pending one has no serial yet.
 */
import { daysAgo } from '../days-ago.ts';
import type { Card, CardState } from '../schema.generated.ts';

export type CardRecord = Card & { owner: string; network: string };

/**
 * The id joins owner and age, as in `card-subscribed-210`, so two cards of one owner need
 * different ages.
 */
const aCard = (owner: string, serial: string | null, state: CardState, days: number): CardRecord => ({
  ...{ id: `card-${owner}-${days}`, owner, network: 'ydv2-aubrane', name: 'Carte de mobilité', serial, state },
  ...{ enabled: state !== 'DISABLED', createdAt: daysAgo(days), updatedAt: daysAgo(days) },
});

export const seedCards = (): CardRecord[] => [
  aCard('subscribed', '0311-0074-2098', 'DISABLED', 930),
  aCard('subscribed', '0427-1180-5563', 'ENABLED', 210),
  aCard('subscribed', '0427-2216-0041', 'ENABLED', 35),
  aCard('pending-card', null, 'PENDING', 2),
];
