import { randomUUID } from 'node:crypto';
import type { Context } from '../context.ts';
import { conclude } from '../payments/books.ts';
import type { PaymentCardRecord } from '../payments/payments.seed.ts';
import { keepCard, type TypedCard } from '../payments/saved-cards.ts';
import type { State } from '../state.ts';
import { findTestCard, type Verdict } from './test-cards.ts';

/** A payment, or a card to be saved, that waits for its owner's confirmation at the card provider. */
export interface Intent {
  id: string;
  /** With this secret the phone can confirm without a sign-in. */
  secret: string;
  owner: string;
  shop: string;
  /** The payment, or null if a card is only saved. */
  pays: { order: string; payment: string; amount: number } | null;
  /** The card to be saved, or null if a typed card is used once. */
  keeps: Partial<PaymentCardRecord> | null;
  status: 'requires_payment_method' | 'requires_action' | 'succeeded';
  /** The provider's id of the card. */
  paymentMethod: string | null;
  /** The typed card, which is saved once the bank agrees. */
  card: TypedCard | null;
  /** Reason for the last refusal by the bank. */
  refusal: string | null;
  /** Addresses to which a provider's page leads at its end. */
  returns: { success: string; error: string } | null;
}

type Books = Pick<Context, 'state' | 'control' | 'address'>;

export function openIntent(
  state: State,
  own: Pick<Intent, 'owner' | 'shop'> & Partial<Pick<Intent, 'pays' | 'keeps' | 'returns'>>,
): Intent {
  const id = `${own.pays ? 'pi' : 'seti'}_${randomUUID().replaceAll('-', '')}`;
  const intent: Intent = {
    id,
    secret: `${id}_secret_${randomUUID().replaceAll('-', '')}`,
    pays: null,
    keeps: null,
    status: 'requires_payment_method',
    paymentMethod: null,
    card: null,
    refusal: null,
    returns: null,
    ...own,
  };
  state.intents.push(intent);
  return intent;
}

/** Whether the payment is still pending. After the order was changed or paid in another way, this intent can't be charged. */
function isOpen({ orders }: State, { pays }: Intent): boolean {
  const payments = orders.find(({ id }) => id === pays?.order)?.payments ?? [];
  return !pays || payments.some(({ id, state }) => id === pays.payment && state === 'Pending');
}

/** Charges a card, as its bank decides. The result is recorded even if the app never receives it. */
export function charge(context: Books, intent: Intent, card: TypedCard | { paymentMethod: string; last4: string }): Intent {
  if (intent.status === 'succeeded' || !isOpen(context.state, intent)) return intent;
  const isTyped = 'number' in card;
  intent.card = isTyped ? card : null;
  intent.paymentMethod = isTyped ? `pm_${randomUUID().replaceAll('-', '')}` : card.paymentMethod;
  return decide(context, intent, findTestCard(isTyped ? card.number : card.last4).verdict);
}

function decide(context: Books, intent: Intent, verdict: Verdict): Intent {
  const { pays, keeps, card, paymentMethod } = intent;
  intent.refusal = verdict === 'pays' || verdict === 'asks' ? null : verdict;
  intent.status = verdict === 'pays' ? 'succeeded' : verdict === 'asks' ? 'requires_action' : 'requires_payment_method';
  if (verdict === 'pays' && keeps && card) {
    const meta = { id: paymentMethod ?? '' };
    keepCard(context.state, intent, card, { ...keeps, meta, metadata: meta });
  }
  if (verdict === 'asks' || !pays) return intent;
  const outcome = intent.refusal ? { state: 'Declined' as const, errorMessage: intent.refusal } : { state: 'Settled' as const };
  conclude(context, pays.order, pays.payment, outcome);
  return intent;
}

/** Records the passenger's answer on the bank's page. */
export function answerBank(context: Books, id: string, isConfirmed: boolean): Intent | null {
  const intent = context.state.intents.find((one) => one.id === id && one.status === 'requires_action');
  if (!intent || !isOpen(context.state, intent)) return null;
  return decide(context, intent, isConfirmed ? 'pays' : 'card_declined');
}
