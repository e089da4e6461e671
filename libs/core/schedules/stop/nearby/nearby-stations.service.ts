import { inject, Service } from '@angular/core';
import type { AddressMap, Coord } from '@core/foundation/addresses/address-map';
import { readCoord } from '@core/foundation/addresses/convert-place';
import { NetworkService } from '@core/foundation/network/network.service';
import type { PoiCategoryConfig } from '@core/foundation/points-of-interest/poi-category-config';
import { PoisStateService } from '@core/foundation/points-of-interest/pois-state.service';
import { PoisService } from '@core/map/points/pois.service';

export interface NearbyStations {
  config: PoiCategoryConfig;
  /** The nearest first. */
  data: AddressMap[];
}

@Service()
export class NearbyStationsService {
  private readonly pois = inject(PoisService);
  private readonly categories = inject(PoisStateService);
  private readonly networks = inject(NetworkService);

  /** Stations and places around a point by their kind; none when they can't be had. */
  async find(coord: Coord): Promise<NearbyStations[]> {
    const network = this.networks.current();
    if (!network) return [];
    const [longitude, latitude] = readCoord(coord);
    // A stop without its surroundings is still worth showing.
    const groups = await this.pois.getPoisStation(network, { latitude, longitude }).catch(() => undefined);
    return this.categories
      .getValue()
      .flatMap((config) => (groups?.[config.id] && !config.error ? [{ config, data: groups[config.id] }] : []));
  }
}
