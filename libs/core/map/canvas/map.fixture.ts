/*
 * Stands in for MapLibre and `MapLibraryService` in tests: it draws nothing, but keeps layers,
 * sources, pictures and paint values where a test can read them back. The constructor puts the
 * newest map into `FakeMap.last`, through which a test reaches the map that a component has made.
 * Flights and fitted bounds are logged in `moves`, and `fire` plays the part of the user by
 * calling the registered listeners.
 */
import type { StyleSpecification } from '@maplibre/maplibre-gl-style-spec';

interface Layer {
  id: string;
  type: string;
  source: string | { data: object };
  paint?: Record<string, unknown>;
}
interface Source {
  data: unknown;
}
type Listener = (event: object) => void;

/** A map that draws nothing. Like MapLibre, it throws at impossible calls, such as a second layer with the same id. */
export class FakeMap {
  static last: FakeMap;
  /**
   * The order of insertion is the order of drawing, with the topmost layer last.
   */
  readonly layers = new Map<string, Layer>();
  readonly sources = new Map<string, Source>();
  readonly pictures = new Set<string>();
  readonly paint = new Map<string, unknown>();
  readonly moves: object[] = [];
  /** The features under a finger, the topmost first: `under` at the tapped point, `around` close to it. */
  under: object[] = [];
  around: object[] = [];
  box = { west: 5, south: 47, east: 6, north: 48 };
  private readonly listeners: Record<string, Listener[]> = {};

  constructor(readonly options: { style: StyleSpecification }) {
    FakeMap.last = this;
  }

  fire = (type: string, event = {}) => this.listeners[type]?.forEach((listen) => listen(event));
  on = (type: string, listen: Listener) => void (this.listeners[type] ??= []).push(listen);
  /**
   * A listener for `style.load` runs at once, within the call. Others are registered as with `on`,
   * so they stay even after they have fired.
   */
  once = (type: string, listen: Listener) => (type === 'style.load' ? listen({}) : this.on(type, listen));
  off = () => undefined;
  loaded = () => true;
  isMoving = () => false;
  remove = () => undefined;
  getContainer = () => document.body;
  getCenter = () => [5.3, 47];
  getZoom = () => 14;
  setZoom = () => undefined;
  getLayersOrder = () => [...this.layers.keys()];
  flyTo = (camera: object) => void this.moves.push(camera);
  easeTo = this.flyTo;
  fitBounds = (bounds: object) => void this.moves.push({ bounds });
  /**
   * Takes coordinates as pixels: a feature at [12, 0] is 12 pixels away from a tap at (0, 0).
   */
  project = ([x, y]: number[]) => ({ x, y, dist: (other: { x: number; y: number }) => Math.hypot(other.x - x, other.y - y) });
  getBounds = () => ({
    getSouthWest: () => ({ toArray: () => [this.box.west, this.box.south] }),
    getNorthEast: () => ({ toArray: () => [this.box.east, this.box.north] }),
  });
  /**
   * A box wider than 10 pixels counts as a search around the finger, a narrower one as the tapped
   * point itself.
   */
  queryRenderedFeatures = ([[left], [right]]: number[][]) => (right - left > 10 ? this.around : this.under);

  hasImage = (name: string) => this.pictures.has(name);
  addImage = (name: string) => void this.pictures.add(name);
  loadImage = async (url: string) => ({ data: url });

  getLayer = (id: string) => this.layers.get(id);
  /**
   * The returned handle writes into the stored source, so new data can be read from `sources`. An
   * unknown id gives undefined.
   */
  getSource = (id: string) => {
    const source = this.sources.get(id);
    return source && { setData: (data: unknown) => (source.data = data), getClusterExpansionZoom: async () => 15 };
  };
  addSource(id: string, source: Source): void {
    if (this.sources.has(id)) throw new Error(`There is a source "${id}" already`);
    this.sources.set(id, source);
  }
  addLayer(layer: Layer, above?: string): void {
    if (this.layers.has(layer.id)) throw new Error(`There is a layer "${layer.id}" already`);
    // A source given inline is registered under the layer's own id, and stays when the layer is
    // removed.
    if (typeof layer.source === 'object') this.addSource(layer.id, layer.source as unknown as Source);
    else if (!this.sources.has(layer.source)) throw new Error(`There is no source "${layer.source}"`);
    this.layers.set(layer.id, layer);
    const order = [...this.layers.keys()];
    // The new layer was appended last, so it gets beneath `above` by moving `above` and its
    // followers to the end. With a, b, c and a new x for b, the order a, b, c, x becomes a, x, b,
    // c.
    if (above) for (const id of order.slice(order.indexOf(above), -1)) this.moveLayer(id);
  }
  moveLayer(id: string): void {
    const layer = this.layers.get(id);
    this.layers.delete(id);
    if (layer) this.layers.set(id, layer);
  }
  removeLayer = (id: string) => void this.layers.delete(id);
  /**
   * Layers that name the source must be removed first, or this throws.
   */
  removeSource(id: string): void {
    if ([...this.layers.values()].some(({ source }) => source === id)) throw new Error(`The source "${id}" is in use`);
    this.sources.delete(id);
  }
  /**
   * The key joins both names, as in "stops_1 circle-opacity".
   */
  setPaintProperty = (id: string, name: string, value: unknown) => void this.paint.set(`${id} ${name}`, value);
  setLayoutProperty = this.setPaintProperty;
}

/** A popup or a marker. */
class FakeElement {
  setLngLat = () => this;
  setHTML = () => this;
  addTo = () => this;
  remove = () => undefined;
}

/** Replaces `MapLibraryService`. */
export const fakeLibrary = (getStyle: () => Promise<object> = async () => ({})) => {
  const current = { Map: FakeMap, Marker: FakeElement, Popup: FakeElement };
  return { current, start: async () => current, hasWorker: async () => true, getStyle, dropWorker: async () => undefined };
};
