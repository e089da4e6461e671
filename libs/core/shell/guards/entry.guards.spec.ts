/*
 * Runs the guards for terms, newcomers and e-mail addresses with stubbed storage, identity server
 * and user record, while the token store, the router and the routing helper come from the injector
 * as they are. Each test calls setUp, enters by the same URL, and may then look at the way on that
 * the routing helper remembered. The mocks belong to the module and are shared by the tests, so
 * setUp has to reset them before it gives them new answers.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router, type ActivatedRouteSnapshot, type RouterStateSnapshot, type UrlTree } from '@angular/router';
import type { KeycloakToken } from '@core/foundation/passenger/keycloak-token';
import { formatToken } from '@core/foundation/passenger/token-dates';
import { ModalService } from '@core/foundation/modals/modal.service';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { RoutingHelperService } from '@core/identity/login-requirement/routing-helper.service';
import { aToken } from '@core/identity/token/identity-server.fixture';
import { AuthService } from '@core/identity/token/auth.service';
import { UserService } from '@core/identity/user/user.service';
import { CheckVersionGuard } from './check-version.guard';
import { MailVerifiedGuard } from './mail-verified.guard';
import { NewcomerGuard } from './newcomer.guard';
import { TermsGuard } from './terms.guard';

/**
 * The start of 1970, which also lies in the past for the fake clock, since that starts at the real
 * time.
 */
const PAST = new Date(0).toISOString();
const VISITOR = aToken('visitor');
const USER = aToken('complete');
/**
 * Both dates have to be over: TermsGuard looks at expirationRefreshDate and would otherwise let
 * the user in without waiting.
 */
const OVER = { ...USER, expirationDate: PAST, expirationRefreshDate: PAST };
const UNCONFIRMED = aToken('complete', {}, { email_verified: false });
/**
 * Never settles, so that nothing but a time limit can end the wait for it.
 */
const never = () => new Promise<never>(() => undefined);
/**
 * A function, not a ready promise: one rejected while the module loads would be reported as an
 * unhandled rejection.
 */
const offline = () => Promise.reject(new Error('Failed to fetch'));

const getToken = vi.fn();
const checkIfUserHaveEmailVerified = vi.fn();
/**
 * With current at null, MailVerifiedGuard picks getReady to load the record, so getUser needs no
 * mock.
 */
const users = { current: signal(null), getReady: vi.fn(), checkAgreementsAndDebts: vi.fn() };

/** Fills the phone's storage. The identity server is asked only where a test says what it answers. */
async function setUp(stored: { TERMS?: unknown; KEYCLOAK_TOKEN?: KeycloakToken }): Promise<void> {
  // Has to come first, because it wipes the mocks' implementations as well as their calls.
  vi.resetAllMocks();
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
  getToken.mockImplementation(never);
  const auth = {
    getToken,
    checkIfUserHaveEmailVerified,
    // Ignores the expiry dates: a stored session that is over still counts as one as long as it
    // has a refresh token.
    hasSession: async () => !!stored.KEYCLOAK_TOKEN?.refresh_token,
    // Any object will do, since the guard only checks that decoding gives something and doesn't
    // throw.
    decodeToken: () => ({ sub: 'complete' }),
  };
  TestBed.configureTestingModule({
    providers: [
      provideRouter([{ path: '', children: [] }]),
      { provide: LocalDbService, useValue: { get: async (_: string, key: keyof typeof stored) => stored[key] ?? null } },
      { provide: AuthService, useValue: auth },
      { provide: UserService, useValue: users satisfies Partial<UserService> },
      { provide: ModalService, useValue: {} },
    ],
  });
  // The guards read the latest token and its owner synchronously, so the store must have read the
  // storage before one is entered.
  await TestBed.inject(TokenStoreService).read();
}
// Runs after a failed test too. Fake time left on would stop the bare setTimeout further down from
// ever firing.
afterEach(() => vi.useRealTimers());

/** Enters the app by a link to the timetables. */
const enter = <Answer>(guard: { canActivate: (route: ActivatedRouteSnapshot, state: RouterStateSnapshot) => Answer }) =>
  guard.canActivate({} as ActivatedRouteSnapshot, { url: '/schedules/Line' } as RouterStateSnapshot);
/**
 * Gives "/home" if no guard has postponed a URL.
 */
const takeWayOn = () => TestBed.inject(RoutingHelperService).takeNavigationRoute();

const accepted = { appTerms: { CGU: true, RGPD: true } };
const refused = { appTerms: { CGU: true, RGPD: false } };

// The columns are the stored terms, the stored token and whether the terms count as settled. An
// interrupted first start has a record without appTerms, which must be treated like no record.
it.each([
  ['a visitor who accepted all', accepted, VISITOR, true],
  ['a visitor who refused one', refused, VISITOR, false],
  ['a visitor on the first start', undefined, undefined, false],
  ['a visitor of an interrupted first start', {}, VISITOR, false],
  ['a signed-in user, whatever is stored', refused, USER, true],
])('opens the terms only for visitors who haven’t accepted them all: %s', async (_, TERMS, KEYCLOAK_TOKEN, isWelcome) => {
  await setUp({ TERMS, KEYCLOAK_TOKEN });
  // Turns a redirect into its path, so that both kinds of answer can be compared with toBe.
  const follow = (answer: true | UrlTree) => answer === true || TestBed.inject(Router).serializeUrl(answer);
  expect(follow(await enter(TestBed.inject(TermsGuard)))).toBe(isWelcome || '/chatbot');
  expect(takeWayOn()).toBe(isWelcome ? '/home' : '/schedules/Line');
  // The onboarding would reset accepted terms, so it opens only for people without any.
  expect(follow(await TestBed.inject(NewcomerGuard).canActivate())).toBe(isWelcome ? '/home' : true);
});

// No terms are stored and getToken never answers, so the passenger can get in only through
// hasSession, which is asked once the time limit has passed.
it('waits up to three seconds for the end of an expired session before the first page', async () => {
  vi.useFakeTimers();
  await setUp({ KEYCLOAK_TOKEN: OVER });
  const answered = vi.fn();
  const entry = enter(TestBed.inject(TermsGuard)).then(answered);
  // At 2900 ms the limit of 3000 is still running; the next 100 ms reach it exactly. The async
  // variant also lets pending promises run between the timers.
  await vi.advanceTimersByTimeAsync(2900);
  expect(answered).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(100);
  await entry;
  expect(answered).toHaveBeenCalledWith(true);
});

describe('the check of the e-mail address', () => {
  it('opens the page at once for a confirmed passenger, and then loads their record once', async () => {
    await setUp({ KEYCLOAK_TOKEN: USER });
    const guard = TestBed.inject(MailVerifiedGuard);
    // Two navigations at once must share one load, which the single call of getReady proves below.
    expect(await Promise.all([enter(guard), enter(guard)])).toEqual([true, true]);
    expect(users.getReady).not.toHaveBeenCalled();
    // The load waits for the next page, so without this navigation getReady would never be called.
    await TestBed.inject(Router).navigateByUrl('/');
    await vi.waitFor(() => expect(users.checkAgreementsAndDebts).toHaveBeenCalledOnce());
    expect(users.getReady).toHaveBeenCalledOnce();
  });

  // The columns are the token, the answer of getToken, the result of the address check, and
  // whether the page opens. The visitor's getToken may hang: without a refresh token the guard
  // returns before it asks.
  it.each([
    ['lets a visitor in', VISITOR, never, undefined, true],
    ['keeps a passenger with an unconfirmed address out', UNCONFIRMED, async () => formatToken(UNCONFIRMED), false, false],
    ['lets a passenger in who has confirmed it on another device', UNCONFIRMED, async () => formatToken(USER), true, true],
    ['lets an unconfirmed passenger in without a connection', UNCONFIRMED, offline, undefined, true],
  ])('%s', async (_, KEYCLOAK_TOKEN, answer, isVerified, isAllowed) => {
    await setUp({ KEYCLOAK_TOKEN });
    getToken.mockImplementation(answer);
    checkIfUserHaveEmailVerified.mockResolvedValue(isVerified);
    expect(await enter(TestBed.inject(MailVerifiedGuard))).toBe(isAllowed);
    expect(takeWayOn()).toBe(isAllowed ? '/home' : '/schedules/Line');
  });

  it('opens no terms or debts over the page of a mandatory update', async () => {
    await setUp({ KEYCLOAK_TOKEN: USER });
    // Replaces the answer on the same instance that MailVerifiedGuard injects. The guard reads it
    // after loading the record, so getReady is still expected.
    TestBed.inject(CheckVersionGuard).isAllowed = Promise.resolve(false);
    await enter(TestBed.inject(MailVerifiedGuard));
    await TestBed.inject(Router).navigateByUrl('/');
    await vi.waitFor(() => expect(users.getReady).toHaveBeenCalledOnce());
    // Gives the awaits that follow getReady one full turn of the event loop. Checked earlier, the
    // expectation below would pass even if the call were still to come.
    await new Promise((resolve) => setTimeout(resolve));
    expect(users.checkAgreementsAndDebts).not.toHaveBeenCalled();
  });

  it('lets an unconfirmed passenger in after three seconds without an answer from the identity server', async () => {
    vi.useFakeTimers();
    await setUp({ KEYCLOAK_TOKEN: UNCONFIRMED });
    const entry = enter(TestBed.inject(MailVerifiedGuard));
    await vi.advanceTimersByTimeAsync(3000);
    expect(await entry).toBe(true);
  });
});
