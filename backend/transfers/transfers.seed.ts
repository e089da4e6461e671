import { daysAgo } from '../days-ago.ts';
import type { TransferEvent, TransferState } from '../schema.generated.ts';

export interface TransferRecord {
  id: string;
  createdAt: string;
  state: TransferState;
  /** Ids of the ticket and the sender. */
  ticket: string;
  from: string;
  /** Id of the receiver, or null for an e-mail address without an account. */
  to: string | null;
  histories: TransferEvent[];
}

/** An event that names the receiver while that address has no account. */
const sentTo = (title: string): TransferEvent => ({
  ...{ id: `sent-to-${title}`, type: 'SENT', title, content: null, headline: null, description: null },
});

const FRIENDS = ['subscribed', 'young', 'watched'];
const EACH_DAYS = 7.1;

/** Transfers of fourteen months. Every third ticket was received, and some transfers failed. */
const former = Array.from({ length: 58 }, (_, index): TransferRecord => {
  const friend = FRIENDS[Math.floor(index / 3) % FRIENDS.length];
  const [from, to] = index % 3 === 1 ? [friend, 'complete'] : ['complete', friend];
  return {
    ...{ id: `transfer-${index + 1}`, createdAt: daysAgo(5 + index * EACH_DAYS), ticket: `given-${index + 1}`, from, to },
    ...{ state: index % 11 === 5 ? 'ERROR' : 'OK', histories: [] },
  };
});

export const seedTransfers = (): TransferRecord[] => [
  ...former,
  {
    ...{ id: 'on-its-way', createdAt: daysAgo(3), state: 'PENDING', ticket: 'hour-on-its-way', from: 'complete', to: null },
    histories: [sentTo('lou.marchand@example.org')],
  },
  {
    ...{ id: 'complete-to-subscribed', createdAt: daysAgo(2), state: 'OK', ticket: 'single-given' },
    ...{ from: 'complete', to: 'subscribed', histories: [] },
  },
];
