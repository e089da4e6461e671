import { Component, input } from '@angular/core';
import type { Service } from '@core/foundation/network/network';

/** Stands in for the shop card that a service's module doesn't bring. */
@Component({
  selector: 'app-carding-swiper-shop-default',
  template: `<p class="card">
    (Swiper Shop) Pas de module de service implémenté pour : <b>{{ service()?.id }}</b>
  </p>`,
  styles: `
    p {
      min-height: 56px;
      margin: 0;
      padding: 12px 18px;
      color: var(--soft);
      font-size: var(--t14);
    }
  `,
})
export class CardingSwiperShopDefaultComponent {
  readonly service = input<Service | null>();
  readonly data = input<unknown>();
}
