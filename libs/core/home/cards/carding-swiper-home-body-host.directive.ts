import { Directive, inject, input, ViewContainerRef } from '@angular/core';
import type { HomeElement } from './home-element';

/** Marks the place of a home card's body. */
@Directive({ selector: '[appCardingSwiperHomeBodyHost]' })
export class CardingSwiperHomeBodyHostDirective {
  readonly data = input<HomeElement | null | undefined>(undefined, { alias: 'appCardingSwiperHomeBodyHost' });
  readonly viewContainerRef = inject(ViewContainerRef);
}
