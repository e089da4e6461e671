import { effect, inject, Service, signal, untracked } from '@angular/core';
import type { AddressMap } from '@core/foundation/addresses/address-map';
import { AnalyticsEvents } from '@core/foundation/analytics/analytics-events';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { NEAR_ZOOM } from '@core/map/canvas/find-start';
import { MapService } from '@core/map/position-layer/map.service';
import { PageLinesService } from './layers/page-lines.service';
import { PageMapService, STOPS } from './layers/page-map.service';
import { PagePoisService } from './layers/page-pois.service';
import { PageStopsService } from './layers/page-stops.service';

/** The journey planner, as far as the page knows it. */
export interface PlannerPanel {
  /** Takes the place as the destination. */
  addAddressToGo(place: AddressMap): void;
  /** Shows the journeys that the passenger has last looked at. */
  goOn(): unknown;
  /** Of the first way only. */
  chooseMode(mode: string): void;
}

/** Gives the map to the planner, and takes it back. */
@Service({ autoProvided: false })
export class PlannerModeService {
  private readonly page = inject(PageMapService);
  private readonly lines = inject(PageLinesService);
  private readonly pois = inject(PagePoisService);
  private readonly stops = inject(PageStopsService);
  private readonly position = inject(MapService);
  private readonly analytics = inject(AnalyticsService);

  /**
   * The planner. It comes with the map, and may come later than the passenger's wish to go somewhere, which waits as `errand`.
   */
  readonly panel = signal<PlannerPanel | null>(null);
  private readonly errand = signal<((panel: PlannerPanel) => unknown) | null>(null);
  /** The planner opens with its search field: the passenger has come to plan a trip. */
  readonly isFocus = signal(false);
  readonly resultJourney = signal<unknown[]>([]);

  constructor() {
    effect(() => {
      const [panel, errand] = [this.panel(), this.errand()];
      if (!panel || !errand) return;
      this.errand.set(null);
      untracked(() => errand(panel));
    });
  }

  /** Opens or closes the planner. A chosen place becomes its destination, once; a line leads to no place. */
  async toggleItinerary(isOpen = false, isHandedOver = true): Promise<void> {
    this.lines.removeLines();
    this.pois.removePois();
    this.page.isItinerary.set(isOpen);
    if (!isOpen) return this.close();
    void this.analytics.sendEvent(AnalyticsEvents.PLAN.CLICK_PLAN_OPEN_ITINERARY);
    const place = this.page.selectedAddress();
    if (place?.coord && isHandedOver) this.errand.set((panel) => panel.addAddressToGo(place));
  }

  /** Opens the planner with the journeys that the passenger had left. */
  async goOn(): Promise<void> {
    await this.toggleItinerary(true, false);
    this.errand.set((panel) => panel.goOn());
  }

  /** Opens it with that mode chosen. */
  async planBy(mode: string): Promise<void> {
    await this.toggleItinerary(true, false);
    this.errand.set((panel) => panel.chooseMode(mode));
  }

  private async close(): Promise<void> {
    const map = this.page.map();
    this.page.selectedAddress.set(null);
    this.pois.setOpacity(true);
    map?.setMapZoom(NEAR_ZOOM);
    if (!map) return;
    this.position.setUserLocationOnMap(map); // and leaves the camera to the passenger from then on
    if (!map.layerExist(STOPS)) await this.getNearestMobility();
  }

  private getNearestMobility(): Promise<void> {
    return this.page.load(async () => {
      const position = this.position.geolocationService.currentPosition.value;
      this.page.userPosition.set(position);
      if (!position) return;
      this.page.map()?.centerToLocation(position);
      await this.stops.getCommonTransport();
      await this.pois.getPois();
    });
  }
}
