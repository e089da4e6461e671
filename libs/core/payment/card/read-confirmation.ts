import type { PaymentIntentResult, StripeError } from '@stripe/stripe-js';

/** Agreed to, and not taken yet. */
const ON_ITS_WAY = ['processing', 'requires_capture'];

/** The provider's script couldn't reach the provider, or that failed: what it was asked for may be done all the same. */
export const isLost = (error?: Pick<StripeError, 'type'>): boolean =>
  ['api_connection_error', 'api_error'].includes(error?.type ?? '');

/** Whether the card has paid. Throws when nobody knows: the bank may have agreed before the connection broke. */
export function readConfirmation({ error, paymentIntent }: PaymentIntentResult): boolean {
  // A payment that is confirmed twice is an error, and paid.
  const status = (paymentIntent ?? error?.payment_intent)?.status ?? '';
  if (status === 'succeeded') return true;
  if (ON_ITS_WAY.includes(status) || isLost(error)) throw new Error('The bank’s answer isn’t there yet');
  return false;
}
