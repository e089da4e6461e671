/*
 * Runs the fetch services against in-memory gateways and checks which operations they send and
 * what they resolve to. `answer` is the reply of every fake link and `sent` logs what reached one.
 * Both are reset before each test, so a test sets `answer` first, then calls a service, then looks
 * at `sent`.
 */
import { TestBed } from '@angular/core/testing';
import { ApolloLink, InMemoryCache, Observable } from '@apollo/client';
import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { CACHE_POLICIES } from './cache-policies';
import { CardsFetchService } from './cards/cards-fetch.service';
import { SHOP_ID } from './cards/shop-id.token';
import { Gateway } from './client/gateway';
import { GATEWAY } from './client/gateway.token';
import { ConduentFareFetchService } from './conduent-fare/conduent-fare-fetch.service';
import { DebtsFetchService } from './debts/debts-fetch.service';
import { EnrollmentFetchService } from './enrollment/enrollment-fetch.service';
import { JackpotsFetchService } from './jackpots/jackpots-fetch.service';
import { NetworksFetchService } from './networks/networks-fetch.service';
import { CardState } from './schema.generated';
import { StopsFetchService } from './stops/stops-fetch.service';

let answer: ApolloLink.Result;
let sent: { client: string; operation: ApolloLink.Operation }[];

const client = (name: string) => ({
  cache: new InMemoryCache({ typePolicies: CACHE_POLICIES }),
  link: new ApolloLink((operation) => {
    // An operation answered by the cache never gets here, so the length of `sent` counts real
    // requests.
    sent.push({ client: name, operation });
    return new Observable((observer) => {
      // Read when the request runs, not when the client is built, so a test can change `answer`
      // between two calls.
      observer.next(answer);
      observer.complete();
    });
  }),
});

beforeEach(() => {
  sent = [];
  answer = { data: {} };
  // No client is registered as CB2D, and the enrollment test below depends on that.
  const gateway = new Gateway({ default: client('default'), MOBILITY_PROVIDER: client('MOBILITY_PROVIDER') });
  TestBed.configureTestingModule({
    providers: [
      { provide: GATEWAY, useValue: async () => gateway },
      { provide: SHOP_ID, useValue: () => 'vendure:ydv2-ostrel' },
    ],
  });
});

it('deletes a mobility card by the state DISABLED, even if the caller names another state', async () => {
  answer = { data: { updateCard: { __typename: 'Card', id: '7' } } };
  await TestBed.inject(CardsFetchService).delete({ updateCardId: '7', serial: '42', state: CardState.ENABLED });
  // toMatchObject tolerates further variables; only the three listed must agree.
  expect(sent[0].operation).toMatchObject({
    operationName: 'UpdateCard',
    variables: { updateCardId: '7', serial: '42', state: 'DISABLED' },
  });
});

it('loads the rules for mobility cards from the current shop', async () => {
  await TestBed.inject(CardsFetchService).getCardDeletionStrategy();
  expect(sent[0].operation.variables).toEqual({ shopId: 'vendure:ydv2-ostrel' });
});

it.each([
  ['the nearest network', [{ id: 'ydv2-ostrel', name: 'Ostrel' }], { id: 'ydv2-ostrel', name: 'Ostrel' }],
  ['no network if there is none nearby', [], undefined],
])('finds %s', async (_, networks, found) => {
  answer = { data: { networks: { networks } } };
  expect(await TestBed.inject(NetworksFetchService).getByCoordinates({ coord: [2.4, 46.3] })).toEqual(found);
});

it('returns the state of a transfer between wallets', async () => {
  answer = { data: { transferWalletAmount: { state: 'INSUFFICIENT_BALANCE' } } };
  const transfer = { input: { amount: 500, shopAccount: 'vendure:ydv2-ostrel', receiverId: '3' } };
  expect(await TestBed.inject(JackpotsFetchService).transferWallet(transfer)).toBe('INSUFFICIENT_BALANCE');
});

it('takes a repeated page of stops from the cache, and loads debts each time', async () => {
  const pagination = { __typename: 'Pagination', limit: 25, offset: 0, totalCount: 0, hasNextPage: false };
  // Type policies are found by `__typename`, and a selected field that is absent makes the cached
  // page incomplete, which would cause another request.
  const stopAreas = { __typename: 'StopAreaPage', pagination, stopAreas: [] };
  answer = { data: { network: { __typename: 'Network', navitia: { __typename: 'Navitia', stopAreas } } } };
  const stops = TestBed.inject(StopsFetchService);
  // Offsets 0 and 25 each reach the link; the second 0 comes from the cache, so three calls leave
  // two entries in `sent`.
  for (const offset of [0, 25, 0]) await stops.get({ networkId: 'ydv2-ostrel', limit: 25, offset });

  answer = { data: { me: null } };
  const debts = TestBed.inject(DebtsFetchService);
  await debts.getAll({ shop: 'vendure:ydv2-ostrel' });
  // Same variables as the call before, yet a second getDebt is expected.
  await debts.getAll({ shop: 'vendure:ydv2-ostrel' });

  expect(sent.map(({ operation }) => operation.operationName)).toEqual([
    'stopAreasLight',
    'stopAreasLight',
    'getDebt',
    'getDebt',
  ]);
});

it('sends each GraphQL fragment once, after the operation', async () => {
  await TestBed.inject(DebtsFetchService).getAll({ shop: 'vendure:ydv2-ostrel' });
  // Some kinds of GraphQL definition have no name, and an operation's name is optional, hence both
  // guards.
  const names = sent[0].operation.query.definitions.map((definition) => 'name' in definition && definition.name?.value);
  // Order comes before Payments and Line in the chain of spreads, but the expected list puts Line
  // first.
  expect(names).toEqual(['getDebt', 'fragmentDebts', 'fragmentLine', 'fragmentOrder', 'fragmentPayments']);
});

it('sends the request for fares to the other operator’s gateway, and rejects an operation whose gateway isn’t set', async () => {
  await TestBed.inject(ConduentFareFetchService).getConduentFares({ requestId: '1' });
  const device = {
    deviceId: '1',
    deviceKey: 'k',
    deviceKeyExpiration: '2027-01-01T00:00:00Z',
    signature: 's',
    service: 'cb2d:x',
  };
  await expect(TestBed.inject(EnrollmentFetchService).enroll(device)).rejects.toThrow('CB2D');
  // The refused enrollment left no entry, so it failed before reaching any link.
  expect(sent.map(({ client }) => client)).toEqual(['MOBILITY_PROVIDER']);
});

it('rejects with the errors of the gateway’s answer', async () => {
  answer = { errors: [{ message: 'Sign in first' }] };
  // Turns the rejection into a value. If the call resolved instead, `refused` would be the answer
  // and the check below would fail.
  const refused = await TestBed.inject(DebtsFetchService)
    .getAll({ shop: 'vendure:ydv2-ostrel' })
    .catch((error: unknown) => error);
  expect(CombinedGraphQLErrors.is(refused)).toBe(true);
});
