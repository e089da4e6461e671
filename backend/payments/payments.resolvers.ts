/*
 * Serves the payment part of the GraphQL schema: cards, intents for new cards, debts and renewals.
 * The resolvers share `context.state`, and cards, debts and tickets are looked up through
 * `ownedBy`, so an id that the account doesn't own ends in the same GraphQLError as an unknown
 * one. A new card starts with `openIntent`, whose `keeps` carries the wishes for the card until
 * the intent is confirmed. Changes to saved cards are left to the helpers for saved cards, and
 * debts are paid through the same `pay` as orders.
 */
import { randomUUID } from 'node:crypto';
import { GraphQLError } from 'graphql';
import { ownedBy } from '../accounts/ownership.ts';
import { signedIn } from '../context.ts';
import { findShop } from '../orders/cart.ts';
import { charge, openIntent } from '../provider/intents.ts';
import { findTestCard } from '../provider/test-cards.ts';
import type { Resolvers } from '../schema.generated.ts';
import { findOrder } from './books.ts';
import { pageOf } from './methods.ts';
import { pay } from './pay.ts';
import { findCard, makeDefault, removeCard } from './saved-cards.ts';

export const payments: Resolvers = {
  Query: {
    paymentCardConfig: (_, { shopId }, { state }) => {
      const { id, deletion } = findShop(state, shopId);
      return { id: `cards-of-${id}`, shopId: id, deletionStrategy: deletion, createdAt: '2024-01-08T09:00:00+01:00' };
    },
  },
  User: {
    // The inner `state` is the card's own and hides the store of the same name. A card whose
    // `shownAt` still lies ahead is left out, and a filter that is missing or null lets every card
    // pass.
    paymentCards: (account, { search }, { state }) =>
      ownedBy(state.paymentCards, account).filter(
        ({ shop, psp, state, shownAt }) =>
          shownAt <= Date.now() &&
          (search?.shop ?? shop) === shop &&
          (search?.psps?.includes(psp) ?? true) &&
          (search?.states?.includes(state) ?? true),
      ),
  },
  Mutation: {
    stripeSetupIntentCreate: (_, { shopId, isDefault }, context) => {
      const shop = findShop(context.state, shopId).id;
      return { clientSecret: openIntent(context.state, { owner: signedIn(context).id, shop, keeps: { isDefault } }).secret };
    },
    /**
     * Saves a card whose number was typed into the app's own form, as two of the providers require. It is listed once the bank
     * agrees.
     */
    createPaymentCardWordline: (_, { psp, card: { shop: shopId, isDefault, label = null, ...typed } }, context) => {
      const { state, address } = context;
      // The id is drawn before the charge because both the intent and the answer need it: the card
      // that is listed later must have the id returned here.
      const [id, shop] = [randomUUID(), findShop(state, shopId).id];
      const intent = openIntent(state, { owner: signedIn(context).id, shop, keeps: { id, psp, isDefault, label } });
      const { status, refusal } = charge(context, intent, typed);
      if (refusal) throw new GraphQLError(refusal, { extensions: { code: 'CARD_REFUSED' } });
      const isAsked = status === 'requires_action';
      return {
        id,
        label,
        isDefault,
        brand: findTestCard(typed.number).brand,
        state: isAsked ? 'WAITING' : 'ENABLED',
        metadata: { public: isAsked ? pageOf(`${address}/bank/${intent.id}`) : {} },
      };
    },
    createSecuredPaymentCardStripe: (_, { card }, context) => ({
      ...findCard(context.state, signedIn(context), card.paymentMethodId),
      __typename: 'PaymentCardStripe',
    }),
    regularizeInvoice: (_, { id, input }, context) => {
      const debt = ownedBy(context.state.debts, signedIn(context)).find((one) => one.id === id);
      // A debt without an order gets the same error as an unknown one, since the payment below
      // needs the order.
      if (!debt?.order) throw new GraphQLError(`There is no debt ${id}`);
      const order = findOrder(context.state, debt.order);
      const { payments } = pay(context, { shop: findShop(context.state, order.shop), order }, input);
      return payments[payments.length - 1];
    },
    /** Turns the renewal of a pass on or off. */
    updatePaymentSchedule: (_, { id, input: { enabled } }, context) => {
      const ticket = ownedBy(context.state.tickets, signedIn(context)).find(({ renewal }) => renewal?.id === id);
      if (!ticket?.renewal) throw new GraphQLError(`There is no renewal ${id}`);
      ticket.renewal = { ...ticket.renewal, enabled };
      return ticket.renewal;
    },
    setDefaultPaymentCard: (_, { paymentCardId }, context) => {
      const card = findCard(context.state, signedIn(context), paymentCardId);
      makeDefault(context.state, card);
      // `makeDefault` puts copies into the state and leaves `card` as it was, so the new flag has
      // to be set in the answer.
      return { ...card, isDefault: true };
    },
    deletePaymentCard: (_, { paymentCardId }, context) => {
      const card = findCard(context.state, signedIn(context), paymentCardId);
      removeCard(context.state, card);
      return card;
    },
  },
};
