import { inject } from '@angular/core';
import type { GeoJSONSourceSpecification } from '@maplibre/maplibre-gl-style-spec';
import type { AddressMap } from '@core/foundation/addresses/address-map';
import { ConfigService } from '@core/foundation/config/config.service';
import type { PoiCategoryConfig } from '@core/foundation/points-of-interest/poi-category-config';
import { GAUGE_IMAGE_SUFFIXES, getImagesByData, gaugeUrl } from './gauge-picture';
import { MapDrawings, OVERLAP, type LayerOptions } from './map-drawings.base';
import { toGroup } from './map-item';
import type { LayerProperties } from './map-layers.base';

export const CLUSTER_COUNT_SUFFIX = '_cluster-count';
const LAYER_SUFFIXES = ['_point', CLUSTER_COUNT_SUFFIX, '_clusters'];
const MAX_ZOOM = 22;

const isZoom = (zoom?: number | null) => !!zoom && zoom > 0 && zoom <= MAX_ZOOM;

/** Returns the zoom levels at which a group is shown, as its first item says. */
function zoomsOf([{ poiCategory }]: AddressMap[], least: number): LayerOptions {
  const { displayDistanceMin: min, displayDistanceMax: max } = poiCategory ?? {};
  return { minzoom: isZoom(min) ? min! : least, maxzoom: isZoom(max) ? max! : MAX_ZOOM };
}

/** Draws points of interest in groups, one for each type. A group has the id of its type. */
export abstract class MapGroups extends MapDrawings {
  private readonly look = inject(ConfigService).getConfig('map.poi-service.properties');

  /**
   * Draws stations. Those that are close to each other become a cluster. With `isUpdate`, an existing group only gets the new
   * data.
   */
  async addClusters(
    stations: AddressMap[],
    id: string,
    isUpdate: boolean,
    opacity = 1,
    { marker, cluster, hasGauge }: PoiCategoryConfig,
  ): Promise<void> {
    this.putGroup(id, stations, isUpdate, { cluster: true, clusterRadius: 50 });
    if (!marker || !cluster) return;
    const name = `image_${id}`;
    const gauges = hasGauge ? GAUGE_IMAGE_SUFFIXES.map((suffix) => [name + suffix, gaugeUrl(marker, suffix)]) : [];
    if (!(await this.addPictures([`image_cluster_${id}`, cluster], [name, marker], ...gauges))) return;
    if (!this.hasSource(id) || this.layerExist(`${id}_point`)) return;
    this.createCluster(id, {
      ...zoomsOf(stations, 9),
      source: id,
      layout: {
        'icon-image': hasGauge ? getImagesByData(name) : name,
        'icon-size': this.look.size,
        ...OVERLAP,
      },
      paint: { 'text-color': '#ffffff', 'icon-opacity': opacity, 'text-translate': this.look.translate },
    });
  }

  /** Draws places that aren't stations, without clusters. */
  async addPoiInterest(
    places: AddressMap[],
    id: string,
    isUpdate: boolean,
    opacity = 1,
    { marker }: PoiCategoryConfig,
  ): Promise<void> {
    const layer = `${id}_point`;
    this.putGroup(layer, places, isUpdate);
    const name = `image_marker_${id}`;
    if (!marker || !(await this.addPictures([name, marker])) || !this.hasSource(layer) || this.layerExist(layer)) return;
    this.addBelowNames(layer, {
      ...zoomsOf(places, 16),
      layout: { 'icon-image': name, 'icon-size': 0.35, ...OVERLAP },
      paint: { 'text-color': '#ffffff', 'icon-opacity': opacity, 'text-translate': [8, -2] },
    });
  }

  updateLayerCluster(id: string, properties: LayerProperties): void {
    for (const suffix of LAYER_SUFFIXES) this.updateLayer(id + suffix, properties);
  }

  removeCluster(id: string): void {
    for (const layer of LAYER_SUFFIXES.map((suffix) => id + suffix)) {
      if (this.map?.getLayer(layer)) this.map.removeLayer(layer);
    }
    this.removeSource(id);
    this.removeSource(`${id}_point`);
  }

  /** Adds the layers for single stations, for clusters, and for the number on each cluster. */
  private createCluster(id: string, options: LayerOptions): void {
    this.addBelowNames(`${id}_point`, { ...options, filter: ['!', ['has', 'point_count']] });
    const clusters = { ...options, filter: ['has', 'point_count'] };
    this.addBelowNames(`${id}_clusters`, clusters);
    this.addBelowNames(id + CLUSTER_COUNT_SUFFIX, {
      ...clusters,
      layout: {
        ...options.layout,
        'icon-image': `image_cluster_${id}`,
        'text-field': '{point_count_abbreviated}',
        'text-font': ['DIN Offc Pro Medium', 'Arial Unicode MS Bold'],
        'text-size': 14,
        'text-allow-overlap': true,
        'text-ignore-placement': true,
      },
    });
  }

  /**
   * Adds a layer below the names of stops, so that these can be read among many stations. Names along a street may be covered.
   */
  private addBelowNames(id: string, options: LayerOptions): void {
    const names = this.findNames();
    const isOfWay = (name: string) => this.map?.getLayoutProperty(name, 'symbol-placement') === 'line';
    this.addItemLayer(id, 'symbol', options, names[names.findLastIndex(isOfWay) + 1]);
  }

  private putGroup(id: string, items: AddressMap[], isUpdate: boolean, options: Partial<GeoJSONSourceSpecification> = {}): void {
    this.keepSource(id);
    const data = toGroup(items);
    if (isUpdate && this.setData(id, data)) return;
    if (this.map?.getSource(id)) this.map.removeSource(id);
    this.map?.addSource(id, { type: 'geojson', data, ...options });
  }

  /** Loads several pictures. False if one is missing: it is asked for again when the group is next drawn. */
  private async addPictures(...pictures: string[][]): Promise<boolean> {
    const added = await Promise.all(pictures.map(([name, url]) => this.addPicture(name, url)));
    return added.every(Boolean);
  }
}
