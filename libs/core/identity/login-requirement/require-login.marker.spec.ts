import { Injector } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { AppModule } from '@core/app-module';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { aToken } from '@core/identity/token/identity-server.fixture';
import { AuthService } from '@core/identity/token/auth.service';
import { formatToken } from '@core/foundation/passenger/token-dates';
import { UserService } from '@core/identity/user/user.service';
import { requireLogin } from './require-login.marker';

class Cart {
  private readonly lines: string[] = [];

  @requireLogin
  async add(...names: string[]): Promise<string[] | undefined> {
    this.lines.push(...names);
    return this.lines;
  }
}

it.each([
  ['is signed in', { isConnected: true }, { windows: 0, runs: true }],
  ['signs in on the way', { closesWith: true, isConnectedAfter: true }, { windows: 1, runs: true }],
  ['closes the window', { closesWith: false }, { windows: 1, runs: false }],
  ['swipes it away', {}, { windows: 1, runs: false }],
  ['registers, and has an address to confirm', { closesWith: true }, { windows: 1, runs: false }],
  ['is offline', { isOffline: true }, { windows: 0, runs: false }],
  ['has a session whose record could not be had before', { stored: 'complete', isRestored: true }, { windows: 0, runs: true }],
])('for a passenger who %s', async (_, passenger, expected) => {
  const { isConnected, closesWith, isConnectedAfter, stored, isRestored, isOffline } = {
    isConnected: false,
    closesWith: undefined,
    isConnectedAfter: false,
    stored: 'visitor',
    isRestored: false,
    isOffline: false,
    ...passenger,
  };
  let isSignedIn = isConnected;
  const openCredentials = vi.fn(async () => {
    isSignedIn = isConnectedAfter;
    return closesWith;
  });
  const auth = {
    openCredentials,
    getToken: async () => formatToken(aToken(stored)),
    decodeToken: () => ({ email_verified: true }),
  };
  const users = { isConnected: () => isSignedIn, getUser: async () => (isSignedIn = isRestored) };
  TestBed.configureTestingModule({
    providers: [
      { provide: AuthService, useValue: auth },
      { provide: UserService, useValue: users },
      { provide: InternetService, useValue: { checkNetworkState: () => !isOffline } },
    ],
  });
  AppModule.injector = TestBed.inject(Injector);

  expect(await new Cart().add('day ticket', 'single')).toEqual(expected.runs ? ['day ticket', 'single'] : undefined);
  expect(openCredentials).toHaveBeenCalledTimes(expected.windows);
  const toast = await firstValueFrom(TestBed.inject(ToasterService).getState());
  // What stands in the way goes before what it leads to.
  const reason = isOffline ? 'other.needConnection' : 'other.needAuthentication';
  expect(toast?.content).toBe(expected.runs ? undefined : reason);
});
