/*
 * Turns the service's id into a component type through the registered modules, and has `fillSlot`
 * create that type at the anchor in the template.
 */
import { Component, inject, input, viewChild } from '@angular/core';
import type { Service } from '@core/foundation/network/network';
import { fillSlot } from './fill-slot.base';
import { MobilityCardFallbackComponent } from './mobility-card-fallback.component';
import { MobilityCardHostDirective } from './mobility-card-host.directive';
import { SharedComponentSlot } from './shared-component-config';
import { SharedComponentService } from './shared-component.service';

/** The card of a mobility service, drawn by the service's own module. */
@Component({
  selector: 'app-mobility-card',
  imports: [MobilityCardHostDirective],
  template: `<ng-template [appMobilityCardHost]="service()" />`,
})
export class MobilityCardComponent {
  private readonly modules = inject(SharedComponentService);
  private readonly anchor = viewChild.required(MobilityCardHostDirective);

  readonly service = input<Service | null>();

  constructor() {
    const findCard = () => this.modules.findComponent(this.service()?.id ?? '', SharedComponentSlot.MOBILITY_CARD_COMPONENT);
    // `fillSlot` creates a card again only if its type changes. From "aubrane:vosca" to
    // "ostrel:vosca" the card stays, and just its `service` input is updated. The anchor is passed
    // unread because the view doesn't exist yet.
    fillSlot(this.anchor, () => findCard() ?? MobilityCardFallbackComponent, { service: this.service });
  }
}
