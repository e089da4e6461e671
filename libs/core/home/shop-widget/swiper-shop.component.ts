import { Component, input } from '@angular/core';

/** The passenger's tickets, and the way to new ones. */
@Component({ selector: 'app-swiper-shop', template: '' })
export class SwiperShopComponent {
  /** The page around it is in view. */
  readonly inScreen = input(false);
}
