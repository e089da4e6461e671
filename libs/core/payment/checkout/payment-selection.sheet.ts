import { sheet } from '@core/foundation/modals/sheet';
import type { PaymentMethodKey } from '@core/payment/methods/payment-method';

interface SelectionGiven {
  /** Those that aren't even shown. */
  filteredPaymentMethod: PaymentMethodKey[];
  /** Those that pay all that is bought. */
  authorizedPaymentMethod: string[];
  canTryToPay: boolean;
}

/** How to pay: all methods of the shop, of which some don't suit. */
export const PAYMENT_SELECTION = sheet<SelectionGiven, { isCardToBeTyped: true }>(
  async () => {
    // What it may show at once comes with it: nothing moves any more when it is there.
    const [{ PaymentSelectionComponent }] = await Promise.all([
      import('./payment-selection.component'),
      import('@core/payment/methods/method-cards.component'),
      import('@core/payment/card/cb-selector.component'),
      import('@core/payment/direct-debit/debit-selector.component'),
    ]);
    return PaymentSelectionComponent;
  },
  { cssClass: 'modal modal-payment' },
);
