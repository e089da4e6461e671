import { computed, inject, Service, signal } from '@angular/core';
import { AddressMapType, type AddressMap } from '@core/foundation/addresses/address-map';
import { EnvService } from '@core/foundation/environment/env.service';
import { NetworkService } from '@core/foundation/network/network.service';
import type { DevicePosition } from '@core/foundation/position/device-position';
import type { QuenvoMapComponent } from '@core/map/canvas/quenvo-map.component';
import type { MapGeoJSONFeature } from 'maplibre-gl';

/** Whatever a tap can choose. Without `id`, a feature that the page made itself. */
export type Tapped = Pick<MapGeoJSONFeature, 'properties'> & Partial<Pick<MapGeoJSONFeature, 'layer'>>;

export const SELECTED = 'item-selected';
export const STOPS = 'mobilities';
export const LOCATION = 'current-location';

/** The map of the page, what is chosen on it, and what all that draw on it share. */
@Service({ autoProvided: false })
export class PageMapService {
  private readonly env = inject(EnvService);
  readonly network = inject(NetworkService).current;

  /** While it can be drawn on. */
  readonly map = signal<QuenvoMapComponent | null>(null);
  readonly selectedAddress = signal<AddressMap | null>(null);
  /** The planner has the map. */
  readonly isItinerary = signal(false);
  readonly userPosition = signal<DevicePosition | null>(null);
  /** A place is chosen; a line leaves the lower part of the map free. */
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

  /** Above whatever has just been drawn. */
  moveChosenToTop(): void {
    for (const layer of [SELECTED, LOCATION]) this.map()?.moveToTopLayer(layer);
  }

  /** The page tells that something is on its way. */
  async load<T>(task: () => Promise<T>): Promise<T> {
    this.running.update((count) => count + 1);
    try {
      return await task();
    } finally {
      this.running.update((count) => count - 1);
    }
  }
}
