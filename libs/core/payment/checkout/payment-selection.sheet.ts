import { sheet } from '@core/foundation/modals/sheet';
import type { PaymentMethodKey } from '@core/payment/methods/payment-method';

interface SelectionGiven {
  /** Methods that aren't shown. */
  filteredPaymentMethod: PaymentMethodKey[];
  /** Methods that can pay for everything in the cart. The others are disabled. */
  authorizedPaymentMethod: string[];
  canTryToPay: boolean;
}

/** Offers the payment methods of the shop. */
export const PAYMENT_SELECTION = sheet<SelectionGiven, { isCardToBeTyped: true }>(
  async () => {
    // Loads everything that the sheet may show at first, so that nothing moves once it is open.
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
