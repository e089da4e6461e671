import { sheet } from '@core/foundation/modals/sheet';

/** Waits while the passenger pays elsewhere. Closed without an answer, the payment goes on waiting for them. */
export const EXTERNAL_PAYMENT = sheet<{ orderId: string; paymentAppName: string; url: string }, { isPaid: boolean }>(
  async () => (await import('./external-payment.component')).ExternalPaymentComponent,
  { cssClass: 'modal modal-fullscreen', backdropDismiss: false },
);
