/*
 * Answers the wallet fields of a user and the mutations that create a wallet or move money.
 * Balances and lists are worked out from the operations in the shared state at each query, so a
 * transfer shows up in the next one.
 */
import { signedIn } from '../context.ts';
import { findShop } from '../orders/cart.ts';
import { cut } from '../page.ts';
import { aWalletCard } from '../payments/payments.seed.ts';
import type { Resolvers } from '../schema.generated.ts';
import { balanceOf, findWallet, operationsOf, transfer } from './wallet.ts';

/**
 * Operation records have no `shopAccount`, so this object is also given as theirs.
 */
const CURRENCY = { currencyCode: 'EUR' };

export const jackpots: Resolvers = {
  User: {
    walletBalance: (account, { search }, { state }) => balanceOf(state, account, search.shopAccount),
    walletBalanceWithCurrency: (account, { search }, { state }) => ({
      amount: balanceOf(state, account, search.shopAccount),
      ...CURRENCY,
    }),
    walletOperations: (account, { search, sort, ...asked }, { state }) => {
      // The comparison below puts the newest first; -1 turns it round. A missing order counts as
      // newest first.
      const newestFirst = sort?.createdAt === 'ASC' ? -1 : 1;
      const operations = operationsOf(state, account, search.shopAccount)
        .toSorted((a, b) => newestFirst * (Date.parse(b.createdAt) - Date.parse(a.createdAt)))
        .map((operation) => ({ ...operation, shopAccount: CURRENCY }));
      // Cut after sorting, or a page would hold the wrong operations.
      const { items, pagination } = cut(operations, asked);
      return { operations: items, pagination };
    },
  },
  Mutation: {
    /** Creates the passenger's wallet in a shop, or returns the one that exists. */
    createPaymentCardWallet: (_, { card: { shop: shopId, label } }, context) => {
      const [{ state }, account, shop] = [context, signedIn(context), findShop(context.state, shopId)];
      // An existing wallet keeps its label; the one asked for applies to a new wallet only.
      const card = findWallet(state, account, shop.id) ?? { ...aWalletCard(account.id, shop.id), label: label ?? null };
      if (!state.paymentCards.includes(card)) state.paymentCards = [...state.paymentCards, card];
      return { ...card, user: account, shop };
    },
    transferWalletAmount: (_, { input }, context) => ({ state: transfer(context.state, signedIn(context), input) }),
  },
};
