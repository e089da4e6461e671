import { effect, inject, Service, untracked } from '@angular/core';
import { whenBackOnline } from '@core/foundation/connectivity/back-online.base';
import { whenAppReturns } from '@core/foundation/device/app-returns.base';
import { toCoord, type DevicePosition } from '@core/foundation/position/device-position';
import { metresBetween } from '@core/foundation/position/metres-between';
import type { QuenvoMapComponent } from '@core/map/canvas/quenvo-map.component';
import { MapService } from '@core/map/position-layer/map.service';
import type { Subscription } from 'rxjs';
import { PageMapService } from './layers/page-map.service';
import { PagePoisService } from './layers/page-pois.service';
import { PageStopsService } from './layers/page-stops.service';

/** When the passenger has moved this far, the stops around them are asked for again. */
const WALK_METRES = 200;

/** Keeps position, stops and points of interest up to date while the map is shown. They are drawn in this order. */
@Service({ autoProvided: false })
export class SurroundingsService {
  private readonly page = inject(PageMapService);
  private readonly pois = inject(PagePoisService);
  private readonly stops = inject(PageStopsService);
  private readonly position = inject(MapService);

  /** Whether the passenger has moved the map since it was made. */
  private isMoved = false;

  constructor() {
    whenBackOnline(() => this.comeBack());
    whenAppReturns(() => this.comeBack());
    // Also draws types of points that were loaded after the map.
    effect(() => {
      this.pois.poisType();
      if (untracked(this.page.map)) void this.pois.getPois();
    });
  }

  /** Asks for stops and points of interest while the base map is still being drawn. */
  prepare(map: QuenvoMapComponent): void {
    this.page.userPosition.set(this.position.geolocationService.currentPosition.value);
    this.stops.askAhead();
    this.pois.askAhead(map);
  }

  /**
   * Starts drawing. `hasGoal` is false if the passenger's position was unknown when the map was made: the camera then moves to
   * them.
   */
  initMapElements(map: QuenvoMapComponent, hasGoal: boolean): void {
    this.isMoved = false;
    map.map?.on('movestart', ({ originalEvent }) => (this.isMoved ||= !!originalEvent));
    map.moveEventMap(() => !this.page.isItinerary() && this.pois.getPois(this.stops.askForLost()));
    const position = this.position.setUserLocationOnMap(map);
    this.page.userPosition.set(position);
    if (position && !hasGoal) map.centerToLocation(position);
    this.load();
  }

  watch(): Subscription {
    return this.position.geolocationService.currentPosition.subscribe((position) => this.follow(position));
  }

  private load(): void {
    void this.pois.getPois(this.stops.getCommonTransport());
  }

  /**
   * Follows the passenger. The first position may come late, and moves the camera there. Later ones leave camera and chosen place
   * as they are, and only bring other stops.
   */
  private follow(position: DevicePosition | null): void {
    const [map, last] = [this.page.map(), this.page.userPosition()];
    if (!map || !position || this.page.isItinerary() || (last && !this.isFar(last, position))) return;
    this.page.userPosition.set(position);
    if (!last) this.position.setUserLocationOnMap(map);
    if (!last && !this.isMoved && !this.page.selectedAddress()) map.centerToLocation(position);
    this.load();
  }

  private isFar(last: DevicePosition, position: DevicePosition): boolean {
    const [from, to] = [last, position].map(toCoord);
    return last.timestamp !== position.timestamp && metresBetween(from, to) > WALK_METRES;
  }

  /** Updates the map after the app was in the background or without a connection, since free bikes change. */
  private comeBack(): void {
    if (this.page.map()) void this.pois.getPois(this.stops.askForLost());
  }
}
