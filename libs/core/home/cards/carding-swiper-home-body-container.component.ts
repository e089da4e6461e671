import { Component, inject, input, viewChild, type Type } from '@angular/core';
import { fillSlot } from '@core/foundation/service-modules/fill-slot.base';
import { SharedComponentSlot } from '@core/foundation/service-modules/shared-component-config';
import { SharedComponentService } from '@core/foundation/service-modules/shared-component.service';
import { CardingSwiperHomeBodyDefaultComponent } from './carding-swiper-home-body-default.component';
import { CardingSwiperHomeBodyHostDirective } from './carding-swiper-home-body-host.directive';
import type { HomeElement } from './home-element';

/** Middle part of a home card. Drawn by a service module if it provides one for this type of card. */
@Component({
  selector: 'app-carding-swiper-home-body-container',
  imports: [CardingSwiperHomeBodyHostDirective],
  template: `<ng-template [appCardingSwiperHomeBodyHost]="data()" />`,
})
export class CardingSwiperHomeBodyContainerComponent {
  private readonly modules = inject(SharedComponentService);
  private readonly anchor = viewChild.required(CardingSwiperHomeBodyHostDirective);

  readonly data = input<HomeElement | null>();
  readonly isLoading = input<boolean | null>(false);

  constructor() {
    fillSlot(this.anchor, () => this.findBody(), { data: this.data, isLoading: this.isLoading });
  }

  private findBody(): Type<unknown> | undefined {
    const type = this.data()?.type ?? '';
    try {
      const module = this.modules.findOneServiceSearchCallback(
        ({ sourceId, cardingTypeIds }) => sourceId === type || !!cardingTypeIds?.includes(type),
      );
      const body = module?.availableComponents[SharedComponentSlot.CARDING_SWIPER_HOME_BODY_COMPONENT];
      return body ?? CardingSwiperHomeBodyDefaultComponent;
    } catch (error) {
      // Two modules provide this type of card: these cards stay without a middle part, the others aren't affected.
      console.error(error);
      return undefined;
    }
  }
}
