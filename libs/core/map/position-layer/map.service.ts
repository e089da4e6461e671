import { inject, Service } from '@angular/core';
import type { ExpressionSpecification } from '@maplibre/maplibre-gl-style-spec';
import type { Subscription } from 'rxjs';
import { EnvService } from '@core/foundation/environment/env.service';
import type { DevicePosition } from '@core/foundation/position/device-position';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import type { QuenvoMapComponent } from '@core/map/canvas/quenvo-map.component';

/** What a position is drawn with. */
export type PositionMap = Pick<
  QuenvoMapComponent,
  'layerExist' | 'addItem' | 'addSymbol' | 'movePoint' | 'updateLayer' | 'centerTo'
>;

/** The position is followed when it has been drawn. */
const FOLLOWED_AFTER_MS = 500;
const MAX_ZOOM = 20;
const METRES_PER_PIXEL = 0.075;
const ACCURACY = 'accuracy';

/** Shows where the passenger is, on one map at a time. */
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

  /** So long is a distance on the screen when the map is at zoom 20. */
  static metersToPixelsAtMaxZoom(metres: number, latitude: number): number {
    return metres / METRES_PER_PIXEL / Math.cos((latitude * Math.PI) / 180);
  }

  /** Null when nobody knows where the passenger is. */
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

  /** Nothing happens on a map that shows the position already. */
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

/** With each zoom level, everything is twice as long. */
export const growTo = (pixels: number): ExpressionSpecification => [
  'interpolate',
  ['exponential', 2],
  ['zoom'],
  0,
  0,
  MAX_ZOOM,
  pixels,
];
