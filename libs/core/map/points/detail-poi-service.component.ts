import { Component, inject, input, viewChild } from '@angular/core';
import type { AddressMap } from '@core/foundation/addresses/address-map';
import { fillSlot } from '@core/foundation/service-modules/fill-slot.base';
import { SharedComponentSlot } from '@core/foundation/service-modules/shared-component-config';
import { SharedComponentService } from '@core/foundation/service-modules/shared-component.service';
import { DetailPoiOsmComponent } from './detail-poi-osm.component';
import { DetailPoiServiceHostDirective } from './detail-poi-service-host.directive';

/** A point of a mobility service, shown in the way of that service's module where it has one. */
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
  /** Takes the choice of this point back. */
  readonly callbackCloseModal = input<() => unknown>();
  /** Plans a journey to this point; absent where there is no planner. */
  readonly callbackItinerary = input<() => unknown>();

  constructor() {
    fillSlot(this.anchor, () => this.findDetail() ?? DetailPoiOsmComponent, {
      addressMap: this.addressMap,
      callbackCloseModal: this.callbackCloseModal,
      callbackItinerary: this.callbackItinerary,
    });
  }

  private findDetail() {
    const source = this.addressMap().poiCategory?.source;
    const module = this.modules.findOneServiceSearchCallback(({ sourceId }) => sourceId === source);
    return module?.availableComponents[SharedComponentSlot.DETAIL_POI_SERVICE_COMPONENT];
  }
}
