/*
 * Shows one of two contents in a modal frame, chosen by the step: the cart, or the detail of a
 * product. What the passenger chooses in the detail goes straight into the sheet's close call and
 * so becomes the sheet's result.
 */
import { Component, input } from '@angular/core';
import { ModalComponent } from '@core/design/frames/modal.component';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import type { Service } from '@core/foundation/network/network';
import { CartComponent } from '@core/shop/cart/cart.component';
import type { ProductVariant } from '@core/shop/catalogue/product';
import { DetailTicketComponent } from './detail-ticket.component';
import type { TICKETS } from './tickets.sheet';

/** A sheet with a product's detail, or with the cart. */
@Component({
  selector: 'app-tickets',
  imports: [CartComponent, DetailTicketComponent, ModalComponent],
  template: `
    <app-modal [withIonContent]="false">
      @if (step() === 'cart') {
        <app-cart [service]="service()" />
      } @else if (product(); as product) {
        <app-detail-ticket
          [product]="product"
          [purchasableProduct]="purchasableProduct()"
          (callbackClickOnDetailProductWithQuantity)="sheet.close($event)"
        />
      }
    </app-modal>
  `,
})
export class TicketsComponent {
  protected readonly sheet = thisSheet<typeof TICKETS>();

  readonly step = input.required<'tickets' | 'cart'>();
  /**
   * Optional, because the cart needs none. With the step "tickets" and no product, neither branch
   * of the template matches, and the frame stays empty.
   */
  readonly product = input<ProductVariant>();
  readonly service = input<Service>();
  readonly purchasableProduct = input(false);
}
