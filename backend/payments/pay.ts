/*
 * Takes an order through one payment attempt: it checks the lines, picks the method, saves a
 * pending payment, runs the method and hands the outcome to `conclude`. Refusals are thrown before
 * anything is saved, while a declined payment is recorded on the order. The saved state links the
 * steps, since `conclude` finds the payment there by its id.
 */
import { randomUUID } from 'node:crypto';
import { daysAgo } from '../days-ago.ts';
import { isOnSale, readCart, save } from '../orders/cart.ts';
import { isPaid, type OrderRecord } from '../orders/order.ts';
import type { Payment, PaymentInput } from '../schema.generated.ts';
import type { Sale } from '../tickets/issue.ts';
import { conclude, findOrder, refuse, type Books } from './books.ts';
import { METHODS, type Told } from './methods.ts';

/** Throws if the order is empty, if its total has changed, or if the shop can no longer deliver a line. */
function checkLines({ state, control }: Books, { shop, order }: Sale): void {
  if (!order.lines.length) throw refuse('There is nothing to pay', 'EMPTY');
  // Only an active order is compared with a fresh reading of the cart, which may have shrunk with
  // the stock.
  const cart = order.active && readCart(state, { id: order.owner }, shop);
  if (cart && cart.totalWithTax !== order.totalWithTax) throw refuse('The total has changed', 'TOTAL_CHANGED');
  for (const { productVariant, quantity } of order.lines) {
    const { maxQuantity } = productVariant.product.customFields ?? {};
    // A missing or non-positive `maxQuantity` sets no limit, nor does a variant without a stock
    // entry. For 3 wanted, no maximum and 2 left, `most` is 2 and the order is refused.
    const most = Math.min(maxQuantity && maxQuantity > 0 ? maxQuantity : quantity, shop.left[productVariant.id] ?? quantity);
    if (!isOnSale(productVariant, control.now()) || quantity > most)
      throw refuse(`The shop can't give ${quantity} of ${productVariant.id}`, 'NOT_AVAILABLE');
  }
}

/** Finds a payment method that the shop accepts for every line. */
function findMethod({ shop, order }: Sale, code: string) {
  // A code such as `stripe-pre-capture` is looked up as `stripe`.
  const [name] = code.split('-pre-capture');
  const isTaken = shop.paymentMethods.items.some((method) => method.code === name && method.enabled);
  const isAllowed =
    name === 'free-order' ||
    order.lines.every(({ productVariant }) => productVariant.product.customFields?.paymentCards?.includes(name));
  const method = METHODS[name];
  if (!method || !isTaken || !isAllowed) throw refuse(`"${code}" doesn't pay this order`, 'METHOD_REFUSED');
  return method;
}

/** Adds a payment to an order and records its result. An earlier pending payment is cancelled. */
export function pay(context: Books, { shop, order }: Sale, input: PaymentInput): OrderRecord {
  const { state } = context;
  if (isPaid(order)) throw refuse('The order is paid', 'ORDER_PAID');
  checkLines(context, { shop, order });
  const method = findMethod({ shop, order }, input.paymentMethodCode);
  const payment: Payment = {
    id: randomUUID(),
    amount: order.totalWithTax,
    method: input.paymentMethodCode,
    state: 'Pending',
    errorMessage: null,
    transactionId: randomUUID(),
    createdAt: daysAgo(0),
    updatedAt: daysAgo(0),
    metadata: { public: {} },
  };
  const isWaiting = (one: Payment) => one.state === 'Pending';
  // `conclude` ignores payments that aren't pending, so a late result for a cancelled one changes
  // nothing.
  const before = order.payments.map((one) => (isWaiting(one) ? { ...one, state: 'Cancelled' } : one));
  save(state, { ...order, state: 'ArrangingPayment', payments: [...before, payment] });
  const told = (input.paymentCardMetadata ?? {}) as Told;
  // A total of 0 settles without running the method, which is why `free-order` itself can decline.
  const { forPhone = {}, ...outcome } = order.totalWithTax
    ? method({ context, sale: { shop, order }, payment: payment.id, told })
    : { state: 'Settled' as const };
  const metadata = { public: forPhone };
  // The order passed in lacks the new payment, so the saved one is read again before the metadata
  // is added.
  const asked = findOrder(state, order.id);
  save(state, { ...asked, payments: asked.payments.map((one) => (one.id === payment.id ? { ...one, metadata } : one)) });
  return conclude(context, order.id, payment.id, outcome);
}
