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

/** After such a walk, other stops are near. */
const WALK_METRES = 200;

/** Keeps position, stops and points up to date while the map is shown; they come in this order. */
@Service({ autoProvided: false })
export class SurroundingsService {
  private readonly page = inject(PageMapService);
  private readonly pois = inject(PagePoisService);
  private readonly stops = inject(PageStopsService);
  private readonly position = inject(MapService);

  /** The passenger has moved the map themselves since it came. */
  private isMoved = false;

  constructor() {
    whenBackOnline(() => this.comeBack());
    whenAppReturns(() => this.comeBack());
    // Draws the types of places whose file came late, too.
    effect(() => {
      this.pois.poisType();
      if (untracked(this.page.map)) void this.pois.getPois();
    });
  }

  /** Asks for stops and stations while the streets are still being drawn: what is in view is known already. */
  prepare(map: QuenvoMapComponent): void {
    this.page.userPosition.set(this.position.geolocationService.currentPosition.value);
    this.stops.askAhead();
    this.pois.askAhead(map);
  }

  /** `hasGoal` is false when the passenger's position wasn't known as the map was made: the camera then moves there now. */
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
   * The first position may come late, and the map then moves there. After a walk it stays where it is, with what is chosen, and
   * only looks for other stops.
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

  /** The app was in the background, or the phone in a tunnel: bikes have come and gone. */
  private comeBack(): void {
    if (this.page.map()) void this.pois.getPois(this.stops.askForLost());
  }
}
