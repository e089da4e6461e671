import { computed, inject, Service, signal } from '@angular/core';
import { AddressMapType, type AddressMap } from '@core/foundation/addresses/address-map';
import { EnvService } from '@core/foundation/environment/env.service';
import { NetworkService } from '@core/foundation/network/network.service';
import type { DevicePosition } from '@core/foundation/position/device-position';
import type { QuenvoMapComponent } from '@core/map/canvas/quenvo-map.component';
import type { MapGeoJSONFeature } from 'maplibre-gl';

/** A feature that can be tapped. A feature without `layer` was made by the page itself. */
export type Tapped = Pick<MapGeoJSONFeature, 'properties'> & Partial<Pick<MapGeoJSONFeature, 'layer'>>;

export const SELECTED = 'item-selected';
export const STOPS = 'mobilities';
export const LOCATION = 'current-location';

/** The page's map, the place that is chosen on it, and what is shared by all services that draw on it. */
@Service({ autoProvided: false })
export class PageMapService {
  private readonly env = inject(EnvService);
  readonly network = inject(NetworkService).current;

  /** Null while nothing can be drawn on the map. */
  readonly map = signal<QuenvoMapComponent | null>(null);
  readonly selectedAddress = signal<AddressMap | null>(null);
  /** Whether the journey planner is using the map. */
  readonly isItinerary = signal(false);
  readonly userPosition = signal<DevicePosition | null>(null);
  /** Whether a place is chosen, whose details cover the lower part of the map. A chosen line covers nothing. */
  readonly mapHasItem = computed(() => {
    const selected = this.selectedAddress();
    return !this.isItinerary() && !!selected && selected.type !== AddressMapType.Line;
  });

  private readonly running = signal(0);
  readonly isLoading = computed(() => this.running() > 0);
  private layersToClick: string[] = [];
  private tapped: (feature: Tapped | null) => unknown = () => undefined;

  get elementColor(): string {
    return this.env.getEnv().mapboxConfig.defaultElementColor;
  }

  start(map: QuenvoMapComponent, tapped: (feature: Tapped | null) => unknown): void {
    this.tapped = tapped;
    this.map.set(map);
    this.updateClickableLayers([STOPS]);
  }

  leave(): void {
    this.map.set(null);
    this.selectedAddress.set(null);
    this.userPosition.set(null);
    this.isItinerary.set(false);
  }

  updateClickableLayers(layers: string[]): void {
    this.layersToClick = [...new Set([...this.layersToClick, ...layers])];
    this.map()?.clickMap(this.layersToClick, (feature) => this.tapped(feature));
  }

  /** Moves the chosen place and the passenger's position above everything that was just drawn. */
  moveChosenToTop(): void {
    for (const layer of [SELECTED, LOCATION]) this.map()?.moveToTopLayer(layer);
  }

  /** Runs a task. The page shows that it is loading until all such tasks are done. */
  async load<T>(task: () => Promise<T>): Promise<T> {
    this.running.update((count) => count + 1);
    try {
      return await task();
    } finally {
      this.running.update((count) => count - 1);
    }
  }
}
