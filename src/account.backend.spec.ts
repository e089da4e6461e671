/*
 * Checks the account services against a backend that runs as a process of its own for the whole
 * file. The backend prints its address, password and settings as JSON. From these, the hook before
 * each test builds the app's providers anew and signs in the passenger “complete”, after resetting
 * the backend. The tests then steer the backend through its control addresses, which delay or lose
 * an answer or set how long new tokens live, and they count requests in its log.
 */
import { spawn, type ChildProcess } from 'node:child_process';
import { ApplicationInitStatus } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import type { Settings } from '@core/foundation/environment/settings';
import { NetworkService } from '@core/foundation/network/network.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { MobService } from '@core/identity/second-provider/mob.service';
import { AuthService } from '@core/identity/token/auth.service';
import { UserService } from '@core/identity/user/user.service';
import { provideTranslateService } from '@ngx-translate/core';
import { createEdition } from '../editions/full/edition';
import { createAppConfig } from './app.config';

/** Starts the backend. The app's services run against it without screens, and nothing is faked. */
const START = `
  import { PASSWORD } from './backend/accounts/accounts.seed.ts';
  import { startBackend } from './backend/server.ts';
  import { localSettings } from './backend/local-settings.ts';
  const { url } = await startBackend();
  console.log(JSON.stringify({ url, password: PASSWORD, settings: localSettings(url, 'full') }));
`;

let backend: ChildProcess;
let url: string;
let password: string;
let settings: Settings;
let users: UserService;
let auth: AuthService;

beforeAll(async () => {
  backend = spawn(process.execPath, ['--input-type=module', '--eval', START], { stdio: ['ignore', 'pipe', 'inherit'] });
  // The first output settles the promise and later output is ignored, so the JSON has to be the
  // first thing the process prints. The process's errors show up in the test's own output, since
  // its third stream is inherited.
  const started = new Promise<string>((resolve) => backend.stdout?.on('data', (line) => resolve(String(line))));
  ({ url, password, settings } = JSON.parse(await started));
});
afterAll(() => backend.kill());

const control = (name: string, body: object) => fetch(`${url}/control/${name}`, { method: 'POST', body: JSON.stringify(body) });
const signIn = async (name: string) => {
  expect(await auth.login(`${name}@example.org`, password)).toBe(true);
  await users.getUser();
};

beforeEach(async () => {
  await control('reset', {});
  const config = createAppConfig(settings, createEdition(settings), [{ path: 'home', children: [] }]);
  TestBed.configureTestingModule({ providers: [...config.providers, provideTranslateService()] });
  // Injecting the first service starts the app's initialisers, but TestBed doesn't wait for those
  // that take time. Without this line, the network would be set while they may still be running.
  await TestBed.inject(ApplicationInitStatus).donePromise;
  await TestBed.inject(NetworkService).initNetwork('ydv2-ostrel');
  users = TestBed.inject(UserService);
  auth = TestBed.inject(AuthService);
  await signIn('complete');
});

describe('a change of passenger on the same phone', () => {
  const TOKEN = '/auth/realms/quenvo/protocol/openid-connect/token';
  const logged = async (name: string) => {
    const log = (await (await fetch(`${url}/control/log`)).json()) as { name: string }[];
    return log.filter((entry) => entry.name === name).length;
  };
  const changeHands = async () => {
    await auth.logout();
    await signIn('watched');
  };

  // Waiting until the log counts one more getMe makes sure that the 1500 ms delay hits the former
  // passenger's request and not the next one's. The record is checked twice, since the late answer
  // could still overwrite it after the change.
  it('loads the next passenger’s own record while the former one’s request is still pending', async () => {
    const asked = await logged('getMe');
    await control('next', { name: 'getMe', delayMs: 1500 });
    const late = users.getUser();
    await vi.waitFor(async () => expect(await logged('getMe')).toBe(asked + 1));
    await changeHands();
    expect(users.current()?.id).toBe('watched');
    await late;
    expect(users.current()?.id).toBe('watched');
  });

  it('drops a consent that was waiting for the former passenger’s token', async () => {
    await control('tokens', { access: -1 });
    // Signs in again to get a token with the life of -1, which has expired from the start. The
    // consent must therefore fetch another one first, and the change of passenger falls into the
    // 1000 ms for which that request is held.
    await signIn('complete');
    await control('next', { name: TOKEN, delayMs: 1000 });
    const consent = users.createConsent('ydv2-ostrel:CGU', true);
    await changeHands();
    await expect(consent).rejects.toThrow();
    expect(await logged('CreateConsent')).toBe(0);
  });
});

it('renews a token that the gateway calls expired although it hasn’t expired by the phone’s clock', async () => {
  const storage = TestBed.inject(LocalDbService);
  await control('tokens', { access: -60 });
  await auth.login('complete@example.org', password);
  await control('tokens', { access: 300 });
  const token = await storage.get<object>('default', 'KEYCLOAK_TOKEN');
  // The token was issued with a life of -60, so the backend takes it as expired, while the stored
  // date now claims another hour (3,600,000 ms). The life of 300 set before lets the renewed token
  // pass.
  await storage.set('default', 'KEYCLOAK_TOKEN', { ...token, expirationDate: new Date(Date.now() + 3_600_000).toISOString() });
  expect(await users.getStates()).toMatchObject({ id: 'complete' });
});

it('saves changed personal data, and sends nothing if nothing has changed', async () => {
  const form = { firstName: { value: 'Cam' }, lastName: { value: 'Morvan' }, phone: { value: '+33699999999' } };
  expect(await users.update(form)).toBe('update');
  expect(users.current()).toMatchObject({ firstName: 'Cam', attributes: { phone: '+33699999999' } });
  expect(users.current()?.certificationAttributes).toMatchObject({ phone: false, email: true });
  expect(await users.update(form)).toBe('no_update');
});

// Both cases must end alike, although a lost answer doesn't tell the app whether the account still
// exists. Afterwards the token belongs to a service account, and the old password no longer signs
// in.
it.each([
  ['deleted account', {}],
  ['deleted account when the answer got lost', { isLost: true }],
])('signs the passenger out for good from a %s', async (_, next) => {
  await control('next', { name: 'anonymizeUserMutation', ...next });
  expect(await users.delete()).toBeUndefined();
  expect(users.isConnected()).toBe(false);
  expect(auth.decodeToken(await auth.getToken()).sub).toMatch(/^service-account/);
  expect(await auth.login('complete@example.org', password)).toBe(false);
});

it('signs in to the second identity provider, renews its token, and signs out with the app', async () => {
  const mob = TestBed.inject(MobService);
  const storage = TestBed.inject(LocalDbService);
  const stored = () => storage.get<{ access_token: string }>('default', 'MOB_TOKEN');
  // Plays the part of the browser: it posts the sign-in form and stops at the redirect, whose
  // address carries the code that getToken exchanges for a token.
  const signInThere = async () => {
    const { url_keycloak, url_website } = settings.shared.mobConfig ?? expect.fail();
    const form = `${url_keycloak}/auth/realms/mcm/protocol/openid-connect/auth?redirect_uri=${url_website}mon-profil/`;
    const body = new URLSearchParams({ username: 'complete@example.org', password });
    const answer = await fetch(form, { method: 'POST', body, redirect: 'manual' });
    return mob.getToken(new URL(answer.headers.get('location') ?? '').searchParams.get('code') ?? '');
  };
  await expect(mob.getMobToken()).rejects.toThrow();
  expect(await mob.getToken('not a code')).toBeUndefined();
  expect(await stored()).toBeNull();

  // The first token is issued expired and the next one with a life of 300, so getMobToken has to
  // renew once and can then return the stored token.
  await control('tokens', { access: -1 });
  const first = await signInThere();
  await control('tokens', { access: 300 });
  const renewed = await mob.getMobToken(true);
  expect(renewed.refresh_token).toBeTruthy();
  expect(renewed.access_token).not.toBe(first?.access_token);
  expect(await mob.getMobToken()).toBe(renewed.access_token);

  await mob.logout();
  expect(await stored()).toBeNull();
  // The sign-out above emptied the store, so it takes another sign-in to show that the app's own
  // sign-out clears it too.
  await signInThere();
  await auth.logout();
  expect(await stored()).toBeNull();
});
