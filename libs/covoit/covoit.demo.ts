import { Component, inject, resource } from '@angular/core';
import { NetworkService } from '@core/foundation/network/network.service';
import { MobilityCardComponent } from '@core/foundation/service-modules/mobility-card.component';
import { SecretCodeContainerComponent } from '@core/identity/secret-code/secret-code-container.component';

/** What the module adds to the core's screens, in the core's own hosts. */
@Component({
  selector: 'app-covoit-demo',
  imports: [MobilityCardComponent, SecretCodeContainerComponent],
  template: `
    @if (service.value(); as service) {
      <section>
        <h2>Mobility card</h2>
        <app-mobility-card [service]="service" />
      </section>
      <section>
        <h2>Secret code</h2>
        <app-secret-code-container [service]="service" data="0482" />
      </section>
    }
  `,
})
export class CovoitDemo {
  private readonly networks = inject(NetworkService);
  protected readonly service = resource({
    loader: async () => {
      await this.networks.initNetwork('ydv2-aubrane');
      return this.networks.getService('aubrane:covoit');
    },
  });
}
