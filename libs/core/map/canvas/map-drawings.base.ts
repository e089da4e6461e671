import { inject, SecurityContext } from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';
import type {
  ExpressionFilterSpecification,
  ExpressionSpecification,
  LayerSpecification,
} from '@maplibre/maplibre-gl-style-spec';
import type { LineString } from 'geojson';
import type { AddLayerObject, Marker, Popup, PositionAnchor } from 'maplibre-gl';
import { LineShapeLayer, MultiLineShapeLayer, paintLine, PointSymbolLayer } from './layer-prototypes';
import { toPlaces, type MapItem } from './map-item';
import { MapLayers } from './map-layers.base';
import { MapLibraryService } from './map-library.service';

export interface PopupOptions {
  className: string;
  anchor: PositionAnchor;
  /** Whether a tap on the popup removes it. */
  withClickEevent?: boolean;
}

/** Distance between a popup and its point, in pixels. */
const POPUP_OFFSET = 12;

/** Layout of icons that are always drawn, without pushing away the names on the base map. */
export const OVERLAP = { 'icon-allow-overlap': true, 'icon-ignore-placement': true };

/** Properties of a layer besides its id and type. */
export interface LayerOptions {
  source?: string;
  layout?: object;
  paint?: object;
  filter?: unknown[];
  minzoom?: number;
  maxzoom?: number;
}

/** Draws points, pictures, lines and popups. */
export abstract class MapDrawings extends MapLayers {
  protected readonly library = inject(MapLibraryService);
  private readonly sanitizer = inject(DomSanitizer);

  popups: Popup[] = [];
  markers: Marker[] = [];
  /** The original filters of the base map's name layers, by layer id, while `hideName` hides a name. */
  private readonly filters = new Map<string, ExpressionFilterSpecification | undefined>();

  /** Draws a circle or a picture for each item. If there is a layer of circles with this id, it only gets the new items. */
  async addItem(
    items: MapItem | MapItem[],
    id: string,
    opacity = 1,
    color = '#FFFFFF',
    stroke = '#FFFFFF',
    radius: number | ExpressionSpecification = 4,
    width = 3,
    picture?: string | null,
    options: LayerOptions = {},
  ): Promise<void> {
    const data = toPlaces(items);
    if (picture) {
      const name = (options.layout as { 'icon-image'?: string } | undefined)?.['icon-image'] ?? `${id}_image`;
      const drawing = {};
      this.waiting.set(id, drawing);
      if (!(await this.addPicture(name, picture)) || this.waiting.get(id) !== drawing) return;
      this.map?.addSource(id, { type: 'geojson', data });
      this.addItemLayer(id, 'symbol', { ...options, layout: { 'icon-image': name, ...options.layout } });
      return;
    }
    if (this.setData(id, data)) return;
    this.map?.addSource(id, { type: 'geojson', data });
    this.addItemLayer(id, 'circle', {
      minzoom: options.minzoom ?? 9,
      maxzoom: 23,
      paint: {
        'circle-radius': radius,
        'circle-color': color,
        'circle-stroke-color': stroke,
        'circle-stroke-width': width,
        'circle-opacity': opacity,
        'circle-stroke-opacity': opacity,
      },
    });
  }

  /** Adds a layer. Its source has the same id, unless the options name another one. */
  addItemLayer(id: string, type: 'symbol' | 'circle', options: LayerOptions, above?: string): void {
    this.addLayer({ id, type, source: id, ...options } as LayerSpecification, above);
  }

  /** Draws one picture. "geolocation" is the sign for the passenger's own position. */
  addSymbol(
    coordinates: number[],
    _: unknown,
    id: string,
    picture = 'geolocation',
    size = 0.5,
    anchor: PositionAnchor = 'bottom',
    rotation?: number | null,
  ): void {
    const layer = PointSymbolLayer(id, coordinates);
    const own = { 'icon-image': picture, 'icon-anchor': anchor, ...(rotation && { 'icon-rotate': rotation }) };
    layer.layout = { ...layer.layout, ...OVERLAP, 'icon-size': size, ...(picture !== 'geolocation' && own) };
    if (this.layerExist(id)) this.removeNow(id);
    this.addLayer(layer);
  }

  async addShape(
    geometry: LineString | LineString[],
    color: string,
    id: string,
    isDashed = false,
    isSeveral = false,
    opacity = 1,
    commercialMode?: string,
  ): Promise<void> {
    const layer = isSeveral ? MultiLineShapeLayer(id, [geometry].flat()) : LineShapeLayer(id, [geometry].flat()[0]);
    const dashes = isDashed && { 'line-width': 3, 'line-dasharray': [0.5, 2] };
    layer.paint = { ...paintLine(color, commercialMode), 'line-opacity': opacity, ...dashes };
    this.addLayer(layer, this.findLowestPoints());
  }

  /** Shows a popup. Callers have to escape names in `html`. Scripts are removed here. */
  addPopup(
    coordinates: number[],
    html: string,
    { className, anchor, withClickEevent }: PopupOptions = { className: 'map-popup', anchor: 'bottom', withClickEevent: true },
  ): Popup {
    const { Popup } = this.library.current;
    const stays = { closeButton: false, closeOnClick: false, focusAfterOpen: false };
    const popup = new Popup({ className, anchor, offset: POPUP_OFFSET, ...stays })
      .setLngLat(coordinates as [number, number])
      .setHTML(this.sanitizer.sanitize(SecurityContext.HTML, html) ?? '');
    if (this.map) popup.addTo(this.map);
    if (withClickEevent) popup.getElement().addEventListener('click', () => this.removePopup(popup));
    this.popups.push(popup);
    return popup;
  }

  /** Hides this label on the base map while a popup shows the name. Null shows all labels again. */
  hideName(name: string | null): void {
    for (const [layer, filter] of this.filters) this.map?.setFilter(layer, filter);
    this.filters.clear();
    if (name === null || !this.map) return;
    for (const id of this.findNames()) {
      const filter = this.map.getFilter(id) as ExpressionFilterSpecification | undefined;
      this.filters.set(id, filter);
      this.map.setFilter(id, ['all', filter ?? true, ['!=', ['get', 'name'], name]]);
    }
  }

  /** Returns the ids of the base map's layers with names, the lowest first. */
  protected findNames(): string[] {
    const isOfGround = (id: string) => {
      const layer = this.map?.getLayer(id);
      return layer?.type === 'symbol' && !!layer.sourceLayer;
    };
    return this.map?.getLayersOrder().filter(isOfGround) ?? [];
  }

  removePopup(popup: Popup): void {
    popup.remove();
    this.popups = this.popups.filter((other) => other !== popup);
  }

  /** Adds a marker. `icon` holds class names, or with another `type` the address of a picture. */
  addMarker({ coord = [] }: MapItem, icon = '', type = 'icon', className = 'marker'): Marker {
    const element = document.createElement('div');
    element.className = className;
    if (type === 'icon') element.appendChild(document.createElement('i')).className = `marker__icon ${icon}`;
    else element.style.backgroundImage = `url(${JSON.stringify(icon)})`;
    const { Marker } = this.library.current;
    const marker = new Marker({ element, anchor: type === 'icon' ? 'bottom' : 'center' }).setLngLat(coord as [number, number]);
    if (this.map) marker.addTo(this.map);
    this.markers.push(marker);
    return marker;
  }

  async resetLayers(id: string, marker?: Marker | null, popup?: Popup | null): Promise<void> {
    await this.removeLayerSource(id);
    marker?.remove();
    popup?.remove();
  }

  async resetAll(kept: string[] = []): Promise<void> {
    for (const id of this.layers) if (!kept.includes(id)) this.removeNow(id);
    for (const element of [...this.popups, ...this.markers]) element.remove();
    [this.popups, this.markers, this.layers] = [[], [], [...kept]];
    this.waiting.clear();
  }

  protected addLayer(layer: AddLayerObject, above?: string): void {
    this.layers.push(layer.id);
    this.map?.addLayer(layer, above);
  }

  /** Returns the lowest of the app's layers that isn't a line. Lines are drawn below it, so that all points can be tapped. */
  private findLowestPoints(): string | undefined {
    const isOfPoints = (id: string) => this.layers.includes(id) && this.map?.getLayer(id)?.type !== 'line';
    return this.map?.getLayersOrder().find(isOfPoints);
  }

  /** Loads a picture, unless the map has one of this name. False if it can't be loaded. */
  protected async addPicture(name: string, url: string): Promise<boolean> {
    const { map } = this;
    if (!map || map.hasImage(name)) return !!map;
    const picture = await map.loadImage(url).catch(() => null); // the caller then draws nothing
    if (!picture || map !== this.map) return false;
    if (!map.hasImage(name)) map.addImage(name, picture.data);
    return true;
  }
}
