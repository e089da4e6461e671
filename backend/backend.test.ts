/*
 * Tests the backend from outside, over HTTP, the way the app uses it: get a token, send GraphQL
 * operations or plain requests, and compare the answers. The fixture resets the data before each
 * test, so a test can change whatever it likes and still count on the seeded accounts. Most
 * operations are written inline to ask for just the fields of interest, while `perform` sends the
 * app's own documents. Waits run in real time, as the server has its own timers.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { setTimeout as pause } from 'node:timers/promises';
import { PASSWORD } from './accounts/accounts.seed.ts';
import { address, ask, control, identity, perform, signIn, type Tokens } from './backend.fixture.ts';
import type { LogEntry } from './control/log.ts';
import { localSettings } from './local-settings.ts';
import { seedState } from './state.ts';

/**
 * Returns the raw response, so that a test can check the status or read the new tokens.
 */
const refresh = ({ refresh_token }: Tokens) => identity('token', { refresh_token, grant_type: 'refresh_token' });
/**
 * Gets a token for the app itself, without a user. It opens what is public, such as networks and
 * registration.
 */
const visitor = async () => (await (await identity('token', { grant_type: 'client_credentials' })).json()) as Tokens;

/**
 * Decodes the payload, the middle one of the token's three parts, without checking the signature.
 */
const claims = ({ access_token }: Tokens) => JSON.parse(Buffer.from(access_token.split('.')[1] ?? '', 'base64url').toString());
/**
 * The outbox grows at its end, so this is the newest code of any kind. A test must read it before
 * it has another one sent.
 */
const lastCode = async () => ((await control('outbox')) as { code: string }[]).at(-1)?.code;

// The first half covers signing out, the second half expiry.
test('tokens can be renewed until the refresh token expires or the passenger signs out', async () => {
  assert.equal(
    (await identity('token', { username: 'complete@example.org', password: 'wrong', grant_type: 'password' })).status,
    401,
  );
  const tokens = await signIn('complete');
  assert.equal((await refresh(tokens)).status, 200);
  // Signing out still works with a refresh token that has been used once, so renewing doesn't use
  // it up.
  assert.equal((await identity('logout', { refresh_token: tokens.refresh_token })).status, 204);
  // The reset restores the data but must not revive a token that was signed out before.
  await control('reset', {});
  assert.equal((await refresh(tokens)).status, 400);
  assert.equal((await identity('logout', { refresh_token: tokens.refresh_token })).status, 400);

  // Lifetimes in seconds. The negative one makes the access token expired from the start, and the
  // refresh token lasts 200 ms, which the pause of 250 ms outlasts.
  await control('tokens', { access: -5.5, refresh: 0.2 });
  const short = await signIn('complete');
  assert.match((await ask(short, '{ me { id } }')).error ?? '', /token is missing, wrong or over/);
  await pause(250);
  assert.equal((await refresh(short)).status, 400);
});

// Covers three levels of access: public data, data that needs a user, and data of a different
// user.
test('a visitor can query networks but no users, and a user can’t query another one', async () => {
  const anybody = await visitor();
  const network = await ask(
    anybody,
    '{ network(id: "ydv2-ostrel") { name agreements(mandatory: true) { id lastConsent(user: "complete") { id } } } }',
  );
  // The question about the last consent is answered with null instead of an error, because the
  // resolver compares the user's id with an account that a visitor doesn't have.
  assert.deepEqual(network.data, { network: { name: 'Ostrel', agreements: [{ id: 'ydv2-ostrel:RGPD', lastConsent: null }] } });
  // The underscore is needed because `private` is a reserved word in modules.
  const private_ = [
    '{ me { id } }',
    '{ user(userId: "complete") { id } }',
    '{ userByEmail(email: "complete@example.org") { id } }',
  ];
  for (const query of private_) assert.equal((await ask(anybody, query)).error, 'Sign in first');
  // Here the passenger is signed in, so the error must be a different one from "Sign in first".
  const other = await ask(
    await signIn('watched'),
    '{ userByEmail(email: "complete@example.org") { firstName addresses { id } } }',
  );
  assert.match(other.error ?? '', /another user/);
});

// Follows a new passenger from registration to a verified address.
test('a new account’s next token is marked as verified after its e-mail address is confirmed', async () => {
  const anybody = await visitor();
  const register = async (email: string) => {
    const mutation = `mutation($email: String!, $password: String!) {
      registerUser(attributes: {}, email: $email, firstName: "Ada", lastName: "Roux", password: $password) { status } }`;
    return (await ask(anybody, mutation, { email, password: PASSWORD })).data?.['registerUser']?.['status'];
  };
  assert.equal(await register('password-format@example.org'), 'PASSWORD_FORMAT');
  assert.equal(await register('unknown@example.org'), 'UNKNOWN');
  assert.equal(await register('Complete@example.org'), 'EMAIL_ALREADY_EXIST');
  assert.equal(await register('ada@example.org'), 'SUCCESS');

  const tokens = await signIn('ada');
  assert.equal(claims(tokens).email_verified, false);
  await ask(tokens, 'mutation { sendValidateEmail }');
  const validate = 'mutation($code: String!) { validateEmailCode(code: $code) }';
  // Can't be right by chance, because the codes sent by e-mail begin with a zero. The wrong
  // attempt doesn't use up the code that was sent, so the next line can still spend it.
  assert.equal((await ask(tokens, validate, { code: '999999' })).error, 'Wrong code');
  assert.deepEqual((await ask(tokens, validate, { code: await lastCode() })).data, { validateEmailCode: true });
  // The mark is part of the token, so the one issued before the confirmation keeps its old value
  // and only a renewed one shows the change.
  assert.equal(claims((await (await refresh(tokens)).json()) as Tokens).email_verified, true);
});

// A code is stored with the number it went to, and is compared with both when it is spent.
test('a code from a text message verifies only the phone number that it was sent to', async () => {
  const tokens = await signIn('watched');
  const save = (phone: string) =>
    ask(tokens, `mutation { updateUser(userId: "watched", attributes: {phone: "${phone}"}) { userId } }`);
  // Resolves to the error message, so `undefined` means that the code was accepted.
  const validate = async () => (await ask(tokens, `mutation { validatePhoneCode(code: "${await lastCode()}") }`)).error;
  await save('+33611111111');
  await ask(tokens, 'mutation { sendValidatePhoneSms }');
  // The number changes after the code has left. Otherwise a passenger could prove a phone that
  // they own and have a different number certified.
  await save('+33622222222');
  assert.equal(await validate(), 'Wrong code');
  // The second code goes to the new number and replaces the first one.
  await ask(tokens, 'mutation { sendValidatePhoneSms }');
  assert.equal(await validate(), undefined);
  const me = await ask(tokens, '{ me { certificationAttributes { attribute level } } }');
  assert.match(JSON.stringify(me.data), /"PHONE","level":"CERTIFIED"/);
});

// Makes two changes, reads them back in a single query, and reads again after a reset.
test('the result of a mutation shows in later queries until the reset', async () => {
  const tokens = await signIn('in-debt');
  const input = { network: 'ydv2-ostrel', userId: 'in-debt', ptObject: 'STOP', value: 'stop', fullValue: { value: 'stop' } };
  await ask(tokens, 'mutation($input: CreateFavoriteInput!) { createFavorite(input: $input) { id } }', { input });
  // This is the agreement that seeded accounts have not answered, so its consent can only come
  // from this mutation.
  await ask(tokens, 'mutation { createConsent(agreementId: "ydv2-aubrane:SHARE_DATA", consent: true) { id } }');
  const query = `{ me { favorites(search: {network: {eq: "ydv2-ostrel"}}) { favorites { fullValue } }
    debtInvoices(shop: "vendure:ydv2-ostrel") { debtOrder { totalWithTax } } } 
    network(id: "ydv2-aubrane") { agreements(mandatory: true) { lastConsent(user: "in-debt") { consent } } } }`;
  // The debts are seeded. Of the two consents, the first is the seeded yes to RGPD and the second
  // is the one just given.
  const changed = {
    me: {
      favorites: { favorites: [{ fullValue: { value: 'stop' } }] },
      debtInvoices: [480, 160].map((totalWithTax) => ({ debtOrder: { totalWithTax } })),
    },
    network: { agreements: [{ lastConsent: { consent: true } }, { lastConsent: { consent: true } }] },
  };
  assert.deepEqual((await ask(tokens, query)).data, changed);
  await control('reset', {});
  // The token is still accepted after the reset. The favourite is gone, and the new agreement is
  // without an answer again.
  assert.match(JSON.stringify((await ask(tokens, query)).data), /"favorites":\[\].*"lastConsent":null/);
});

// Both accounts are seeded from the same home address, and they are the two sides of a transfer.
// This makes them fit to show whether a change to one spills over to the other.
test('a new home address changes no other account, and a transfer outlives the giver’s account', async () => {
  const [giver, receiver] = [await signIn('complete'), await signIn('subscribed')];
  const homes = async (tokens: Tokens) => (await ask(tokens, '{ me { addresses { associations { type isDefault } } } }')).data;
  const before = await homes(giver);
  await ask(receiver, 'mutation { createUserAddress(input: { city: "Aubrane" }) { id } }');
  // Skips the seeded home address, and takes the second one, which was just created.
  const [, created] = (await ask(receiver, '{ me { addresses { id } } }')).data?.['me']?.['addresses'] ?? [];
  const move = `mutation($id: ID!) { associateUserAddressToTypes(id: $id, associations: [{type: HOME, isDefault: true}]) { id } }`;
  await ask(receiver, move, { id: (created as { id: string } | undefined)?.id });
  // An account has one default address per type: the seeded home loses the mark when the new one
  // gets it.
  assert.match(JSON.stringify(await homes(receiver)), /"isDefault":false.*"isDefault":true/);
  // Fails if the resolver changes the shared seeded association in place instead of replacing it.
  assert.deepEqual(await homes(giver), before);

  const given =
    '{ me { transfers(limit: 1, sort: {createdAt: DESC}) { transfers { ticket { name userId } fromUser { firstName } toUser { firstName } } } } }';
  // The giver's first name is the one part that may differ before and after the deletion. The
  // ticket belongs to the receiver throughout.
  const history = (firstName: string) => ({
    me: {
      transfers: {
        transfers: [
          { ticket: { name: 'Ticket 1 trajet', userId: 'subscribed' }, fromUser: { firstName }, toUser: { firstName: 'Noé' } },
        ],
      },
    },
  });
  assert.deepEqual((await ask(giver, given)).data, history('Camille'));
  await ask(giver, 'mutation { anonymizeUser(userId: "complete") { userId } }');
  // Asked by the receiver, because the giver's account no longer exists.
  assert.deepEqual((await ask(receiver, given)).data, history(''));
});

// Runs from a planned journey to the cart. The same way is planned in two networks, of which only
// one has a fare for it.
test('a planned journey has a fare where the network sells one, and its ticket goes into that shop’s cart', async () => {
  const tokens = await signIn('complete');
  const way =
    'from: [5.3042, 47.0518], to: [5.3379, 47.0532], datetime: "2026-03-18T08:00:00+01:00", datetimeRepresents: DEPARTURE';
  const journeys = `journeys { fare { amount tickets { id routes } } sections { id ... on PublicTransportSection { routeId } } }`;
  // Resolves to the first journey, or to an empty object if there is none, so that a failed query
  // shows up in the assertion instead of as a type error.
  const plan = async (network: string) => {
    const { data } = await ask(
      tokens,
      `{ network(id: "${network}") { otp { journeys(${way}, modes: [TRANSIT]) { ${journeys} } } } }`,
    );
    return (data?.['network']?.['otp']?.['journeys']?.['journeys']?.[0] ?? {}) as Record<string, unknown>;
  };
  assert.match(JSON.stringify(await plan('ydv2-sebral')), /"amount":160,.*"id":"fare:single-variant","routes":\["route:ostrel:/);
  assert.equal((await plan('ydv2-ostrel'))['fare'], null);

  const add = `mutation { addItemToOrder(shopId: "vendure:ydv2-sebral", productVariantId: "single-variant", quantity: 1) {
    order { totalWithTax totalQuantity lines { quantity } } } }`;
  // The first answer is ignored. Adding the same variant again must raise the quantity of its line
  // instead of opening a second one: 2 × 160 = 320.
  await ask(tokens, add);
  const order = { totalWithTax: 320, totalQuantity: 2, lines: [{ quantity: 2 }] };
  assert.deepEqual((await ask(tokens, add)).data, { addItemToOrder: { order } });
  const cart = (network: string) => `{ shop(shopId: "vendure:${network}") { activeOrder { totalQuantity } } }`;
  assert.deepEqual((await ask(tokens, cart('ydv2-sebral'))).data, { shop: { activeOrder: { totalQuantity: 2 } } });
  // A cart belongs to one passenger and one shop. The same passenger has none in another shop, and
  // another passenger has none in this shop.
  for (const [who, network] of [
    [tokens, 'ydv2-conduent'],
    [await signIn('watched'), 'ydv2-sebral'],
  ] as const)
    assert.deepEqual((await ask(who, cart(network))).data, { shop: { activeOrder: null } });

  // Each ticket leads through its order line to the product variant, and counts its own
  // validations.
  const owned = `{ me { tickets(input: {networks: ["ydv2-sebral"]}) { tickets { nbValidations ticketOrderLine { productVariant { id } } } } } }`;
  assert.deepEqual((await ask(tokens, owned)).data?.['me']?.['tickets'], {
    tickets: [
      { nbValidations: 1, ticketOrderLine: { productVariant: { id: 'funicular-variant' } } },
      { nbValidations: 0, ticketOrderLine: { productVariant: { id: 'single-variant' } } },
    ],
  });
});

// Fares are asked for in two steps: the first query returns an id, and the second one is repeated
// with it until the prices are there.
test('the fares of the other operator come with a delay, and only to the passenger who has asked for them', async () => {
  const tokens = await signIn('complete');
  // Makes a minimal stop from its id. Both stops lie on the same spot, so only their ids tell them
  // apart.
  const place = (id: string) => ({ id, name: id, coord: { type: 'Point', coordinates: [5.3, 47] } });
  const [from, to] = ['stop_point:ostrel:funiculaire-bas:1', 'stop_point:ostrel:funiculaire-haut:1'].map(place);
  const times = { departureDateTime: '2026-03-18T08:00:00+01:00', arrivalDateTime: '2026-03-18T08:03:00+01:00' };
  // The section's id, `up`, comes back as `sectionId` and tells to which part of the journey a
  // price belongs.
  const section = { id: 'up', transferType: 'PUBLIC_TRANSPORT', duration: 180, from, to, ...times };
  const journey = { from, to, ...times, sections: [section] };
  const request = `query($journey: JourneyArgs!) {
    getConduentFaresRequestId(customerId: "complete", shopId: "vendure:ydv2-conduent", journey: $journey) { requestId } }`;
  const requestId = (await ask(tokens, request, { journey })).data?.['getConduentFaresRequestId']?.['requestId'];
  const fares = `query($requestId: String!) { getConduentFares(requestId: $requestId) { sectionId productVariants { priceWithTax } } }`;
  const price = async (who = tokens) => (await ask(who, fares, { requestId })).data?.['getConduentFares'];
  // Null means "not yet" and is no error.
  assert.equal(await price(), null);
  // Must stay longer than the backend's delay, or the next assertion gets null as well.
  await pause(2600);
  assert.deepEqual(await price(), [{ sectionId: 'up', productVariants: [{ priceWithTax: 110 }] }]);
  // Knowing the id of a request is not enough. For another passenger it doesn't exist, even though
  // the prices are ready by now.
  assert.match((await ask(await signIn('watched'), fares, { requestId })).error ?? '', /no request/);
});

// Covers two things that a passenger does with notifications: reading a message and following a
// line.
test('a read message is sorted behind the unread ones, and a line’s subscription can be deleted once', async () => {
  const tokens = await signIn('watched');
  const inbox =
    '{ me { notifications(limit: 1, sort: {read: ASC, displayStart: DESC}) { notificationsInbox { read notification { id } } } } }';
  // Unread messages are sorted first, then the latest ones. With a limit of 1, this is the message
  // at the top.
  const first = async () => (await ask(tokens, inbox)).data?.['me']?.['notifications']?.['notificationsInbox']?.[0];
  const id = (await first())?.['notification']?.['id'];
  await ask(tokens, 'mutation($id: ID!) { readNotification(id: $id) }', { id });
  // The message has moved down, since another unread one is left to take its place.
  assert.notEqual((await first())?.['notification']?.['id'], id);

  const input = { network: 'ydv2-ostrel', userId: 'watched', ptObject: 'LINE', value: 'Ligne 1' };
  const follow = 'mutation($input: CreateInfoTrafficSubscriptionInput!) { createInfoTrafficSubscription(input: $input) { id } }';
  const followed = (await ask(tokens, follow, { input })).data?.['createInfoTrafficSubscription']?.['id'];
  // Deletes by the id that the creation returned. The first call succeeds, and the second must
  // report the missing bookmark instead of claiming success again.
  const unfollow = () => ask(tokens, 'mutation($id: ID!) { deleteBookmark(id: $id) }', { id: followed });
  assert.deepEqual((await unfollow()).data, { deleteBookmark: true });
  assert.match((await unfollow()).error ?? '', /no bookmark/);
});

// Two minutes before midnight, a list of eight departures has to run into the next day, so the
// last date tells whether the set clock is used.
test('the departures follow the clock that a test has set', async () => {
  await control('clock', { at: '2026-03-18T23:58:00+01:00' });
  const query = `{ network(id: "ydv2-ostrel") { navitia { stopArea(id: "stop_area:ostrel:hotel-de-ville") {
    departures(limit: 8) { stopDateTime { arrival { baseDateTime } } } } } } }`;
  const answer = JSON.stringify((await ask(await visitor(), query)).data);
  // Takes the first ten characters of each time, which are its date.
  const dates = Array.from(answer.matchAll(/baseDateTime":"(.{10})/g), ([, date]) => date);
  assert.equal(dates.length, 8);
  assert.equal(dates.at(-1), '2026-03-19');
});

// Uploading and setting the picture are separate steps, and the picture's address works only after
// the second one.
test('an uploaded picture can be loaded once it is set as the profile picture', async () => {
  const tokens = await signIn('complete');
  const headers = { authorization: `Bearer ${tokens.access_token}` };
  const body = new FormData();
  body.set('file', new File(['picture'], 'complete.jpeg', { type: 'image/jpeg' }));
  body.set('config', 'profiles');
  // Without the token the upload is refused. The content type is not set by hand, because `fetch`
  // derives it from the form together with its boundary.
  assert.equal((await fetch(`${address()}/upload`, { method: 'POST', body })).status, 401);
  const filename = await (await fetch(`${address()}/upload`, { method: 'POST', body, headers })).json();
  const picture = `${address()}/profiles/complete/profile?v=1`;
  // The file is already uploaded, but no profile refers to it yet. Pictures are requested without
  // a token.
  assert.equal((await fetch(picture)).status, 404);
  await ask(
    tokens,
    'mutation($filename: String!) { updateUserProfilePicture(userId: "complete", filename: $filename) { userId } }',
    { filename },
  );
  assert.equal(await (await fetch(picture)).text(), 'picture');
});

// Sends the app's own document, so a field that the app selects and the backend can't answer makes
// `perform` reject here. The ids come from a state seeded in the test's own process.
test('the query for a network returns every network that has services', async () => {
  const tokens = await visitor();
  const { networks } = seedState();
  for (const { id } of networks.filter(({ services }) => services.length))
    assert.equal((await perform<{ id: string }>(tokens, 'networkByID', { id, withParent: true })).id, id);
});

// Stands for any field of the schema that is not implemented. Once `deleteTicket` gets a resolver,
// this test needs another field.
test('a field without a resolver answers with an error that names it', async () => {
  const { error } = await ask(await signIn('complete'), 'mutation { deleteTicket(ticketId: "ticket") { id } }');
  assert.equal(error, 'Mutation.deleteTicket has no answer yet');
});

// Shows the controls that other tests can rely on when they provoke failures.
test('tests can read the log of requests, delay answers, order errors, and take the backend down', async () => {
  const tokens = await visitor();
  // The name of the operation matters, because the orders below and the log refer to it.
  const query = 'query networkByID($id: ID!) { network(id: $id) { name } }';
  const load = () => ask(tokens, query, { id: 'ydv2-ostrel' });
  // Orders for the same operation wait in line, and each is used up by one request: the first load
  // gets the error, the second the status and the delay, the third a normal answer.
  await control('next', { name: 'networkByID', error: 'Out of order' });
  await control('next', { name: 'networkByID', status: 503, delayMs: 300 });
  assert.equal((await load()).error, 'Out of order');
  const started = Date.now();
  assert.equal((await load()).status, 503);
  // Allows 5 ms less than the ordered delay, since timers and the clock are not exact to the
  // millisecond.
  assert.ok(Date.now() - started >= 295);
  assert.equal((await load()).data?.['network']?.['name'], 'Ostrel');

  // The control routes keep working while the backend is down, which is how it comes up again.
  await control('down', { down: true });
  await assert.rejects(load());
  await control('down', { down: false });

  const log = (await control('log')) as LogEntry[];
  // One request for the visitor's token and four loads, including the one sent while the backend
  // was down. Calls to the control routes don't appear.
  assert.deepEqual(
    log.map(({ kind, name }) => [kind, name]),
    [
      ['http', '/auth/realms/quenvo/protocol/openid-connect/token'],
      ...Array.from({ length: 4 }, () => ['graphql', 'networkByID']),
    ],
  );
  // The order follows from `identity`, which puts the client's fields behind the others.
  assert.deepEqual(Object.keys(log[0]?.body as object), ['grant_type', 'client_id', 'client_secret']);
  assert.deepEqual(log[1]?.variables, { id: 'ydv2-ostrel' });
});

// Walks through the authorization code flow in the realm `mcm`: sign in, read the code from the
// redirect, and exchange it for tokens.
test('the second identity provider accepts a code only once, and its tokens don’t expire', async () => {
  // Only some settings have this provider, hence the edition `full`. `assert.fail` doesn't return,
  // so the fields are known to exist afterwards.
  const { client_id, url_website } = localSettings(address(), 'full').shared.mobConfig ?? assert.fail();
  const redirect_uri = `${url_website}mon-profil/`;
  const app = { client_id, client_secret: '' };
  const credentials = { username: 'complete@example.org', password: PASSWORD };
  const signedIn = await identity(`auth?redirect_uri=${encodeURIComponent(redirect_uri)}`, credentials, 'mcm');
  // The code is a parameter of the address in the `location` header, which can be read because
  // `identity` doesn't follow redirects.
  const code = new URL(signedIn.headers.get('location') ?? '').searchParams.get('code') ?? '';
  const exchange = () =>
    identity('token', { grant_type: 'authorization_code', scope: 'offline_access', code, redirect_uri }, 'mcm', app);
  const tokens = (await (await exchange()).json()) as Tokens;
  // Zero stands for a refresh token without an end, as requested by the scope `offline_access`.
  assert.equal(tokens.refresh_expires_in, 0);
  assert.equal((await exchange()).status, 400);
  // Tokens of this realm are no key to the GraphQL interface, even though the same passenger
  // signed in.
  assert.match((await ask(tokens, '{ me { id } }')).error ?? '', /token is missing, wrong or over/);
});
