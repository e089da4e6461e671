/*
 * Draws two texts straight from one optional input. While the input is undefined, optional
 * chaining leaves both elements empty instead of throwing an error.
 */
import { Component, input } from '@angular/core';
import type { AddressMap } from '@core/foundation/addresses/address-map';

/** Shows only the name and address of a point. */
@Component({
  selector: 'app-detail-poi-service-default',
  template: `
    <b>{{ addressMap()?.name }}</b>
    <p>{{ addressMap()?.address }}</p>
  `,
  styles: `
    :host {
      display: block;
      padding: 16px;
      background: var(--yd-white);
    }
    p {
      margin: 4px 0 0;
    }
  `,
})
export class DetailPoiServiceDefaultComponent {
  readonly addressMap = input<AddressMap>();
}
