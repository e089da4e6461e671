/*
 * Draws the card for the first service of the current network, which is read once at creation, so
 * a later change of network doesn't reach it.
 */
import { Component, inject } from '@angular/core';
import { NetworkService } from '@core/foundation/network/network.service';
import { MobilityCardComponent } from './mobility-card.component';

@Component({
  selector: 'app-mobility-card-demo',
  imports: [MobilityCardComponent],
  template: `
    <section>
      <h2>A service whose module brings no card</h2>
      <app-mobility-card [service]="service" />
    </section>
  `,
})
export class MobilityCardDemo {
  protected readonly service = inject(NetworkService).current()?.services?.[0];
}
