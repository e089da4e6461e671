/*
 * Tests the guards for connection, user states and tutorials. The stubs in beforeEach are closures
 * over the module's variables and read them at each call, so a test can change the stored records,
 * the connectivity or the user after the injector is configured, and even between two visits.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router, type ActivatedRouteSnapshot, type RouterStateSnapshot } from '@angular/router';
import { NetworkUserState, ShopUserState } from '@core/api/schema.generated';
import { ConfigService } from '@core/foundation/config/config.service';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import type { UserState } from '@core/foundation/passenger/user-state';
import { aUser, provideUser } from '@core/foundation/passenger/user-state.fixture';
import { AccessUserStateGuard } from './access-user-state.guard';
import { ConnectionGuard } from './connection.guard';
import { TutoNotificationsGuard } from './tuto-notifications.guard';
import { TutoServiceGuard } from './tuto-service.guard';
import { TutoGuard } from './tuto.guard';

let stored: Record<string, unknown>;
let networkAvailable: boolean;
const openModalNoConnection = vi.fn();
const user = signal<UserState | null>(null);

beforeEach(() => {
  // Clears the calls of openModalNoConnection, which the connection cases compare as a whole list.
  vi.resetAllMocks();
  vi.spyOn(console, 'log').mockReturnValue();
  stored = {};
  TestBed.configureTestingModule({
    providers: [
      { provide: LocalDbService, useValue: { get: async (_: string, key: string) => stored[key] ?? null } },
      { provide: InternetService, useValue: { current: () => ({ networkAvailable }), openModalNoConnection } },
      provideUser(user),
    ],
  });
});

const appTerms = { CGU: true };

// The last column lists the expected calls of the window, each as its list of arguments:
// [['NO_TERMS']] is one call with one argument, and [] means that no window may open.
it.each([
  ['online', true, {}, true, []],
  ['offline on a first start', false, {}, false, [['NO_TERMS']]],
  ['offline as a visitor', false, { TERMS: { appTerms } }, false, [['NO_CONNECTED']]],
  ['offline as a user', false, { TERMS: { appTerms }, KEYCLOAK_TOKEN: { refresh_token: 'r' } }, true, []],
])('opens a page that needs a connection, or says why not: %s', async (_, isAvailable, records, isAllowed, windows) => {
  [networkAvailable, stored] = [isAvailable, records];
  expect(await TestBed.inject(ConnectionGuard).canActivate()).toBe(isAllowed);
  expect(openModalNoConnection.mock.calls).toEqual(windows);
});

const { BLOCKED, HEALTHY } = NetworkUserState;
// One bad state is enough: the blocked user has a healthy shop state, and the watched one a
// healthy network state.
it.each([
  ['a visitor', null, true],
  ['a user without states', aUser({ userStates: [] }), true],
  ['a healthy user', aUser(), true],
  ['a blocked user', aUser({ userStates: [{ userState: BLOCKED, shopState: ShopUserState.HEALTHY }] }), false],
  ['a watched user', aUser({ userStates: [{ userState: HEALTHY, shopState: ShopUserState.IN_SURVEILLANCE }] }), false],
])('opens a page only to passengers without debts or bans: %s, $2', (_, passenger, isAllowed) => {
  user.set(passenger);
  expect(TestBed.inject(AccessUserStateGuard).canActivateChild()).toBe(isAllowed);
});

describe('a tutorial', () => {
  // The names are also the storage keys, so one key picks the guard and marks its tutorial as
  // seen. The entries are functions because the guards can be injected only after beforeEach has
  // run.
  const enter = {
    TUTO_NOTIFICATIONS: () => {
      const state = { url: '/notifications' } as RouterStateSnapshot;
      return TestBed.inject(TutoNotificationsGuard).canActivate({} as ActivatedRouteSnapshot, state);
    },
    TUTO_MOBILITY: () => TestBed.inject(TutoServiceGuard).canActivate(),
    TUTO_SHOWN: () => TestBed.inject(TutoGuard).canActivate(),
  };

  it.each([
    ['TUTO_NOTIFICATIONS', '/tuto-notifications'],
    ['TUTO_MOBILITY', '/mobility/tuto'],
    ['TUTO_SHOWN', '/tuto'],
  ] as const)('opens before its page, at the first visit only: %s', async (key, target) => {
    // Two of the guards navigate themselves and the third returns a UrlTree. Router.navigate ends
    // in navigateByUrl as well, so this one spy catches both navigations and keeps them from
    // really happening.
    const navigate = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
    const redirect = await enter[key]();
    // A guard that navigates itself answers false, so the target is taken from the spy. String()
    // turns a UrlTree into its path.
    expect(String(redirect || navigate.mock.calls[0][0])).toBe(target);
    stored = { [key]: true };
    expect(await enter[key]()).toBe(true);
  });

  it('is skipped for mobility services if the edition has none', async () => {
    // Nothing is stored here, so the configuration alone must open the page.
    TestBed.inject(ConfigService).set({ 'mobility-tuto-enabled': false });
    expect(await enter.TUTO_MOBILITY()).toBe(true);
  });
});
