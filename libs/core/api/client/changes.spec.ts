/*
 * Checks how often a change is sent, and whether it ends as done, refused, lost or unsent, when
 * the connection, the token or the server fails. Fetch services send through a `Gateway` with the
 * app's own links; only the last link is replaced, by `line`, which takes its answers from
 * `answers` and notes request ids in `sent`. `beforeEach` resets this shared state, and a test
 * then changes `answers`, `getToken` or `environment`, which are read only when a request is made.
 * Timers are faked, so a test must advance the clock to get past the pauses between tries.
 */
import { TestBed } from '@angular/core/testing';
import { ApolloLink, InMemoryCache } from '@apollo/client';
import { ServerError } from '@apollo/client/errors';
import { ConsentsFetchService } from '@core/api/consents/consents-fetch.service';
import { EmailsFetchService } from '@core/api/emails/emails-fetch.service';
import { fateOf } from '@core/api/is-answer';
import { PaymentsFetchService } from '@core/api/payments/payments-fetch.service';
import { SmsFetchService } from '@core/api/sms/sms-fetch.service';
import { UsersFetchService } from '@core/api/users/users-fetch.service';
import type { EnvConfig } from '@core/foundation/environment/env-config';
import { defer, finalize, NEVER, type Observable, of, throwError } from 'rxjs';
import { Gateway } from './gateway';
import { GATEWAY } from './gateway.token';
import { createGraphqlClientLinks, DEFAULT_CLIENT } from './graphql-links';

const status = (code: number, bodyText = '') =>
  throwError(() => new ServerError('', { response: new Response(null, { status: code }), bodyText }));
const refusal = { message: 'Sign in again', extensions: { code: 'UNAUTHENTICATED' } };
/**
 * Without a `path` the error concerns the whole answer, so the links take it as a refusal of the
 * token and renew that.
 */
const expired = { errors: [refusal] };
/**
 * A path of two entries points to a field within the answer: the change itself was made, so it
 * must not be sent again.
 */
const madeInPart = { data: { createConsent: null }, errors: [{ ...refusal, path: ['createConsent', 'id'] }] };
const broken = throwError(() => new Error('The line broke'));
const done = of({ data: { createConsent: true } });
const refused = of({ errors: [{ message: 'No' }] });

let answers: Observable<ApolloLink.Result>[];
let sent: unknown[];
let open: number;
let getToken: () => Promise<{ access_token: string }>;
let environment: Partial<EnvConfig>;
let gateway: Gateway;

/** Notes the request id of each operation, and counts those whose answer is still awaited. */
const line = new ApolloLink((operation) =>
  defer(() => {
    sent.push(operation.extensions['requestId']);
    open++;
    // When `answers` is empty the request stays open for good. `finalize` also runs when a request
    // is cancelled, so `open` falls back to 0 after a deadline.
    return (answers.shift() ?? NEVER).pipe(finalize(() => open--));
  }),
);

beforeEach(() => {
  vi.useFakeTimers();
  [answers, sent, open] = [[], [], 0];
  getToken = async () => ({ access_token: 'Bearer mine' });
  environment = { knowsRequestIds: true };
  // `getToken` is looked up anew at each call, so a test can replace it although the links already
  // exist.
  const auth = { getToken: () => getToken(), followWriter: () => () => true, expireToken: async () => undefined };
  const link = createGraphqlClientLinks({ create: () => line }, auth, DEFAULT_CLIENT, null, () => environment as EnvConfig);
  gateway = new Gateway({ default: { link, cache: new InMemoryCache() } });
  TestBed.configureTestingModule({ providers: [{ provide: GATEWAY, useValue: async () => gateway }] });
});
afterEach(() => vi.useRealTimers());

/**
 * Turns success and failure alike into a word, so that a failed change can be compared instead of
 * failing the test.
 */
const consent = (value = true) =>
  TestBed.inject(ConsentsFetchService)
    .create({ agreementId: 'cgu', consent: value })
    .then(() => 'done', fateOf);

// The number is that of the tries. Five broken lines use up the first try and the four pauses, so
// the `done` behind them is never fetched. `refused` is an answer to the links and ends the
// repetition, whereas a 403 after a broken line is an error, and the first loss is reported
// instead.
it.each([
  ['repeats a change when the connection breaks', true, [broken, status(504), done], 'done', 3],
  ['repeats a change after a broken connection until it is refused', true, [broken, refused], 'refused', 2],
  ['reports a change as lost after five lost answers', true, [broken, broken, broken, broken, broken, done], 'lost', 5],
  ['reports a change as lost if only its second try is refused', true, [broken, status(403)], 'lost', 2],
  ['reports a change as lost when the server fails with status 500', true, [status(500), done], 'lost', 1],
  ['sends a change only once if the gateway doesn’t recognise repetitions', false, [broken, done], 'lost', 1],
  ['repeats a change with a new token after status 401', false, [status(401), done], 'done', 2],
  ['repeats a change with a new token after an answer with the error UNAUTHENTICATED', false, [of(expired), done], 'done', 2],
  ['repeats a change with a new token if status 500 asks for it', false, [status(500, JSON.stringify(expired)), done], 'done', 2],
  ['sends a change only once if the gateway refuses a single field of its answer', false, [of(madeInPart), done], 'refused', 1],
  ['reports a change as refused when the new token is refused too', false, [of(expired), of(expired), done], 'refused', 2],
  ['reports a change as refused after status 403', false, [status(403)], 'refused', 1],
])('%s', async (_, knowsRequestIds, given, fate, times) => {
  environment = { knowsRequestIds };
  answers = given;
  const outcome = consent();
  // The pauses add up to 500 + 1000 + 2000 + 4000 = 7500 ms, so by now even the fifth try has been
  // made.
  await vi.advanceTimersByTimeAsync(8000);
  // One distinct id means that each repetition carries the id of the first try, also after the
  // token was renewed.
  expect([await outcome, sent.length, new Set(sent).size]).toEqual([fate, times, 1]);
});

it('ends a change after 45 seconds, and never sends one whose token comes later', async () => {
  const late = consent();
  await vi.advanceTimersByTimeAsync(44_000);
  expect(open).toBe(1);
  await vi.advanceTimersByTimeAsync(2000);
  expect([await late, open]).toEqual(['lost', 0]);

  getToken = () => new Promise((resolve) => setTimeout(() => resolve({ access_token: 'Bearer late' }), 50_000));
  // Has the same variables as `late`, but isn't joined to it, because `late` has ended and the
  // gateway has dropped it.
  const unsent = consent();
  await vi.advanceTimersByTimeAsync(60_000);
  // The token arrives after 50 seconds, when the change has already ended. The clock runs on to 60
  // to show that nothing is sent even then: the 1 is the first change.
  expect([await unsent, sent.length]).toEqual(['unsent', 1]);
});

// An empty token stops the change before it reaches `line`. Offline, the try does reach it, but an
// error without a status while the phone is offline before and after counts as unsent, and isn't
// repeated.
it.each([
  ['without a token', () => (getToken = async () => ({ access_token: '' })), 0],
  ['without a connection', () => vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false), 1],
])('reports a change as unsent %s', async (_, prepare, tries) => {
  prepare();
  answers = [broken];
  expect([await consent(), sent.length]).toEqual(['unsent', tries]);
  vi.restoreAllMocks();
});

it('joins two identical changes sent at the same time, unless another one came between or they may differ', async () => {
  const count = async (change: () => unknown) => {
    const before = sent.length;
    void change();
    // Lets waiting promises run without moving the clock, so the change gets as far as `line`. No
    // answer follows, so it stays under way for the next steps.
    await vi.advanceTimersByTimeAsync(0);
    return sent.length - before;
  };
  const code = () => TestBed.inject(SmsFetchService).sendValidate().catch(fateOf);
  const link = () => TestBed.inject(EmailsFetchService).sendVerify().catch(fateOf);
  const card = () =>
    TestBed.inject(PaymentsFetchService).stripeSetupIntentCreate({ shopId: 'shop', isDefault: true }).catch(fateOf);
  const renewal = () => TestBed.inject(UsersFetchService).updateQuenvoAccount().catch(fateOf); // a change without variables
  // Each number tells how many requests the step adds. The fourth step sends again because the
  // gateway remembers only the latest change of an operation, here the one with `false`; the sixth
  // because `forget` has cleared that memory.
  const steps: [change: () => unknown, sent: number][] = [
    [consent, 1],
    [consent, 0],
    [() => consent(false), 1],
    [consent, 1],
    [async () => gateway.forget(), 0],
    [consent, 1],
    [renewal, 1],
    [renewal, 0],
  ];
  for (const mayDiffer of [code, link, card]) steps.push([mayDiffer, 1], [mayDiffer, 1]);
  const counts = [];
  for (const [change] of steps) counts.push(await count(() => change()));
  expect(counts).toEqual(steps.map(([, times]) => times));
});
