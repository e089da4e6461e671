import { GraphQLError } from 'graphql';
import type { Account } from '../accounts/account.ts';
import { ownedBy } from '../accounts/ownership.ts';
import type { Context } from '../context.ts';
import { balanceOf, enter } from '../jackpots/wallet.ts';
import type { Sale } from '../tickets/issue.ts';

/** Paid, refused with the bank's words, or waiting until the passenger has confirmed. */
export type Outcome =
  { state: 'Settled' } | { state: 'Declined'; errorMessage: string } | { state: 'Pending'; metadata: unknown };

interface Asked {
  context: Pick<Context, 'state' | 'control' | 'address'>;
  account: Account;
  sale: Sale;
  /** What the phone told of the card, the account or the way back. */
  told: Record<string, unknown>;
}

const settled: Outcome = { state: 'Settled' };
const declined = (errorMessage: string): Outcome => ({ state: 'Declined', errorMessage });

/** The provider's published test numbers say what a card does. */
const REFUSED = '0002';

function chargeSavedCard({ context, account, sale, told }: Asked): Outcome {
  const card = ownedBy(context.state.paymentCards, account).find(
    ({ shop, meta }) => shop === sale.shop.id && (meta as { id: string }).id === told['paymentMethodId'],
  );
  if (!card) throw new GraphQLError('There is no such card');
  if (card.expirationState === 'EXPIRED') return declined('expired_card');
  return card.last4 === REFUSED ? declined('card_declined') : settled;
}

function payFromWallet({ context: { state }, account, sale: { shop, order } }: Asked): Outcome {
  if (balanceOf(state, account, shop.id) < order.totalWithTax) return declined('balance_insufficient');
  enter(state, { owner: account.id, shop: shop.id, type: 'DEBIT', amount: -order.totalWithTax, name: order.code });
  return settled;
}

/** The default card pays on the 10th of the next month. */
function payLater({ context: { state }, account, sale: { shop } }: Asked): Outcome {
  const card = ownedBy(state.paymentCards, account).find((one) => one.shop === shop.id && one.psp !== 'WALLET' && one.isDefault);
  return card && card.expirationState !== 'EXPIRED' ? settled : declined('There is no card to pay with later');
}

/** By their codes. */
export const METHODS: Record<string, (asked: Asked) => Outcome> = {
  stripe: chargeSavedCard,
  mercanet: chargeSavedCard,
  wallet: payFromWallet,
  'post-payment': payLater,
  'free-order': ({ sale }) => (sale.order.totalWithTax ? declined('This order is not free') : settled),
};
