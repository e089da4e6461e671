import { sheet } from '@core/foundation/modals/sheet';

/** Pays the cart with a card that is typed on the spot. `paymentSucceeded` is undefined when that isn't known. */
export const DIRECT_PAYMENT = sheet<{ service?: { id: string } }, { paymentSucceeded: boolean | undefined }>(
  async () => (await import('./cb-direct-payment.component')).CbDirectPaymentComponent,
  { cssClass: 'modal modal-validate' },
);
