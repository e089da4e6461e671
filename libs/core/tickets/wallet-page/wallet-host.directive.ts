import { Directive, inject, input, ViewContainerRef } from '@angular/core';
import type { Service } from '@core/foundation/network/network';

/** Marks the place of a mobility service's wallet. */
@Directive({ selector: '[appWalletHost]' })
export class WalletHostDirective {
  readonly service = input<Service | undefined>(undefined, { alias: 'appWalletHost' });
  readonly viewContainerRef = inject(ViewContainerRef);
}
