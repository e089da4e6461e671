import { Component, inject, input, viewChild, type Type } from '@angular/core';
import { fillSlot } from '@core/foundation/service-modules/fill-slot.base';
import { SharedComponentSlot } from '@core/foundation/service-modules/shared-component-config';
import { SharedComponentService } from '@core/foundation/service-modules/shared-component.service';
import { CardingSwiperHomeBodyDefaultComponent } from './carding-swiper-home-body-default.component';
import { CardingSwiperHomeBodyHostDirective } from './carding-swiper-home-body-host.directive';
import type { HomeElement } from './home-element';

/** What stands between a home card's name and its foot: a service's module may draw it. */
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
      // Two modules claim the same cards: these stay without a body, and the others stand.
      console.error(error);
      return undefined;
    }
  }
}
