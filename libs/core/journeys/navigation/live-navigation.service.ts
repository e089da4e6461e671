/*
 * Subscribes to the passenger's position and, for each known one, puts a marker on the map and
 * centres the camera there. Outside a native app, a timer also turns the map. One subscription
 * holds both, so a single call of stop() ends a run. That call is also made before a new run
 * begins and when the service is destroyed, so two runs never move the map at once.
 */
import { DestroyRef, inject, Service, signal } from '@angular/core';
import { DeviceService } from '@core/foundation/device/device.service';
import { toCoord } from '@core/foundation/position/device-position';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import type { QuenvoMapComponent } from '@core/map/canvas/quenvo-map.component';
import { interval, Subscription } from 'rxjs';

const LIVE_POSITION = 'live_position';

/** Lets the map follow the passenger, with the camera close to the street. */
@Service({ autoProvided: false })
export class LiveNavigationService {
  private readonly geolocation = inject(GeolocationService);
  private readonly isNative = inject(DeviceService).isNative;

  readonly inLiveNavigation = signal(false);
  /**
   * Empty at first, so that stop() can run before navigation has ever begun.
   */
  private watches = new Subscription();

  constructor() {
    inject(DestroyRef).onDestroy(() => this.stop());
  }

  runNavigation(map: QuenvoMapComponent): void {
    this.stop();
    this.inLiveNavigation.set(true);
    map.jumpTo({ pitch: 90, zoom: 21 });
    this.watches = this.geolocation.currentPosition.subscribe((position) => {
      if (!position) return;
      const coord = toCoord(position);
      void map.addItem({ coord }, LIVE_POSITION, 1, '#7AF255', '#FFFFFF', 6, 2);
      map.centerTo(coord);
    });
    // A browser has no compass, so there the map turns in random directions, to show how it looks.
    if (!this.isNative) this.watches.add(interval(1000).subscribe(() => this.turn(map)));
  }

  stop(): void {
    this.watches.unsubscribe();
    this.inLiveNavigation.set(false);
  }

  private turn(map: QuenvoMapComponent): void {
    const position = this.geolocation.currentPosition.value;
    if (!position) return;
    // A whole number from 1 to 359: a random 0.5 gives 1 + 179 = 180.
    const bearing = 1 + Math.floor(Math.random() * 359);
    map.jumpTo({ center: toCoord(position), bearing, zoom: 20, pitch: 75 });
  }
}
