/*
 * Picks the component that draws a service's shop card and hands it, with the anchor in the
 * template and both inputs, to fillSlot.
 */
import { Component, inject, input, viewChild } from '@angular/core';
import type { Service } from '@core/foundation/network/network';
import { fillSlot } from '@core/foundation/service-modules/fill-slot.base';
import { SharedComponentSlot } from '@core/foundation/service-modules/shared-component-config';
import { SharedComponentService } from '@core/foundation/service-modules/shared-component.service';
import { CardingSwiperShopDefaultComponent } from './carding-swiper-shop-default.component';
import { CardingSwiperShopHostDirective } from './carding-swiper-shop-host.directive';

/** A service's card among the shops of the home page, drawn by the service's own module. */
@Component({
  selector: 'app-carding-swiper-shop-container',
  imports: [CardingSwiperShopHostDirective],
  template: `<ng-template [appCardingSwiperShopHost]="service()" [data]="data()" />`,
})
export class CardingSwiperShopContainerComponent {
  private readonly modules = inject(SharedComponentService);
  private readonly anchor = viewChild.required(CardingSwiperShopHostDirective);

  readonly service = input<Service | null>();
  readonly data = input<unknown>();

  constructor() {
    const slot = SharedComponentSlot.CARDING_SWIPER_SHOP_COMPONENT;
    // Reads the service when it is called, not when the constructor runs. A lookup that gives null
    // or undefined falls back to the default card, so there is a component to return either way.
    const findCard = () => this.modules.findComponent(this.service()?.id ?? '', slot) ?? CardingSwiperShopDefaultComponent;
    // The signals are passed uncalled. Reading the required anchor here would throw, because the
    // view doesn't exist yet during construction.
    fillSlot(this.anchor, findCard, { service: this.service, data: this.data });
  }
}
