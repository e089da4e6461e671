import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { type AddressMap, type AddressMapSource, type AddressMapType } from '@core/foundation/addresses/address-map';
import { AddressService } from '@core/foundation/addresses/address.service';

/** What the interactive map is opened with. */
export interface MapPageState {
  type: AddressMapType;
  data: AddressMap;
}

/** The way from other screens to a place on the interactive map. */
@Service()
export class MapLinkService {
  private readonly router = inject(Router);
  private readonly addresses = inject(AddressService);

  /** With `defaultIti` the planner goes there at once. */
  async open(place: unknown, type: AddressMapType, source: AddressMapSource, defaultIti = false): Promise<void> {
    const data = await this.addresses.convertAddressForMap(place, type, source, defaultIti).catch(() => undefined);
    if (!data) return;
    const state: MapPageState = { type, data };
    // An edition without a map has no such address: nothing happens then.
    await this.router.navigate(['map-quenvo'], { state }).catch(() => false);
  }
}
