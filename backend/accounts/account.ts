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

/** A user's own record. What several users share stands in `State`. */
export interface Account {
  id: string;
  /** What a developer can try with this account, printed by `npm start`. Empty for accounts that only fill a community. */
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
  /** Ids of the messages that the user has read. */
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

/** Whether a password has at least 8 characters, with a small letter, a capital, a digit and a punctuation mark. */
export const isGoodPassword = (password: string) =>
  /^(?=.*[a-z])(?=.*[A-Z])(?=.*\d)(?=.*[@$!%*?&.,+#_\-:/])[A-Za-z\d@$!%*?&.,+#_\-:/]{8,}$/.test(password);
