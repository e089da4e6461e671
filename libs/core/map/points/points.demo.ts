/*
 * Loads real points around the centre of the network's region and shows a few of each type,
 * followed by one plain card. The resource calls PoisService once it has a network, and the
 * template makes a section from each group. The plain card takes the first point of the first
 * group, or undefined while there is none.
 */
import { Component, inject, resource } from '@angular/core';
import { NetworkService } from '@core/foundation/network/network.service';
import { PoisStateService } from '@core/foundation/points-of-interest/pois-state.service';
import { DetailPoiServiceDefaultComponent } from './detail-poi-service-default.component';
import { DetailPoiServiceComponent } from './detail-poi-service.component';
import { PoisService } from './pois.service';

/** Some points of each type with live data, drawn by the module of their service if there is one. */
@Component({
  selector: 'app-points-demo',
  imports: [DetailPoiServiceComponent, DetailPoiServiceDefaultComponent],
  template: `
    @for (group of groups.value(); track $index) {
      <section>
        <h2>{{ group[0].poiCategory?.source }}/{{ group[0].poiCategory?.category }}</h2>
        @for (poi of group; track poi.id) {
          <app-detail-poi-service [addressMap]="poi" />
        }
      </section>
    }
    <section>
      <h2>Plain</h2>
      <app-detail-poi-service-default [addressMap]="groups.value()?.[0]?.[0]" />
    </section>
  `,
  styles: `
    app-detail-poi-service {
      display: block;
      margin-bottom: 12px;
    }
  `,
})
export class PointsDemo {
  private readonly network = inject(NetworkService).current();
  private readonly types = inject(PoisStateService).current;
  private readonly pois = inject(PoisService);
  protected readonly groups = resource({
    loader: async () => {
      if (!this.network) return [];
      const [longitude, latitude] = this.network.region.center.coordinates;
      const sources = this.types().map(({ source }) => source);
      // The empty list sets no limit on categories. The 200 counts for all types together, because
      // the points are grouped only after the answer.
      const around = await this.pois.getPoisStation(this.network, { longitude, latitude }, [], sources, 0, 200);
      // A group is created along with its first point, so it is never empty and the template can
      // read group[0].
      return Object.values(around ?? {}).map((group) => group.slice(0, 6));
    },
  });
}
