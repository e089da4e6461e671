import { TestBed } from '@angular/core/testing';
import { Router, type UrlTree } from '@angular/router';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { AuthService } from '@core/identity/token/auth.service';
import { UserService } from '@core/identity/user/user.service';
import { CheckVersionGuard } from './check-version.guard';
import { MailVerifiedGuard } from './mail-verified.guard';
import { TermsGuard } from './terms.guard';

const VISITOR = { access_token: 'a' };
const USER = { access_token: 'a', refresh_token: 'r' };
const offline = () => Promise.reject(new Error('Failed to fetch'));

const auth = { getToken: vi.fn(), hasSession: vi.fn(), checkIfUserHaveEmailVerified: vi.fn(), decodeToken: vi.fn() };
const users = { getUser: vi.fn(), checkAgreementsAndDebts: vi.fn() };

function setUp(stored: Record<string, unknown> = {}) {
  vi.resetAllMocks();
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
  TestBed.configureTestingModule({
    providers: [
      { provide: LocalDbService, useValue: { get: async (_: string, key: string) => stored[key] ?? null } },
      { provide: AuthService, useValue: auth },
      { provide: UserService, useValue: users },
    ],
  });
}

const accepted = { appTerms: { CGU: true, RGPD: true } };
const refused = { appTerms: { CGU: true, RGPD: false } };

it.each([
  ['a visitor who accepted all', accepted, VISITOR, true],
  ['a visitor who refused one', refused, VISITOR, '/chatbot'],
  ['a visitor on the first start', undefined, VISITOR, '/chatbot'],
  ['a visitor of an interrupted first start', {}, VISITOR, '/chatbot'],
  ['a signed-in user, whatever is stored', refused, USER, true],
])('terms: %s', async (_, TERMS, KEYCLOAK_TOKEN, expected) => {
  for (const getToken of [async () => KEYCLOAK_TOKEN, offline]) {
    TestBed.resetTestingModule();
    setUp({ TERMS });
    auth.getToken.mockImplementation(getToken);
    auth.hasSession.mockResolvedValue('refresh_token' in KEYCLOAK_TOKEN);
    const answer = await TestBed.inject(TermsGuard).canActivate();
    expect(answer === true || TestBed.inject(Router).serializeUrl(answer as UrlTree)).toBe(expected);
  }
});

describe('e-mail', () => {
  const enter = (token: () => Promise<unknown>, isVerified = true) => {
    setUp();
    auth.getToken.mockImplementation(token);
    auth.hasSession.mockResolvedValue(true);
    auth.checkIfUserHaveEmailVerified.mockResolvedValue(isVerified);
    auth.decodeToken.mockReturnValue({ sub: '1' });
    return TestBed.inject(MailVerifiedGuard);
  };

  it.each([
    ['a visitor enters', async () => VISITOR, true, true, 0],
    ['without a connection everybody enters', offline, true, true, 0],
    ['an unverified user stays out', async () => USER, false, false, 0],
    ['a verified user enters with a fresh record', async () => USER, true, true, 1],
  ])('%s', async (_, token, isVerified, isAllowed, loads) => {
    expect(await enter(token, isVerified).canActivate()).toBe(isAllowed);
    expect(users.getUser).toHaveBeenCalledTimes(loads);
    expect(users.checkAgreementsAndDebts).toHaveBeenCalledTimes(loads);
  });

  it('asks for nothing over the page of a mandatory update', async () => {
    const guard = enter(async () => USER);
    TestBed.inject(CheckVersionGuard).isAllowed = Promise.resolve(false);
    await guard.canActivate();
    expect(users.checkAgreementsAndDebts).not.toHaveBeenCalled();
  });

  it('lets everybody in after three seconds when the identity server never answers', async () => {
    vi.useFakeTimers();
    const never = () => new Promise<never>(() => undefined);
    const entries = Promise.all([enter(never).canActivate(), TestBed.inject(TermsGuard).canActivate()]);
    await vi.advanceTimersByTimeAsync(3000);
    expect(await entries).toEqual([true, true]);
    vi.useRealTimers();
  });

  it('lets a user in whose record cannot be loaded', async () => {
    const guard = enter(async () => USER);
    users.getUser.mockImplementation(offline);
    expect(await guard.canActivate()).toBe(true);
  });

  it('lets a user in whose token is spoilt: no page would show at all', async () => {
    const guard = enter(async () => USER, false);
    auth.decodeToken.mockImplementation(() => {
      throw new Error('Invalid token');
    });
    expect(await guard.canActivate()).toBe(true);
  });

  it('waits three seconds for the record, and asks for new terms once', async () => {
    vi.useFakeTimers();
    const guard = enter(async () => USER);
    users.getUser.mockImplementation(() => new Promise((resolve) => setTimeout(resolve, 5000)));
    const entries = Promise.all([guard.canActivate(), guard.canActivate()]);
    await vi.advanceTimersByTimeAsync(3000);
    expect(await entries).toEqual([true, true]);
    await vi.advanceTimersByTimeAsync(2000);
    expect(users.checkAgreementsAndDebts).toHaveBeenCalledTimes(1);
    vi.useRealTimers();
  });
});
