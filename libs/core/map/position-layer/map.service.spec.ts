/*
 * Tests drawing and following the passenger's position, with a position subject, fake timers and
 * maps that only remember the last coordinate of each layer. Positions are pushed through the
 * subject, and the layers of each fake map show which map has followed them.
 */
import { TestBed } from '@angular/core/testing';
import { BehaviorSubject } from 'rxjs';
import { EnvService } from '@core/foundation/environment/env.service';
import type { DevicePosition } from '@core/foundation/position/device-position';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import { MapService, type PositionMap } from './map.service';

/**
 * Accuracy and heading are not zero by default, because the service leaves out their layers
 * otherwise.
 */
const at = (longitude: number, heading = 90): DevicePosition => ({
  coords: { latitude: 47, longitude, accuracy: 30, heading },
  timestamp: 0,
});

it('shows the passenger’s position on the map, and updates it only on the latest map', async () => {
  vi.useFakeTimers();
  const currentPosition = new BehaviorSubject<DevicePosition | null>(null);
  TestBed.configureTestingModule({
    providers: [
      { provide: GeolocationService, useValue: { currentPosition } },
      { provide: EnvService, useValue: { getEnv: () => ({ mapboxConfig: {} }) } },
    ],
  });
  const service = TestBed.inject(MapService);
  const aMap = () => {
    const layers: Record<string, number[]> = {};
    const put = (coord: number[], layer: string) => void (layers[layer] = coord);
    const map = {
      layerExist: (id: string) => id in layers,
      addItem: async ({ coord }: { coord: number[] }, layer: string) => put(coord, layer),
      addSymbol: (coord: number[], _: null, layer: string) => put(coord, layer),
      movePoint: async (coord: number[], layer: string) => put(coord, layer),
      updateLayer: () => undefined,
    };
    return { map: map as unknown as PositionMap, layers };
  };
  const [first, second] = [aMap(), aMap()];
  expect(service.setUserLocationOnMap(first.map)).toBeNull();

  currentPosition.next(at(5));
  expect(service.setUserLocationOnMap(first.map)).toEqual(at(5));
  expect(first.layers).toEqual({ accuracy: [5, 47], 'current-heading': [5, 47], 'current-location': [5, 47] });
  // The service subscribes only after this delay, so the clock has to advance before a new
  // position can move the layers.
  await vi.advanceTimersByTimeAsync(500);
  currentPosition.next(at(6));
  expect(first.layers['current-location']).toEqual([6, 47]);

  // Once the delay is over, following the second map ends the subscription of the first. The first
  // map therefore stays at 6 while the second moves on to 7.
  service.setUserLocationOnMap(second.map);
  await vi.advanceTimersByTimeAsync(500);
  currentPosition.next(at(7));
  expect([first, second].map(({ layers }) => layers['accuracy'])).toEqual([
    [6, 47],
    [7, 47],
  ]);
  vi.useRealTimers();
});

it('converts a distance into pixels on the map', () => {
  // 30 / 0.075 is 400 pixels, and dividing by the cosine of 45 degrees, about 0.7071, gives 565.7.
  expect(MapService.metersToPixelsAtMaxZoom(30, 45)).toBeCloseTo(565.7, 1);
});
