/*
 * Derives all that the template shows from one required input through computed signals, so a new
 * place refreshes the host classes, the icon and the counts together. The category decides between
 * bike and car park styling, and the type of the place decides how its icon is drawn.
 */
import { Component, computed, input } from '@angular/core';
import { PlaceNamePipe } from '@core/design/display/place-name.pipe';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { AddressMapType, type AddressMap } from '@core/foundation/addresses/address-map';
import { TranslatePipe } from '@ngx-translate/core';
import { BIKE_CATEGORIES, CAR_PARK_CATEGORY, countsOf } from './poi-counts';

/**
 * Details of a place on the map: its address, and how many bikes or parking spaces it has. Content of this element stands below.
 */
@Component({
  selector: 'app-detail-poi-osm',
  imports: [IconComponent, PlaceNamePipe, TranslatePipe],
  templateUrl: './detail-poi-osm.component.html',
  styleUrls: ['../panel.scss', './detail-poi-osm.component.scss'],
  host: { '[class.is-vls]': 'isBikes()', '[class.is-parking]': 'isCarPark()' },
})
export class DetailPoiOsmComponent {
  readonly addressMap = input.required<AddressMap>();

  protected readonly pin = IconEnum.FAR.faMapPin;
  private readonly category = computed(() => this.addressMap().poiCategory);
  private readonly isHit = computed(() => this.addressMap().type === AddressMapType.Geocoder);
  /**
   * The fallback '' is not in the list, so a place without a category never gets the bike styling.
   */
  protected readonly isBikes = computed(() => BIKE_CATEGORIES.includes(this.category()?.category ?? ''));
  protected readonly isCarPark = computed(() => this.category()?.category === CAR_PARK_CATEGORY);
  /**
   * Only a geocoder hit looks up its icon by name here. Any other place hands the same field on as
   * the picture, so at most one of the two is defined.
   */
  protected readonly icon = computed(() => (this.isHit() ? IconEnum.MOBILITIES[this.category()?.icon ?? ''] : undefined));
  protected readonly picture = computed(() => (this.isHit() ? undefined : this.category()?.icon));
  protected readonly counts = computed(() => countsOf(this.addressMap()));
}
