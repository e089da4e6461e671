import { Directive, inject, input, ViewContainerRef } from '@angular/core';
import type { Service } from '@core/foundation/network/network';

/** Marks the place of a mobility service's card. */
@Directive({ selector: '[appMobilityCardHost]' })
export class MobilityCardHostDirective {
  readonly service = input<Service | null | undefined>(undefined, { alias: 'appMobilityCardHost' });
  readonly viewContainerRef = inject(ViewContainerRef);
}
