import { Directive, inject, input, ViewContainerRef } from '@angular/core';
import type { Service } from '@core/foundation/network/network';

/** Marks where the card of a mobility service is inserted. */
@Directive({ selector: '[appMobilityCardHost]' })
export class MobilityCardHostDirective {
  readonly service = input<Service | null | undefined>(undefined, { alias: 'appMobilityCardHost' });
  readonly viewContainerRef = inject(ViewContainerRef);
}
