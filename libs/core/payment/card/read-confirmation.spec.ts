/*
 * Checks how a Stripe answer is read: true once the payment has succeeded, even if that is
 * reported inside an error, false for a refusal, and a throw while the outcome is open.
 */
import type { PaymentIntentResult } from '@stripe/stripe-js';
import { readConfirmation } from './read-confirmation';

const intent = (status: string) => ({ paymentIntent: { status } });
const failure = (type: string, status?: string) => ({ error: { type, payment_intent: status && { status } } });

it.each<[string, object, boolean | 'unknown']>([
  ['paid', intent('succeeded'), true],
  ['confirmed once more', failure('invalid_request_error', 'succeeded'), true],
  ['refused', failure('card_error', 'requires_payment_method'), false],
  ['still with the bank', intent('processing'), 'unknown'],
  ['reserved but not taken', intent('requires_capture'), 'unknown'],
  ['not answered', failure('api_connection_error'), 'unknown'],
])('reads the card provider’s answer for a payment that is %s', (_, answer, outcome) => {
  // Wrapped in a function because `toThrow` has to make the call itself to catch the error.
  const read = () => readConfirmation(answer as PaymentIntentResult);
  if (outcome === 'unknown') expect(read).toThrow();
  else expect(read()).toBe(outcome);
});
