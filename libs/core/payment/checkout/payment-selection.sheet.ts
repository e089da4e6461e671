import { sheet } from '@core/foundation/modals/sheet';

/** How to pay: all methods of the shop, of which some don't suit. */
export const PAYMENT_SELECTION = sheet<
  { authorized: string[]; onlyCards?: boolean; canTryToPay?: boolean },
  { isCardToBeTyped: true }
>(async () => (await import('./payment-selection.component')).PaymentSelectionComponent, { cssClass: 'modal modal-payment' });
