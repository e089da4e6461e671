import { ownedBy } from '../accounts/ownership.ts';
import type { State } from '../state.ts';

/** What the books hold of one passenger. Amounts are minor units. */
export interface Statement {
  /** Each payment that was taken, from wherever; a wallet's top-ups too. */
  taken: { order: string; method: string; amount: number }[];
  /** Made of an order, by its id. */
  tickets: { id: string; order: string }[];
  topUps: number[];
  /** Sent to other wallets. */
  transfers: number[];
}

/** By passenger: an app that tells something else about their money is wrong. */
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
