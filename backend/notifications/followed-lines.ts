import type { FollowedLineRecord } from '../accounts/account.ts';

/** A subscription to the messages about a line. */
export const followedLine = (name: string): FollowedLineRecord => ({
  id: `followed-${name.toLowerCase().replace(/\W+/g, '-')}`,
  type: 'INFO_TRAFFIC',
  ptObject: 'LINE',
  network: 'ydv2-ostrel',
  value: name,
  createdAt: '2025-11-03T07:40:00+01:00',
  updatedAt: '2025-11-03T07:40:00+01:00',
});
