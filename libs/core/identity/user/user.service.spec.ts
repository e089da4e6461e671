/*
 * Tests `UserService` together with the real record, loader and sign-in code, while the gateway,
 * the identity server and the uploads are replaced by fakes. Before each test the fakes get their
 * default answers, a network is set and a passenger signs in; tests that need a record then load
 * it with `getUser`. Many cases hold an answer back with `later`, change something meanwhile, such
 * as signing out, and then release it to see what becomes of the late data.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideTranslateService } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import { GATEWAY } from '@core/api/client/gateway.token';
import { AgreementsFetchService } from '@core/api/agreements/agreements-fetch.service';
import { CardsFetchService } from '@core/api/cards/cards-fetch.service';
import { DebtsFetchService } from '@core/api/debts/debts-fetch.service';
import { DocumentsFetchService } from '@core/api/documents/documents-fetch.service';
import { DocumentType, UserStateEnum } from '@core/api/schema.generated';
import { UsersFetchService } from '@core/api/users/users-fetch.service';
import { EncryptionService } from '@core/foundation/encryption/encryption.service';
import type { EnvConfig } from '@core/foundation/environment/env-config';
import { EnvService } from '@core/foundation/environment/env.service';
import type { Network } from '@core/foundation/network/network';
import { NetworkService } from '@core/foundation/network/network.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { KeptPaymentsService } from '@core/shop/order/kept-payments.service';
import { DebtService } from '@core/payment/debts/debt.service';
import { FakeIdentityServer } from '@core/identity/token/identity-server.fixture';
import { AuthService } from '@core/identity/token/auth.service';
import { aUser } from '@core/foundation/passenger/user-state.fixture';
import { UserService } from './user.service';

/**
 * The placeholder that is expected when there is no picture to show.
 */
const AVATAR = 'assets/images/account/no-profile.svg';

/** Answers of the gateway, by method. Tests may hold some of them back. */
const gateway = {
  getMe: vi.fn(),
  getCertificationAttributes: vi.fn(),
  updateUserActivity: vi.fn(),
  getStates: vi.fn(),
  getAttributes: vi.fn(),
  getAll: vi.fn(),
  addDocument: vi.fn(),
  updateProfilePicture: vi.fn(),
};
const showDebtModal = vi.fn(async () => true);
const me = (part: object) => ({ data: { me: part } });
/**
 * Returns a promise and the function that resolves it, so that a test decides when an answer
 * arrives. The executor of a promise runs at once, which is why `answer` is already assigned when
 * the object is returned.
 */
const later = <T>() => {
  let answer!: (value: T) => void;
  return { promise: new Promise<T>((resolve) => (answer = resolve)), answer: (value: T) => answer(value) };
};

let users: UserService;
let auth: AuthService;
let identityServer: FakeIdentityServer;
const uploads = vi.fn<(url: string, request?: RequestInit) => Promise<Response>>();
/**
 * Reads the state of the toaster at this moment: `firstValueFrom` takes one value and
 * unsubscribes.
 */
const toasts = () => firstValueFrom(TestBed.inject(ToasterService).getState());

beforeEach(async () => {
  // Each mock resolves to an empty `me` by default, so that requests a test doesn't care about
  // still return a promise with the usual shape.
  for (const answer of Object.values(gateway)) answer.mockReset().mockResolvedValue(me({}));
  // Builds a new user for each request, so that no two answers share an object.
  gateway.getMe.mockImplementation(async () => me(aUser()));
  gateway.getCertificationAttributes.mockResolvedValue(
    me({
      certificationAttributes: [
        { attribute: 'PHONE', level: 'CERTIFIED' },
        { attribute: 'EMAIL', level: 'EXISTS' },
      ],
    }),
  );
  // Forgets the calls but keeps the implementation, which resolves to true.
  showDebtModal.mockClear();
  identityServer = new FakeIdentityServer();
  // Splits the traffic by address: the prefix equals the `url` of `keycloakConfig` below, and
  // whatever else is fetched counts as an upload or a picture.
  vi.stubGlobal('fetch', (url: string, request: never) =>
    url.startsWith('https://auth.test') ? identityServer.fetch(url, request) : uploads(url, request),
  );
  // All five services are the same `gateway` object. `getAll` therefore answers for cards, debts
  // and documents alike, and a test that sets it for one sets it for the others too.
  const fake = [UsersFetchService, CardsFetchService, DebtsFetchService, DocumentsFetchService, AgreementsFetchService];
  TestBed.configureTestingModule({
    providers: [
      provideIonicAngular(),
      provideTranslateService(),
      provideRouter([{ path: 'home', children: [] }]),
      { provide: GATEWAY, useValue: null },
      { provide: DebtService, useValue: { showDebtModal } },
      ...fake.map((provide) => ({ provide, useValue: gateway })),
    ],
  });
  // The cast lets the test give just a few settings. The address of the identity server must keep
  // the prefix that the stub of `fetch` looks for.
  TestBed.inject(EnvService).setEnv({
    keycloakConfig: { clientId: 'app', url: 'https://auth.test', credentials: { secret: '' } },
    url_profiles: 'https://files.test/profiles',
    url_upload: 'https://files.test',
  } as EnvConfig);
  await TestBed.inject(LocalDbService).initializeDbLocal('default');
  // The id returns in the first test as `network` and `networkUserState` of the request for the
  // record.
  TestBed.inject(NetworkService).setState({ id: 'ydv2-ostrel' } as Network);
  auth = TestBed.inject(AuthService);
  await auth.initKeycloak();
  users = TestBed.inject(UserService);
  await auth.login('complete@example.org', 'password');
});
afterEach(() => vi.unstubAllGlobals());

it('loads the passenger’s record, and then replaces single parts of it', async () => {
  await users.getUser();
  expect(gateway.getMe).toHaveBeenCalledWith({ network: 'ydv2-ostrel', networkUserState: 'ydv2-ostrel', clientId: 'app' });
  const first = users.current();
  // The answer lists PHONE as CERTIFIED and EMAIL as EXISTS: just the first level counts as
  // certified, which gives `phone: true` and `email: false`.
  expect(first?.certificationAttributes).toEqual({ phone: true, email: false });

  // States are asked for first but answered after the cards. The late part has to be merged into
  // the record as it is on arrival; merged into the record as it was when asked, it would lose the
  // cards.
  const slow = later();
  gateway.getStates.mockReturnValue(slow.promise);
  gateway.getAll.mockResolvedValue(me({ cards: { cards: [] } }));
  const states = users.getStates();
  await users.getCards();
  slow.answer(me({ states: 'new' }));
  expect(await states).toMatchObject({ states: 'new', cards: { cards: [] } });
  // The object read earlier has not changed, as the record is replaced by a new one and not
  // modified in place.
  expect(first).not.toHaveProperty('cards');
});

it('loads the record again when the app returns, and keeps parts that were loaded or changed meanwhile', async () => {
  await users.getUser();
  gateway.getAll.mockResolvedValue(me({ cards: { cards: [] } }));
  await users.getCards();
  const returnLater = () => {
    // Moves the clock on by 60,000 ms, because the loader looks for changes at most once a minute.
    // The second call starts from the time already mocked, so it moves on by another minute.
    vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 60_000);
    document.dispatchEvent(new Event('visibilitychange'));
  };
  gateway.getMe.mockResolvedValue(me(aUser({ firstName: 'Ana' })));
  returnLater();
  // The new answer has no `cards` key, so spreading it over the record changes the name and leaves
  // the cards alone.
  await vi.waitFor(() => expect(users.current()).toMatchObject({ firstName: 'Ana', cards: { cards: [] } }));

  const late = later();
  gateway.getMe.mockReturnValue(late.promise);
  // The request starts now and stays open while `getStates` changes the record. The loader then
  // finds that `states` is no longer the value it saw before the request, and drops the whole
  // answer, including the first name `Before`.
  returnLater();
  gateway.getStates.mockResolvedValue(me({ states: 'new' }));
  await users.getStates();
  late.answer(me(aUser({ firstName: 'Before' })));
  await late.promise;
  // A timer runs after all pending promise callbacks, so a wrong write by the loader would have
  // happened by now.
  await new Promise((done) => setTimeout(done));
  expect(users.current()).toMatchObject({ firstName: 'Ana', states: 'new' });
});

describe('after a sign-out', () => {
  // Each row holds the name for the title, the gateway method to hold back, the call that uses it,
  // and the answer that arrives too late.
  it.each([
    ['the passenger’s record', 'getMe', () => users.getUser(), me(aUser())],
    ['a part of the passenger’s record', 'getAll', () => users.getCards(), me({ cards: { cards: ['the former one’s'] } })],
  ] as const)('drops %s if it arrives late, also after the next sign-in', async (_, query, load, answer) => {
    await users.getUser();
    const late = later();
    // Holds back one request only. The request of the next passenger goes to the same mock and
    // must be answered normally.
    gateway[query].mockReturnValueOnce(late.promise);
    const loading = load();
    await auth.logout();
    expect(users.isConnected()).toBe(false);
    await auth.login('watched@example.org', 'password');
    gateway.getMe.mockResolvedValue(me(aUser({ id: 'watched' })));
    await users.getUser();
    // The former passenger's answer arrives when the next one's record is already in place, so a
    // check for an empty record would not be enough to reject it.
    late.answer(answer);
    await loading;
    expect(users.current()?.id).toBe('watched');
    expect(users.current()).not.toHaveProperty('cards');
  });

  it('drops a profile picture that arrives late', async () => {
    await users.getUser();
    const late = later<Response>();
    uploads.mockReturnValueOnce(late.promise);
    const picture = users.getProfilPicture();
    await auth.logout();
    late.answer(new Response('face'));
    // The caller still gets something to show, but not the face that was loaded.
    expect(await picture).toBe(AVATAR);
    // With `false` the result is null instead of the placeholder, which shows that the late
    // picture was not kept either.
    expect(await users.getProfilPicture(false)).toBeNull();
  });

  it('removes all data of the passenger', async () => {
    const storage = TestBed.inject(LocalDbService);
    await storage.set('default', 'TICKETS', ['ticket']);
    await users.getUser();
    uploads.mockImplementation(async () => Response.json('front.jpeg'));
    // Leaves an uploaded page waiting to be registered. Sending the documents after the sign-out
    // shows through `files: []` that this page is gone as well.
    await users.addDocument('data:,front', DocumentType.ID_CARD, 'Bearer token');
    await auth.logout();
    expect(await toasts()).toMatchObject({ content: 'account.logoutSuccess' });
    expect(await storage.get('default', 'TICKETS')).toBeNull();
    expect([users.current(), await firstValueFrom(users.getPictureState())]).toEqual([null, null]);
    await users.sendDocuments(DocumentType.ID_CARD);
    expect(gateway.addDocument).toHaveBeenLastCalledWith({ input: expect.objectContaining({ files: [] }) });
  });
});

describe('documents', () => {
  beforeEach(() => users.getUser());

  it('are registered with the pages of their own type', async () => {
    // The pages of two types are mixed on purpose: front, bill, back. Each type has to get its own
    // pages, in the order in which they were added.
    for (const [page, type] of [
      ['front', DocumentType.ID_CARD],
      ['bill', DocumentType.PROOF_OF_ADDRESS],
      ['back', DocumentType.ID_CARD],
    ] as const) {
      uploads.mockImplementation(async () => Response.json(page));
      await users.addDocument('data:,page', type, 'Bearer token');
    }
    await users.sendDocuments(DocumentType.ID_CARD);
    await users.sendDocuments(DocumentType.PROOF_OF_ADDRESS);
    const files = gateway.addDocument.mock.calls.map(([{ input }]) => input.files);
    // Two entries also mean two registrations: uploading a page alone registered nothing.
    expect(files).toEqual([['front', 'back'], ['bill']]);
  });

  it('are not registered when the upload refuses a page', async () => {
    // The server answers with status 200 and an error in the body, so the status alone doesn't
    // reveal the refusal. Each upload needs a new `Response`, because a body can be read only
    // once.
    uploads.mockImplementation(async () => Response.json({ error: 'too large' }));
    await expect(users.addDocument('data:,page', DocumentType.ID_CARD, 'Bearer token', true)).rejects.toThrow();
    // Unlike `addDocument`, which rejects, this resolves to undefined. In both cases the gateway
    // must not hear of the file.
    expect(await users.setProfilPicture('data:,face', 'Bearer token')).toBeUndefined();
    expect(gateway.addDocument).not.toHaveBeenCalled();
    expect(gateway.updateProfilePicture).not.toHaveBeenCalled();
  });
});

// The three rows are: healthy without debts, under surveillance without debts, and under
// surveillance with one debt. The modal is expected once per debt, so 0, 0 and 1 times.
it.each([
  [UserStateEnum.HEALTHY, [], 'payments.debt.debtIsOk'],
  [UserStateEnum.IN_SURVEILLANCE, [], 'payments.debt.debtIsOkBuUserStateNot'],
  [UserStateEnum.IN_SURVEILLANCE, [{ id: 'debt' }], 'payments.debt.debtIsNotOkButPaymentIsOk'],
])('tells a passenger in the state %s who still owes %j, after a payment: %s', async (userState, debtInvoices, content) => {
  await users.getUser();
  gateway.getStates.mockResolvedValue(me({ states: { userState } }));
  gateway.getAll.mockResolvedValue(me({ debtInvoices }));
  await users.getDebtAndCheck();
  expect(await toasts()).toMatchObject({ content, time: 5000 });
  // Waits because the modal may open after `getDebtAndCheck` has resolved.
  await vi.waitFor(() => expect(showDebtModal).toHaveBeenCalledTimes(debtInvoices.length));
});

it('doesn’t ask for the payment of a debt that was just paid, even if the shop still lists it', async () => {
  await users.getUser();
  const kept = TestBed.inject(KeptPaymentsService);
  // The kept payment names the same invoice that the shop lists below, `debt`. The passenger must
  // therefore get the message for no open debts, and no modal.
  await kept.keep({ ...kept.create({ kind: 'debt', invoiceId: 'debt' }, { former: [] }), state: 'paid' });
  gateway.getStates.mockResolvedValue(me({ states: { userState: UserStateEnum.IN_SURVEILLANCE } }));
  gateway.getAll.mockResolvedValue(me({ debtInvoices: [{ id: 'debt' }] }));
  await users.getDebtAndCheck();
  expect([await toasts(), showDebtModal.mock.calls]).toMatchObject([{ content: 'payments.debt.debtIsOkBuUserStateNot' }, []]);
});

it('changes the ticket stamp when the date changes', async () => {
  // Any text will do as passphrase; the mock makes the test independent of the encrypted setting.
  vi.spyOn(TestBed.inject(EncryptionService), 'decrypt').mockReturnValue('Un oiseau attend le tram.');
  // Fakes the date alone. With faked timers, asynchronous steps that rely on them could hang.
  vi.useFakeTimers({ toFake: ['Date'] });
  const stamps: number[] = [];
  for (let day = 1; day < 10; day++) {
    // Month 0 is January, and the time is one minute past midnight, local time. The same service
    // lives through all nine days, so a stamp that was kept too long would show.
    vi.setSystemTime(new Date(2027, 0, day, 0, 1));
    stamps.push(await users.getCryptoValue());
  }
  vi.useRealTimers();
  // Different days may share a number, so the test asks for more than one number in nine days and
  // not for nine.
  expect(new Set(stamps).size).toBeGreaterThan(1);
});
