import { sheet } from '@core/foundation/modals/sheet';

/** Waits while the passenger pays on a provider's page. If they close the sheet, the payment can still be finished later. */
export const EXTERNAL_PAYMENT = sheet<{ orderId: string; paymentAppName: string; url: string }, { isPaid: boolean }>(
  async () => (await import('./external-payment.component')).ExternalPaymentComponent,
  { cssClass: 'modal modal-fullscreen', backdropDismiss: false },
);
