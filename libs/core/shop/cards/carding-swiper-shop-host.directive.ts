/*
 * Exposes the view container at its place in a template, along with the service bound under the
 * selector's own name and optional data.
 */
import { Directive, inject, input, ViewContainerRef } from '@angular/core';
import type { Service } from '@core/foundation/network/network';

/** Marks the place of a service's shop card. */
@Directive({ selector: '[appCardingSwiperShopHost]' })
export class CardingSwiperShopHostDirective {
  readonly service = input<Service | null | undefined>(undefined, { alias: 'appCardingSwiperShopHost' });
  readonly data = input<unknown>();
  readonly viewContainerRef = inject(ViewContainerRef);
}
