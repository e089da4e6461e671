/*
 * Prints the id of the service it is given, so that a missing card appears as text and not as a
 * gap; without a service, the text ends after the colon.
 */
import { Component, input } from '@angular/core';
import type { Service } from '@core/foundation/network/network';

/** Shown if a service's module has no card. */
@Component({
  selector: 'app-carding-swiper-home-body-default',
  template: `<p>
    (Carding Mobility) Pas de module de service implémenté pour : <b>{{ service()?.id }}</b>
  </p>`,
  styles: `
    :host {
      display: block;
      padding: var(--s16);
    }
    p {
      overflow-wrap: break-word;
    }
  `,
  host: { class: 'card' },
})
export class MobilityCardFallbackComponent {
  readonly service = input<Service | null>();
}
