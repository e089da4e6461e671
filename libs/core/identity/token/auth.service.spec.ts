/*
 * Tests how tokens are obtained, renewed and dropped, with the real AuthService and local database
 * in front of a fake identity server. The tests put a token straight into storage, call the
 * service, and then compare the server's list of requests, the owner of the resulting token and
 * the number of sign-outs. The server can hold an answer back until the test releases it, which
 * makes overlapping sign-ins, refreshes and sign-outs run in a chosen order. The passengers are
 * told apart by the sub of their token: visitor, complete or watched.
 */
import { TestBed } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideTranslateService } from '@ngx-translate/core';
import { DateTime } from 'luxon';
import { aToken, FakeIdentityServer } from './identity-server.fixture';
import { EnvService } from '@core/foundation/environment/env.service';
import type { EnvConfig } from '@core/foundation/environment/env-config';
import { ModalService } from '@core/foundation/modals/modal.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import type { KeycloakToken } from '@core/foundation/passenger/keycloak-token';
import { formatToken } from '@core/foundation/passenger/token-dates';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { AuthService } from './auth.service';

/**
 * One minute on either side of the start of the tests is enough to make a token clearly expired or
 * clearly valid.
 */
const past = DateTime.now().minus({ minutes: 1 }).toISO();
const future = DateTime.now().plus({ minutes: 1 }).toISO();
const visitor = (dates = {}) => aToken('visitor', { expirationDate: future, ...dates });
/**
 * A user's token has a second date for its refresh token. Dates given by a test come last and
 * replace the defaults, and an explicit undefined removes one.
 */
const user = (dates = {}) => aToken('complete', { expirationDate: future, expirationRefreshDate: future, ...dates });

let server: FakeIdentityServer;
let auth: AuthService;
/**
 * Counts the runs of the sign-out actions, which shows whether the app's data would have been
 * cleared.
 */
let signedOut: number;
/**
 * Looked up at each use, because every test has its own injector.
 */
const store = () => TestBed.inject(LocalDbService);
const stored = () => store().get<KeycloakToken>('default', 'KEYCLOAK_TOKEN');
/**
 * Writes past AuthService, so the service has to notice the change in storage by itself. Null
 * stands for no token.
 */
const keep = (token: KeycloakToken | null) => store().set('default', 'KEYCLOAK_TOKEN', token);

beforeEach(async () => {
  server = new FakeIdentityServer();
  // The fetch has to be replaced before the service starts, or its first request would go to the
  // network.
  vi.stubGlobal('fetch', server.fetch);
  TestBed.configureTestingModule({ providers: [provideIonicAngular(), provideTranslateService()] });
  const keycloakConfig = { clientId: 'app', url: 'https://auth.test', credentials: { secret: 'secret' } };
  // The configuration and the database must be ready before initKeycloak is called below.
  TestBed.inject(EnvService).setEnv({ keycloakConfig } as EnvConfig);
  await store().initializeDbLocal('default');
  auth = TestBed.inject(AuthService);
  await auth.initKeycloak();
  signedOut = 0;
  // Registered after the start, so the count covers what happens in the test itself.
  auth.addLogoutAction(() => signedOut++);
});
afterEach(() => vi.unstubAllGlobals());

describe('the token of a request', () => {
  // Each row gives the stored token, the requests expected in their order, and the owner of the
  // result. A valid token causes no request. An expired one is renewed if its refresh token is
  // still usable, and otherwise the session is ended and a visitor's token is fetched.
  it.each<[string, KeycloakToken | null, string[], string]>([
    ['is a visitor’s new one if nothing is stored', null, ['client_credentials'], 'visitor'],
    ['is the stored one of a visitor while it is valid', visitor(), [], 'visitor'],
    ['is a visitor’s new one after the stored one expired', visitor({ expirationDate: past }), ['client_credentials'], 'visitor'],
    ['is the stored one of a user while it is valid', user(), [], 'complete'],
    ['is renewed after a user’s one has expired', user({ expirationDate: past }), ['refresh_token'], 'complete'],
    [
      'is renewed by a refresh token that never expires',
      user({ expirationDate: past, expirationRefreshDate: undefined }),
      ['refresh_token'],
      'complete',
    ],
    [
      'is a visitor’s one after the refresh token has expired too',
      user({ expirationDate: past, expirationRefreshDate: past }),
      ['logout', 'client_credentials'],
      'visitor',
    ],
  ])('%s', async (_, token, requests, owner) => {
    await keep(token);
    const { access_token } = await auth.getToken();
    expect(access_token).toMatch(/^Bearer /);
    // The token is decoded with its Bearer prefix, so decodeToken has to cope with it.
    expect(auth.decodeToken({ access_token }).sub).toBe(owner);
    expect(server.requests).toEqual(requests);
    // The sign-out actions run exactly when the session was ended at the server, and not for a
    // visitor whose token expired.
    expect(signedOut).toBe(requests.includes('logout') ? 1 : 0);
  });

  it('is empty while the identity server is down, and the passenger stays signed in', async () => {
    const session = user({ expirationDate: past });
    await keep(session);
    // An outage says nothing about the session, so it must not sign the passenger out. Callers get
    // an empty token, and the stored session can be renewed later.
    server.answer('refresh_token', 503);
    expect(await auth.getToken()).toEqual({ access_token: '' });
    expect(await stored()).toEqual(session);
  });

  it('is a visitor’s one after the server has ended the session', async () => {
    await keep(user({ expirationDate: past }));
    server.answer('refresh_token', 400, { error: 'invalid_grant' });
    // Even the sign-out is refused, as the server no longer knows the session. That still counts
    // as signed out, or the passenger would be stuck with a dead session.
    server.answer('logout', 400, { error: 'invalid_grant' });
    expect(auth.decodeToken(await auth.getToken()).sub).toBe('visitor');
    expect(signedOut).toBe(1);
  });

  it('is renewed after the gateway has refused it, even if it hasn’t expired by the phone’s clock', async () => {
    const early = user();
    await keep(early);
    // The token is valid for another minute by its date, so only this call can cause the refresh.
    await auth.expireToken(formatToken(early).access_token);
    expect(auth.decodeToken(await auth.getToken()).sub).toBe('complete');
    // Without a comparison with the current token, this call would expire the renewed one, and a
    // second refresh would appear in the list below.
    await auth.expireToken(formatToken(early).access_token); // a late refusal of the former token has no effect
    await auth.getToken();
    expect(server.requests).toEqual(['refresh_token']);
  });

  it('keeps the refresh token when the answer to a refresh brings none', async () => {
    const session = user({ expirationDate: past });
    await keep(session);
    // The answer has an access token but no refresh token. Storing it as it is would lose the
    // refresh token and end the session at the next expiry.
    server.answer('refresh_token', 200, { access_token: aToken('complete').access_token, token_type: 'Bearer', expires_in: 60 });
    await auth.getToken();
    const { refresh_token, expirationRefreshDate } = session;
    expect(await stored()).toMatchObject({ refresh_token, expirationRefreshDate });
  });

  it('is renewed only once for several requests at the same time', async () => {
    await keep(user({ expirationDate: past }));
    // The three calls start before any answer arrives and have to share one refresh. The set of
    // their tokens therefore has a size of one.
    const tokens = await Promise.all([auth.getToken(), auth.getToken(), auth.getToken()]);
    expect(server.requests).toEqual(['refresh_token']);
    expect(new Set(tokens.map(({ access_token }) => access_token)).size).toBe(1);
  });
});

describe('sign-ins and sign-outs that overlap', () => {
  it.each([
    ['answers', 200],
    ['fails', 503],
  ])('keep the sign-in when a visitor’s token request %s after it', async (_, status) => {
    // From here on the visitor's answer waits until answerVisitor is called, so the sign-in
    // overtakes it.
    const answerVisitor = server.hold('client_credentials');
    server.answer('client_credentials', status, aToken('visitor'));
    const early = auth.getToken();
    expect(await auth.login('complete@example.org', 'password')).toBe(true);
    answerVisitor();
    // The early call began as a visitor's, yet it must deliver the token of the passenger who has
    // signed in meanwhile, whether its own request succeeded or failed.
    expect(auth.decodeToken(await early).sub).toBe('complete');
    // A visitor's token has no refresh token, so its presence shows that the late answer didn't
    // overwrite the session.
    expect((await stored())?.refresh_token).toBeTruthy();
  });

  it('keep the last of several sign-ins, whichever is answered first', async () => {
    const answerFirst = server.hold('password');
    const first = auth.login('complete@example.org', 'password');
    // Makes sure that the first sign-in has reached the server and is held, before the hold for
    // the second one is set.
    await vi.waitFor(() => expect(server.requests).toEqual(['password']));
    // Held and released at once, so the second sign-in is answered while the first still waits.
    server.hold('password')();
    expect(await auth.login('watched@example.org', 'password')).toBe(true);
    answerFirst();
    // Null means that the attempt was overtaken. False would wrongly tell the passenger that the
    // password was refused.
    expect(await first).toBeNull();
    expect(auth.decodeToken(await auth.getToken()).sub).toBe('watched');
  });

  it('ignore a late sign-in from a closed sheet once the next sheet has opened', async () => {
    // The mocked sheet closes straight away without a result, like one that the passenger
    // dismisses.
    vi.spyOn(TestBed.inject(ModalService), 'ask').mockResolvedValue(undefined);
    await auth.openCredentials();
    const answer = server.hold('password');
    const late = auth.login('complete@example.org', 'password');
    await vi.waitFor(() => expect(server.requests).toEqual(['password']));
    // Opening the next sheet is what makes the pending sign-in obsolete; its answer arrives only
    // afterwards.
    await auth.openCredentials();
    answer();
    expect(await late).toBeNull();
    expect(auth.decodeToken(await auth.getToken()).sub).not.toBe('complete');
  });

  it('keep the passenger signed out when a renewed token arrives after the sign-out', async () => {
    await keep(user({ expirationDate: past }));
    const answerRefresh = server.hold('refresh_token');
    const late = auth.getToken();
    // The refresh must be under way before the sign-out starts, otherwise the two wouldn't
    // overlap.
    await vi.waitFor(() => expect(server.requests).toEqual(['refresh_token']));
    await auth.logout();
    answerRefresh();
    // The pending call isn't given the renewed token of the former passenger, but a visitor's.
    expect(auth.decodeToken(await late).sub).toBe('visitor');
    // Checks the storage too: a renewed token written there would sign the passenger in again at
    // the next read.
    expect((await stored())?.refresh_token).toBeUndefined();
  });

  it('keep the next passenger signed in while the former sign-out is still ending', async () => {
    await keep(user());
    let end!: () => void;
    // This action stays pending until the test calls end, which keeps the sign-out open during the
    // next sign-in.
    auth.addLogoutAction(() => new Promise<void>((resolve) => (end = resolve)));
    const leaving = auth.logout();
    await vi.waitFor(() => expect(end).toBeDefined());
    await auth.login('watched@example.org', 'password');
    end();
    await leaving;
    // The end of the former sign-out must not remove or replace the tokens of the new passenger.
    expect((await stored())?.refresh_token).toBeTruthy();
  });

  it('use the tokens that another browser tab has renewed', async () => {
    await keep(user({ expirationDate: past }));
    // The refusal is held back, which leaves time to store new tokens as another tab would.
    const refuse = server.hold('refresh_token');
    server.answer('refresh_token', 400, { error: 'invalid_grant' });
    const late = auth.getToken();
    await vi.waitFor(() => expect(server.requests).toEqual(['refresh_token']));
    const renewed = user();
    await keep(renewed);
    refuse();
    // After a refusal the storage has to be read again. The token found there is newer than the
    // refused one, so it is used and the session goes on.
    expect(await late).toMatchObject({ access_token: `Bearer ${renewed.access_token}` });
    expect(signedOut).toBe(0);
  });

  it('run the sign-out actions once, with a visitor’s token', async () => {
    await keep(user());
    const owners: string[] = [];
    // The action asks for a token during the sign-out. The session must already be gone from
    // storage by then, and getToken must not wait for the end of the sign-out, or the two could
    // wait for each other.
    auth.addLogoutAction(async () => owners.push(auth.decodeToken(await auth.getToken()).sub));
    await Promise.all([auth.logout(), auth.logout()]);
    // A single entry for two simultaneous calls shows that they share one sign-out.
    expect(owners).toEqual(['visitor']);
  });

  it('tell sessions before and after a sign-in apart', async () => {
    // Remembers the session of the moment and returns a function that tells whether it is still
    // the same.
    const followSession = () => TestBed.inject(TokenStoreService).followSession();
    const isStillVisitor = followSession();
    await auth.login('complete@example.org', 'password');
    const isStillSignedIn = followSession();
    // A refresh changes the tokens but not the session, so the second follower stays true while
    // the first is false since the sign-in.
    await auth.refreshToken('refresh');
    expect([isStillVisitor(), isStillSignedIn()]).toEqual([false, true]);
    await auth.logout();
    expect([isStillVisitor(), isStillSignedIn()]).toEqual([false, false]);
  });
});

describe('signing out', () => {
  it('happens first when another passenger signs in during a session', async () => {
    await keep(aToken('watched'));
    // The session of the first passenger is read before the other one signs in.
    await auth.getToken();
    await auth.login('complete@example.org', 'password');
    expect(signedOut).toBe(1);
    // The same passenger signs in again. That is no change of passenger, so the count stays at
    // one.
    await auth.login('complete@example.org', 'password');
    expect(signedOut).toBe(1);
    expect((await stored())?.refresh_token).toBeTruthy();
  });

  it('clears the app’s data even if the session had been lost before', async () => {
    // A visitor's token in storage stands for a session that was lost earlier. The actions have to
    // run all the same, since the passenger's data may still be there.
    await keep(visitor());
    await auth.logout();
    expect(signedOut).toBe(1);
  });

  it.each([
    ['the server no longer knows the session', 400, true],
    ['the server is out of order', 503, false],
  ])('succeeds only if the session has ended: when %s (%i): %s', async (_, status, isDone) => {
    await keep(user());
    server.answer('logout', status);
    // A successful sign-out resolves with the visitor's token. If it fails, the catch reads the
    // stored token instead, so one check on the owner covers both rows: visitor after 400,
    // complete after 503.
    const { sub } = auth.decodeToken((await auth.logout().catch(stored)) as KeycloakToken);
    expect(sub).toBe(isDone ? 'visitor' : 'complete');
    expect(signedOut).toBe(isDone ? 1 : 0);
  });
});

it('closes all sheets at a sign-out, except the sign-in sheet', async () => {
  const closed: string[] = [];
  for (const id of ['credentials', 'debts']) {
    // Plain elements with a dismiss of their own are enough, as it records the id of each sheet
    // that is asked to close.
    document.body.append(Object.assign(document.createElement('ion-modal'), { id, dismiss: async () => closed.push(id) }));
  }
  await keep(user());
  await auth.logout();
  // The sheets may close after logout has resolved, hence the wait. The sign-in sheet comes first
  // in the page and must still be missing from the list.
  await vi.waitFor(() => expect(closed).toEqual(['debts']));
});

// False is reserved for a wrong password, and null covers the other failures. The status isn't
// enough to tell them apart: two rows have 401, and only the error in the body differs.
it.each([
  ['refuses the password', 401, { error: 'invalid_grant' }, false],
  ['is out of order', 503, {}, null],
  ['refuses the app itself', 401, { error: 'unauthorized_client' }, null],
])('distinguishes a wrong password from other failures of a sign-in: the server %s', async (_, status, body, isSignedIn) => {
  server.answer('password', status, body);
  expect(await auth.login('complete@example.org', 'password')).toBe(isSignedIn);
});

it('opens one sign-in window for a double tap', async () => {
  const ask = vi.spyOn(TestBed.inject(ModalService), 'ask').mockResolvedValue(true);
  // The second call comes while the first window is open. It has to join that window and get the
  // same answer.
  expect(await Promise.all([auth.openCredentials(), auth.openCredentials()])).toEqual([true, true]);
  expect(ask).toHaveBeenCalledOnce();
});

it('sends the device’s id with a sign-in, and the password only in the request’s body', async () => {
  await auth.login('complete@example.org', 'my password');
  // The header carries the device's id, here web_ followed by digits, and not a token.
  expect(server.headers['Authorization']).toMatch(/^web_\d+$/);
  // The whole address is compared, so a password in its query would make the test fail.
  expect(server.urls).toEqual(['https://auth.test/auth/realms/quenvo/protocol/openid-connect/token']);
  // The body is form-encoded: the at sign becomes %40 and the space a plus. It is compared as one
  // string, so the order of the fields counts too.
  expect(server.forms[0]).toBe(
    'username=complete%40example.org&password=my+password&client_id=app&client_secret=secret&grant_type=password',
  );
});
