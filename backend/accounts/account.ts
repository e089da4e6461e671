import type { ConsentRecord } from '../consents/consents.resolvers.ts';
import type {
  CertificationAttribute,
  Document,
  Favorite,
  InfoTrafficSubscription,
  Profile,
  ServiceSubscription,
  States,
  Tag,
  UserActivity,
  UserAddress,
  UserAttributes,
  UserStates,
} from '../schema.generated.ts';
import type { State } from '../state.ts';

export type SubscriptionRecord = Omit<ServiceSubscription, 'service' | 'network'> & { service: string; network: string };
export type FollowedLineRecord = InfoTrafficSubscription & { network: string };
export type TagRecord = Omit<Tag, 'service'> & { service: string; network: string };

/** A user, and what concerns that person alone. */
export interface Account {
  id: string;
  /** What can be tried with it, as `npm start` tells; empty for somebody without a story of their own. */
  goodFor: string;
  email: string;
  password: string;
  emailVerified: boolean;
  firstName: string;
  lastName: string;
  attributes: UserAttributes;
  certified: CertificationAttribute[];
  states: States;
  userStates: UserStates[];
  profiles: Profile[];
  subscriptions: SubscriptionRecord[];
  tags: TagRecord[];
  addresses: UserAddress[];
  consents: ConsentRecord[];
  favorites: Favorite[];
  followedLines: FollowedLineRecord[];
  /** Ids. */
  readMessages: string[];
  documents: (Document & { network: string })[];
  activity: UserActivity | null;
  /** Name of the upload that is the profile picture. */
  picture: string | null;
  /** Codes sent and not yet used. */
  codes: Partial<Record<'email' | 'phone' | 'password', { code: string; to: string }>>;
}

export const findAccount = ({ accounts }: State, email: string): Account | undefined =>
  accounts.find((account) => account.email.toLowerCase() === email.trim().toLowerCase());

/** At least 8 letters, digits and marks, with one of each kind. */
export const isGoodPassword = (password: string) =>
  /^(?=.*[a-z])(?=.*[A-Z])(?=.*\d)(?=.*[@$!%*?&.,+#_\-:/])[A-Za-z\d@$!%*?&.,+#_\-:/]{8,}$/.test(password);
