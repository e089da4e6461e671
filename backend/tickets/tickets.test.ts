/*
 * Checks the rules for validating a ticket, and the ticket queries and mutations of a running
 * backend. The table JUDGED calls isGoodAt directly on records built around one fixed moment,
 * without a request. The other tests sign in as a seeded user, act through helpers such as load
 * and validate, and load a ticket again to see what was stored. They rely on the seeded tickets,
 * such as the 25 current ones of complete in Ostrel, so a change to the seed can break them.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { setTimeout as pause } from 'node:timers/promises';
import { address, perform, signIn, type Tokens } from '../backend.fixture.ts';
import type { Passenger, Ticket } from '../schema.generated.ts';
import { readCode } from '../../e2e/support/read-code.ts';
import { isGoodAt } from './rules.ts';
import { aTicket, type TicketRecord } from './ticket.ts';
import { withTrip } from './trips.ts';

interface Page {
  tickets: { tickets: Ticket[]; pagination: { totalCount: number; limit: number; hasNextPage: boolean } };
}
/**
 * Sends no limit, so the backend's default page of 20 applies. Tickets that have ended are left
 * out, because PAST isn't among the time frames.
 */
const load = async (tokens: Tokens, network = 'ydv2-ostrel', offset = 0) =>
  (await perform<Page>(tokens, 'getTickets', { offset, networks: [network], timeFrames: ['NOW', 'FUTURE'] })).tickets;
const loadAll = async (tokens: Tokens, network?: string) => [
  ...(await load(tokens, network)).tickets,
  ...(await load(tokens, network, 20)).tickets,
];
const find = async (tokens: Tokens, id: string, network?: string) => {
  const ticket = (await loadAll(tokens, network)).find((one) => one.id === id);
  return ticket ?? assert.fail(`There is no ticket ${id}`);
};
/**
 * The ticket is judged and the trip recorded at `at`, while its duration counts from
 * validationDate. The network stays the same even for a ticket of Aubrane, as validateTicket
 * doesn't read it.
 */
const validate = (tokens: Tokens, ticketId: string, at: Date, validationDate = at) => {
  const input = { passengers: 1, validationDate: validationDate.toISOString(), network: 'ydv2-ostrel' };
  return perform<boolean>(tokens, 'validateItem', { ticketId, currentDate: at.toISOString(), input });
};
const MINUTE = 60_000;
const minutesAgo = (minutes: number) => new Date(Date.now() - minutes * MINUTE);

/**
 * A fixed moment on the day when Camille turns 26, so that the ages and the ends of month and year
 * don't depend on the day of the run.
 */
const AT = Date.parse('2026-05-10T12:00:00+02:00');
const THEN = (minutes: number) => new Date(AT + minutes * MINUTE).toISOString();
const CAMILLE = { id: 'camille', birthdate: '2000-05-10', profiles: ['young'], profilePhotoCertification: 'EXISTS' } as Passenger;
/**
 * Adds trips at the given minutes from AT, negative for earlier ones. dateFrom is fixed as well,
 * since the default of aTicket follows the current day and could fall after AT.
 */
const ticket = (own: Partial<TicketRecord>, ...trips: number[]) =>
  trips.reduce(
    (used, minutes) => withTrip(used, { at: AT + minutes * MINUTE }),
    aTicket({ id: 'ticket', owner: 'camille', dateFrom: '2026-01-01T00:00:00+01:00', ...own }),
  );
/**
 * With no delay counted from the first trip, the ticket gets its end only once both trips are
 * used.
 */
const BOOK = { maxValidations: 2, maxValidationDelay: -1 };

/**
 * A ticket by the hour used at minute -50 ends at +10 and is still good at AT; used at -61, it has
 * ended at -1. A book of two with one trip at -90 has no end yet, while trips at -190 and -90 end
 * it at -30.
 */
const JUDGED: [what: string, isGood: boolean, ticket: TicketRecord, passengers?: Passenger[]][] = [
  ['a new ticket', true, ticket({})],
  ['a disabled ticket', false, ticket({ enabled: false })],
  ['a ticket that isn’t ready yet', false, ticket({ ready: false })],
  ['a ticket that is valid from this moment on', true, ticket({ dateFrom: THEN(0) })],
  ['a ticket that is valid from tomorrow on', false, ticket({ dateFrom: THEN(1440) })],
  ['a ticket that is valid until this moment', true, ticket({ dateUntil: THEN(0) })],
  ['a ticket that was valid until yesterday', false, ticket({ dateUntil: THEN(-1440) })],
  ['a change of vehicle within the hour', true, ticket({}, -50)],
  ['a change of vehicle after the hour', false, ticket({}, -61)],
  ['the second trip of a book of two', true, ticket(BOOK, -90)],
  ['a third trip of a book of two', false, ticket(BOOK, -190, -90)],
  ['a trip that is reported after a later one', true, ticket(BOOK, 30)],
  ['a group ticket with too few passengers', false, ticket({ minPassengers: 2, maxPassengers: 5 })],
  ['a group ticket with enough passengers', true, ticket({ minPassengers: 2, maxPassengers: 5 }), [CAMILLE, CAMILLE]],
  ['a ticket for under 26 on the passenger’s 26th birthday', false, ticket({ ageUntil: 25 })],
  ['a ticket for under 26 until the end of the birthday’s month', true, ticket({ ageUntil: 25, ageCanValidUntil: 'end-month' })],
  ['a ticket for under 25 in the year after the limit', false, ticket({ ageUntil: 24, ageCanValidUntil: 'end-year' })],
  ['a ticket from 26 on for a passenger of 26', true, ticket({ ageFrom: 26, ageUntil: -1 })],
  ['a ticket from 26 on without a date of birth', false, ticket({ ageFrom: 26 }), [{ ...CAMILLE, birthdate: null }]],
  ['a ticket for several fare profiles, one of which the passenger has', true, ticket({ profiles: ['old', 'young'] })],
  ['a ticket for a fare profile that the passenger doesn’t have', false, ticket({ profiles: ['old'] })],
  ['a ticket that needs a picture, with one', true, ticket({ isPhotoRequired: 'VALIDATE' })],
  ['a ticket that needs a verified picture, with an unverified one', false, ticket({ isPhotoRequired: 'CERTIFIED' })],
];
for (const [what, isGood, one, passengers = [CAMILLE]] of JUDGED) {
  test(`the validation ${isGood ? 'accepts' : 'refuses'} ${what}`, () => assert.equal(isGoodAt(one, passengers, AT), isGood));
}

test('each validation request counts as a trip, and the first one sets the ticket’s end from its own time', async () => {
  const tokens = await signIn('complete');
  const { tickets } = await load(tokens);
  const [hour] = tickets.filter(({ name, nbValidations }) => name === 'Ticket 1 heure' && !nbValidations);
  // Leaves 20 minutes of the hour, enough for the trip 10 minutes ago but not for the one 30
  // minutes ahead.
  const at = minutesAgo(40);
  assert.deepEqual([await validate(tokens, hour.id, at), await validate(tokens, hour.id, at)], [true, true]);
  const used = await find(tokens, hour.id);
  assert.equal(used.nbValidations, 2);
  assert.deepEqual([used.firstValidation?.createdAt, used.lastValidValidation?.state], [at.toISOString(), 'VALID']);
  // The stored end has whole seconds, so the milliseconds are dropped before the hour is added.
  assert.equal(Date.parse(used.dateUntil ?? ''), Math.floor(at.getTime() / 1000) * 1000 + 60 * MINUTE);
  assert.equal(await validate(tokens, hour.id, minutesAgo(10)), true);
  assert.equal((await find(tokens, hour.id)).dateUntil, used.dateUntil);
  assert.equal(await validate(tokens, hour.id, minutesAgo(-30)), false);
});

test('a book of tickets ends with its last trip, and a validated yearly pass lasts the month named by the phone', async () => {
  const tokens = await signIn('complete');
  const { tickets } = await load(tokens);
  const book = tickets.find(({ maxValidations }) => maxValidations === 10) ?? assert.fail();
  const from = Date.now() + 61 * MINUTE;
  // The trips lie 61 minutes apart, so that none begins while the previous one runs, which a book
  // doesn't allow.
  const later = (trip: number) => new Date(from + trip * 61 * MINUTE);
  // The seeded book already has 4 trips, so these 5 bring it to 9 of 10 and its end stays open.
  for (const trip of [0, 1, 2, 3, 4]) assert.equal(await validate(tokens, book.id, later(trip)), true);
  assert.equal((await find(tokens, book.id)).dateUntil, null);
  assert.equal(await validate(tokens, book.id, later(5)), true);
  const ended = await find(tokens, book.id);
  assert.deepEqual([ended.nbValidations, ended.dateUntil], [10, ended.lastValidValidation?.validUntil]);
  // Comes 30.5 minutes after the tenth trip began, when no trip is left.
  assert.equal(await validate(tokens, book.id, later(5.5)), false);

  const year =
    tickets.find(({ ticketOrderLine }) => ticketOrderLine?.productVariant?.sku === 'abonnement-annuel') ?? assert.fail();
  const first = new Date(new Date().getFullYear(), new Date().getMonth(), 1);
  assert.equal(await validate(tokens, year.id, new Date(), first), true);
  const { lastValidValidation, dateUntil } = await find(tokens, year.id);
  // The validation must reach more than 31 days past the first, which covers a month of any
  // length.
  assert.ok(Date.parse(lastValidValidation?.validUntil ?? '') > first.getTime() + 31 * 1440 * MINUTE);
  assert.equal(dateUntil, year.dateUntil);
  // A missing rule leaves an empty string, which is greater than no other text and so fails the
  // check below.
  const [, renewal = ''] = /DTSTART:(\w+)/.exec(year.ticketOrderLine?.paymentScheduler?.recurrenceRule ?? '') ?? [];
  // Turns the end into the compact form of DTSTART, such as 20260510T100000Z for
  // 2026-05-10T10:00:00.000Z, so that comparing the texts compares the times.
  assert.ok(renewal > new Date(year.dateUntil ?? '').toISOString().replace(/[-:]|\.\d+/g, ''));
});

test('the ticket of another passenger can’t be validated', async () => {
  const [owner, other] = [await signIn('complete'), await signIn('subscribed')];
  const [{ id }] = (await load(owner)).tickets.filter(({ nbValidations }) => !nbValidations);
  // Another user's ticket raises an error, whereas an own ticket that can't be used yields false.
  await assert.rejects(validate(other, id, new Date()), /You have no ticket/);
  assert.equal((await find(owner, id)).nbValidations, 0);
});

test('a ticket that needs a picture can be validated once the passenger has uploaded one', async () => {
  const tokens = await signIn('complete');
  const { id } = (await loadAll(tokens)).find(({ isPhotoRequired }) => isPhotoRequired === 'VALIDATE') ?? assert.fail();
  assert.equal(await validate(tokens, id, new Date()), false);
  const body = new FormData();
  body.set('file', new File(['picture'], 'complete.jpeg', { type: 'image/jpeg' }));
  body.set('config', 'profiles');
  const headers = { authorization: `Bearer ${tokens.access_token}` };
  const filename = (await (await fetch(`${address()}/upload`, { method: 'POST', body, headers })).json()) as string;
  await perform(tokens, 'putUserProfileImgMutation', { userId: 'complete', filename });
  assert.equal(await validate(tokens, id, new Date()), true);
});

test('25 tickets come on two pages, each with its passenger', async () => {
  const tokens = await signIn('complete');
  const [first, second] = [await load(tokens), await load(tokens, 'ydv2-ostrel', 20)];
  // The limit is null although 20 tickets come, because the backend repeats what was asked.
  assert.deepEqual([first.tickets.length, first.pagination.hasNextPage, first.pagination.limit], [20, true, null]);
  assert.deepEqual([second.tickets.length, second.pagination.hasNextPage], [5, false]);
  const all = [...first.tickets, ...second.tickets];
  assert.equal(new Set(all.map(({ id }) => id)).size, 25);
  assert.ok(all.every(({ passengers: [{ firstname }] }) => firstname === 'Camille'));
});

test('the codes of other operators have the promised form, and one that is loaded is given only to its owner', async () => {
  const tokens = await signIn('complete');
  // Tickets without a trip or without a code add nothing to the list.
  const codes = (await loadAll(tokens)).flatMap(({ lastValidValidation }) => lastValidValidation?.externalQrCode ?? []);
  const { KUBA, CONDUENT, ACTOLL } = Object.fromEntries(codes.map(({ type, value }) => [type, value]));
  assert.match((await readCode(Buffer.from(KUBA, 'base64'))).text, /^KUBA:[\da-f-]{36}$/);
  // Each of the 256 byte values must occur, so the content has to arrive as raw bytes and not as
  // text.
  assert.deepEqual([...new Set(Buffer.from(CONDUENT, 'base64'))].length, 256);
  const read = ({ access_token }: Tokens) => fetch(ACTOLL, { headers: { authorization: `Bearer ${access_token}` } });
  // Without a token the answer is 401; another user gets 404, as if there were no such code.
  assert.equal((await fetch(ACTOLL)).status, 401);
  assert.equal((await read(await signIn('subscribed'))).status, 404);
  // Two reads must give different texts, so a code can't be loaded once and kept.
  const texts = [await (await read(tokens)).text(), await (await read(tokens)).text()];
  assert.equal(new Set(texts).size, 2);
});

test('a phone can be enrolled for barcodes of an existing service only', async () => {
  const tokens = await signIn('subscribed');
  const device = { deviceId: 'phone', deviceKey: 'key', deviceKeyExpiration: new Date().toISOString(), signature: 'signed' };
  const enroll = (service: string) => perform<{ enrollment: object }>(tokens, 'Enrollment', { ...device, service });
  assert.deepEqual(Object.keys((await enroll('aubrane:covoit')).enrollment), ['user', 'deviceId', 'service', 'validUntil']);
  await assert.rejects(enroll('aubrane:nobody'), /There is no/);
});

test('the code of a car-pooling ticket is available a second after its validation', async () => {
  const tokens = await signIn('subscribed');
  const tickets = await loadAll(tokens, 'ydv2-aubrane');
  const { id } = tickets.find(({ service, nbValidations }) => service.id === 'aubrane:covoit' && !nbValidations) ?? assert.fail();
  await validate(tokens, id, new Date());
  // Loads the ticket anew at each call, since the code appears with the passing of time and not
  // through another request.
  const code = async () => (await find(tokens, id, 'ydv2-aubrane')).lastValidValidation?.externalQrCode;
  assert.equal(await code(), null);
  // Waits for as long as TIME_TO_CODE on the real clock, from which validateTicket sets codeFrom.
  await pause(1000);
  assert.equal((await code())?.type, 'CB2D_WORDLINE');
});
