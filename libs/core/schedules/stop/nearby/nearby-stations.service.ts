import { inject, Service } from '@angular/core';
import type { AddressMap, Coord } from '@core/foundation/addresses/address-map';
import { readCoord } from '@core/foundation/addresses/convert-place';
import { NetworkService } from '@core/foundation/network/network.service';
import type { PoiCategoryConfig } from '@core/foundation/points-of-interest/poi-category-config';
import { PoisStateService } from '@core/foundation/points-of-interest/pois-state.service';
import { PoisService, type PoiGroups } from '@core/map/points/pois.service';

export interface NearbyStations {
  config: PoiCategoryConfig;
  /** Places of this kind, the nearest first. */
  data: AddressMap[];
}

@Service()
export class NearbyStationsService {
  private readonly pois = inject(PoisService);
  private readonly categories = inject(PoisStateService);
  private readonly networks = inject(NetworkService);

  /** Loads the stations and places around a point, by kind. Waits for the kinds' icons and colours. Null without a network. */
  async find(coord: Coord): Promise<PoiGroups | null> {
    const network = this.networks.current();
    if (!network) return null;
    const [longitude, latitude] = readCoord(coord);
    const [groups] = await Promise.all([
      this.pois.getPoisStation(network, { latitude, longitude }),
      this.categories.askForMissing(),
    ]);
    return groups ?? {};
  }

  /** Sorts the kinds in the network's order. Leaves out a kind whose icon and colour couldn't be loaded, until they are. */
  sort(groups: PoiGroups): NearbyStations[] {
    return this.categories
      .current()
      .flatMap((config) => (groups[config.id] && !config.error ? [{ config, data: groups[config.id] }] : []));
  }
}
