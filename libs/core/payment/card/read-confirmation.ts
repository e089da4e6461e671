import type { PaymentIntentResult } from '@stripe/stripe-js';

/** What the provider's script answers when it couldn't reach the provider, or when that failed. */
const LOST = ['api_connection_error', 'api_error'];
/** Agreed to, and not taken yet. */
const ON_ITS_WAY = ['processing', 'requires_capture'];

/** Whether the card has paid. Throws when nobody knows: the bank may have agreed before the connection broke. */
export function readConfirmation({ error, paymentIntent }: PaymentIntentResult): boolean {
  // A payment that is confirmed twice is an error, and paid.
  const status = (paymentIntent ?? error?.payment_intent)?.status ?? '';
  if (status === 'succeeded') return true;
  if (ON_ITS_WAY.includes(status) || LOST.includes(error?.type ?? '')) throw new Error('The bank’s answer isn’t there yet');
  return false;
}
