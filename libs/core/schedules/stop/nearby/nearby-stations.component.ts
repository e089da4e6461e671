/*
 * Shows one card for each kind of place near a stop, and opens the nearest place of that kind on
 * the map when the card is tapped. The stop's coordinates drive the loading in places, and
 * proximityStations turns the loaded groups into cards through the service's sort. The template
 * tells three cases apart by that result: a list, possibly empty, a failed load that can be tried
 * again, and placeholders in the meantime.
 */
import { Component, computed, inject, input } from '@angular/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { LoadMoreComponent } from '@core/design/lists/load-more.component';
import { AddressMapSource, AddressMapType } from '@core/foundation/addresses/address-map';
import type { StopPlace } from '@core/foundation/addresses/convert-place';
import { keepInStep } from '@core/foundation/device/app-returns.base';
import { loaded } from '@core/foundation/loading/loaded.base';
import { MapLinkService } from '@core/map/map-page/map-link.service';
import { TranslatePipe } from '@ngx-translate/core';
import { NearbyStationsService, type NearbyStations } from './nearby-stations.service';

/** Cards for the kinds of stations and places around a stop. Each opens the nearest one on the map. */
@Component({
  selector: 'app-nearby-stations',
  imports: [IconComponent, LoadMoreComponent, TranslatePipe],
  template: `
    <h2 class="section-title">{{ 'detailStop.nearStation' | translate }}</h2>
    @if (proximityStations(); as stations) {
      @if (stations.length) {
        <ul>
          @for (station of stations; track station.config.id) {
            <li>
              <button type="button" [style.background]="station.config.color" (click)="openMap(station)">
                <img alt="" [src]="station.config.icon" />
                <b>{{ station.config.text }}</b>
                <span>{{ 'other.show' | translate }} <app-icon [icon]="iconEnum.FAC.BTN_AFTER" /></span>
              </button>
            </li>
          }
        </ul>
      } @else {
        <p>{{ 'detailStop.noStationProximity' | translate }}</p>
      }
    } @else if (places.state() === 'failed') {
      <p>{{ 'other.notLoaded' | translate }}</p>
      <app-load-more [hasFailed]="true" [isLoading]="false" (loadMore)="places.more()" />
    } @else {
      <ul aria-hidden="true">
        @for (place of [1, 2, 3]; track place) {
          <li class="is-loading"></li>
        }
      </ul>
    }
  `,
  styleUrl: './nearby-stations.component.scss',
})
export class NearbyStationsComponent {
  private readonly nearby = inject(NearbyStationsService);
  private readonly map = inject(MapLinkService);

  readonly stop = input.required<StopPlace>();

  protected readonly iconEnum = IconEnum;
  /**
   * The coordinates are the request, and a stop without them counts as null. The loader then
   * answers with an empty object instead of calling the service, so that sort finds no kind and
   * the text for no stations appears.
   */
  protected readonly places = loaded(
    () => this.stop().coord ?? null,
    async (coord) => (coord ? this.nearby.find(coord) : {}),
  );
  /**
   * Hands on a missing value as it is, which sends the template to its failed or loading branch.
   * An empty array is truthy in the template, so a load that found nothing still reaches the inner
   * branch with its own text.
   */
  protected readonly proximityStations = computed(() => {
    const places = this.places.value();
    return places && this.nearby.sort(places);
  });

  constructor() {
    keepInStep(this.places.catchUp);
  }

  /**
   * Takes the first entry of the kind, which is the nearest because data is kept in order of
   * distance. The place is opened as a point of interest, while the source names the stop area.
   */
  protected openMap({ data: [nearest] }: NearbyStations): Promise<void> {
    return this.map.open(nearest, AddressMapType.POI, AddressMapSource.StopArea);
  }
}
