/*
 * Draws the passenger's position and the elements of the cards on a map that can't be moved. Three
 * effects wait until the map is ready: one centres it, one draws all places, and one highlights
 * the element whose card is in view. They share the computed `places`, which changes only when the
 * ids or their order do. Drawing is asynchronous, so the highlight is lifted to the top again
 * after the places have been drawn.
 */
import { Component, computed, effect, inject, input, signal, untracked, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { placeName } from '@core/design/display/place-name';
import { readCoord } from '@core/foundation/addresses/convert-place';
import { EnvService } from '@core/foundation/environment/env.service';
import { groupBy } from '@core/foundation/lists/list-operations';
import { PoisStateService } from '@core/foundation/points-of-interest/pois-state.service';
import { toCoord, type DevicePosition } from '@core/foundation/position/device-position';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import { escapeHtml } from '@core/foundation/toasts/escape-html';
import { distanceOf, isLine, isPoi, type HomeElement } from '@core/home/cards/home-element';
import { OVERLAP } from '@core/map/canvas/map-drawings.base';
import { QuenvoMapComponent } from '@core/map/canvas/quenvo-map.component';
import type { NearestPoi } from '@core/map/nearby/nearest-element';
import { MapService } from '@core/map/position-layer/map.service';
import type { MapOptions, Popup } from 'maplibre-gl';
import { findZoom } from './find-zoom';

const STOPS = 'stops';
const SELECTED = 'itemSelected';
const BUBBLE = { className: 'map-popup information', anchor: 'bottom' } as const;

/** The map can't be moved, so that a finger on it scrolls the page. */
const STILL: Omit<MapOptions, 'container'> = {
  dragPan: false,
  dragRotate: false,
  doubleClickZoom: false,
  scrollZoom: false,
  boxZoom: false,
  touchZoomRotate: false,
  keyboard: false,
  interactive: false,
};

/**
 * Shared by all instances of the component, so that each map on a page gets an id of its own:
 * `interactive-map-1`, then `interactive-map-2`.
 */
let count = 0;

const idOf = ({ id }: HomeElement) => id;
/**
 * For example `pedralo/bicycle_rental`. The same text names the icon and the layer and finds the
 * category with the marker, so these have to stay in step.
 */
const typeOf = ({ poiCategory: { source, category } }: NearestPoi) => `${source}/${category}`;

/**
 * Longitude comes before latitude, which `getZoom` relies on. The list is empty for a line without
 * a stop area.
 */
function placeOf(element: HomeElement): number[] {
  if (isLine(element)) return element.stopArea ? readCoord(element.stopArea.coord) : [];
  return readCoord(element.coord);
}

/** Small map with the passenger's position and the stops and stations of the cards. Highlights the one whose card is in view. */
@Component({
  selector: 'app-nearby-map',
  imports: [QuenvoMapComponent],
  template: `<app-quenvo-map #map [mapId]="mapId" [options]="options" [start]="start()" (mapIsInit)="isReady.set(true)" />`,
  styles: `
    :host {
      --no-data-picture: none;
      display: block;
    }
    app-quenvo-map {
      height: 100%;
    }
  `,
})
export class NearbyMapComponent {
  private readonly env = inject(EnvService);
  private readonly mapService = inject(MapService);
  private readonly categories = inject(PoisStateService).current;
  /**
   * `requireSync` makes `toSignal` throw unless the observable emits at once on subscription, as a
   * BehaviorSubject does.
   */
  private readonly position = toSignal(inject(GeolocationService).currentPosition, { requireSync: true });
  private readonly map = viewChild.required<QuenvoMapComponent>('map');

  readonly elements = input.required<readonly HomeElement[]>();
  /** Stop or station whose card is in view. */
  readonly active = input<HomeElement>();

  protected readonly mapId = `interactive-map-${++count}`;
  protected readonly options = STILL;
  protected readonly isReady = signal(false);
  /** The elements, equal as long as their ids are: new departures, which come every half minute, don't redraw the map. */
  private readonly places = computed(this.elements, { equal: (a, b) => a.map(idOf).join() === b.map(idOf).join() });
  private readonly chosen = computed(this.active, { equal: (a, b) => a?.id === b?.id });
  /**
   * The last element is the farthest only because the elements come sorted by distance. Those with
   * an unknown distance or a distance of 0 are passed over. As `places` keeps its former list
   * while the ids are equal, new distances alone don't change the zoom.
   */
  private readonly farthest = computed(() => this.places().findLast((element) => distanceOf(element)));
  protected readonly start = computed(() => {
    const position = this.position();
    return position && { center: toCoord(position), zoom: this.getZoom() };
  });
  /**
   * Layers of the latest drawing, kept so that the next one can remove those of types that no
   * longer occur.
   */
  private layersListPOIS: string[] = [];
  private popupItem?: Popup;

  constructor() {
    effect(() => {
      // Both signals are read before the condition, so that the effect runs again when either
      // changes. `untracked` keeps the signals read while centring from becoming further triggers.
      const [position, isReady] = [this.position(), this.isReady()];
      this.places();
      if (isReady && position) untracked(() => this.centre(position));
    });
    effect(() => {
      const [elements, isReady] = [this.places(), this.isReady()];
      // Read here because `drawMobility` looks up the markers untracked: categories that arrive
      // later must trigger a new drawing.
      this.categories();
      if (isReady) untracked(() => void this.drawMobility(elements));
    });
    effect(() => {
      const [active, isReady] = [this.chosen(), this.isReady()];
      this.places(); // newly drawn places cover the highlighted one, which is then drawn again
      if (isReady) untracked(() => void this.updateMap(active));
    });
  }

  private centre(position: DevicePosition): void {
    const map = this.map();
    this.mapService.setUserLocationOnMap(map);
    const center = toCoord(position);
    for (const layer of ['accuracy', this.mapService.layerHeading, this.mapService.layerLocation])
      void map.movePoint(center, layer);
    map.jumpTo({ center, zoom: this.getZoom() });
  }

  private getZoom(): number {
    const farthest = this.farthest();
    // Without a farthest element, `findZoom` receives undefined and returns its fixed zoom of 15.
    return findZoom(farthest && { metres: distanceOf(farthest) ?? 0, latitude: placeOf(farthest)[1] }, window.innerWidth);
  }

  private async drawMobility(elements: readonly HomeElement[]): Promise<void> {
    const map = this.map();
    const { defaultElementColor } = this.env.getEnv().mapboxConfig;
    // Everything that isn't a station is drawn as a stop, lines included, which take the place of
    // their stop area.
    const stops = elements.filter((element) => !isPoi(element)).map((stop) => ({ id: `stops_${stop.id}`, coord: placeOf(stop) }));
    await map.addItem(stops, STOPS, 1, '#FFFFFF', defaultElementColor, 4, 2);
    const groups = groupBy(elements.filter(isPoi), typeOf);
    for (const layer of this.layersListPOIS) await map.removeLayerSource(layer, null);
    // Remembered before the drawing starts, and also for types without a marker.
    this.layersListPOIS = [...groups.keys()].map((type) => `pois${type}`);
    const drawn = [...groups].map(([type, pois]) => {
      const layout = { 'icon-image': `item_${type}`, 'icon-size': 0.45, ...OVERLAP };
      // One station is enough to find the marker, as the group shares its source and category.
      const marker = this.findMarker(pois[0]);
      const items = pois.map(({ id, coord }) => ({ id, coord }));
      // A type without a marker isn't drawn. The low opacity lets the highlighted station stand
      // out: `updateMap` draws it without this setting and with a larger icon, 0.5 instead of
      // 0.45.
      return marker && map.addItem(items, `pois${type}`, 1, '', '', 0, 0, marker, { layout, paint: { 'icon-opacity': 0.3 } });
    });
    await Promise.all(drawn);
    // Has to wait for all layers, since those added later would cover the highlighted element.
    map.moveToTopLayer(SELECTED);
  }

  private async updateMap(element?: HomeElement): Promise<void> {
    const map = this.map();
    // The former highlight and its popup go first, also when no element follows, for instance
    // while the card in view is a skeleton.
    await map.resetLayers(SELECTED, null, this.popupItem);
    map.hideName(null);
    this.popupItem = undefined;
    if (!element) return;
    const coord = placeOf(element);
    // A station gets a larger icon but no popup, and nothing at all if its category has no marker.
    if (isPoi(element)) {
      const layout = { 'icon-image': `item_${typeOf(element)}`, 'icon-size': 0.5, ...OVERLAP };
      const marker = this.findMarker(element);
      if (marker) await map.addItem({ coord }, SELECTED, 1, '', '', 0, 0, marker, { layout });
      return;
    }
    // The two colours are swapped compared with the other stops.
    await map.addItem({ coord }, SELECTED, 1, this.env.getEnv().mapboxConfig.defaultElementColor, '#FFFFFF', 6, 3);
    // Escaped so that characters such as `<` in a name stay text.
    this.popupItem = map.addPopup(coord, escapeHtml(placeName(element.name) ?? ''), BUBBLE);
    map.hideName(element.name ?? null);
  }

  private findMarker(poi: NearestPoi): string | undefined {
    // A category with an error counts as having no marker.
    return this.categories().find(({ id, error }) => id === typeOf(poi) && !error)?.marker;
  }
}
