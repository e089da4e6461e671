/*
 * Wraps the general details of a map point, projects the meeting-point text into them and sets
 * their --accent variable to the service's colour.
 */
import { Component, input } from '@angular/core';
import type { AddressMap } from '@core/foundation/addresses/address-map';
import { DetailPoiOsmComponent } from '@core/map/points/detail-poi-osm.component';
import { TranslatePipe } from '@ngx-translate/core';

/** Details of a meeting point on the map. */
@Component({
  selector: 'app-covoit-poi-detail',
  imports: [DetailPoiOsmComponent, TranslatePipe],
  template: `
    <app-detail-poi-osm [addressMap]="addressMap()">
      <p>{{ 'covoit.meetingPoint' | translate }}</p>
    </app-detail-poi-osm>
  `,
  styles: `
    app-detail-poi-osm {
      --accent: var(--yd-covoit);
    }
    p {
      margin: 12px 0 0;
    }
  `,
})
export class CovoitPoiDetailComponent {
  /**
   * Required, because the template hands it on without a check for undefined.
   */
  readonly addressMap = input.required<AddressMap>();
}
