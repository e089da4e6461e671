import { inject, Service } from '@angular/core';
import type { ExpressionSpecification } from '@maplibre/maplibre-gl-style-spec';
import type { Subscription } from 'rxjs';
import { EnvService } from '@core/foundation/environment/env.service';
import type { DevicePosition } from '@core/foundation/position/device-position';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import type { QuenvoMapComponent } from '@core/map/canvas/quenvo-map.component';

/** The methods of the map that draw a position. */
export type PositionMap = Pick<
  QuenvoMapComponent,
  'layerExist' | 'addItem' | 'addSymbol' | 'movePoint' | 'updateLayer' | 'centerTo'
>;

/** Delay between drawing the position and following it. */
const FOLLOWED_AFTER_MS = 500;
const MAX_ZOOM = 20;
const METRES_PER_PIXEL = 0.075;
const ACCURACY = 'accuracy';

/** Shows the passenger's position on a map. Only the last map follows it. */
@Service()
export class MapService {
  readonly geolocationService = inject(GeolocationService);
  private readonly env = inject(EnvService);

  readonly layerLocation = 'current-location';
  readonly layerHeading = 'current-heading';
  /** [longitude, latitude]. */
  userLocation?: number[];
  private timer?: ReturnType<typeof setTimeout>;
  private following?: Subscription;

  /** Returns how long a distance is on the screen at zoom 20, in pixels. */
  static metersToPixelsAtMaxZoom(metres: number, latitude: number): number {
    return metres / METRES_PER_PIXEL / Math.cos((latitude * Math.PI) / 180);
  }

  /** Draws the passenger's position and follows it. Null if the position is unknown. */
  setUserLocationOnMap(map: PositionMap, isCentred = false, fill?: string, outline?: string): DevicePosition | null {
    const position = this.geolocationService.currentPosition.value;
    if (!position) return null;
    const { latitude, longitude } = position.coords;
    const colors = this.env.getEnv().mapboxConfig;
    this.placeAccuracy(
      map,
      position,
      [latitude, longitude],
      isCentred,
      fill ?? colors.colorPositionAccuracy,
      outline ?? colors.colorStrokeAccuracy,
    );
    return position;
  }

  /** Draws the position with its accuracy. Does nothing if the map shows it already. */
  placeAccuracy(
    map: PositionMap,
    { coords: { accuracy, heading } }: DevicePosition,
    [latitude, longitude]: number[],
    isCentred: boolean,
    fill: string,
    outline: string,
  ): void {
    if (map.layerExist(this.layerLocation)) return;
    const coord = (this.userLocation = [longitude, latitude]);
    if (accuracy) {
      const radius = growTo(MapService.metersToPixelsAtMaxZoom(accuracy, latitude));
      void map.addItem({ id: this.layerLocation, coord }, ACCURACY, 1, fill, outline, radius, 1);
    }
    if (heading) map.addSymbol(coord, null, this.layerHeading, 'user-orientation', 0.5, 'center', heading);
    map.addSymbol(coord, null, this.layerLocation);
    if (isCentred) map.centerTo(coord);
    clearTimeout(this.timer);
    this.timer = setTimeout(() => this.follow(map, isCentred), FOLLOWED_AFTER_MS);
  }

  private follow(map: PositionMap, isCentred: boolean): void {
    this.following?.unsubscribe();
    this.following = this.geolocationService.currentPosition.subscribe((position) => {
      if (!position) return;
      const { latitude, longitude, heading } = position.coords;
      const coord = (this.userLocation = [longitude, latitude]);
      for (const layer of [this.layerHeading, this.layerLocation, ACCURACY]) void map.movePoint(coord, layer);
      map.updateLayer(this.layerHeading, { 'icon-rotate': heading ?? 0 }, false, true);
      if (isCentred) map.centerTo(coord);
    });
  }
}

/** Returns an expression for a length that doubles with each zoom level, as distances on the map do. */
export const growTo = (pixels: number): ExpressionSpecification => [
  'interpolate',
  ['exponential', 2],
  ['zoom'],
  0,
  0,
  MAX_ZOOM,
  pixels,
];
