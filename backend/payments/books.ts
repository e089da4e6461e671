import { GraphQLError } from 'graphql';
import { giveCard } from '../cards/cards.ts';
import type { Context } from '../context.ts';
import { daysAgo } from '../days-ago.ts';
import { enter } from '../jackpots/wallet.ts';
import { findShop, save } from '../orders/cart.ts';
import type { OrderRecord } from '../orders/order.ts';
import type { OrderLine, Payment } from '../schema.generated.ts';
import { isTopUp, type ShopRecord } from '../shops/shops.seed.ts';
import type { State } from '../state.ts';
import { findTicket, issueTicket, type Sale } from '../tickets/issue.ts';

/** Result of a payment. "Pending" waits until the passenger has confirmed it at their bank. */
export type Outcome = { state: 'Settled' | 'Pending' } | { state: 'Declined'; errorMessage: string };

export type Books = Pick<Context, 'state' | 'control' | 'address'>;

export const refuse = (message: string, code: string) => new GraphQLError(message, { extensions: { code } });

const withState = (payments: Payment[], id: string, state: string, errorMessage: string | null = null): Payment[] =>
  payments.map((payment) => (payment.id === id ? { ...payment, state, errorMessage, updatedAt: daysAgo(0) } : payment));

export function findOrder({ orders }: State, id: string): OrderRecord {
  const order = orders.find((one) => one.id === id);
  if (!order) throw refuse(`There is no order ${id}`, 'NOT_FOUND');
  return order;
}

/** Records the result of a payment, which the bank may send later. A payment with a final result isn't changed. */
export function conclude(context: Books, orderId: string, paymentId: string, outcome: Outcome): OrderRecord {
  const { state } = context;
  const order = findOrder(state, orderId);
  const shop = findShop(state, order.shop);
  const isWaiting = order.payments.some((payment) => payment.id === paymentId && payment.state === 'Pending');
  const isOwed = state.debts.some((debt) => debt.order === orderId);
  if (!isWaiting || outcome.state === 'Pending') return order;
  if (outcome.state === 'Declined') {
    const payments = withState(order.payments, paymentId, 'Declined', outcome.errorMessage);
    return save(state, { ...order, payments, state: order.isDirect ? 'Cancelled' : 'ArrangingPayment' });
  }
  const placedAt = daysAgo(0);
  if (isOwed) forgive(state, order);
  return deliver(context, {
    shop,
    order: save(state, {
      ...order,
      state: 'PaymentSettled',
      payments: withState(order.payments, paymentId, 'Settled'),
      orderPlacedAt: placedAt,
      updatedAt: placedAt,
      invoice: order.totalWithTax ? { id: `invoice-${order.code}`, pdf: `/invoices/${order.id}.pdf`, order: order.id } : null,
    }),
  });
}

/** Removes a debt that was paid. After the last one, the passenger may use the services again. */
function forgive(state: State, { id, owner }: OrderRecord): void {
  state.debts = state.debts.filter(({ order }) => order !== id);
  const account = state.accounts.find((one) => one.id === owner);
  if (account && !state.debts.some((debt) => debt.owner === owner)) account.states = { ...account.states, userState: 'HEALTHY' };
}

/** Whether a line is a mobility card with a price. Free cards aren't made here: the app requests them by `createCard`. */
const isPricedCard = ({ networks }: State, { network }: ShopRecord, { productVariant, linePriceWithTax }: OrderLine) =>
  linePriceWithTax > 0 &&
  networks.some(({ id, cardIssuer }) => id === network && cardIssuer?.cardProduct === productVariant.productId);

/**
 * Delivers what needs no further request: top-ups, paid mobility cards, and tickets that the app doesn't activate by
 * `activateProduct`.
 */
function deliver(context: Books, { shop, order }: Sale): OrderRecord {
  for (const line of order.lines) {
    const { id, product } = line.productVariant;
    if (id in shop.left) shop.left[id] -= line.quantity;
    if (isTopUp(product.id))
      enter(context.state, {
        owner: order.owner,
        shop: shop.id,
        type: 'CREDIT',
        amount: line.linePriceWithTax,
        name: order.code,
      });
    if (isPricedCard(context.state, shop, line)) giveCard(context.state, { ...order, network: shop.network, serial: null });
    if (order.isDirect || (order.active && product.customFields?.autoActivation))
      issueTicket(context, { shop, order }, line, order.isDirect);
  }
  return closeWhenDone(context, { shop, order });
}

/** Closes a paid order once all of its lines have become tickets. Until then it stays the active order. */
export function closeWhenDone({ state }: Books, { shop, order }: Sale): OrderRecord {
  const isOpen = order.lines.some(
    (line) => !findTicket(state, line) && shop.sells.some(({ id, rides }) => rides && id === line.productVariant.productId),
  );
  return isOpen ? order : save(state, { ...order, active: false, state: 'Delivered', updatedAt: daysAgo(0) });
}
