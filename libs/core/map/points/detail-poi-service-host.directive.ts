import { Directive, inject, input, ViewContainerRef } from '@angular/core';
import type { AddressMap } from '@core/foundation/addresses/address-map';

/** Marks the place where a service module shows the details of a point. */
@Directive({ selector: '[appDetailPoiServiceHost]' })
export class DetailPoiServiceHostDirective {
  readonly addressMap = input.required<AddressMap>({ alias: 'appDetailPoiServiceHost' });
  readonly callbackCloseModal = input<() => unknown>();
  readonly callbackItinerary = input<() => unknown>();
  readonly viewContainerRef = inject(ViewContainerRef);
}
