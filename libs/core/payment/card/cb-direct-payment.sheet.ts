import { sheet } from '@core/foundation/modals/sheet';

interface DirectPaymentResult {
  /** Undefined if the result isn't known. */
  paymentSucceeded: boolean | undefined;
  /** The card's id at the provider, if the passenger has saved it. */
  stripeCardId?: string;
}

/** Pays the cart with a card that is typed on the spot. */
export const DIRECT_PAYMENT = sheet<{ service?: { id: string } }, DirectPaymentResult>(
  async () => (await import('./cb-direct-payment.component')).CbDirectPaymentComponent,
  { cssClass: 'modal modal-validate' },
);
