import { sheet } from '@core/foundation/modals/sheet';

/** The page on which a card's bank asks its owner. Without an answer nobody knows yet how it ended. */
export const BANK_QUESTION = sheet<{ url: string }, { success: boolean }>(
  async () => (await import('./authenticate-payment.component')).AuthenticatePaymentComponent,
  { cssClass: 'modal modal-fullscreen', backdropDismiss: false },
);
