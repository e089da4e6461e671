import { inject, Service } from '@angular/core';
import type { FragmentPoiStationsFragment } from '@core/api/fragments.generated';
import { PoiFetchService } from '@core/api/poi/poi-fetch.service';
import { SortArgsEnum } from '@core/api/schema.generated';
import { AddressMapSource, type AddressMap } from '@core/foundation/addresses/address-map';
import { AddressService } from '@core/foundation/addresses/address.service';
import type { Network } from '@core/foundation/network/network';

/** Points of interest by type: its source, "/" and its category. */
export type PoiGroups = Record<string, AddressMap[]>;

@Service()
export class PoisService {
  private readonly fetch = inject(PoiFetchService);
  private readonly addresses = inject(AddressService);

  /** What lies around a point, the nearest first; nothing when there is nothing. No categories mean all of them. */
  async getPoisStation(
    network: Pick<Network, 'id'>,
    { latitude, longitude }: { latitude: number; longitude: number },
    categories: string[] = [],
    sources = ['open-street-map', network.id],
    offset = 0,
    limit = 25,
  ): Promise<PoiGroups | undefined> {
    const answer = await this.fetch.getPOIStations({
      networkId: network.id,
      coord: [longitude, latitude],
      poiTypes: categories,
      sort: SortArgsEnum.DISTANCE_ASC,
      sources,
      offset,
      limit,
    });
    return this.group(answer.data?.network?.pois.pois);
  }

  private async group(pois: FragmentPoiStationsFragment[] = []): Promise<PoiGroups | undefined> {
    if (!pois.length) return undefined;
    const places = await Promise.all(pois.map((poi) => this.addresses.convertPOIAddressForMap(poi, AddressMapSource.Map)));
    const groups: PoiGroups = {};
    for (const [index, { poiCategory }] of pois.entries()) {
      (groups[`${poiCategory.source}/${poiCategory.category}`] ??= []).push(places[index]);
    }
    return groups;
  }
}
