import { daysAgo } from '../days-ago.ts';
import type { Community, CommunityRole } from '../schema.generated.ts';

export interface RoleRecord {
  /** Id of the membership, not of the user. */
  id: string;
  user: string;
  role: CommunityRole;
}

export type CommunityRecord = Pick<Community, 'id' | 'name' | 'createdAt' | 'updatedAt'> & {
  network: string;
  roles: RoleRecord[];
};

/** Account ids that fill a large community. */
export const NEIGHBOURS = Array.from({ length: 98 }, (_, index) => `neighbour-${index + 1}`);

type Seed = [id: string, name: string, roles: [user: string, role: CommunityRole][]];

/** Id, name and members. The account `complete` has a different role in each, `subscribed` is a plain member. */
const SEEDS: Seed[] = [
  ['tanneurs', 'Les Tanneurs', [['complete', 'ADMIN'], ['subscribed', 'MEMBER'], ['young', 'MEMBER']]],
  ['colleagues', 'Bureau <b>R&D</b>', [['watched', 'ADMIN'], ['complete', 'CO_ADMIN'], ['young', 'CO_ADMIN'], ['subscribed', 'MEMBER']]],
  ['district', 'Faubourg de l’Est', [['watched', 'ADMIN'], ['complete', 'MEMBER'], ['subscribed', 'MEMBER'], ...NEIGHBOURS.map((user): [string, CommunityRole] => [user, 'MEMBER'])]],
]; // prettier-ignore

export const seedCommunities = (): CommunityRecord[] =>
  ['ydv2-ostrel', 'ydv2-aubrane'].flatMap((network) =>
    SEEDS.map(([name, title, roles], index) => {
      const [id, createdAt] = [network === 'ydv2-ostrel' ? name : `${name}-of-aubrane`, daysAgo(120 + 90 * index)];
      return {
        ...{ id, name: title, network, createdAt, updatedAt: createdAt },
        roles: roles.map(([user, role], place) => ({ id: `${id}-${place + 1}`, user, role })),
      };
    }),
  );
