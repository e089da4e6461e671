import { randomUUID } from 'node:crypto';
import { GraphQLError } from 'graphql';
import type { Context } from '../context.ts';
import { daysAgo } from '../days-ago.ts';
import { enter } from '../jackpots/wallet.ts';
import { isOnSale, save } from '../orders/cart.ts';
import { isPaid, type OrderRecord } from '../orders/order.ts';
import type { Payment, PaymentInput } from '../schema.generated.ts';
import { TOP_UP } from '../shops/shops.seed.ts';
import { findTicket, issueTicket, type Sale } from '../tickets/issue.ts';
import { METHODS, type Outcome } from './methods.ts';

type Books = Pick<Context, 'state' | 'control' | 'address'>;

const refuse = (message: string, code: string) => new GraphQLError(message, { extensions: { code } });

/** Nobody pays for what the shop can't give any more. */
function checkLines({ control }: Books, { shop, order }: Sale): void {
  if (!order.lines.length) throw refuse('There is nothing to pay', 'EMPTY');
  for (const { productVariant, quantity } of order.lines) {
    const { maxQuantity } = productVariant.product.customFields ?? {};
    const most = Math.min(maxQuantity && maxQuantity > 0 ? maxQuantity : quantity, shop.left[productVariant.id] ?? quantity);
    if (!isOnSale(productVariant, control.now()) || quantity > most)
      throw refuse(`The shop can't give ${quantity} of ${productVariant.id}`, 'NOT_AVAILABLE');
  }
}

/** One that the shop takes, and that pays every line. */
function findMethod({ shop, order }: Sale, code: string) {
  const [name] = code.split('-pre-capture');
  const isTaken = shop.paymentMethods.items.some((method) => method.code === name && method.enabled);
  const isAllowed =
    name === 'free-order' ||
    order.lines.every(({ productVariant }) => productVariant.product.customFields?.paymentCards?.includes(name));
  const method = METHODS[name];
  if (!method || !isTaken || !isAllowed) throw refuse(`"${code}" doesn't pay this order`, 'METHOD_REFUSED');
  return method;
}

const withState = (payments: Payment[], id: string, state: string, errorMessage: string | null = null): Payment[] =>
  payments.map((payment) => (payment.id === id ? { ...payment, state, errorMessage, updatedAt: daysAgo(0) } : payment));

/** Adds a payment, and enters what came of it. One that still waited gives way. */
export function pay(context: Books, { shop, order }: Sale, input: PaymentInput): OrderRecord {
  if (isPaid(order)) throw refuse('The order is paid', 'ORDER_PAID');
  checkLines(context, { shop, order });
  const method = findMethod({ shop, order }, input.paymentMethodCode);
  const account = context.state.accounts.find(({ id }) => id === order.owner);
  if (!account) throw refuse('The account is gone', 'UNAUTHENTICATED');
  const told = (input.paymentCardMetadata ?? {}) as Record<string, unknown>;
  const outcome = order.totalWithTax
    ? method({ context, account, sale: { shop, order }, told })
    : ({ state: 'Settled' } as const);
  const payment: Payment = {
    ...{ id: randomUUID(), amount: order.totalWithTax, method: input.paymentMethodCode, state: 'Pending', errorMessage: null },
    ...{ transactionId: randomUUID(), createdAt: daysAgo(0), updatedAt: daysAgo(0) },
    metadata: outcome.state === 'Pending' ? outcome.metadata : { public: {} },
  };
  const waiting = order.payments.filter(({ state }) => state === 'Pending');
  const before = waiting.reduce((payments, { id }) => withState(payments, id, 'Cancelled'), order.payments);
  save(context.state, { ...order, state: 'ArrangingPayment', payments: [...before, payment] });
  return conclude(context, order.id, payment.id, outcome);
}

/** Enters how a payment ended, also when the bank tells it later. What has ended stays as it is. */
export function conclude(context: Books, orderId: string, paymentId: string, outcome: Outcome): OrderRecord {
  const { state } = context;
  const order = state.orders.find(({ id }) => id === orderId);
  const shop = state.shops.find(({ id }) => id === order?.shop);
  if (!order || !shop) throw refuse(`There is no order ${orderId}`, 'NOT_FOUND');
  const isWaiting = order.payments.some((payment) => payment.id === paymentId && payment.state === 'Pending');
  if (!isWaiting || outcome.state === 'Pending') return order;
  if (outcome.state === 'Declined') {
    const payments = withState(order.payments, paymentId, 'Declined', outcome.errorMessage);
    return save(state, { ...order, payments, state: order.isDirect ? 'Cancelled' : 'AddingItems' });
  }
  const placedAt = daysAgo(0);
  return deliver(context, {
    shop,
    order: save(state, {
      ...{ ...order, state: 'PaymentSettled', payments: withState(order.payments, paymentId, 'Settled') },
      ...{ orderPlacedAt: placedAt, updatedAt: placedAt },
      invoice: order.totalWithTax ? { id: `invoice-${order.code}`, pdf: `/invoices/${order.id}.pdf`, order: order.id } : null,
    }),
  });
}

/** Gives at once what needs nobody to ask for it. */
function deliver(context: Books, { shop, order }: Sale): OrderRecord {
  for (const line of order.lines) {
    const { id, product } = line.productVariant;
    if (id in shop.left) shop.left[id] -= line.quantity;
    if (product.id === TOP_UP.id)
      enter(context.state, {
        owner: order.owner,
        shop: shop.id,
        type: 'CREDIT',
        amount: line.linePriceWithTax,
        name: order.code,
      });
    if (order.isDirect || product.customFields?.autoActivation) issueTicket(context, { shop, order }, line, order.isDirect);
  }
  return closeWhenDone(context, { shop, order });
}

/** A paid order stays the active one until each of its lines is a ticket. */
export function closeWhenDone({ state }: Books, { shop, order }: Sale): OrderRecord {
  const isOpen = order.lines.some(
    (line) => !findTicket(state, line) && shop.sells.some(({ id, rides }) => rides && id === line.productVariant.productId),
  );
  return isOpen ? order : save(state, { ...order, active: false, state: 'Delivered', updatedAt: daysAgo(0) });
}
