/*
 * Checks `judge` on holdings built by the four readers, from records shaped like those of the
 * shop. Every row passes "was" as a former id, and the helpers put a record with that id into the
 * holding, except in the row with no debts listed. A verdict that wrongly counted the old record
 * would therefore differ from the expected one.
 */
import {
  judge,
  readCart,
  readDebts,
  readOrders,
  readTransfers,
  type Holding,
  type Sought,
  type Verdict,
} from './payment-outcome';

const was = { id: 'was', state: 'Declined' };
const is = (state: string) => [was, { id: 'is', state }];
/**
 * By default the order has just the former payment, so the verdict then rests on the order's state
 * and on `wasBeingPaid`.
 */
const cart = (state: string, payments = [was]) => readCart({ state, payments });
const debt = (payments = [was]) => readDebts([{ id: 'owed', debtOrder: { payments } }], 'owed');
/**
 * Two pieces at 500 make an amount of 1000, which is what the rows look for. At 170 they make 340,
 * so that order doesn't match.
 */
const order = (id: string, state: string, unitPriceWithTax = 500, bought = 'ride') => ({
  ...{ id, state },
  lines: [{ quantity: 2, unitPriceWithTax, productVariant: { id: bought, product: { slug: `${bought}-s` } } }],
});
/**
 * The former order is paid and has the wanted amount of 1000. Just its id keeps it from being
 * taken for the new purchase.
 */
const orders = (...fresh: ReturnType<typeof order>[]) => readOrders([order('was', 'Delivered'), ...fresh]);
/**
 * Debits are negative here and `readTransfers` drops the sign: -1000 matches a sought amount of
 * 1000. A credit of 1000 is left out by its type.
 */
const moved = (id: string, amount: number, type = 'TRANSFER_DEBIT') => ({ id, type, amount });
const transfers = (...fresh: ReturnType<typeof moved>[]) => readTransfers([moved('was', -1000), ...fresh]);

// The last column is merged over `former`. In the top-up row the amount fits, but the order's
// subjects are "ride" and "ride-s", not "wallet-s", so the verdict is "absent". Traces of
// transfers have no subjects, so a sought subject doesn't rule them out.
it.each<[string, Holding, Verdict, Partial<Sought>?]>([
  ['a cart that is paid', cart('PaymentSettled'), 'paid'],
  ['a cart that was paid by mobile money', cart('Settled'), 'paid'],
  ['a cart that already has its ticket', cart('Delivered'), 'paid'],
  ['a cart whose card was refused', cart('AddingItems', is('Declined')), 'refused'],
  ['a cart whose card was refused, in the state "ArrangingPayment"', cart('ArrangingPayment', is('Declined')), 'refused'],
  ['a cart that was being paid and is open again', cart('AddingItems'), 'refused', { wasBeingPaid: true }],
  ['a cart without a new payment', cart('AddingItems'), 'absent'],
  ['a cart that waits for the bank', cart('ArrangingPayment', is('Pending')), 'waiting'],
  ['a cancelled cart with a payment', cart('Cancelled', is('Settled')), 'waiting'],
  ['an open cart whose payment is settled', cart('AddingItems', is('Settled')), 'waiting'],
  ['a debt that is no longer listed', readDebts([], 'owed'), 'paid'],
  ['a debt whose card was refused', debt(is('Declined')), 'refused'],
  ['a debt that waits for the bank', debt(is('Authorized')), 'waiting'],
  ['a debt without a new payment', debt(), 'absent'],
  ['a purchase that is paid', orders(order('is', 'Delivered')), 'paid', { amount: 1000 }],
  ['a purchase that was refused', orders(order('is', 'Cancelled')), 'refused', { amount: 1000 }],
  ['a purchase that waits', orders(order('is', 'ArrangingPayment')), 'waiting', { amount: 1000 }],
  ['a purchase without a new order', orders(), 'absent', { amount: 1000 }],
  ['a purchase with only an order of another price', orders(order('other', 'Delivered', 170)), 'absent', { amount: 1000 }],
  ['a top-up with only a ticket of its price', orders(order('is', 'Delivered')), 'absent', { amount: 1000, subject: 'wallet-s' }],
  ['a transfer that is listed', transfers(moved('is', -1000)), 'paid', { amount: 1000, subject: 'ben@example.org' }],
  ['a transfer that isn’t listed', transfers(moved('other', -200), moved('in', 1000, 'CREDIT')), 'absent', { amount: 1000 }],
])('judges %s as "$2"', (_, holding, verdict, sought) => expect(judge(holding, { former: ['was'], ...sought })).toBe(verdict));
