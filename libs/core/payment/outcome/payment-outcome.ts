import { ORDER_STATES } from '@core/foundation/patterns/shared-enums';
import type { KeptPayment } from '@core/shop/order/kept-payments.service';
import { isPaid, type Order } from '@core/shop/order/order';

export type PaymentKind = 'cart' | 'debt' | 'purchase' | 'top-up' | 'transfer';

/**
 * What the shop says of one payment. Only the first two are certain. `waiting`: it is there and not decided. `absent`: there is
 * nothing of it, which is no "no": it may still be on its way.
 */
export type Verdict = 'paid' | 'refused' | 'waiting' | 'absent';

/**
 * What has come of an attempt to pay. `unknown`: the shop doesn't answer. `unsent`: it never left the phone. The others are about
 * an earlier payment, which may still arrive, or has.
 */
export type Outcome = Verdict | 'unknown' | 'unsent' | 'underWay' | 'formerPaid';

/** What a payment may have left in the shop: a payment of an order, an order of its own, or a wallet's operation. */
export interface Trace {
  id: string;
  verdict: Exclude<Verdict, 'absent'>;
  /** Minor units; where it doesn't stand in an order that is known. */
  amount?: number;
  /** What is bought, by id and by slug: a cart of the same amount is another payment. */
  subjects?: string[];
}

/** What the shop holds where a payment would be. */
export interface Holding {
  traces: Trace[];
  /** Of the order or the invoice that is paid; where there is none, the traces alone tell. */
  whole?: 'paid' | 'waiting' | 'open';
}

/** By what a payment is known again. */
export interface Sought {
  /** Ids of the traces that were there before it. */
  former: string[];
  amount?: number;
  subject?: string;
  /** Since it was sent, its order was seen being paid. */
  wasBeingPaid?: boolean;
}

/** What tells most of a payment that has an order of its own. */
export function findTrace({ traces }: Holding, { former, amount, subject }: Sought): Trace | undefined {
  const isSought = ({ subjects }: Trace) => !subjects || !subject || subjects.includes(subject);
  const fresh = traces.filter((trace) => !former.includes(trace.id) && trace.amount === amount && isSought(trace));
  const by = (wanted: Verdict) => fresh.find(({ verdict }) => verdict === wanted);
  return by('paid') ?? by('waiting') ?? by('refused');
}

export function judge(holding: Holding, sought: Sought): Verdict {
  const { whole } = holding;
  const found = findTrace(holding, sought)?.verdict;
  if (!whole) return found ?? 'absent';
  if (whole !== 'open') return whole;
  return found ?? (sought.wasBeingPaid ? 'refused' : 'absent');
}

/** The id is that of the trace which tells. */
export interface Found {
  outcome: Verdict | 'unknown';
  id?: string;
}

export const find = (holding: Holding | undefined, sought: Sought): Found =>
  holding ? { outcome: judge(holding, sought), id: findTrace(holding, sought)?.id } : { outcome: 'unknown' };

/** Whether it is paid, for callers that want to know no more; undefined as long as that isn't certain. */
export const IS_PAID: Partial<Record<Outcome, boolean>> = { paid: true, refused: false };

/** Its bank or its provider waits for the passenger, who goes on from the cart, from what is owed or from the wallet. */
export const isLeft = (kind: PaymentKind, outcome: Outcome): boolean =>
  outcome === 'waiting' && ['cart', 'debt', 'top-up'].includes(kind);

/**
 * Whether the shop tells more than is known of a payment. What may still arrive isn't missing yet; and when its passenger has been
 * asked already, their bank may tell the shop a moment later.
 */
export function isNews({ kind, state, until, isRefused, wasBeingPaid }: KeptPayment, { outcome }: Found): boolean {
  if (outcome === state) return false;
  if (outcome in IS_PAID || (isLeft(kind, outcome) && !wasBeingPaid)) return true;
  return state === 'lost' && (Date.now() >= until || (!!isRefused && outcome === 'absent'));
}

/**
 * What to look for from now on: payments that the shop has already are not this one, except for the one that waits in an order
 * being paid.
 */
export const soughtIn = ({ traces, whole }: Holding): Sought => ({
  former: traces.filter(({ verdict }) => whole !== 'waiting' || verdict !== 'waiting').map(({ id }) => id),
  wasBeingPaid: whole === 'waiting',
});

/** Payments that are neither taken nor waited for any more. */
const OVER = ['Declined', 'Cancelled', 'Error'];
type Payments = Pick<Order['payments'][number], 'id' | 'state'>[];

const paymentsOf = (payments: Payments): Trace[] =>
  payments.map(({ id, state }) => ({ id, verdict: OVER.includes(state) ? 'refused' : 'waiting' }));

export const readCart = ({ state, payments }: { state: string; payments: Payments }): Holding => ({
  traces: paymentsOf(payments),
  whole: isPaid({ state }) ? 'paid' : state === ORDER_STATES.ADDING ? 'open' : 'waiting',
});

/** What is paid is no debt any more. */
export function readDebts(invoices: { id: string; debtOrder: { payments: Payments } | null }[], id: string): Holding {
  const invoice = invoices.find((one) => one.id === id);
  return { traces: paymentsOf(invoice?.debtOrder?.payments ?? []), whole: invoice ? 'open' : 'paid' };
}

interface Bought {
  id: string;
  state: string;
  lines: { quantity: number; unitPriceWithTax: number; productVariant: { id: string; product: { slug: string } } }[];
}

function readOrder({ id, state, lines }: Bought): Trace {
  const verdict = state === ORDER_STATES.CANCELLED ? 'refused' : isPaid({ state }) ? 'paid' : 'waiting';
  const amount = lines.reduce((sum, { quantity, unitPriceWithTax }) => sum + quantity * unitPriceWithTax, 0);
  return { id, verdict, amount, subjects: lines.flatMap(({ productVariant: { id, product } }) => [id, product.slug]) };
}

/** Orders that were made and paid in one request. */
export const readOrders = (orders: Bought[]): Holding => ({ traces: orders.map(readOrder) });

/** What has left a wallet. Of a transfer that was refused there is nothing. */
export const readTransfers = (operations: { id: string; type: string; amount: number }[]): Holding => ({
  traces: operations
    .filter(({ type }) => type === 'TRANSFER_DEBIT')
    .map(({ id, amount }) => ({ id, verdict: 'paid', amount: Math.abs(amount) })),
});
