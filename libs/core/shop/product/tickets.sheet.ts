import { sheet } from '@core/foundation/modals/sheet';
import type { Service } from '@core/foundation/network/network';
import type { ProductVariant } from '@core/shop/catalogue/product';

/** What the passenger has chosen in a product's detail. */
export interface Choice {
  quantity: number;
  /** A JSON text, by the ids of the fields that the product asks for. */
  additionalInfos?: string;
}

interface TicketsGiven {
  step: 'tickets' | 'cart';
  /** Only for the step "tickets". */
  product?: ProductVariant;
  /** The service whose wallet shows the tickets once they are paid. */
  service?: Service;
  purchasableProduct?: boolean;
}

/** Shows a product's detail, or the cart. */
export const TICKETS = sheet<TicketsGiven, Choice>(async () => (await import('./tickets.component')).TicketsComponent, {
  cssClass: 'modal modal-validate',
});
