import { Directive, inject, input, ViewContainerRef } from '@angular/core';
import type { HomeElement } from './home-element';

/** Marks where the middle part of a home card is inserted. */
@Directive({ selector: '[appCardingSwiperHomeBodyHost]' })
export class CardingSwiperHomeBodyHostDirective {
  readonly data = input<HomeElement | null | undefined>(undefined, { alias: 'appCardingSwiperHomeBodyHost' });
  readonly viewContainerRef = inject(ViewContainerRef);
}
