import { sheet } from '@core/foundation/modals/sheet';

/**
 * Opens the page on which the bank asks the card's owner to confirm. If it closes without an answer, the result isn't known.
 */
export const BANK_QUESTION = sheet<{ url: string }, { success: boolean }>(
  async () => (await import('./authenticate-payment.component')).AuthenticatePaymentComponent,
  { cssClass: 'modal modal-fullscreen', backdropDismiss: false },
);
