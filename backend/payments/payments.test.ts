/*
 * Plays the app against a running backend: accounts sign in, fill an order, pay it, and the tests
 * compare the states that the backend reports. `pay` returns the order as it was right after the
 * payment, `forPhone` takes from it what the phone needs to go on, and `confirm` and `answer` then
 * act as the provider's form and the bank's page. Those two steps bypass the app's operations, so
 * tests read the order again with `stateOf` to see their effect.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { setTimeout as pause } from 'node:timers/promises';
import { address, control, perform, signIn, type Tokens } from '../backend.fixture.ts';
import type { Invoice, Order, Payment, PaymentCard, WalletBalance, WalletOperationPage } from '../schema.generated.ts';

const SHOP = { shopId: 'vendure:ydv2-ostrel' };
/**
 * Saved cards are named by the provider's id, which the seed forms as `pm_` and the card's id.
 */
const VISA = { paymentMethodId: 'pm_visa-of-complete' };
/**
 * The bank has to confirm this card, so a payment with it stays pending at first.
 */
const ASKING = { paymentMethodId: 'pm_asking-of-complete' };

/**
 * `variables` come after `SHOP`, so a caller can replace the shop.
 */
const order = async (tokens: Tokens, operation: string, variables = {}) =>
  (await perform<{ order: Order }>(tokens, operation, { ...SHOP, ...variables })).order;
const add = (tokens: Tokens, product: string) =>
  order(tokens, 'addItemToOrder', { productVariant: `${product}-variant`, quantity: 1 });
/**
 * What `paymentCardMetadata` holds depends on the method: a saved card, an IBAN or the pages to
 * return to. Empty metadata with `stripe` leaves the card to be typed later.
 */
const paymentInput = (paymentMethodCode: string, paymentCardMetadata = {}) => ({
  ...{ network: 'ydv2-ostrel', paymentMethodCode, paymentCardMetadata },
});
const pay = (tokens: Tokens, method = 'stripe', told: object = VISA) =>
  order(tokens, 'addPaymentToOrder', { paymentInput: paymentInput(method, told) });
/**
 * Asks the backend anew, because an order returned earlier doesn't change when its payment is
 * confirmed.
 */
const stateOf = async (tokens: Tokens, { id }: Order) =>
  (await perform<{ order: Order }>(tokens, 'getUserOrderState', { orderId: id, ...SHOP })).order.state;

/**
 * A payment brings either a secret to confirm it with or a page to open, so both fields are
 * optional.
 */
interface ForPhone {
  public: { clientSecret?: string; nextAction?: { redirect_to_url: { url: string } } };
}
/**
 * Looks at the last payment only, so it has to be called with the order returned by the payment in
 * question. An order without payments makes it throw.
 */
const forPhone = ({ payments }: Pick<Order, 'payments'>) => (payments.at(-1)?.metadata as ForPhone).public;
/** Confirms a payment in place of the provider's script or a device wallet. */
const confirm = async (secret: string | undefined, number?: string) => {
  // Without a number `card` is undefined and `JSON.stringify` drops the key, so the request names
  // no new card. That is how a payment with a saved card is confirmed.
  const card = number && { number, expMonth: 12, expYear: 40 };
  const answer = await fetch(`${address()}/provider/confirm`, { method: 'POST', body: JSON.stringify({ secret, card }) });
  return (await answer.json()) as {
    intent: { status: string; payment_method: string };
    refusal: string;
    question: string | null;
  };
};
/**
 * Absolute pages stay as they are, and relative ones are resolved against the backend. Redirects
 * aren't followed, so that tests can read the `location` header.
 */
const answer = (page: string | null | undefined, yes = true) =>
  fetch(new URL(page ?? '', address()), {
    method: 'POST',
    body: new URLSearchParams({ answer: yes ? 'yes' : 'no' }),
    redirect: 'manual',
  });

/**
 * The last two columns are the expected states of the payment and of its order. A declined or
 * pending payment leaves the order in `ArrangingPayment`, so the passenger can try again. The free
 * product goes straight to `Delivered`, even with no card given.
 */
const PAYMENTS: [what: string, account: string, product: string, method: string, told: object, payment: string, order: string][] =
  [
    ['a card that pays', 'complete', 'hour', 'stripe', VISA, 'Settled', 'PaymentSettled'],
    ['a refused card', 'refused-card', 'hour', 'stripe', { paymentMethodId: 'pm_refused' }, 'Declined', 'ArrangingPayment'],
    ['an expired card', 'expired-card', 'hour', 'stripe', { paymentMethodId: 'pm_expired' }, 'Declined', 'ArrangingPayment'],
    ['a card that its bank has to confirm', 'complete', 'hour', 'stripe', ASKING, 'Pending', 'ArrangingPayment'],
    ['the card of another passenger', 'young', 'hour', 'stripe', VISA, 'Declined', 'ArrangingPayment'],
    ['a newly typed card that isn’t confirmed yet', 'young', 'hour', 'stripe', {}, 'Pending', 'ArrangingPayment'],
    ['Apple Pay that isn’t confirmed yet', 'young', 'hour', 'apple-pay', {}, 'Pending', 'ArrangingPayment'],
    ['a wallet with money', 'complete', 'short', 'wallet', {}, 'Settled', 'PaymentSettled'],
    ['a wallet without money', 'young', 'short', 'wallet', {}, 'Declined', 'ArrangingPayment'],
    ['a direct debit', 'young', 'hour', 'bank-transfer', { iban: 'FR7630006000011234567890189' }, 'Settled', 'PaymentSettled'],
    ['mobile money that isn’t paid at its provider yet', 'young', 'hour', 'wave', {}, 'Pending', 'ArrangingPayment'],
    ['a card for a free product', 'young', 'shuttle', 'stripe', {}, 'Settled', 'Delivered'],
  ];
for (const [what, account, product, method, told, payment, state] of PAYMENTS) {
  test(`a payment by ${what} ends as "${payment}"`, async () => {
    const tokens = await signIn(account);
    await add(tokens, product);
    const paid = await pay(tokens, method, told);
    // Comparing the whole list of states also proves that exactly one payment was recorded,
    // declined ones included. The order stays active when it is paid and ends only with
    // `Delivered`.
    assert.deepEqual([paid.payments.map((one) => one.state), paid.state, paid.active], [[payment], state, state !== 'Delivered']);
  });
}

// The product `short` can be paid from a wallet, as the table above shows, but not by card. The
// request itself fails here, whereas a declined card yields an order with a `Declined` payment.
test('a payment method that a product of the order doesn’t accept is refused', async () => {
  const tokens = await signIn('complete');
  await add(tokens, 'short');
  await assert.rejects(pay(tokens), /doesn't pay this order/);
});

test('a payment after a refused one settles the order, which then accepts no further payment', async () => {
  const tokens = await signIn('complete');
  await add(tokens, 'hour');
  // Empty metadata opens a payment that waits for a typed card, so the test can choose a number
  // that is refused.
  const first = await pay(tokens, 'stripe', {});
  assert.equal((await confirm(forPhone(first).clientSecret, '4000000000000002')).refusal, 'card_declined');
  const second = await pay(tokens, 'stripe', {});
  // The first secret is tried again with a good card after a second payment was opened. It must
  // not pay, or the order could be charged twice.
  assert.equal((await confirm(forPhone(first).clientSecret, '4242424242424242')).intent.status, 'requires_payment_method');
  assert.equal(await stateOf(tokens, second), 'ArrangingPayment');
  assert.equal((await confirm(forPhone(second).clientSecret, '4242424242424242')).intent.status, 'succeeded');
  assert.equal(await stateOf(tokens, second), 'PaymentSettled');
  await assert.rejects(pay(tokens), /The order is paid/);
});

test('a change of the order cancels its pending payments, even if they are confirmed later', async () => {
  const tokens = await signIn('complete');
  // Where the payment page sends the passenger afterwards. The two addresses differ, so the
  // redirect tells whether the payment went through.
  const returns = {
    successUrl: `${address()}/external-payments/storeSuccess`,
    errorUrl: `${address()}/external-payments/storeFail/`,
  };
  await add(tokens, 'hour');
  // Two kinds of pending payment, one confirmed by secret and one on a page, because both must be
  // cancelled by the change.
  const waiting = [await pay(tokens, 'stripe', ASKING), await pay(tokens, 'wave', returns)];
  const changed = await add(tokens, 'hour');
  assert.deepEqual([changed.payments.map(({ state }) => state), changed.state], [['Cancelled', 'Cancelled'], 'AddingItems']);
  // The saved card is already known, so no number is given. `question` is the bank's page, and
  // agreeing there must not revive the cancelled payment.
  const { question } = await confirm(forPhone(waiting[0]).clientSecret);
  await answer(question);
  const back = await answer(forPhone(waiting[1]).nextAction?.redirect_to_url.url);
  // The passenger said yes, but the payment was cancelled, so the page leads to the error address.
  assert.equal(back.headers.get('location'), returns.errorUrl);
  assert.equal(await stateOf(tokens, changed), 'AddingItems');

  // The same method works again with a new payment: the cancellation applies to the payment and
  // not to the method or the order.
  const again = await pay(tokens, 'wave', returns);
  const done = await answer(forPhone(again).nextAction?.redirect_to_url.url);
  assert.equal(done.headers.get('location'), returns.successUrl);
  assert.equal(await stateOf(tokens, again), 'PaymentSettled');
});

test('the bank’s confirmation or refusal settles the payment without the app', async () => {
  const tokens = await signIn('complete');
  // The refusal has to come first. It leaves the order unpaid, while a settled order accepts no
  // further payment.
  for (const [isConfirmed, state] of [
    [false, 'ArrangingPayment'],
    [true, 'PaymentSettled'],
  ] as const) {
    const cart = await add(tokens, 'hour');
    const { question } = await confirm(forPhone(await pay(tokens, 'stripe', ASKING)).clientSecret);
    await answer(question, isConfirmed);
    // Nothing is sent by the app between the bank's answer and this query, so the state must have
    // changed on the backend alone.
    assert.equal(await stateOf(tokens, cart), state);
  }
});

test('a payment whose answer gets lost is settled', async () => {
  const tokens = await signIn('complete');
  const cart = await add(tokens, 'hour');
  // Makes the next answer to this operation get lost. The client sees a failed fetch although the
  // backend has done the work, so an app that simply paid again would be wrong.
  await control('next', { name: 'addPaymentToOrder', isLost: true });
  await assert.rejects(pay(tokens), /fetch failed/);
  assert.equal(await stateOf(tokens, cart), 'PaymentSettled');
});

test('a wallet can be topped up, and transfers at most its balance to passengers who have one', async () => {
  const tokens = await signIn('complete');
  const search = { shopAccount: SHOP.shopId };
  // Reads balance and operations afresh at each call, so that the balances before and after can be
  // compared.
  const wallet = () =>
    perform<{ walletBalanceWithCurrency: WalletBalance; walletOperations: WalletOperationPage }>(tokens, 'getJackpot', {
      ...{ search, sort: { createdAt: 'DESC' }, limit: 25, offset: 0 },
    });
  const { walletBalanceWithCurrency: before, walletOperations } = await wallet();
  // The page holds 25 of 60 operations, so there is a next one.
  assert.deepEqual(walletOperations.pagination, { limit: 25, offset: 0, totalCount: 60, hasNextPage: true });

  // The top-up is an ordinary order whose price the passenger chooses, here 12.34 in cents.
  const items = [{ productVariantId: 'ydv2-ostrel-cagnotte-variant', quantity: 1, customPrice: 1234 }];
  await order(tokens, 'CreateOrderAndPay', { items, paymentInput: paymentInput('stripe', VISA) });
  assert.equal((await wallet()).walletBalanceWithCurrency.amount, before.amount + 1234);

  // The row's input comes last, so it can replace the amount of 500 or the shop.
  const give = async (input: object) =>
    (await perform<{ state: string }>(tokens, 'TransferWalletAmount', { input: { ...search, amount: 500, ...input } })).state;
  // Only the last row moves money. The rows before it each break one rule, and the address in
  // other capitals shows that case doesn't hide the sender's own account.
  const TRANSFERS: [input: object, state: string][] = [
    [{ receiverId: 'in-debt' }, 'USER_NO_WALLET_CARD'],
    [{ receiverEmail: 'nobody@example.org' }, 'RECEIVER_AND_EMAIL_NOT_EXIST'],
    [{ receiverEmail: 'Complete@Example.org' }, 'NOT_ALLOWED_TO_SAME_ACCOUNT'],
    [{ receiverId: 'young', amount: 99_999 }, 'INSUFFICIENT_BALANCE'],
    [{ receiverId: 'young', amount: -5 }, 'AMOUNT_NOT_VALID'],
    [{}, 'INVALID_TRANSFER_ARGS'],
    [{ receiverId: 'young', shopAccount: 'vendure:ydv2-sebral' }, 'SHOP_ACCOUNT_NOT_ENABLED'],
    [{ receiverId: 'young' }, 'SUCCESS'],
  ];
  const young = await signIn('young');
  // Receiving needs a wallet card, which the seed doesn't give to this account. `in-debt` has none
  // either and stays without, hence the first refusal in the table.
  await perform(young, 'CreatePaymentCardWallet', { card: { label: 'Wallet card', shop: SHOP.shopId } });
  // The transfers run one after the other, because the outcome depends on the balance left by
  // those before.
  for (const [input, state] of TRANSFERS) assert.equal(await give(input), state);
  // 1234 came in and 500 went out, which leaves 734 more than at the start. A refused transfer
  // that still took money would show here.
  assert.equal((await wallet()).walletBalanceWithCurrency.amount, before.amount + 734);
  assert.equal(
    await perform<{ walletBalance: number }>(young, 'getUserWalletBalance', { search }).then((me) => me.walletBalance),
    500,
  );
});

test('a new card is listed after a second, and the default card can’t be removed in a shop that needs one', async () => {
  const tokens = await signIn('in-debt');
  const cards = async (shop = SHOP.shopId) =>
    (await perform<{ paymentCards: PaymentCard[] }>(tokens, 'getPaymentCards', { search: { shop } })).paymentCards;
  // This only opens the intent. The card comes into being when the secret is confirmed with a
  // number.
  const { clientSecret } = await perform<{ clientSecret: string }>(tokens, 'StripeSetupIntentCreate', {
    ...SHOP,
    isDefault: true,
  });
  const { intent } = await confirm(clientSecret, '5555555555554444');
  // The card is saved but its `shownAt` lies a second ahead, so it isn't listed yet.
  assert.deepEqual(await cards(), []);
  // As long as `TIME_TO_LIST` for saved cards; a longer delay there needs a longer pause here and
  // below.
  await pause(1000);
  const [card] = await cards();
  assert.deepEqual(
    [card.last4, card.brand, card.isDefault, card.meta],
    ['4444', 'mastercard', true, { id: intent.payment_method }],
  );
  await assert.rejects(perform(tokens, 'removePaymentCard', { paymentCardId: card.id }), /default card stays/);

  const shop = 'vendure:ydv2-aubrane';
  const typed = { shop, isDefault: true, label: 'Alix Perrin', cvc: '123', expMonth: 5, expYear: 40 };
  // The number goes straight to the backend, so a refusal comes back as an error of the operation
  // and not from `confirm`.
  const create = (number: string) =>
    perform<{ id: string; state: string; metadata: ForPhone }>(tokens, 'CreatePaymentCardWordline', {
      ...{ psp: 'MERCANET', reusable: true, card: { ...typed, number } },
    });
  await assert.rejects(create('4000 0000 0000 0002'), /card_declined/);
  const waiting = await create('4000 0000 0000 3220');
  // The card is `WAITING` until the bank's question is answered. The form is posted to `/question`
  // below the page that the phone would open.
  await answer(`${waiting.metadata.public.nextAction?.redirect_to_url.url}/question`);
  await pause(1000);
  assert.deepEqual(
    (await cards(shop)).map(({ id, state }) => [id, state]),
    [[waiting.id, 'ENABLED']],
  );
  // This card is a default one too, yet it can go, because the rule that keeps the default card
  // depends on the shop.
  await perform(tokens, 'removePaymentCard', { paymentCardId: waiting.id });
  assert.deepEqual(await cards(shop), []);
});

test('a passenger’s services are active again once their last debt is paid', async () => {
  const tokens = await signIn('in-debt');
  const debts = async () => (await perform<{ debtInvoices: Invoice[] }>(tokens, 'getDebt', { shop: SHOP.shopId })).debtInvoices;
  const states: string[] = [];
  // The list is fetched once, before the first payment, so paying doesn't disturb the loop.
  for (const { id } of await debts()) {
    const input = { ...paymentInput('stripe'), online: true };
    const payment = await perform<Payment>(tokens, 'RegularizeInvoice', { invoiceId: id, input });
    // `forPhone` expects an order, so the single payment is wrapped in a list.
    await confirm(forPhone({ payments: [payment] }).clientSecret, '4242424242424242');
    states.push((await perform<{ states: { userState: string } }>(tokens, 'getStates', {})).states.userState);
  }
  // The two expected states stand for two debts: paying the first isn't enough, and only the
  // second restores `HEALTHY`. Then the list of debts is empty.
  assert.deepEqual([states, await debts()], [['IN_SURVEILLANCE', 'HEALTHY'], []]);
});

test('the message about a debt outside the shop is there until the debt is paid', async () => {
  const message = () => fetch(`${address()}/profiles/debt-message/message.html?time=1`);
  // The message links to the page where the debt is paid. The test takes the first link that it
  // finds.
  const [, page] = /href="([^"]+)"/.exec(await (await message()).text()) ?? [];
  await answer(page);
  assert.equal((await message()).status, 404);
});
