import { inject, Service } from '@angular/core';
import type { AddressMapSource, AddressMapType } from '@core/foundation/addresses/address-map';
import { AddressService } from '@core/foundation/addresses/address.service';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { mapLink } from './map-link';

/** The way from other screens to a place on the interactive map. */
@Service()
export class MapLinkService {
  private readonly pages = inject(PagesService);
  private readonly addresses = inject(AddressService);

  /** With `defaultIti` the planner goes there at once. */
  async open(place: unknown, type: AddressMapType, source: AddressMapSource, defaultIti = false): Promise<void> {
    const data = this.addresses.convertAddressForMap(place, type, source, defaultIti);
    // An edition without a map has no such address: nothing happens then.
    if (data) await this.pages.open(mapLink, { type, data });
  }
}
