/*
 * Runs a method decorated with `requireLogin` through the ways a sign-in can end, and checks
 * whether its body ran, how often the sign-in window opened and which toast is left. The services
 * around it are stubs shaped by each row's flags, while SignInFirstService and ToasterService do
 * their real work. The `owner` signal links them: `ask()` reads it before and after the window
 * opens.
 */
import { Injector, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { AppModule } from '@core/app-module';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { AuthService } from '@core/identity/token/auth.service';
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
  ['is signed in, with or without a record', { isSignedIn: true }, { windows: 0, runs: true }],
  ['signs in on the way', { closesWith: true, signsIn: true }, { windows: 1, runs: true }],
  ['closes the sign-in sheet', { closesWith: false }, { windows: 1, runs: false }],
  ['swipes the sign-in sheet away', {}, { windows: 1, runs: false }],
  ['registers, and has an address to confirm', { closesWith: true }, { windows: 1, runs: false }],
  ['is offline', { isOffline: true }, { windows: 0, runs: false }],
])('runs an action only after a sign-in: for a passenger who %s', async (_, passenger, expected) => {
  const { isSignedIn = false, closesWith, signsIn, isOffline }: Partial<Record<string, boolean>> = passenger;
  const owner = signal(isSignedIn ? 'complete' : undefined);
  // `ask()` ignores what the window returns and looks at `owner` again. So the registration row
  // closes with true, but leaves `owner` undefined and the action doesn't run.
  const openCredentials = vi.fn(async () => {
    if (signsIn) owner.set('complete');
    return closesWith;
  });
  TestBed.configureTestingModule({
    providers: [
      { provide: AuthService, useValue: { openCredentials } },
      { provide: TokenStoreService, useValue: { owner } },
      {
        provide: UserService,
        useValue: { getReady: async () => expect.fail('The record got lost') } satisfies Partial<UserService>,
      },
      { provide: InternetService, useValue: { checkNetworkState: () => !isOffline } },
    ],
  });
  // In the signed-in row `getReady` rejects twice and `restore()` logs the second error. The
  // action has to run all the same.
  vi.spyOn(console, 'error').mockReturnValue();
  // The decorator reads this injector at each call, so it must be set before `add` runs.
  AppModule.injector = TestBed.inject(Injector);

  expect(await new Cart().add('day ticket', 'single')).toEqual(expected.runs ? ['day ticket', 'single'] : undefined);
  expect(openCredentials).toHaveBeenCalledTimes(expected.windows);
  const toast = await firstValueFrom(TestBed.inject(ToasterService).getState());
  // Without a connection nobody can sign in, so that is told first.
  const reason = isOffline ? 'other.needConnection' : 'other.needAuthentication';
  // Offline, `ask()` and then the decorator each request a toast, and the first must remain.
  expect(toast?.content).toBe(expected.runs ? undefined : reason);
});
