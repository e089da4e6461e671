import { daysAgo } from '../days-ago.ts';
import type { Card } from '../schema.generated.ts';

export type CardRecord = Card & { owner: string; network: string };

export const seedCards = (): CardRecord[] => [
  {
    id: 'card-of-subscribed',
    owner: 'subscribed',
    network: 'ydv2-aubrane',
    name: 'Carte de mobilité',
    serial: '0427-1180-5563',
    state: 'ENABLED',
    enabled: true,
    createdAt: daysAgo(210),
    updatedAt: daysAgo(210),
  },
];
