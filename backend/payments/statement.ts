import { ownedBy } from '../accounts/ownership.ts';
import type { State } from '../state.ts';

/** Payments, tickets, top-ups and transfers of one passenger. Amounts are in cents. */
export interface Statement {
  /** All payments taken, including top-ups of a wallet. */
  taken: { order: string; method: string; amount: number }[];
  /** Tickets with the id of their order. */
  tickets: { id: string; order: string }[];
  topUps: number[];
  /** Amounts sent to other wallets. */
  transfers: number[];
}

/** Statements by passenger. Tests compare them with what the app has shown. */
export const tellBooks = (state: State): Record<string, Statement> =>
  Object.fromEntries(
    state.accounts.map((account) => {
      const [orders, operations] = [ownedBy(state.orders, account), ownedBy(state.walletOperations, account)];
      const orderOf = new Map(orders.flatMap(({ id, lines }) => lines.map((line) => [line.id, id])));
      const sum = (kind: string) => operations.filter(({ type }) => type === kind).map(({ amount }) => Math.abs(amount));
      const statement: Statement = {
        taken: orders.flatMap(({ id, payments }) =>
          payments.filter(({ state }) => state === 'Settled').map(({ method, amount }) => ({ order: id, method, amount })),
        ),
        tickets: state.tickets.flatMap(({ id, orderLine }) => {
          const order = orderOf.get(orderLine ?? '');
          return order ? [{ id, order }] : [];
        }),
        topUps: sum('CREDIT'),
        transfers: sum('TRANSFER_DEBIT'),
      };
      return [account.id, statement];
    }),
  );
