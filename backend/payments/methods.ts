import type { Account } from '../accounts/account.ts';
import { ownedBy } from '../accounts/ownership.ts';
import { balanceOf, enter } from '../jackpots/wallet.ts';
import { charge, openIntent } from '../provider/intents.ts';
import type { Sale } from '../tickets/issue.ts';
import type { Books, Outcome } from './books.ts';
import type { PaymentCardRecord } from './payments.seed.ts';

/** Details that the phone sends with a payment: the card, the account, or the addresses to return to. */
export interface Told {
  /** The provider's id of a saved card. Payments of debts send it as `id`. */
  paymentMethodId?: string;
  id?: string;
  savePaymentCard?: boolean;
  defaultPaymentCard?: boolean;
  iban?: string;
  successUrl?: string;
  errorUrl?: string;
}

interface Asked {
  context: Books;
  sale: Sale;
  payment: string;
  told: Told;
}

type Method = (asked: Asked) => Outcome & { forPhone?: object };

const declined = (errorMessage: string): Outcome => ({ state: 'Declined', errorMessage });
/** Metadata of a payment that asks the app to open a page, such as the bank's. */
export const pageOf = (url: string) => ({ nextAction: { redirect_to_url: { url } } });

const isOver = ({ expirationState }: PaymentCardRecord) => expirationState === 'EXPIRED';

function openFor({ context, sale: { shop, order }, payment, told }: Asked) {
  const { savePaymentCard, defaultPaymentCard, successUrl, errorUrl } = told;
  return openIntent(context.state, {
    owner: order.owner,
    shop: shop.id,
    pays: { order: order.id, payment, amount: order.totalWithTax },
    keeps: savePaymentCard ? { isDefault: !!defaultPaymentCard } : null,
    returns: successUrl && errorUrl ? { success: successUrl, error: errorUrl } : null,
  });
}

/** Charges a saved card at once, unless its bank requires a confirmation. */
function chargeCard(asked: Asked) {
  const { context, sale, told } = asked;
  const intent = openFor(asked);
  const wanted = told.paymentMethodId ?? told.id;
  const card = ownedBy(context.state.paymentCards, { id: sale.order.owner }).find(({ metadata }) => metadata?.id === wanted);
  if (card) charge(context, intent, { paymentMethod: wanted ?? '', last4: isOver(card) ? '0069' : (card.last4 ?? '') });
  return { intent, isKnown: !wanted || !!card };
}

/** The phone confirms the payment by the provider's script, which also reports the result. */
const byScript: Method = (asked) => {
  const { intent, isKnown } = chargeCard(asked);
  return isKnown ? { state: 'Pending', forPhone: { clientSecret: intent.secret } } : declined('resource_missing');
};

/** The passenger confirms the payment on the bank's page. */
const byBank: Method = (asked) => {
  const { intent, isKnown } = chargeCard(asked);
  if (!isKnown || !intent.paymentMethod) return declined('resource_missing');
  return {
    state: 'Pending',
    forPhone: intent.status === 'requires_action' ? pageOf(`${asked.context.address}/bank/${intent.id}`) : {},
  };
};

const elsewhere: Method = (asked) => ({
  state: 'Pending',
  forPhone: pageOf(`${asked.context.address}/mobile-money/${openFor(asked).id}`),
});

const fromWallet: Method = ({ context: { state }, sale: { shop, order } }) => {
  const [owner, amount] = [order.owner, order.totalWithTax];
  if (balanceOf(state, { id: owner }, shop.id) < amount) return declined('balance_insufficient');
  enter(state, { owner, shop: shop.id, type: 'DEBIT', amount: -amount, name: order.code });
  return { state: 'Settled' };
};

/** The default card is charged on the 10th of the next month. */
const later: Method = ({ context: { state }, sale: { shop, order } }) => {
  const cards = ownedBy(state.paymentCards, { id: order.owner } satisfies Pick<Account, 'id'>);
  const card = cards.find((one) => one.shop === shop.id && one.psp !== 'WALLET' && one.isDefault);
  return card && !isOver(card) ? { state: 'Settled' } : declined('There is no card to pay with later');
};

/** Payment methods by their codes. */
export const METHODS: Record<string, Method> = {
  stripe: byScript,
  'apple-pay': byScript,
  'google-pay': byScript,
  mercanet: byBank,
  wallet: fromWallet,
  'bank-transfer': ({ told }) => (told.iban ? { state: 'Settled' } : declined('invalid_iban')),
  wave: elsewhere,
  'orange-money': elsewhere,
  maxit: elsewhere,
  'post-payment': later,
  'free-order': () => declined('This order is not free'),
};
