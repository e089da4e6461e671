/*
 * Tests what users may change about their own account: certified attributes, phone number,
 * addresses and mobility cards. Each test signs in as a seeded account whose data fits the case,
 * performs the client's operations and reads the result back. The card tests differ by network,
 * since one limits the number of cards, another links them by serial number and a third sells
 * them.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { ask, perform, signIn, type Tokens } from '../backend.fixture.ts';
import type { Card, UserCertificationAttribute } from '../schema.generated.ts';

const certified = async (tokens: Tokens) => {
  const { certificationAttributes } = await perform<{ certificationAttributes: UserCertificationAttribute[] }>(
    tokens,
    'getCertificationAttributes',
    {},
  );
  return certificationAttributes.filter(({ level }) => level === 'CERTIFIED').map(({ attribute }) => attribute);
};

/**
 * The last column lists the certifications that must disappear. The first row saves an unchanged
 * name, which must cost nothing.
 */
const CHANGES: [what: string, change: object, lost: string[]][] = [
  ['the same name', { firstName: 'Awa', lastName: "N'Diaye" }, []],
  ['another name', { lastName: 'Sow' }, ['LASTNAME']],
  ['another birthday', { attributes: { birthdate: '1990-04-22' } }, ['BIRTHDATE']],
  ['another gender and number', { attributes: { gender: 'OTHER', phone: '+33600000000' } }, ['GENDER', 'PHONE']],
];
for (const [what, change, lost] of CHANGES) {
  test(`saving ${what} removes the certification of ${lost.join(' and ') || 'nothing'}`, async () => {
    const tokens = await signIn('certified');
    const before = await certified(tokens);
    // The spread comes last, so a row with its own attributes replaces the empty object, and a row
    // with names only sends it as it is.
    await perform(tokens, 'UpdateUser', { userId: 'certified', attributes: {}, ...change });
    const after = await certified(tokens);
    // Compares what was certified before but no longer is. The order matters to deepEqual: GENDER
    // stands before PHONE, as in the server's list.
    assert.deepEqual(
      before.filter((attribute) => !after.includes(attribute)),
      lost,
    );
  });
}

test('a phone number that a service needs can’t be deleted, nor can the billing address', async () => {
  const phone = (userId: string) => ({ userId, attribute: 'PHONE' });
  const [needed, free] = [await signIn('subscribed'), await signIn('certified')];
  assert.equal(await perform(needed, 'CanDeleteAttribute', phone('subscribed')), 'DENY');
  await assert.rejects(perform(needed, 'DeleteAttribute', phone('subscribed')), /needs the number/);
  // Clearing the number through an update must meet the same refusal as deleting it.
  await assert.rejects(perform(needed, 'UpdateUser', { userId: 'subscribed', attributes: { phone: null } }), /needs the number/);
  // NOTIF_ENABLED still permits the deletion, as the next call proves; it only tells that SMS
  // messages are agreed to.
  assert.equal(await perform(free, 'CanDeleteAttribute', phone('certified')), 'NOTIF_ENABLED');
  assert.equal(await perform(free, 'DeleteAttribute', phone('certified')), true);

  const tokens = await signIn('many-addresses');
  const remove = (deleteUserAddressId: string) =>
    perform(tokens, 'deleteUserAddress', { deleteUserAddressId, userId: 'many-addresses' });
  await assert.rejects(remove('billing'), /Invoices/);
  await remove('plain');
  // Four addresses remain after one was removed, and the refused billing address is among them.
  assert.equal((await ask(tokens, '{ me { addresses { id } } }')).data?.['me']?.['addresses']?.['length'], 4);
});

const cardsOf = async (tokens: Tokens, network: string) =>
  (await perform<{ cards: { cards: Card[] } }>(tokens, 'getCards', { search: { network } })).cards.cards;
const request = (tokens: Tokens, issuer: string, serial: string | null = null) =>
  perform<Card>(tokens, 'CreateCard', { card: { serial, issuer, enabled: true } });
const disable = (tokens: Tokens, { id, serial }: Card) =>
  perform(tokens, 'UpdateCard', { updateCardId: id, serial, state: 'DISABLED' });

test('a network with one mobility card for each passenger issues a new one only after the others are disabled', async () => {
  const tokens = await signIn('subscribed');
  const cards = await cardsOf(tokens, 'ydv2-aubrane');
  assert.deepEqual(
    cards.map(({ state }) => state),
    ['DISABLED', 'ENABLED', 'ENABLED'],
  );
  // The first card is disabled already. Each of the other two is tried in turn, so the request is
  // refused with two enabled cards and also with just one left.
  for (const card of cards.slice(1)) {
    await assert.rejects(request(tokens, 'ydv2-aubrane'), /a card already/);
    await disable(tokens, card);
  }
  await request(tokens, 'ydv2-aubrane');
  // The new card comes last in the list, and waits without a serial number.
  assert.deepEqual((await cardsOf(tokens, 'ydv2-aubrane')).map(({ state, serial }) => [state, !!serial]).at(-1), [
    'PENDING',
    false,
  ]);
  // The card belongs to the first account, so another account can't disable it.
  await assert.rejects(disable(await signIn('complete'), cards[1]), /You have no card/);
});

test('the number of a mobility card can be linked to one account only, and disables the account’s former card', async () => {
  const [tokens, other] = [await signIn('watched'), await signIn('young')];
  // With a serial number the request links an existing card. The refused attempt in between must
  // not disturb the link, and the second number then leaves 1111 disabled and 2222 enabled.
  await request(tokens, 'ydv2-corsanne', '1111');
  await assert.rejects(request(other, 'ydv2-corsanne', '1111'), /another account/);
  await request(tokens, 'ydv2-corsanne', '2222');
  assert.deepEqual(
    (await cardsOf(tokens, 'ydv2-corsanne')).map(({ serial, state }) => [serial, state]),
    [
      ['1111', 'DISABLED'],
      ['2222', 'ENABLED'],
    ],
  );
});

test('a mobility card that costs money is issued once it is paid', async () => {
  const tokens = await signIn('complete');
  await assert.rejects(request(tokens, 'ydv2-ostrel'), /has a price/);
  const shopId = 'vendure:ydv2-ostrel';
  await perform(tokens, 'addItemToOrder', { shopId, productVariant: 'mobility-card-variant', quantity: 1 });
  // Putting the card in the order isn't enough: the list stays empty until the payment below,
  // which yields one pending card.
  assert.deepEqual(await cardsOf(tokens, 'ydv2-ostrel'), []);
  const paymentCardMetadata = { paymentMethodId: 'pm_visa-of-complete' };
  await perform(tokens, 'addPaymentToOrder', {
    shopId,
    paymentInput: { network: 'ydv2-ostrel', paymentMethodCode: 'stripe', paymentCardMetadata },
  });
  assert.deepEqual(
    (await cardsOf(tokens, 'ydv2-ostrel')).map(({ state }) => state),
    ['PENDING'],
  );
});
