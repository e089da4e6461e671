import { sheet } from '@core/foundation/modals/sheet';

interface DirectPaymentResult {
  /** Undefined if the result isn't known. */
  paymentSucceeded: boolean | undefined;
  /** Id of the card at the payment provider. Undefined if the passenger hasn't saved the card. */
  stripeCardId?: string;
}

/** Pays the cart with a bank card that the passenger types in. */
export const DIRECT_PAYMENT = sheet<{ service?: { id: string } }, DirectPaymentResult>(
  async () => (await import('./cb-direct-payment.component')).CbDirectPaymentComponent,
  { cssClass: 'modal modal-validate' },
);
