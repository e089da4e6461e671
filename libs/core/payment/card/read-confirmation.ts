import type { PaymentIntentResult, StripeError } from '@stripe/stripe-js';

/** States of a payment that is confirmed, but not charged yet. */
const ON_ITS_WAY = ['processing', 'requires_capture'];

/** Whether the provider couldn't be reached, or failed. What it was asked for may be done all the same. */
export const isLost = (error?: Pick<StripeError, 'type'>): boolean =>
  ['api_connection_error', 'api_error'].includes(error?.type ?? '');

/** Returns whether the card has paid. Throws if that isn't known: the bank may have agreed before the connection broke. */
export function readConfirmation({ error, paymentIntent }: PaymentIntentResult): boolean {
  // If a payment is confirmed twice, the answer is an error although the payment is made. Its state is then in the error.
  const status = (paymentIntent ?? error?.payment_intent)?.status ?? '';
  if (status === 'succeeded') return true;
  if (ON_ITS_WAY.includes(status) || isLost(error)) throw new Error('The bank’s answer isn’t there yet');
  return false;
}
