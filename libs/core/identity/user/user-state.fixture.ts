/*
 * Builds a complete, healthy passenger for tests, in which a test overrides just the fields it is
 * about.
 */
import {
  AccountStateEnum,
  ActivityStateEnum,
  ClosedStateEnum,
  Gender,
  NetworkUserState,
  ShopUserState,
  UserStateEnum,
} from '@core/api/schema.generated';
import type { UserState } from './user-state';

/**
 * `own` is spread last and replaces whole top-level fields: `aUser({ states })` drops all four
 * default states instead of merging with them. Nested objects are built anew for each call, so
 * tests don't share them.
 */
export const aUser = (own: Partial<UserState> = {}): UserState => ({
  id: 'complete',
  firstName: 'Camille',
  lastName: 'Morvan',
  email: 'complete@example.org',
  attributes: {
    phone: '+33612345678',
    birthdate: '1988-07-14',
    gender: Gender.FEMALE,
    locale: 'fr',
    quenvoAccount: true,
    pictureStatus: null,
  },
  states: {
    accountState: AccountStateEnum.VALIDATED,
    activityState: ActivityStateEnum.ACTIVE,
    closedState: ClosedStateEnum.OPEN,
    userState: UserStateEnum.HEALTHY,
  },
  userStates: [{ shopState: ShopUserState.HEALTHY, userState: NetworkUserState.HEALTHY }],
  profiles: [],
  serviceSubscriptions: [],
  consents: [],
  addresses: [],
  ...own,
});
