import type { AllLayoutProperties, AllPaintProperties } from '@maplibre/maplibre-gl-style-spec';
import type { GeoJSON } from 'geojson';
import type { GeoJSONSource, Map as MapLibreMap } from 'maplibre-gl';
import { toPlace } from './map-item';

/** Delay between removing layers and removing their source. If the source is drawn on again within this time, it stays. */
const SOURCE_STAYS_MS = 250;

/** Properties of a layer, called as in the map's style. */
export type LayerProperties = Partial<AllPaintProperties & AllLayoutProperties>;

/** Keeps the ids of all layers that the app itself has added to the map, so that many can be changed at once. */
export abstract class MapLayers {
  /** Undefined before the map is made, and after the component is destroyed. */
  map?: MapLibreMap;
  /** Ids of the layers, in the order in which they were added. */
  layers: string[] = [];
  /** For each id the last drawing that waits for its picture. Earlier ones are given up. */
  protected readonly waiting = new Map<string, object>();
  private readonly leaving = new Map<string, ReturnType<typeof setTimeout>>();

  layerExist(id?: string | null): boolean {
    if (!id || !this.map) return false;
    if (this.map.getLayer(id)) return true;
    this.layers = this.layers.filter((layer) => layer !== id);
    return false;
  }

  /**
   * Removes a layer with its source, or with `prefix` every layer whose id begins with `id`. A single id stays in `layers` unless
   * `position` is null.
   */
  async removeLayerSource(id: string, position: number | null = 0, prefix = false): Promise<void> {
    this.waiting.delete(id);
    const removed = prefix ? this.find(id, prefix) : this.layers.filter((layer) => layer === id);
    for (const layer of removed) this.removeNow(layer);
    if (prefix || position === null) this.layers = this.layers.filter((layer) => !removed.includes(layer));
  }

  /** Changes paint properties of a layer, or with `layout` its layout properties. */
  updateLayer(id: string, properties: LayerProperties, prefix = false, layout = false): void {
    for (const layer of this.find(id, prefix)) {
      for (const [name, value] of Object.entries(properties) as [never, never][]) {
        if (layout) this.map?.setLayoutProperty(layer, name, value);
        else this.map?.setPaintProperty(layer, name, value);
      }
    }
  }

  moveToTopLayer(id: string, prefix = false): void {
    for (const layer of this.find(id, prefix)) this.map?.moveLayer(layer);
  }

  async movePoint(coordinates: number[], id: string): Promise<void> {
    if (this.layerExist(id)) this.setData(id, toPlace(coordinates));
  }

  removeSource(id: string): void {
    this.keepSource(id);
    const leave = () => {
      this.leaving.delete(id);
      if (this.map?.getSource(id)) this.map.removeSource(id);
    };
    this.leaving.set(id, setTimeout(leave, SOURCE_STAYS_MS));
  }

  /** Keeps a source that was about to be removed, since something is drawn on it again. */
  protected keepSource(id: string): void {
    clearTimeout(this.leaving.get(id));
    this.leaving.delete(id);
  }

  /** Whether the source exists. False if it is about to be removed, so that a late answer isn't drawn on it. */
  protected hasSource(id: string): boolean {
    return !!this.map?.getSource(id) && !this.leaving.has(id);
  }

  /** Replaces the data of a source. False if there is no such source. */
  protected setData(id: string, data: GeoJSON): boolean {
    const source = this.map?.getSource<GeoJSONSource>(id);
    void source?.setData(data);
    return !!source;
  }

  protected removeNow(id: string): void {
    if (this.map?.getLayer(id)) this.map.removeLayer(id);
    if (this.map?.getSource(id)) this.map.removeSource(id);
  }

  private find(id: string, isPrefix: boolean): string[] {
    if (!isPrefix) return this.layerExist(id) ? [id] : [];
    return [...new Set(this.layers)].filter((layer) => layer.startsWith(id) && this.map?.getLayer(layer));
  }
}
