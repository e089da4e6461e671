import { Location } from '@angular/common';
import { ChangeDetectorRef, Component, computed, effect, inject, signal, viewChild } from '@angular/core';
import { NavigationEnd, NavigationSkipped, Router, type Event } from '@angular/router';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { getBadgeColors } from '@core/design/lines/line-colors';
import { AddressMapSource, AddressMapType, type AddressMap } from '@core/foundation/addresses/address-map';
import { AddressService } from '@core/foundation/addresses/address.service';
import { AnalyticsEvents } from '@core/foundation/analytics/analytics-events';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { arrived } from '@core/foundation/loading/arrived.base';
import { ModalService } from '@core/foundation/modals/modal.service';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { OPEN_STREET_MAP_SOURCE } from '@core/foundation/network/services';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { findStart, NEAR_ZOOM } from '@core/map/canvas/find-start';
import { QuenvoItineraryComponent } from '@core/journeys/planner-panel/quenvo-itinerary.component';
import { QuenvoMapComponent } from '@core/map/canvas/quenvo-map.component';
import { MAP_FILTER } from '@core/map/filters/filter-interactive-map.sheet';
import { DetailPoiOsmComponent } from '@core/map/points/detail-poi-osm.component';
import { DetailPoiServiceComponent } from '@core/map/points/detail-poi-service.component';
import { DetailStopareaComponent } from '@core/map/stop-panel/detail-stoparea.component';
import { HeaderDetailComponent } from '@core/map/stop-panel/header-detail.component';
import type { Line as ChosenLine } from '@core/schedules/timetable/line';
import { TranslatePipe } from '@ngx-translate/core';
import type { CameraOptions } from 'maplibre-gl';
import { Subscription } from 'rxjs';
import { LastVisitService } from './layers/last-visit.service';
import { PageLinesService } from './layers/page-lines.service';
import { PageMapService } from './layers/page-map.service';
import { PagePoisService } from './layers/page-pois.service';
import { PageStopsService } from './layers/page-stops.service';
import { MapActionsComponent } from './map-actions.component';
import { mapLink, type MapPageState } from './map-link';
import { PlannerModeService, type PlannerPanel } from './planner-mode.service';
import { SelectionService } from './selection.service';
import { SurroundingsService } from './surroundings.service';

const { Line, POI, StopArea, UserAddress } = AddressMapType;
const BIKE_TOAST_MS = 7000;
/** Places from these screens are shown with a header, which leads back there. */
const WITH_HEADER: unknown[] = [AddressMapSource.StopArea, AddressMapSource.Line];

/** The page with the interactive map: stops, stations and lines around the passenger. */
@Component({
  selector: 'app-map-quenvo',
  imports: [
    DetailPoiOsmComponent,
    DetailPoiServiceComponent,
    DetailStopareaComponent,
    HeaderDetailComponent,
    IconComponent,
    MapActionsComponent,
    QuenvoItineraryComponent,
    QuenvoMapComponent,
    TranslatePipe,
  ],
  templateUrl: './map-quenvo.page.html',
  styleUrl: './map-quenvo.page.scss',
  host: { '[class.has-panel]': 'page.mapHasItem()' },
  providers: [
    PageMapService,
    PageLinesService,
    PagePoisService,
    PageStopsService,
    PlannerModeService,
    SelectionService,
    SurroundingsService,
  ],
})
export class MapQuenvoPage {
  protected readonly page = inject(PageMapService);
  protected readonly lines = inject(PageLinesService);
  protected readonly planner = inject(PlannerModeService);
  protected readonly plannerIsThere = arrived(() => import('@core/journeys/planner-panel/quenvo-itinerary.component'));
  private readonly selection = inject(SelectionService);
  protected readonly surroundings = inject(SurroundingsService);
  private readonly pois = inject(PagePoisService);
  private readonly lastVisit = inject(LastVisitService);
  private readonly geolocation = inject(GeolocationService);
  private readonly addresses = inject(AddressService);
  private readonly pages = inject(PagesService);
  private readonly router = inject(Router);
  private readonly i18n = inject(I18nService);
  private readonly location = inject(Location);
  private readonly modals = inject(ModalService);
  private readonly toaster = inject(ToasterService);
  private readonly analytics = inject(AnalyticsService);
  private readonly zibo = inject(ConfigService).getConfig('global.image.zibo');
  private readonly view = inject(ChangeDetectorRef);

  protected readonly pin = IconEnum.FAR.faMapPin;
  protected readonly types = AddressMapType;
  protected readonly openMap = OPEN_STREET_MAP_SOURCE;
  private readonly env = inject(EnvService).getEnv();
  protected readonly mapColor = this.env.mapboxConfig.colorMap;
  /** Whether the page is in front. There is a map only then. */
  protected readonly isCurrentPage = signal(false);
  protected readonly start = signal<CameraOptions>({});
  protected readonly isDetailMinified = signal(false);
  protected readonly hasHeader = computed(
    () => !this.page.isItinerary() && WITH_HEADER.includes(this.page.selectedAddress()?.source),
  );
  /** Colour of the status bar: that of the header or map below it. */
  protected readonly sky = computed(() => {
    const { line } = this.page.selectedAddress() ?? {};
    if (!this.hasHeader()) return { color: this.mapColor, isDark: false };
    if (!line) return { color: this.env.statusBar, isDark: this.env.lightContent };
    const { background, text } = getBadgeColors(line);
    return { color: background, isDark: text.toLowerCase() === '#ffffff' };
  });
  protected readonly itineraryParam = () => this.planner.toggleItinerary(true);
  private readonly map = viewChild(QuenvoMapComponent);
  /** Whether the map is still loading, which takes a while on a slow connection. */
  protected readonly isComing = computed(() => !this.page.map() && !this.map()?.failure());
  private readonly panel = viewChild<PlannerPanel>('panel');

  private stateParams: MapPageState = {};
  private isReturn = false;
  private watches = new Subscription();

  constructor() {
    effect(() => this.planner.panel.set(this.panel() ?? null));
  }

  /** Runs at each visit, unlike the constructor: Ionic keeps the page after the passenger has left it. */
  ionViewWillEnter(): void {
    void this.geolocation.watchPosition(false);
    this.initPage();
  }

  ionViewDidLeave(): void {
    const { map } = this.map() ?? {};
    // A planned journey is gone with the page, so the map's view of it isn't kept either.
    const isPlanned = this.page.isItinerary();
    if (map) this.lastVisit.camera.set(isPlanned ? null : { center: map.getCenter(), zoom: map.getZoom() });
    this.resetPage();
  }

  async filterInteractiveMap(chosen: ChosenLine[]): Promise<void> {
    this.lines.removeLines(chosen);
    this.pois.removePois(true);
    if (this.pois.poisType().some(({ active }) => active)) void this.pois.getPois();
    this.lines.hasUserSelectedLine = !!chosen.length;
    if (chosen.length) await this.lines.drawLine(chosen);
  }

  protected initElements(): void {
    const map = this.map();
    if (!map) return;
    this.page.start(map, (feature) => this.selection.getElementClickMap(feature));
    this.surroundings.initMapElements(map, !!this.start().center);
    if (!this.page.isItinerary()) void this.lines.drawAgain();
    this.initDataFromState();
  }

  protected readonly close = () => this.selection.getElementClickMap();

  protected async openFilter(): Promise<void> {
    void this.analytics.sendEvent(AnalyticsEvents.PLAN.CLICK_PLAN_OPEN_FILTER);
    await this.modals.open(MAP_FILTER, {
      linesSelected: this.lines.selectedLines(),
      poisList: [...this.pois.poisType()],
      callbackFilter: (lines) => this.filterInteractiveMap(lines),
    });
  }

  /** Makes a place the destination. It comes from the planner's search, or is one of the passenger's own addresses. */
  protected async callbackClickAddress(place: AddressMap): Promise<void> {
    this.page.selectedAddress.set(place);
    await this.planner.toggleItinerary(true);
  }

  private initPage(): void {
    this.isReturn = this.lastVisit.isSame(this.pages.getOpeningId(), this.page.network()?.id);
    this.stateParams = this.pages.enter(mapLink);
    this.pois.service.set(this.stateParams.service);
    this.start.set((this.isReturn && this.lastVisit.camera()) || this.findStart());
    const place = this.findPlace();
    // Header and details of this place are shown before the map is there.
    if (place && WITH_HEADER.includes(place.source)) this.page.selectedAddress.set(place);
    this.isCurrentPage.set(true);
    if (!this.isReturn) this.begin(place);
    this.watches = this.surroundings.watch();
    this.watches.add(this.router.events.subscribe((event) => this.beginAnew(event)));
  }

  /** Does what the page was opened for. Not called at a return, where the passenger finds the map as they left it. */
  private begin(place?: AddressMap): void {
    this.startPlanning(place);
    const { queryParamMap } = this.router.parseUrl(this.location.path());
    this.planner.isFocus.set(queryParamMap.has('isIti'));
    if (queryParamMap.has('showToasterPedralo')) this.manageToasterBike();
    if (this.stateParams.openFilterPanel) void this.openFilter();
  }

  /** Opens the planner if the page was opened for it. Doesn't wait for the map, which the first journeys don't need. */
  private startPlanning(place?: AddressMap): void {
    const { openItineraryPanel, mode } = this.stateParams;
    if (openItineraryPanel) void this.planner.goOn();
    if (mode) return void this.planner.planBy(mode);
    const isAsked = this.stateParams.isItinerary || place?.defaultIti || place?.source === AddressMapSource.HomeCTA;
    if (!isAsked) return;
    this.page.selectedAddress.set(place ?? null);
    void this.planner.toggleItinerary(true);
  }

  private initDataFromState(): void {
    const place = this.findPlace();
    if (place && !this.page.isItinerary()) void this.selection.manageData(place, this.isReturn);
  }

  /** Tells how to unlock a bike of this service, if the network has a text for it. */
  private manageToasterBike(): void {
    const content = `specific.${this.page.network()?.id}.${this.stateParams.service}.unlockYourBike`;
    if (this.i18n.instant(content) === content) return;
    this.toaster.enabled({ id: 'unlockYourBike', content, image: this.zibo.ZIBO_CHAT, time: BIKE_TOAST_MS });
  }

  /** Returns the place for which the page was opened. */
  private findPlace(): AddressMap | undefined {
    const { type, data } = this.stateParams;
    if (type === POI) return this.addresses.convertAddressForMap(data, type, AddressMapSource.Map);
    return type === StopArea || type === Line || type === UserAddress ? data : undefined;
  }

  /** Returns where the map begins: at the place for which the page was opened, or around the passenger. */
  private findStart(): CameraOptions {
    const { coord } = this.stateParams.data ?? {};
    const position = this.geolocation.currentPosition.value;
    const center = coord ? (coord as [number, number]) : position && findStart(this.page.network(), position);
    return { zoom: NEAR_ZOOM, ...(center && { center }) };
  }

  private beginAnew(event: Event): void {
    const isDone = event instanceof NavigationEnd || event instanceof NavigationSkipped;
    if (!isDone || !this.pages.readComing(mapLink)?.reset) return;
    this.lastVisit.camera.set(null);
    this.resetPage();
    this.initPage();
  }

  private resetPage(): void {
    this.watches.unsubscribe();
    this.lines.leave();
    this.page.leave();
    this.planner.resultJourney.set([]);
    this.planner.isFocus.set(false);
    this.isCurrentPage.set(false);
    // Removes the map at once: each visit makes a new one.
    this.view.detectChanges();
  }
}
