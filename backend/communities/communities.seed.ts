import { daysAgo } from '../days-ago.ts';
import type { Community, CommunityRole } from '../schema.generated.ts';

export type CommunityRecord = Pick<Community, 'id' | 'name' | 'createdAt' | 'updatedAt'> & {
  network: string;
  /** Its members. An entry has an id of its own. */
  roles: { id: string; user: string; role: CommunityRole }[];
};

export const seedCommunities = (): CommunityRecord[] => [
  {
    id: 'tanneurs',
    name: 'Les Tanneurs',
    network: 'ydv2-ostrel',
    createdAt: daysAgo(120),
    updatedAt: daysAgo(120),
    roles: [
      { id: 'tanneurs-1', user: 'complete', role: 'ADMIN' },
      { id: 'tanneurs-2', user: 'subscribed', role: 'MEMBER' },
    ],
  },
];
