import { afterNextRender, Component, inject, input, viewChild, type Type } from '@angular/core';
import type { Service } from '../network/network';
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
    afterNextRender(() => {
      const card = this.anchor().viewContainerRef.createComponent(this.findCard());
      card.setInput('service', this.service());
      card.changeDetectorRef.detectChanges();
    });
  }

  /** The service's own name stands after the colon of its id. */
  private findCard(): Type<unknown> {
    const name = this.service()?.id.split(':')[1];
    const module = this.modules.findOneServiceSearchCallback(({ serviceId }) => serviceId === name);
    return module?.availableComponents[SharedComponentSlot.MOBILITY_CARD_COMPONENT] ?? MobilityCardFallbackComponent;
  }
}
