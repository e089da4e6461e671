/*
 * Shows the mobility card, the secret code with a fixed sample and a meeting point. Two resources
 * run one after the other: the first sets up a network and finds the service, the second looks for
 * a point near the centre of that network's region. A section stays out until its data is there.
 */
import { Component, inject, resource } from '@angular/core';
import { NetworkService } from '@core/foundation/network/network.service';
import { SourcesEnum } from '@core/foundation/network/services';
import { MobilityCardComponent } from '@core/foundation/service-modules/mobility-card.component';
import { DetailPoiServiceComponent } from '@core/map/points/detail-poi-service.component';
import { PoisService } from '@core/map/points/pois.service';
import { SecretCodeContainerComponent } from '@core/identity/secret-code/secret-code-container.component';

/** The module's components, inside the core components that show them in the app. */
@Component({
  selector: 'app-covoit-demo',
  imports: [DetailPoiServiceComponent, MobilityCardComponent, SecretCodeContainerComponent],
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
    @if (meetingPoint.value(); as point) {
      <section>
        <h2>Meeting point</h2>
        <app-detail-poi-service [addressMap]="point" />
      </section>
    }
  `,
})
export class CovoitDemo {
  private readonly networks = inject(NetworkService);
  private readonly pois = inject(PoisService);
  protected readonly service = resource({
    loader: async () => {
      // Must finish first, because getService and the current network read below depend on it.
      await this.networks.initNetwork('ydv2-aubrane');
      return this.networks.getService('aubrane:covoit');
    },
  });
  protected readonly meetingPoint = resource({
    // An Angular resource stays idle only while its params are undefined; false would start the
    // loader, hence the fallback.
    params: () => (this.service.hasValue() && this.networks.current()) || undefined,
    loader: async ({ params: network }) => {
      // The longitude comes first in the coordinates.
      const [longitude, latitude] = network.region.center.coordinates;
      const around = await this.pois.getPoisStation(network, { longitude, latitude }, [], [SourcesEnum.COVOIT]);
      // Takes the first point of the first group. No answer, no group or an empty first group
      // gives undefined, and the section is left out.
      return Object.values(around ?? {})[0]?.[0];
    },
  });
}
