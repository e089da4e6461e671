/*
 * Checks the lists, totals and access rules of consumptions, and the budgets, with operations sent
 * as signed-in passengers. The seed data is also checked directly, at instants where a month or
 * the clock changes. Expected counts and sums come from the seed data: 65 uses for one passenger,
 * 38 in the current month for the other.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { address, perform, signIn, type Tokens } from '../backend.fixture.ts';
import type { Budget, Consumption, ConsumptionPage, ServiceSubscription } from '../schema.generated.ts';
import { dateOf, dayOf, toInstant } from '../timetable/town-time.ts';
import { seedConsumptions, startOfMonth } from './consumptions.seed.ts';

/**
 * Fields in `asked` replace the defaults as a whole: a `search` given there would drop the filter
 * by network, and a null limit asks for everything.
 */
const load = async (tokens: Tokens, network: string, asked: object = {}) =>
  (
    await perform<{ consumptions: ConsumptionPage }>(tokens, 'getConsumptions', {
      ...{ limit: 25, offset: 0, sort: { createdAt: 'DESC' }, search: { network: { eq: network } } },
      ...asked,
    })
  ).consumptions;

/** A range as the phone writes it, without a time-zone offset. */
function thisMonth() {
  const first = dayOf(startOfMonth(Date.now()));
  // No month is longer than 31 days, so 32 days after its start always lies in the next one: from
  // 1 January, that is 2 February. The start of that month, less one day, is this month's last
  // day.
  const next = dayOf(startOfMonth(startOfMonth(Date.now()) + 32 * 86_400_000));
  return { start: `${dateOf(first)}T00:00:00`, end: `${dateOf(next - 1)}T23:59:59` };
}

interface Totals {
  consumptions: ConsumptionPage;
  serviceSubscriptions: ServiceSubscription[];
}
/**
 * Asks for the same month and network twice: in one list over all services, and within each
 * subscribed service. The second search needs the user's id, since a service would otherwise show
 * the viewer's own uses.
 */
const loadTotals = (tokens: Tokens, userId: string, network = 'ydv2-aubrane') => {
  const search = { from: { between: thisMonth() }, network: { eq: network } };
  const consumptionsSearch = { ...search, userId };
  return perform<Totals>(tokens, 'getTotalConsumptions', { search, searchSubscription: { network }, consumptionsSearch });
};
const sum = (uses: Consumption[]) => uses.reduce((total, { price }) => total + (price ?? 0), 0);

test('a month’s total of consumptions is the sum over all services, and of all entries in the list', async () => {
  const tokens = await signIn('subscribed');
  const { consumptions, serviceSubscriptions } = await loadTotals(tokens, 'subscribed');
  // Services without a use this month are left out, so that just the four with uses are compared.
  const used = serviceSubscriptions.map(({ service }) => service.consumptions.consumptions).filter(({ length }) => length);
  assert.deepEqual(
    used.map((uses) => [uses.length, sum(uses)]).sort(([a], [b]) => b - a),
    [[24, 3840], [9, 450], [3, 900], [2, 2780]],
  ); // prettier-ignore
  assert.deepEqual([consumptions.pagination.totalCount, sum(consumptions.consumptions)], [38, 7970]);

  // Reaches the total a second way: the list is loaded without a range and filtered here, which
  // has to drop the six older uses.
  const { start, end } = thisMonth();
  const { consumptions: cards } = await load(tokens, 'ydv2-aubrane', { limit: null });
  const inMonth = cards.filter(
    ({ from: { date } }) => toInstant(start) <= Date.parse(date) && Date.parse(date) <= toInstant(end),
  );
  assert.equal(sum(inMonth), 7970);
});

// The first instant leaves just 30 seconds to hold the whole month's uses. The second is half an
// hour after the clocks went forward, and the third is in the last minute of a month in which they
// went back.
for (const now of ['2026-03-01T00:00:30+01:00', '2026-03-29T03:30:00+02:00', '2026-10-31T23:59:00+01:00']) {
  test(`the seed data has 38 consumptions in the month of ${now}, and none in the future`, () => {
    const uses = seedConsumptions(Date.parse(now)).filter(({ owner }) => owner === 'subscribed');
    // Has no upper bound, so that a use in the future would be counted here and then fail the
    // check below.
    const month = uses.filter(({ from }) => Date.parse(from.date) >= startOfMonth(Date.parse(now)));
    assert.equal(month.length, 38);
    assert.ok(month.every(({ from }) => Date.parse(from.date) <= Date.parse(now)));
  });
}

test('the consumptions come on three pages, the newest first', async () => {
  const tokens = await signIn('complete');
  const pages = [];
  // Pages of 25, 25 and 15 entries make up the 65.
  for (const offset of [0, 25, 50]) pages.push(await load(tokens, 'ydv2-ostrel', { offset }));
  const all = pages.flatMap(({ consumptions }) => consumptions);
  assert.deepEqual([all.length, pages.at(-1)?.pagination.hasNextPage], [65, false]);
  // Compares times of recording, not starts: the seed data has a ride recorded 30 days late, which
  // would be out of order by its start.
  const recorded = all.map(({ createdAt }) => Date.parse(createdAt));
  assert.deepEqual(
    recorded,
    recorded.toSorted((a, b) => b - a),
  );
});

test('the consumptions of another passenger can be read only by an administrator of their community', async () => {
  await assert.rejects(loadTotals(await signIn('certified'), 'subscribed'), /another user/);
  const { serviceSubscriptions } = await loadTotals(await signIn('complete'), 'subscribed');
  // The 24 are the month's bus rides, so the administrator sees the member's uses and not their
  // own.
  assert.ok(serviceSubscriptions.some(({ service }) => service.consumptions.pagination.totalCount === 24));
});

test('the PDF invoice of a consumption can be loaded only by the passenger who paid', async () => {
  const tokens = await signIn('subscribed');
  const { consumptions } = await load(tokens, 'ydv2-aubrane', { limit: null });
  const pdf = consumptions.find(({ invoice }) => invoice)?.invoice?.pdf ?? assert.fail();
  const read = ({ access_token }: Tokens) => fetch(pdf, { headers: { authorization: `Bearer ${access_token}` } });
  assert.match(await (await read(tokens)).text(), /^%PDF/);
  // Others get a 404, which doesn't tell them that the invoice exists.
  assert.equal((await read(await signIn('complete'))).status, 404);
  // The seed data holds a bare path; what the app receives must include the backend's address.
  assert.ok(pdf.startsWith(address()));
});

test('the first validation of a ticket adds a consumption, and a change of vehicle adds none', async () => {
  const tokens = await signIn('complete');
  const { tickets } = await perform<{ tickets: { tickets: { id: string; name: string; nbValidations: number }[] } }>(
    tokens,
    'getTickets',
    {
      ...{ offset: 0, networks: ['ydv2-ostrel'], timeFrames: ['NOW'] },
    },
  );
  // Needs a ticket without validations, since the first one is what adds the consumption.
  const ticket = tickets.tickets.find(({ name, nbValidations }) => name === 'Ticket 1 heure' && !nbValidations) ?? assert.fail();
  // The second validation comes 25 minutes after the first, within the ticket's hour, so it counts
  // as a change of vehicle.
  for (const minutes of [30, 5]) {
    const at = new Date(Date.now() - minutes * 60_000).toISOString();
    const input = { passengers: 1, validationDate: at, network: 'ydv2-ostrel' };
    assert.equal(await perform(tokens, 'validateItem', { ticketId: ticket.id, currentDate: at, input }), true);
  }
  const { consumptions, pagination } = await load(tokens, 'ydv2-ostrel');
  // One more than the 65 of the seed data, although there were two validations.
  assert.equal(pagination.totalCount, 66);
  const own = consumptions.filter((use) => use.ticket?.id === ticket.id);
  assert.deepEqual(
    own.map(({ price }) => price),
    [170],
  );
});

test('a passenger has one budget for each shop, and only they can delete it', async () => {
  const tokens = await signIn('subscribed');
  const shop = 'vendure:ydv2-aubrane';
  const read = async () => (await perform<{ budget: Budget | null }>(tokens, 'getBudget', { shop })).budget;
  const { id } = await perform<Budget>(tokens, 'SetBudget', { maxAmount: 4500, shop });
  assert.deepEqual([(await read())?.id, (await read())?.maxAmount], ['budget-of-subscribed', 4500]);
  // Has to come before the owner's own deletion: afterwards the budget would be missing for
  // everybody, and the error would prove nothing.
  await assert.rejects(perform(await signIn('complete'), 'DeleteBudget', { deleteBudgetId: id }), /no budget/);
  await perform(tokens, 'DeleteBudget', { deleteBudgetId: id });
  assert.equal(await read(), null);
});
