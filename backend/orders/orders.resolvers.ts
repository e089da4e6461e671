/*
 * Answers the GraphQL operations on orders: changing the cart, paying, buying without the cart,
 * activating tickets and listing a user's orders. The cart operations find the shop, leave the
 * change to cart.ts and wrap the resulting order with answer. A direct purchase builds its own
 * order with the same line checks and hands it to pay. Activation looks the order up among those
 * of the account and requires it to be paid.
 */
import { randomUUID } from 'node:crypto';
import { GraphQLError } from 'graphql';
import { ownedBy } from '../accounts/ownership.ts';
import { self, signedIn, type Context } from '../context.ts';
import { closeWhenDone } from '../payments/books.ts';
import { pay } from '../payments/pay.ts';
import type { ItemAddInput, Resolvers } from '../schema.generated.ts';
import { isTopUp, type ShopRecord } from '../shops/shops.seed.ts';
import { issueTicket } from '../tickets/issue.ts';
import { addToCart, adjustLine, applyCoupon, emptyCart, findCart, findCoupon, findShop, makeLine, removeLine } from './cart.ts';
import { aLine, anOrder, isPaid, type OrderRecord } from './order.ts';

/**
 * Without an order, as after emptying a cart that doesn't exist, the shop's id stands in for the
 * order's.
 */
const answer = (order: OrderRecord | null, shop: ShopRecord) => ({ id: order?.id ?? shop.id, order, shop });

/** The shop that an operation names, or else the one in which the user has an open cart. */
const shopOf = ({ state, account }: Context, id?: string | null) =>
  findShop(state, id ?? state.orders.find(({ active, owner }) => active && owner === account?.id)?.shop ?? '');

/**
 * Spreading this first gives the details the same keys in the same order. addToCart compares
 * details as JSON text, so another key order would split equal products into two lines.
 */
const NOTHING_TOLD = { additionalInfos: null, origin: null, destination: null, date: null };

/** Makes an order line. The price comes from the shop, except for a top-up, whose amount the buyer chooses. */
function lineOf(context: Context, shop: ShopRecord, { productVariantId: variant, quantity, customPrice, date }: ItemAddInput) {
  // This runs for top-ups too, because makeLine checks that the product is on sale, its required
  // details are given and the quantity is valid.
  const line = makeLine(context, shop, { variant, quantity, told: { ...NOTHING_TOLD, date: date ?? null } });
  if (!isTopUp(line.productVariant.productId)) return line;
  if (!(customPrice && customPrice > 0)) throw new GraphQLError('A wallet is filled with an amount');
  // The line is built anew without a quantity, so aLine sets 1 and the line price equals the
  // chosen amount.
  return aLine(line.id, line.productVariant, { unitPrice: customPrice, unitPriceWithTax: customPrice });
}

export const orders: Resolvers = {
  Query: {
    // An order of another account gives null, just like an unknown id.
    order: (_, { id }, context) => ownedBy(context.state.orders, signedIn(context)).find((order) => order.id === id) ?? null,
  },
  Mutation: {
    addItemToOrder: (_, { productVariantId: variant, quantity, shopId, customFields }, context) => {
      const shop = findShop(context.state, shopId);
      const { additionalInfos = null, origin = null, destination = null } = customFields ?? {};
      return answer(
        addToCart(context, shop, { variant, quantity, told: { ...NOTHING_TOLD, additionalInfos, origin, destination } }),
        shop,
      );
    },
    adjustOrderLine: (_, { shopId, orderLineId, quantity }, context) => {
      const shop = findShop(context.state, shopId);
      return answer(adjustLine(context, shop, orderLineId, quantity), shop);
    },
    removeOrderLine: (_, { shopId, orderLineId }, context) => {
      const shop = findShop(context.state, shopId);
      return answer(removeLine(context, shop, orderLineId), shop);
    },
    removeAllOrderLines: (_, { shopId }, context) => {
      // Here the shop may be left out; shopOf then takes the shop of the user's active order.
      const shop = shopOf(context, shopId);
      return answer(emptyCart(context, shop), shop);
    },
    applyCouponCode: (_, { shopId, couponCode }, context) => {
      const shop = shopOf(context, shopId);
      return answer(applyCoupon(context, shop, couponCode), shop);
    },
    addPaymentToOrder: (_, { shopId, paymentInput }, context) => {
      const shop = findShop(context.state, shopId);
      const order = findCart(context.state, signedIn(context), shop.id);
      if (!order) throw new GraphQLError('There is nothing to pay');
      return answer(pay(context, { shop, order }, paymentInput), shop);
    },
    createOrderAndPay: (_, { shopId, items, paymentInput, couponCode, address }, context) => {
      const shop = findShop(context.state, shopId);
      // The order isn't marked active, so findCart doesn't take it for the cart and an open cart
      // in the same shop stays as it is. The null orderPlacedAt replaces the creation date that
      // anOrder would fill in.
      const order = anOrder(shop, {
        id: randomUUID(),
        code: randomUUID().slice(0, 8).toUpperCase(),
        owner: signedIn(context).id,
        lines: items.map((item) => lineOf(context, shop, item)),
        state: 'AddingItems',
        orderPlacedAt: null,
        isDirect: true,
        promotions: couponCode ? [findCoupon(shop, couponCode)] : [],
        billingAddress: address ? { ...address, country: address.countryCode } : null,
      });
      const paid = pay(context, { shop, order }, paymentInput);
      // A refused payment doesn't throw in pay but leaves its message on the last payment. It
      // becomes a GraphQL error here, whereas addPaymentToOrder returns the order with the payment
      // in it.
      const refusal = paid.payments.at(-1)?.errorMessage;
      if (refusal) throw new GraphQLError(refusal, { extensions: { code: 'PAYMENT_REFUSED' } });
      return answer(paid, shop);
    },
    /** Makes the tickets of a paid line, at each request. */
    activateProduct: (_, { shopId, input }, context) => {
      const shop = findShop(context.state, shopId);
      const order = ownedBy(context.state.orders, self(context, input.user)).find(({ id }) => id === input.order);
      const line = order?.lines.find(({ id }) => id === input.orderLine);
      if (!order || !line) throw new GraphQLError(`There is no line ${input.orderLine} in ${input.order}`);
      // Checked before issueTicket, so an order in a state such as PaymentAuthorized gets no
      // ticket.
      if (!isPaid(order)) throw new GraphQLError('The order is not paid');
      const ticket = issueTicket(context, { shop, order }, line);
      closeWhenDone(context, { shop, order });
      // If no ticket comes back, the line's id is the answer.
      return { id: ticket?.id ?? line.id };
    },
  },
  User: {
    orders: (account, { input, shopId }, { state }) => {
      // The factor -1 turns the comparison round. Any sort other than DESC gives the oldest first.
      const newestFirst = input.options?.sort?.createdAt === 'DESC' ? -1 : 1;
      const items = ownedBy(state.orders, account)
        .filter(({ shop }) => (shopId ?? shop) === shop)
        .toSorted((a, b) => newestFirst * (Date.parse(a.createdAt) - Date.parse(b.createdAt)));
      // The list isn't cut into pages, so the total is the number of items returned.
      return { items, totalItems: items.length };
    },
    // Both ids must match: an order asked for with the wrong shop gives null.
    order: (account, { id, shopId }, { state }) =>
      ownedBy(state.orders, account).find((order) => order.id === id && order.shop === shopId) ?? null,
  },
};
