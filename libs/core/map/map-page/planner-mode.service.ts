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

/** The methods of the journey planner that the page calls. */
export interface PlannerPanel {
  /** Makes the place the destination. */
  addAddressToGo(place: AddressMap): void;
  /** Shows the journeys that the passenger last looked at. */
  goOn(): unknown;
  /** Chooses the mode of transport for the first journey only. */
  chooseMode(mode: string): void;
}

/** Opens and closes the journey planner, which shares the page's map. */
@Service({ autoProvided: false })
export class PlannerModeService {
  private readonly page = inject(PageMapService);
  private readonly lines = inject(PageLinesService);
  private readonly pois = inject(PagePoisService);
  private readonly stops = inject(PageStopsService);
  private readonly position = inject(MapService);
  private readonly analytics = inject(AnalyticsService);

  /** The planner. It is loaded on demand: a call that comes earlier waits in `errand`. */
  readonly panel = signal<PlannerPanel | null>(null);
  private readonly errand = signal<((panel: PlannerPanel) => unknown) | null>(null);
  /** Whether the planner opens with its search field, for a passenger who has come to plan a journey. */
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

  /** Opens or closes the planner. The chosen place becomes its destination, unless it is a line, which has no single place. */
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

  /** Opens the planner with this mode chosen. */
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
    this.position.setUserLocationOnMap(map); // from then on, the camera doesn't follow the position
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
