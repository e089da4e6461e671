/*
 * Exercises the shop backend through its GraphQL operations, from filling a cart to paying,
 * getting tickets and reading invoices, fares and the catalogue. Each test signs in as a named
 * account and passes the tokens to small helpers, which send an operation and unwrap its order.
 * Cart sums and refusals come from two tables; the other tests are written out because the order
 * of their steps matters. Expected amounts are integers that include tax.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { setTimeout as pause } from 'node:timers/promises';
import { address, ask, control, perform, signIn, type Tokens } from '../backend.fixture.ts';
import type { ConsumptionPage, Order, Shop, Ticket } from '../schema.generated.ts';

const SHOP = { shopId: 'vendure:ydv2-ostrel' };
/**
 * `told` holds further variables, such as a route or the passenger's details. `add` spreads it
 * last, so it can also override the shop, variant or quantity.
 */
type Item = readonly [product: string, quantity: number, told?: object];

const add = async (tokens: Tokens, [product, quantity, told]: Item) =>
  (
    await perform<{ order: Order }>(tokens, 'addItemToOrder', {
      ...SHOP,
      productVariant: `${product}-variant`,
      quantity,
      ...told,
    })
  ).order;
/**
 * Adds the items one after another, because they share one active order, and returns the order as
 * the last item left it. Without items the result is undefined, despite its type.
 */
const fill = async (tokens: Tokens, items: readonly Item[]) => {
  let order: Order | undefined;
  for (const item of items) order = await add(tokens, item);
  return order as Order;
};
const order = async (tokens: Tokens, operation: string, variables = {}) =>
  (await perform<{ order: Order }>(tokens, operation, { ...SHOP, ...variables })).order;
const payWith = (paymentMethodCode: string, paymentCardMetadata = {}) => ({
  paymentInput: { network: 'ydv2-ostrel', paymentMethodCode, paymentCardMetadata },
});
/**
 * The id must belong to a saved card of the paying account, here `complete`. An unknown id is
 * declined with `resource_missing`.
 */
const VISA = payWith('stripe', { paymentMethodId: 'pm_visa-of-complete' });
const ticketsOf = async (tokens: Tokens, order: Order) => {
  const me = await perform<{ tickets: { tickets: Ticket[] } }>(tokens, 'getTickets', { offset: 0, networks: ['ydv2-ostrel'] });
  return me.tickets.tickets.filter(({ ticketOrderLine }) => ticketOrderLine?.order.id === order.id);
};

/**
 * `parts` lists the fee, then the reductions in the order they apply. Five tickets at 170 cost
 * 850: the quantity reduction takes 85, BIENVENUE takes 200 of the remaining 765, and RENTREE
 * takes 10% of 565, rounded to 57, which leaves 508. The shop's order of promotions decides this,
 * not the order of entry. In the second case 3200 - 320 + 50 = 2930, and the coupon counts despite
 * its lower case and trailing space.
 */
const CARTS: [what: string, items: Item[], coupons: string[], total: number, parts: [fee: number, ...reductions: number[]]][] = [
  ['a single ticket pays no fee', [['hour', 1]], [], 170, [0]],
  ['books of tickets pay a fee, which coupons don’t reduce', [['ten', 2], ['day-under-26', 1]], ['rentree '], 2930, [50, -320]],
  ['an expensive cart pays no fee', [['month', 1], ['ten', 1]], [], 6050, [0]],
  ['four tickets cost their full price', [['hour', 4]], [], 680, [0]],
  ['five tickets get a reduction without a coupon', [['hour', 4], ['hour', 1]], [], 765, [0, -85]],
  ['each coupon reduces what the former ones have left, and counts once', [['hour', 5]], ['RENTREE', 'BIENVENUE', 'BIENVENUE'], 508, [0, -85, -200, -57]],
  ['a coupon never makes the total negative', [['hour', 1]], ['BIENVENUE'], 0, [0, -170]],
  ['a quantity is reduced to the remaining stock', [['ten-funicular', 8]], [], 9600, [0]],
  ['a group ticket counts at least two passengers', [['group', 1]], [], 260, [0]],
  ['a group ticket counts at most five passengers', [['group', 9]], [], 650, [0]],
  ['a ticket by route costs that route’s price', [['hour', 2, { origin: 'Centre', destination: 'Val des Roses' }]], [], 420, [0]],
]; // prettier-ignore

for (const [what, items, coupons, total, [fee, ...reductions]] of CARTS) {
  test(`cart: ${what}`, async () => {
    const tokens = await signIn('complete');
    let cart = await fill(tokens, items);
    for (const couponCode of coupons) cart = await order(tokens, 'ApplyCouponCode', { couponCode });
    assert.equal(cart.totalWithTax, total);
    assert.deepEqual([cart.shippingWithTax, ...cart.discounts.map(({ amountWithTax }) => amountWithTax)], [fee, ...reductions]);
    // Reads the cart again, because the stored order must have the same total as the last answer.
    const { activeOrder } = await perform<Shop>(tokens, 'refreshActiveOrder', SHOP);
    assert.equal(activeOrder?.totalWithTax, total);
  });
}

const REFUSED: [what: string, item: Item, reason: RegExp][] = [
  ['a product whose sale has ended', ['clean-air', 1], /doesn't sell/],
  ['a product whose sale hasn’t begun', ['lights', 1], /doesn't sell/],
  ['a product that is sold by text message', ['by-message', 1], /doesn't sell/],
  ['a quantity of 0', ['hour', 0], /At least one/],
  ['a pass for young people without a date of birth', ['month-under-26', 1], /birthdate/],
];
for (const [what, item, reason] of REFUSED) {
  // `signIn` is awaited before `assert.rejects` is called, so a failed sign-in fails the test
  // instead of passing for the refusal.
  test(`cart: refuses ${what}`, async () => assert.rejects(add(await signIn('complete'), item), reason));
}

test('cart: lines can be changed and removed, and an expired coupon is refused', async () => {
  const tokens = await signIn('complete');
  const { lines } = await fill(tokens, [['hour', 1], ['day', 1]]); // prettier-ignore
  const [hour, day] = lines.map(({ id }) => ({ orderLineId: id }));
  // Three tickets at 170 make 510, and the day ticket adds 450.
  assert.equal((await order(tokens, 'adjustOrderLine', { ...hour, quantity: 3 })).totalWithTax, 960);
  await assert.rejects(order(tokens, 'ApplyCouponCode', { couponCode: 'ETE' }), /not valid/);
  // Exactly 510 remains, so the refused coupon has left no reduction behind.
  assert.equal((await order(tokens, 'removeOrderLine', day)).totalWithTax, 510);
  assert.deepEqual((await order(tokens, 'RemoveAllOrderLines')).lines, []);
});

test('a paid order stays active until it is turned into a ticket, which is listed a second later, and each further request makes another one', async () => {
  const tokens = await signIn('complete');
  // The details are a JSON string with dates written day first. The start date sets the validity
  // checked below.
  await fill(tokens, [['month-under-26', 1, { additionalInfos: '{"birthdate":"14/07/2004","start_date":"01/03/2031"}' }]]);
  const paid = await order(tokens, 'addPaymentToOrder', VISA);
  // The payment doesn't activate this pass, so `closeWhenDone` finds a line without a ticket and
  // keeps the order active.
  assert.deepEqual([paid.state, paid.active], ['PaymentSettled', true]);
  // The three changes start together. `assert.rejects` is attached to all of them before any can
  // settle, so no rejection goes unhandled.
  const changes = [add(tokens, ['hour', 1]), order(tokens, 'RemoveAllOrderLines'), order(tokens, 'addPaymentToOrder', VISA)];
  await Promise.all(changes.map((change) => assert.rejects(change, /The order is paid/)));

  const input = { order: paid.id, orderLine: paid.lines[0].id, user: 'complete' };
  const { id } = await perform<Ticket>(tokens, 'convertProductToItem', { ...SHOP, input });
  assert.equal((await perform<Shop>(tokens, 'refreshActiveOrder', SHOP)).activeOrder, null);
  // The new ticket is missing at first, so the pause must stay between the two reads.
  assert.deepEqual(await ticketsOf(tokens, paid), []);
  await pause(1000);
  const [ticket, ...others] = await ticketsOf(tokens, paid);
  assert.deepEqual(others, []);
  // The 30 days include both the first and the last. Summer time begins on 30 March 2031, which is
  // why the end has another offset than the start.
  assert.deepEqual(
    [ticket.id, ticket.dateFrom, ticket.dateUntil, ticket.ageUntil, ticket.passengers[0].birthdate, ticket.nbValidations],
    [id, '2031-03-01T00:00:00+01:00', '2031-03-30T23:59:59+02:00', 25, '2004-07-14', 0],
  );
  // The same input isn't treated as a repeat, even though the order is no longer active.
  await perform<Ticket>(tokens, 'convertProductToItem', { ...SHOP, input });
  await pause(1000);
  assert.equal((await ticketsOf(tokens, paid)).length, 2);
});

test('a ticket bought without the cart is in use at once for all its passengers, and adds a consumption', async () => {
  const tokens = await signIn('complete');
  const items = [{ productVariantId: 'pay-later-variant', quantity: 3 }];
  const bought = await order(tokens, 'CreateOrderAndPay', { items, ...payWith('wallet') });
  // The wallet settles at once and a direct order gets its tickets during payment, so it is
  // already delivered. Three at 160 make 480.
  assert.deepEqual([bought.state, bought.active, bought.totalWithTax], ['Delivered', false, 480]);
  await pause(1000);
  const [{ passengers, lastValidValidation }] = await ticketsOf(tokens, bought);
  assert.deepEqual([passengers.length, lastValidValidation?.state, lastValidValidation?.passengers], [3, 'VALID', 3]);
  const { consumptions } = await perform<{ consumptions: ConsumptionPage }>(tokens, 'getConsumptions', {
    ...{ limit: 1, offset: 0, sort: { createdAt: 'DESC' }, search: { network: { eq: 'ydv2-ostrel' } } },
  });
  assert.deepEqual(
    consumptions.consumptions.map(({ title, price }) => [title.text, price]),
    [['Trajet payé à l’usage', 480]],
  );
  // `post-payment` needs an unexpired default card saved for this shop.
  const withoutCard = await signIn('young');
  await assert.rejects(order(withoutCard, 'CreateOrderAndPay', { items, ...payWith('post-payment') }), /no card/);
});

test('a product whose sale ends while it is in the cart can’t be paid', async () => {
  const tokens = await signIn('complete');
  await fill(tokens, [['match', 1]]);
  // Moves the backend's clock past the end of the sale. The item has to be in the cart before
  // that, since a product can't be added once its sale has ended.
  await control('clock', { at: new Date(Date.now() + 2 * 3600_000).toISOString() });
  await assert.rejects(order(tokens, 'addPaymentToOrder', VISA), /can't give 1 of match/);
});

test('a payment is refused if other passengers have bought the stock meanwhile, and the cart shrinks', async () => {
  const [tokens, faster] = [await signIn('complete'), await signIn('young')];
  // The stock is 6 and carts reserve nothing, so 6 and 4 can both be added.
  await fill(tokens, [['ten-funicular', 6]]);
  await fill(faster, [['ten-funicular', 4]]);
  // `apple-pay` stays pending until the provider confirms it with the client secret. Stock falls
  // only when the payment settles, so this must finish before the other cart is paid.
  await order(faster, 'addPaymentToOrder', payWith('apple-pay')).then(async ({ payments: [payment] }) => {
    const { public: forPhone } = payment.metadata as { public: { clientSecret: string } };
    const card = { number: '4242424242424242', expMonth: 1, expYear: 40 };
    await fetch(`${address()}/provider/confirm`, {
      method: 'POST',
      body: JSON.stringify({ secret: forPhone.clientSecret, card }),
    });
  });
  // Paying reads the cart again, which cuts 6 to the remaining 2 and so changes the total.
  await assert.rejects(order(tokens, 'addPaymentToOrder', VISA), /total has changed/);
  const { activeOrder } = await perform<Shop>(tokens, 'refreshActiveOrder', SHOP);
  // Two at 1600 make 3200. The fee of 50 now applies because the smaller cart is below the amount
  // that waives it.
  assert.deepEqual([activeOrder?.totalQuantity, activeOrder?.totalWithTax], [2, 3250]);
});

test('the invoices of past orders can be loaded only by their buyer', async () => {
  const [tokens, other] = [await signIn('complete'), await signIn('watched')];
  const input = { options: { sort: { createdAt: 'DESC' } } };
  const { orders } = await perform<{ orders: { items: Order[] } }>(tokens, 'getOrders', { input, ...SHOP });
  assert.equal(orders.items.length, 25);
  assert.equal(new Set(orders.items.map(({ state }) => state)).size, 7);
  const printed = orders.items.find(({ invoice }) => invoice?.pdf)?.invoice?.pdf ?? '';
  // An invoice without a ready PDF address is loaded by its order's id instead, so both ways are
  // checked.
  const drawn = orders.items.find(({ invoice }) => invoice && !invoice.pdf);
  const page = `${address()}/pdf/${new URL(address()).host}/invoice?orderId=${drawn?.id}&shopId=${SHOP.shopId}&languageCode=en`;
  for (const url of [printed, page]) {
    const load = ({ access_token }: Tokens) => fetch(url, { headers: { authorization: `Bearer ${access_token}` } });
    assert.match(await (await load(tokens)).text(), /^%PDF-1\.4/);
    assert.equal((await load(other)).status, 404);
  }
});

test('the shop of a service has fares between all its zones, and for "ALL" origins', async () => {
  const tokens = await signIn('subscribed');
  const { service } = await perform<{ service: { shops: Shop[] } }>(tokens, 'shopsFromService', {
    ...{ networkId: 'ydv2-aubrane', serviceId: 'aubrane:vosca' },
  });
  const shopId = service.shops[0].id;
  const { faresOrigins } = await perform<Shop>(tokens, 'getFaresOrigins', { shopId, limit: 100 });
  assert.deepEqual(faresOrigins.slice(0, 3), ['ALL', 'Vieille Ville', 'La Citadelle']);
  const search = { origin: { contains: 'ALL' }, destination: { contains: 'Vieille Ville' } };
  const { fares } = await perform<Shop>(tokens, 'getFaresSuggestions', { shopId, search });
  const types = fares?.fares.map(({ origin, productVariant }) => [origin, productVariant.product.customFields?.type]);
  // `ALL` is in the list of origins but isn't a zone, hence the 1 taken off. With three fares per
  // zone, ten listed origins would give 27.
  assert.equal(types?.length, 3 * (faresOrigins.length - 1));
  assert.deepEqual(types?.slice(-1), [['Les Charmilles', 'external']]);
});

test('the catalogue has six collections, and all products have an English name and a picture', async () => {
  const tokens = await signIn('complete');
  const options = { filter: { service: { eq: 'ydv2-ostrel:plume' } } };
  const { collections } = await perform<Shop>(tokens, 'activeShopFromService', { ...SHOP, withActiveOrder: false, options });
  const products = collections.items.flatMap(({ productVariants }) => productVariants.items);
  assert.deepEqual([collections.items.length, products.length], [6, 25]);
  const pictures = new Set(products.flatMap(({ assets }) => assets.map(({ source }) => source)));
  for (const picture of pictures) assert.equal((await fetch(picture)).headers.get('content-type'), 'image/svg+xml', picture);
  const english = products.map(({ translations }) => translations.find(({ languageCode }) => languageCode === 'en')?.name);
  assert.ok(english.every(Boolean));
  // The strict comparison needs an explicit null, so an answer without data would fail.
  assert.equal((await ask(tokens, '{ shop(shopId: "vendure:ydv2-france") { id } }')).data?.['shop'], null);
});
