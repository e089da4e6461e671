import { inject, Service } from '@angular/core';
import type { FragmentPoiStationsFragment } from '@core/api/fragments.generated';
import { PoiFetchService } from '@core/api/poi/poi-fetch.service';
import { SortArgsEnum, type RectangleArgs } from '@core/api/schema.generated';
import { AddressMapSource, type AddressMap } from '@core/foundation/addresses/address-map';
import { AddressService } from '@core/foundation/addresses/address.service';
import type { Network } from '@core/foundation/network/network';
import { OPEN_STREET_MAP_SOURCE } from '@core/foundation/network/services';
import type { PoiCategoryConfig } from '@core/foundation/points-of-interest/poi-category-config';
import { PoisStateService } from '@core/foundation/points-of-interest/pois-state.service';
import { MapPaintProperty } from '@core/map/canvas/map-paint-property';
import type { QuenvoMapComponent } from '@core/map/canvas/quenvo-map.component';
import { figuresOf, percentFree } from './station-figures';

/** Points of interest by type. The key is the source, "/" and the category. */
export type PoiGroups = Record<string, AddressMap[]>;

/** The methods of the map that draw points of interest. */
export type PoiMap = Pick<QuenvoMapComponent, 'addClusters' | 'addPoiInterest' | 'updateLayer' | 'updateLayerCluster'>;

/** The layer of the stops around the passenger. */
const STOPS_LAYER = 'mobilities';

/** Number of points that are asked for around the middle of the map. */
const MOST_AROUND = 100;

@Service()
export class PoisService {
  private readonly fetch = inject(PoiFetchService);
  private readonly addresses = inject(AddressService);
  private readonly types = inject(PoisStateService);

  /**
   * Returns the points in a part of the map. Undefined if there are none. A network without a timetable can only be
   * asked for the points around a position: it returns those nearest to the middle of the map.
   */
  async getPoiInRectangle(
    rectangle: RectangleArgs,
    types: Pick<PoiCategoryConfig, 'category'>[],
    sources: string[],
    network: Pick<Network, 'id'>,
  ): Promise<PoiGroups | undefined> {
    const poiTypes = [...new Set(types.map(({ category }) => category))];
    const answer = await this.fetch.getPOIStationsInRectangle({ rectangle, poiTypes, sources, networkId: network.id });
    if (answer.data?.network?.navitia === null) {
      const [[west, south], [east, north]] = [rectangle.swCornerCoord, rectangle.neCornerCoord] as number[][];
      const middle = { longitude: (west + east) / 2, latitude: (south + north) / 2 };
      return this.getPoisStation(network, middle, poiTypes, sources, 0, MOST_AROUND);
    }
    return this.group(answer.data?.network?.navitia?.area?.pois);
  }

  /**
   * Returns the points around a position, the nearest first. Undefined if there are none. Without categories, all of them count.
   */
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

  /** Draws the points of active types. By default, the types are those that the whole app shares. */
  async displayPoiInRectangle(
    groups: PoiGroups,
    map: PoiMap,
    network: Pick<Network, 'id'>,
    types = this.types.getValue(),
  ): Promise<PoiGroups> {
    const drawn = types.map(async (type) => {
      const pois = groups[type.id];
      if (!type.active || !pois?.length) return;
      if (type.type === 'interest') await map.addPoiInterest(pois, type.id, true, 1, type);
      if (type.type !== 'mobility') return;
      const isCounted = ![OPEN_STREET_MAP_SOURCE, network.id].includes(type.source);
      const stations = isCounted ? pois.map((poi) => ({ ...poi, percentCapacity: this.getPercentCapacity(poi) })) : pois;
      await map.addClusters(stations, type.id, true, 1, type);
    });
    await Promise.all(drawn);
    return groups;
  }

  /** Returns the share of bikes or cars that are free at a station, in percent. Below zero if nothing is free or known. */
  getPercentCapacity(poi: AddressMap): number | undefined {
    return poi.poiCategory && percentFree(poi.poiCategory.source, figuresOf(poi));
  }

  /** Dims stops and points while a place is chosen. With `isFull`, shows them again. */
  setPoisOpacity(isFull: boolean, groups: PoiGroups, map: PoiMap): void {
    const stops = isFull ? 1 : 0.2;
    map.updateLayer(STOPS_LAYER, {
      [MapPaintProperty.CIRCLE_OPACITY]: stops,
      [MapPaintProperty.CIRCLE_STROKE_OPACITY]: stops,
    });
    const pois = isFull ? 1 : 0.1;
    for (const id of Object.keys(groups)) map.updateLayerCluster(id, { 'icon-opacity': pois, 'text-opacity': pois });
  }

  private group(pois: readonly FragmentPoiStationsFragment[] = []): PoiGroups | undefined {
    if (!pois.length) return undefined;
    const groups: PoiGroups = {};
    for (const poi of pois) {
      const place = this.addresses.convertPOIAddressForMap(poi, AddressMapSource.Map);
      (groups[`${poi.poiCategory.source}/${poi.poiCategory.category}`] ??= []).push(place);
    }
    return groups;
  }
}
