import { ORDER_STATES } from '@core/foundation/patterns/shared-enums';
import type { KeptPayment } from '@core/shop/order/kept-payments.service';
import { isPaid, isPayable, tookNothing, type Order } from '@core/shop/order/order';

export type PaymentKind = 'cart' | 'debt' | 'purchase' | 'top-up' | 'transfer';

/**
 * What the shop says of a payment. Only `paid` and `refused` are final. `waiting`: the shop has the payment, but it isn't
 * decided. `absent`: the shop has no trace of it, but it may still arrive.
 */
export type Verdict = 'paid' | 'refused' | 'waiting' | 'absent';

/**
 * The result of an attempt to pay. `unknown`: the shop doesn't answer. `unsent`: the payment never left the phone. With
 * `underWay` and `formerPaid`, nothing was sent either: an earlier payment may still arrive, or has arrived.
 */
export type Outcome = Verdict | 'unknown' | 'unsent' | 'underWay' | 'formerPaid';

/** What a payment may leave in the shop: a payment of an order, an order of its own, or an operation of the wallet. */
export interface Trace {
  id: string;
  verdict: Exclude<Verdict, 'absent'>;
  /** In minor units. Missing for payments of a known order. */
  amount?: number;
  /** Ids and slugs of what is bought. They tell the payment from that of another cart with the same amount. */
  subjects?: string[];
}

/** The shop's records among which a payment would be found. */
export interface Holding {
  traces: Trace[];
  /** State of the order or the invoice as a whole. Missing for payments that have neither: only their traces tell the result. */
  whole?: 'paid' | 'waiting' | 'open';
}

/** What a payment is recognised by. */
export interface Sought {
  /** Ids of the traces that are older than the payment. */
  former: string[];
  amount?: number;
  subject?: string;
  /** Whether the order was seen being paid since the payment was sent. If it is open again, the payment was refused. */
  wasBeingPaid?: boolean;
}

/** Returns the trace of a payment. If several would fit, a paid one comes first, then one that waits. */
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

/** What the shop says of a payment, with the id of the trace that tells it. */
export interface Found {
  outcome: Verdict | 'unknown';
  id?: string;
}

export const find = (holding: Holding | undefined, sought: Sought): Found =>
  holding ? { outcome: judge(holding, sought), id: findTrace(holding, sought)?.id } : { outcome: 'unknown' };

/** Whether an outcome means that the payment is paid. Undefined for outcomes that aren't final. */
export const IS_PAID: Partial<Record<Outcome, boolean>> = { paid: true, refused: false };

/**
 * Whether the bank or the provider waits for the passenger, who can continue the payment from the cart, the unpaid journeys or
 * the wallet.
 */
export const isLeft = (kind: PaymentKind, outcome: Outcome): boolean =>
  outcome === 'waiting' && ['cart', 'debt', 'top-up'].includes(kind);

/**
 * Whether the shop's answer changes what is known of a payment. A payment that may still arrive doesn't count as absent yet. One
 * that waits is no news if the passenger has just answered the bank, which may tell the shop a moment later.
 */
export function isNews({ kind, state, until, isRefused, wasBeingPaid }: KeptPayment, { outcome }: Found): boolean {
  if (outcome === state) return false;
  if (outcome in IS_PAID || (isLeft(kind, outcome) && !wasBeingPaid)) return true;
  return state === 'lost' && (Date.now() >= until || (!!isRefused && outcome === 'absent'));
}

/**
 * Returns what a new payment will be recognised by. Traces that are already in the shop belong to other payments, except for one
 * that waits in an order being paid.
 */
export const soughtIn = ({ traces, whole }: Holding): Sought => ({
  former: traces.filter(({ verdict }) => whole !== 'waiting' || verdict !== 'waiting').map(({ id }) => id),
  wasBeingPaid: whole === 'waiting',
});

type Payments = Pick<Order['payments'][number], 'id' | 'state'>[];

const paymentsOf = (payments: Payments): Trace[] =>
  payments.map((payment) => ({ id: payment.id, verdict: tookNothing(payment) ? 'refused' : 'waiting' }));

export const readCart = (order: { state: string; payments: Payments }): Holding => ({
  traces: paymentsOf(order.payments),
  whole: isPaid(order) ? 'paid' : isPayable(order) ? 'open' : 'waiting',
});

/** Reads the payments of one debt. The shop lists unpaid debts only, so a missing one is paid. */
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

/** Reads orders that were made and paid in one request. */
export const readOrders = (orders: Bought[]): Holding => ({ traces: orders.map(readOrder) });

/** Reads the transfers that have left a wallet. A refused one leaves no operation. */
export const readTransfers = (operations: { id: string; type: string; amount: number }[]): Holding => ({
  traces: operations
    .filter(({ type }) => type === 'TRANSFER_DEBIT')
    .map(({ id, amount }) => ({ id, verdict: 'paid', amount: Math.abs(amount) })),
});
