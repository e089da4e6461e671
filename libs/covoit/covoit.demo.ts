import { Component, inject, resource } from '@angular/core';
import { NetworkService } from '@core/foundation/network/network.service';
import { MobilityCardComponent } from '@core/foundation/service-modules/mobility-card.component';
import { SharedComponentService } from '@core/foundation/service-modules/shared-component.service';
import { SecretCodeContainerComponent } from '@core/identity/secret-code/secret-code-container.component';
import { COVOIT_SERVICE_LIB } from './covoit-service-lib';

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
  private readonly modules = inject(SharedComponentService);
  protected readonly service = resource({
    loader: async () => {
      await this.networks.initNetwork('ydv2-aubrane');
      const isKnown = this.modules.getSharedComponentConfigs().includes(COVOIT_SERVICE_LIB);
      if (!isKnown) this.modules.addSharedComponentConfig(COVOIT_SERVICE_LIB);
      return this.networks.getService('aubrane:covoit');
    },
  });
}
