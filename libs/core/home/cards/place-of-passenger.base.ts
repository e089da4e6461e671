import { inject, linkedSignal, type Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { toCoord, type DevicePosition } from '@core/foundation/position/device-position';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import { metresBetween } from '@core/foundation/position/metres-between';

/** Shorter moves, as across a large stop, don't change the position, so that the same cards stay. */
const NEW_SURROUNDINGS_METRES = 50;

/** Position of the passenger. Changes only while `isShown`, and only after a move of `newFromMetres`. */
export function placeOfPassenger(isShown: () => boolean, newFromMetres = NEW_SURROUNDINGS_METRES): Signal<DevicePosition | null> {
  const position = toSignal(inject(GeolocationService).currentPosition, { requireSync: true });
  const isFar = (one: DevicePosition, other: DevicePosition) => metresBetween(toCoord(one), toCoord(other)) >= newFromMetres;
  return linkedSignal<{ now: DevicePosition | null; isSeen: boolean }, DevicePosition | null>({
    source: () => ({ now: position(), isSeen: isShown() }),
    computation: ({ now, isSeen }, before) => {
      const former = before?.value;
      return former && (!now || !isSeen || !isFar(former, now)) ? former : now;
    },
  });
}
