import { daysAgo } from '../days-ago.ts';
import type { TransferEvent, TransferState } from '../schema.generated.ts';

export interface TransferRecord {
  id: string;
  createdAt: string;
  state: TransferState;
  /** Ids. */
  ticket: string;
  from: string;
  /** Null for an address without an account. */
  to: string | null;
  histories: TransferEvent[];
}

export const seedTransfers = (): TransferRecord[] => [
  {
    id: 'complete-to-subscribed',
    createdAt: daysAgo(2),
    state: 'OK',
    ticket: 'single-given',
    from: 'complete',
    to: 'subscribed',
    histories: [],
  },
  {
    id: 'on-its-way',
    createdAt: daysAgo(1),
    state: 'PENDING',
    ticket: 'hour-on-its-way',
    from: 'complete',
    to: null,
    histories: [],
  },
];
