import { sheet } from '@core/foundation/modals/sheet';

interface DirectPaymentResult {
  /** Undefined when that isn't known. */
  paymentSucceeded: boolean | undefined;
  /** The provider's id of a card that is saved along the way. */
  stripeCardId?: string;
}

/** Pays the cart with a card that is typed on the spot. */
export const DIRECT_PAYMENT = sheet<{ service?: { id: string } }, DirectPaymentResult>(
  async () => (await import('./cb-direct-payment.component')).CbDirectPaymentComponent,
  { cssClass: 'modal modal-validate' },
);
