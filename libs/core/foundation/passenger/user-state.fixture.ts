/*
 * Builds a passenger's record for tests and provides the token store and the record service around
 * one signal, so that who is signed in and what their record holds change together.
 */
import { computed, isSignal, signal, type Provider, type Signal } from '@angular/core';
import {
  AccountStateEnum,
  ActivityStateEnum,
  ClosedStateEnum,
  Gender,
  NetworkUserState,
  ShopUserState,
  UserStateEnum,
} from '@core/api/schema.generated';
import { TokenStoreService } from './token-store.service';
import { UserRecordService } from './user-record.service';
import type { UserState } from './user-state';

/**
 * `own` replaces whole top-level members: passing `attributes` drops all the default ones, not
 * just those that differ.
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

/** Provides a signed-in passenger with their record, or with null a visitor. A signal lets a test change who is signed in. */
export function provideUser(user: UserState | null | Signal<UserState | null> = aUser()): Provider[] {
  const current = isSignal(user) ? user : signal(user);
  const owner = computed(() => current()?.id);
  const followSession = () => {
    const id = owner();
    // Compares ids, not a count of changes as the real store does: signing out and in again with
    // the same id counts as the same session.
    return () => id === owner();
  };
  const followWriter = () => (owner() ? followSession() : () => true);
  // The factory runs while Angular injects, which `UserRecordService` needs for its own `inject`
  // call. Only `current` follows the signal; the `user` subject stays null until a test fills it.
  return [
    { provide: TokenStoreService, useValue: { owner, followSession, followWriter } satisfies Partial<TokenStoreService> },
    { provide: UserRecordService, useFactory: () => Object.assign(new UserRecordService(), { current }) },
  ];
}
