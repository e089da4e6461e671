/*
 * Chooses the component that draws a point and leaves the drawing to fillSlot. A directive on an
 * ng-template marks the place, and the lookup compares the point's source with the registered
 * modules. Whichever component is chosen gets the same three inputs, so a module's component has
 * to work with these names.
 */
import { Component, inject, input, viewChild } from '@angular/core';
import type { AddressMap } from '@core/foundation/addresses/address-map';
import { fillSlot } from '@core/foundation/service-modules/fill-slot.base';
import { SharedComponentSlot } from '@core/foundation/service-modules/shared-component-config';
import { SharedComponentService } from '@core/foundation/service-modules/shared-component.service';
import { DetailPoiOsmComponent } from './detail-poi-osm.component';
import { DetailPoiServiceHostDirective } from './detail-poi-service-host.directive';

/** Details of a mobility service's station. If there is a module for the service, it draws them. */
@Component({
  selector: 'app-detail-poi-service',
  imports: [DetailPoiServiceHostDirective],
  template: `
    <ng-template
      [appDetailPoiServiceHost]="addressMap()"
      [callbackCloseModal]="callbackCloseModal()"
      [callbackItinerary]="callbackItinerary()"
    />
  `,
})
export class DetailPoiServiceComponent {
  private readonly modules = inject(SharedComponentService);
  private readonly anchor = viewChild.required(DetailPoiServiceHostDirective);

  readonly addressMap = input.required<AddressMap>();
  /** Closes the details. */
  readonly callbackCloseModal = input<() => unknown>();
  /** Plans a journey to this station. Undefined where there is no planner. */
  readonly callbackItinerary = input<() => unknown>();

  constructor() {
    // The anchor is passed as a signal and not read here, because a required view query has no
    // value yet in the constructor. The choice is a function for a similar reason: it reads the
    // required input, which is not set at this moment.
    fillSlot(this.anchor, () => this.findDetail() ?? DetailPoiOsmComponent, {
      addressMap: this.addressMap,
      callbackCloseModal: this.callbackCloseModal,
      callbackItinerary: this.callbackItinerary,
    });
  }

  private findDetail() {
    const source = this.addressMap().poiCategory?.source;
    const module = this.modules.findOneServiceSearchCallback(({ sourceId }) => sourceId === source);
    // A module can exist without a component for this slot. The result is then undefined, as it is
    // without a module, and the fallback applies.
    return module?.availableComponents[SharedComponentSlot.DETAIL_POI_SERVICE_COMPONENT];
  }
}
