import { inject, linkedSignal, type Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { DevicePosition } from '@core/foundation/position/device-position';
import { GeoUtilsService } from '@core/foundation/position/geo-utils.service';
import { GeolocationService } from '@core/foundation/position/geolocation.service';

/** Whoever stands still, or waits at a large stop, reads the same cards. */
const NEW_SURROUNDINGS_METRES = 50;

/** Where the passenger is: another value only once they have gone on a bit, and only while it is shown. */
export function placeOfPassenger(isShown: () => boolean, newFromMetres = NEW_SURROUNDINGS_METRES): Signal<DevicePosition | null> {
  const geoUtils = inject(GeoUtilsService);
  const position = toSignal(inject(GeolocationService).currentPosition, { requireSync: true });
  const isFar = (one: DevicePosition, other: DevicePosition) =>
    geoUtils.getDistanceBetweenTwoPointNew(...toEnds(one, other)) >= newFromMetres;
  return linkedSignal<{ now: DevicePosition | null; isSeen: boolean }, DevicePosition | null>({
    source: () => ({ now: position(), isSeen: isShown() }),
    computation: ({ now, isSeen }, before) => {
      const former = before?.value;
      return former && (!now || !isSeen || !isFar(former, now)) ? former : now;
    },
  });
}

const toEnds = (...ends: [DevicePosition, DevicePosition]) =>
  ends.map(({ coords }) => [coords.longitude, coords.latitude]) as [[number, number], [number, number]];
