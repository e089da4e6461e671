import {
  afterRenderEffect,
  ChangeDetectorRef,
  Component,
  computed,
  effect,
  ElementRef,
  inject,
  input,
  output,
  signal,
  untracked,
  viewChild,
} from '@angular/core';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import type { AddressMap, Trip } from '@core/foundation/addresses/address-map';
import { AnalyticsEvents } from '@core/foundation/analytics/analytics-events';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { whenBackOnline } from '@core/foundation/connectivity/back-online.base';
import { whenAppReturns } from '@core/foundation/device/app-returns.base';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { minutesUntil } from '@core/foundation/language/local-time';
import { focusTitle, hasLostFocus } from '@core/foundation/navigation/focus-title';
import { StatusbarService } from '@core/foundation/status-bar/statusbar.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { DetailKarosComponent } from '@core/journeys/detail/detail-karos.component';
import { DetailComponent } from '@core/journeys/detail/detail.component';
import { AddressesComponent } from '@core/journeys/favorites/addresses.component';
import { FavoriteAddressesComponent } from '@core/journeys/favorites/favorite-addresses.component';
import { FavoriteRoutesComponent } from '@core/journeys/favorites/favorite-routes.component';
import { RecentTripsService } from '@core/journeys/favorites/recent-trips.service';
import { LiveNavigationService } from '@core/journeys/navigation/live-navigation.service';
import { manageDepartureAndArrival } from '@core/journeys/results/manage-departure-and-arrival';
import type { ShownJourney } from '@core/journeys/results/shown-journey';
import { SwiperItineraryComponent } from '@core/journeys/results/swiper-itinerary.component';
import type { QuenvoMapComponent } from '@core/map/canvas/quenvo-map.component';
import type { PlannerPanel } from '@core/map/map-page/planner-mode.service';
import { Platform } from '@ionic/angular/platform';
import { TranslatePipe } from '@ngx-translate/core';
import { drawOnMap } from './draw-on-map.base';
import { HeaderComponent } from './header/header.component';
import { JourneySearchService } from './journey-search.service';
import { LastSearchService } from './last-search.service';
import { LoaderComponent } from './loader.component';
import { ModesService } from './modes/modes.service';
import { AddressSearchComponent } from './search/address-search.component';
import { shortNameOf } from './search/split-label';
import { TripEndsService, type TripEnd } from './trip-ends.service';

/** Priority of the planner for the phone's back button: an open sheet has a higher one, so it closes first. */
const BELOW_SHEETS = 40;
const DETAIL_SKY = '#E0E7FB';
/** How long after its arrival a journey stays open when the passenger returns to the app. */
const STAYS_MINUTES = 60;

/**
 * The journey planner over the map. While it is closed, only the map's search bar shows. Once it is open, it asks for origin and
 * destination, and then shows the journeys over the lower part of the map.
 */
@Component({
  selector: 'app-quenvo-itinerary',
  imports: [
    AddressesComponent,
    FavoriteAddressesComponent,
    FavoriteRoutesComponent,
    AddressSearchComponent,
    DetailComponent,
    DetailKarosComponent,
    HeaderComponent,
    LoadedComponent,
    LoaderComponent,
    SwiperItineraryComponent,
    TranslatePipe,
  ],
  templateUrl: './quenvo-itinerary.component.html',
  styleUrl: './quenvo-itinerary.component.scss',
  providers: [TripEndsService, JourneySearchService, ModesService, LiveNavigationService],
  host: { '[class]': 'view()' },
})
export class QuenvoItineraryComponent implements PlannerPanel {
  protected readonly ends = inject(TripEndsService);
  protected readonly search = inject(JourneySearchService);
  private readonly modes = inject(ModesService);
  protected readonly navigation = inject(LiveNavigationService);
  private readonly recents = inject(RecentTripsService);
  private readonly lastSearch = inject(LastSearchService).latest;
  private readonly analytics = inject(AnalyticsService);
  private readonly toaster = inject(ToasterService);
  private readonly statusbar = inject(StatusbarService);
  private readonly env = inject(EnvService).getEnv();
  private readonly internet = inject(InternetService);
  private readonly platform = inject(Platform);
  private readonly changes = inject(ChangeDetectorRef);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /** Null until the map is loaded, which may take longer than the first journeys. */
  readonly mapComponent = input<QuenvoMapComponent | null>(null);
  /** Whether the planner is open. */
  readonly isItiMode = input(false);
  /** Whether the search field opens at once, for a passenger who has come to plan a trip. */
  readonly isFocus = input(false);
  readonly loadingData = input(false);
  /** The colour behind the status bar while the planner is closed. */
  readonly sky = input.required<{ color: string; isDark: boolean }>();

  readonly toggleItinerary = output<boolean>();
  /** Emits a place that was found while the planner is closed. */
  readonly callbackClickAddress = output<AddressMap>();
  readonly callbackItinerary = output<ShownJourney[]>();

  /** What the search field is open for: one end of the trip, or any place. Null while it is closed. */
  protected readonly inputTypeItinerary = signal<TripEnd | 'place' | null>(null);
  /** Whether the journeys show, over the map. */
  protected readonly itineraryMap = signal(false);
  private readonly opened = signal<ShownJourney | null>(null);
  protected readonly detailJourney = computed(() => {
    const journey = this.opened();
    const [departure, arrival] = [this.ends.departureAddress(), this.ends.arrivalAddress()].map(shortNameOf);
    return journey && manageDepartureAndArrival(journey, departure, arrival);
  });
  protected readonly openedTransit = computed(() => {
    const journey = this.detailJourney();
    return journey?.__typename === 'Journey' ? journey : null;
  });
  protected readonly openedKaros = computed(() => {
    const journey = this.detailJourney();
    return journey?.__typename === 'JourneyKaros' ? journey : null;
  });
  protected readonly carboneFootPrint = computed(() => Math.round(this.detailJourney()?.carbonFootprint ?? 0));
  protected readonly carboneFootPrintSaved = computed(() => {
    const grams = this.carboneFootPrint();
    return grams < 0 ? 0 : this.search.carboneFootPrintByCar() - grams;
  });
  protected readonly view = computed(() => {
    if (this.inputTypeItinerary()) return 'search';
    if (!this.isItiMode()) return 'bar';
    return this.itineraryMap() ? 'results' : 'start';
  });
  protected readonly searchLabel = computed(() => {
    const end = this.inputTypeItinerary();
    if (end === 'departure') return 'itinerary.searchDeparture';
    return end === 'arrival' ? 'itinerary.searchArrival' : 'interactiveMap.searchAddress';
  });
  private readonly field = viewChild.required(AddressSearchComponent);
  /** The journey on the map. An open one stays there, even if a newer answer comes. */
  private readonly activeJourney = computed(
    () => this.opened() ?? this.search.resultJourney()[this.search.activeIndex()] ?? null,
  );
  /** The modes with which the page was opened. They count for the first search only; each later one begins with all modes. */
  private firstModes: string[] = [];
  private isWaitingForEnd = false;
  /** Whether the search field was opened from the list of journeys. */
  private isFromJourneys = false;

  constructor() {
    effect(() => this.isFocus() && untracked(() => this.toggleFocus('place')));
    effect(() => this.callbackItinerary.emit(this.search.resultJourney()));
    effect(() => this.paintStatusBar());
    effect(() => {
      if (this.view() === 'start' && this.ends.trip() && this.isWaitingForEnd) untracked(() => this.getJourneys());
    });
    // If the phone can't find the passenger, "my position" is removed from the trip. The search for that end then opens.
    effect(() => {
      const lostEnd = this.ends.departureAddress() ? 'arrival' : 'departure';
      if (this.view() !== 'results' || this.ends.trip()) return;
      untracked(() => this.toggleFocus(lostEnd));
      this.toaster.enabled({ content: 'interactiveMap.activeGeolocation' });
    });
    drawOnMap({
      map: this.mapComponent,
      trip: this.search.trip,
      journey: this.activeJourney,
      isOpened: computed(() => !!this.detailJourney()),
      isFollowed: this.navigation.inLiveNavigation,
    });
    afterRenderEffect(() => {
      const [view, page] = [this.view(), this.host.closest('.ion-page')];
      if (!page || !hasLostFocus(page)) return;
      if (view === 'results') this.host.querySelector<HTMLElement>('.foot')?.focus();
      else focusTitle(page);
    });
    whenAppReturns(() => this.comeBack());
    whenBackOnline(() => this.comeBack());
    effect((onCleanup) => {
      if (this.view() === 'bar') return;
      const backButton = this.platform.backButton.subscribeWithPriority(BELOW_SHEETS, () => this.goBack());
      onCleanup(() => backButton.unsubscribe());
      onCleanup(this.internet.readOn());
    });
  }

  /** Makes the place the destination. Called by the map's page. */
  addAddressToGo(address: AddressMap): void {
    this.fill('arrival', address);
  }

  /** Repeats the last search, with its time and options. After a restart of the app, only its ends are known. */
  async goOn(): Promise<void> {
    const last = this.lastSearch();
    const trip = last?.trip ?? (await this.recents.loadRecentsTrips())[0];
    if (last) this.search.manageParams(last.params);
    if (trip) this.plan(trip, last?.modeFilter);
  }

  chooseMode(mode: string): void {
    this.firstModes = [mode];
  }

  /**
   * Opens the search field. Changes are drawn at once, within the handler of the tap: later, phones don't open their keyboard.
   */
  protected toggleFocus(end: TripEnd | 'place', letters?: string): void {
    if (this.inputTypeItinerary()) return;
    void this.analytics.sendEvent(AnalyticsEvents.PLAN.CLICK_PLAN_SEARCH_ADRESS);
    this.search.drop();
    this.isFromJourneys = this.itineraryMap();
    this.itineraryMap.set(false);
    this.inputTypeItinerary.set(end);
    this.changes.detectChanges();
    this.field().focus(letters);
  }

  /** Closes the search field. If it was opened from the list of journeys, these show again. */
  protected leaveSearch(): void {
    this.inputTypeItinerary.set(null);
    if (this.isFromJourneys) this.getJourneys();
  }

  /** Handles a tap on an address that was found, or on one of the passenger's own places. */
  protected addressClick(address: AddressMap): void {
    const end = this.inputTypeItinerary();
    this.inputTypeItinerary.set(null);
    if (!this.isItiMode()) return this.callbackClickAddress.emit(address);
    const missing = this.ends.departureAddress() || !this.ends.arrivalAddress() ? 'arrival' : 'departure';
    this.fill(end === 'departure' || end === 'arrival' ? end : missing, address);
  }

  protected callbackClickTrip(trip: Trip, kind: 'fav' | 'recents'): void {
    const { CLICK_ITINERARY_FAVORITE, CLICK_ITINERARY_RECENT } = AnalyticsEvents.ITINERARY;
    const event = kind === 'fav' ? CLICK_ITINERARY_FAVORITE : CLICK_ITINERARY_RECENT;
    void this.analytics.sendEvent(event, { departure: nameOf(trip.departure), arrival: nameOf(trip.arrival) });
    if (!this.isItiMode()) this.toggleItinerary.emit(true);
    this.plan(trip);
  }

  /** Searches for journeys once both ends are known. The coordinates of "my position" may still be missing. */
  protected getJourneys(): void {
    const trip = this.ends.trip();
    this.isWaitingForEnd = !trip;
    if (!trip) return;
    this.ends.choose(trip);
    this.navigation.stop();
    this.opened.set(null);
    const isNowhere = trip.departure.coord?.join() === trip.arrival.coord?.join();
    this.itineraryMap.set(!isNowhere);
    if (isNowhere) {
      this.search.drop();
      return this.toaster.enabled({ content: 'itinerary.sameAddress' });
    }
    this.search.getJourneys(trip, this.modes.modeFilter());
    this.firstModes = [];
  }

  /** Goes one step back: from the journeys to the planner's start, or from there to the map. */
  protected closeItinerary(): void {
    this.navigation.stop();
    this.opened.set(null);
    this.search.drop();
    this.firstModes = [];
    if (!this.itineraryMap()) return this.toggleItinerary.emit(false);
    this.itineraryMap.set(false);
    this.ends.reset();
    void this.mapComponent()?.resetAll();
  }

  protected swiperIndexChange(index: number): void {
    if (index !== this.search.activeIndex()) this.search.choose(index);
  }

  protected toggleDetail(journey: ShownJourney | null): void {
    this.opened.set(journey);
    // An earlier choice that has left would else take its place in the middle when a newer answer comes.
    if (journey) return this.search.choose(this.search.activeIndex());
    void this.analytics.sendEvent(AnalyticsEvents.ITINERARY.CLICK_ITINERARY_CLOSE_DETAIL);
    this.search.comeBack();
  }

  protected runNavigation(): void {
    const map = this.mapComponent();
    if (map) this.navigation.runNavigation(map);
  }

  private plan(trip: Trip, modeFilter = this.firstModes): void {
    this.inputTypeItinerary.set(null);
    this.ends.choose(trip);
    this.modes.restore(modeFilter);
    this.getJourneys();
  }

  private fill(end: TripEnd, address: AddressMap): void {
    this.ends.update(end, address);
    this.modes.restore(this.firstModes);
    this.getJourneys();
  }

  private goBack(): void {
    if (this.inputTypeItinerary()) this.leaveSearch();
    else this.closeItinerary();
  }

  /**
   * Brings the journeys up to date when the passenger returns. An open journey stays until some time after its arrival, since the
   * passenger may be on the way.
   */
  private comeBack(): void {
    const journey = this.detailJourney();
    if (journey && minutesUntil(journey.arrivalDateTime) > -STAYS_MINUTES) return;
    this.opened.set(null);
    this.search.comeBack();
  }

  private paintStatusBar(): void {
    const { statusBar, lightContent } = this.env;
    const sky = this.sky();
    if (this.detailJourney()) this.statusbar.setStatusBar(DETAIL_SKY, false, true);
    else if (this.view() === 'bar') this.statusbar.setStatusBar(sky.color, sky.isDark, true);
    else this.statusbar.setStatusBar(statusBar, lightContent, true);
  }
}

const nameOf = ({ name, address }: AddressMap) => name || address;
