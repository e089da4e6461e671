import { randomUUID } from 'node:crypto';
import { GraphQLError } from 'graphql';
import type { Account } from '../accounts/account.ts';
import { ownedBy } from '../accounts/ownership.ts';
import { daysAgo } from '../days-ago.ts';
import { findTestCard } from '../provider/test-cards.ts';
import type { State } from '../state.ts';
import { aPaymentCard, type PaymentCardRecord } from './payments.seed.ts';

/** Delay in milliseconds until the shop lists a new card. */
const TIME_TO_LIST = 1000;

export interface TypedCard {
  number: string;
  expMonth: number;
  /** With two or four digits. */
  expYear: number;
}

const replace = (state: State, cards: PaymentCardRecord[]): void => {
  const changed = new Map(cards.map((card) => [card.id, card]));
  const known = state.paymentCards.map((card) => changed.get(card.id) ?? card);
  state.paymentCards = [...known, ...cards.filter((card) => !known.includes(card))];
};

/** Makes a card the only default one that its owner has in its shop. */
export function makeDefault(state: State, { id, owner, shop }: PaymentCardRecord): void {
  const cards = state.paymentCards.filter((card) => card.owner === owner && card.shop === shop);
  replace(
    state,
    cards.map((card) => ({ ...card, isDefault: card.id === id })),
  );
}

export function keepCard(
  state: State,
  { owner, shop }: Pick<PaymentCardRecord, 'owner' | 'shop'>,
  { number, expMonth, expYear }: TypedCard,
  own: Partial<PaymentCardRecord>,
): PaymentCardRecord {
  const card = aPaymentCard({
    id: randomUUID(),
    owner,
    shop,
    isDefault: false,
    createdAt: daysAgo(0),
    shownAt: Date.now() + TIME_TO_LIST,
    last4: number.slice(-4),
    brand: findTestCard(number).brand,
    expirationDate: new Date(Date.UTC(2000 + (expYear % 100), expMonth - 1, 1)).toISOString(),
    ...own,
  });
  replace(state, [card]);
  if (own.isDefault) makeDefault(state, card);
  return card;
}

/** Finds a card by its own id or by the provider's. */
export function findCard(state: State, account: Pick<Account, 'id'>, id: string): PaymentCardRecord {
  const card = ownedBy(state.paymentCards, account).find((one) => one.id === id || one.metadata?.id === id);
  if (!card) throw new GraphQLError(`There is no card ${id}`);
  return card;
}

/** Deletes a card. Shops that keep the default card also keep the last card of each provider. */
export function removeCard(state: State, card: PaymentCardRecord): void {
  const { deletion } = state.shops.find(({ id }) => id === card.shop) ?? {};
  const others = state.paymentCards.filter((one) => one.id !== card.id);
  const isLast = !others.some(({ owner, shop, psp }) => owner === card.owner && shop === card.shop && psp === card.psp);
  if (deletion === 'KEEP_DEFAULT' && (card.isDefault || isLast)) throw new GraphQLError('The default card stays');
  state.paymentCards = others;
}
