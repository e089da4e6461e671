import { sheet } from '@core/foundation/modals/sheet';

/** Waits while the passenger pays elsewhere. Closed without an answer, nobody knows whether they have. */
export const EXTERNAL_PAYMENT = sheet<{ orderId: string; paymentAppName: string; url: string }, { success: true }>(
  async () => (await import('./external-payment.component')).ExternalPaymentComponent,
  { cssClass: 'modal modal-fullscreen', backdropDismiss: false },
);
