import { sheet } from '@core/foundation/modals/sheet';

/** The page on which a card's bank asks its owner. Without an answer nobody knows yet how it ended. */
export const BANK_QUESTION = sheet<{ url: string }, { success: boolean }>(
  async () => (await import('./authenticate-payment.component')).AuthenticatePaymentComponent,
  { cssClass: 'modal modal-fullscreen', backdropDismiss: false },
);

/** Nobody may read along; a developer's own machine is alone with itself. */
export function isTrustworthy(address: string): boolean {
  if (!URL.canParse(address)) return false;
  const { protocol, hostname } = new URL(address);
  return protocol === 'https:' || (protocol === 'http:' && ['localhost', '127.0.0.1'].includes(hostname));
}
