import { inject, Service } from '@angular/core';
import type { AddressMapSource, AddressMapType } from '@core/foundation/addresses/address-map';
import { AddressService } from '@core/foundation/addresses/address.service';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { mapLink } from './map-link';

/** Opens the interactive map at a place, for other screens. */
@Service()
export class MapLinkService {
  private readonly pages = inject(PagesService);
  private readonly addresses = inject(AddressService);

  /** With `defaultIti`, the planner opens with the place as its destination. */
  async open(place: unknown, type: AddressMapType, source: AddressMapSource, defaultIti = false): Promise<void> {
    const data = this.addresses.convertAddressForMap(place, type, source, defaultIti);
    // Does nothing in an edition that has no map page.
    if (data) await this.pages.open(mapLink, { type, data });
  }
}
