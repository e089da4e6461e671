import { sheet } from '@core/foundation/modals/sheet';
import type { Service } from '@core/foundation/network/network';
import type { ProductVariant } from '@core/shop/catalogue/product';

interface PostPaymentGiven {
  product: ProductVariant;
  /** The service whose wallet shows the ticket. */
  service: Service;
}

/** Buys a product that may be paid next month. */
export const POST_PAYMENT = sheet<PostPaymentGiven>(
  async () => (await import('./post-payment-validation.component')).PostPaymentValidationComponent,
  { cssClass: 'modal modal-validate' },
);
