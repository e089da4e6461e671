import { Component, computed, type ElementRef, inject, injectAsync, input, linkedSignal, signal, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { DsTabsCardingComponent } from '@core/design/cards/tabs-carding.component';
import { NoDataComponent } from '@core/design/frames/no-data.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { TabStorageKey, withStoredTab } from '@core/design/tabs/stored-tab';
import { activeId, type TabDefinition } from '@core/design/tabs/tab-definition';
import { TabMemoryService } from '@core/design/tabs/tab-memory.service';
import { AnalyticsEvents } from '@core/foundation/analytics/analytics-events';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { ClockService } from '@core/foundation/language/clock.service';
import { inView } from '@core/foundation/device/in-view.base';
import { isOlderThan } from '@core/foundation/language/is-older-than';
import { isSameList } from '@core/foundation/lists/list-operations';
import { arrived } from '@core/foundation/loading/arrived.base';
import { busy } from '@core/foundation/loading/busy.base';
import { loaded } from '@core/foundation/loading/loaded.base';
import { untilRunOut } from '@core/foundation/loading/until-run-out.base';
import { PagesService } from '@core/foundation/navigation/pages.service';
import type { Network } from '@core/foundation/network/network';
import { NetworkService } from '@core/foundation/network/network.service';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import { CardCarouselComponent } from '@core/home/cards/card-carousel.component';
import { CardingSwiperHomeComponent } from '@core/home/cards/carding-swiper-home.component';
import { departuresOf, isPoi, type HomeElement } from '@core/home/cards/home-element';
import { keepFresh } from '@core/foundation/loading/keep-fresh.base';
import { lastStanding } from '@core/home/cards/last-standing.base';
import { placeOfPassenger } from '@core/home/cards/place-of-passenger.base';
import { LastSeenService } from '@core/home/home-page/last-seen.service';
import { wasShown } from '@core/home/home-page/was-shown.base';
import { WidgetTitleComponent } from '@core/home/home-page/widget-title.component';
import { mapLink } from '@core/map/map-page/map-link';
import type { NearestElement } from '@core/map/nearby/nearest-element';
import { hasLeft } from '@core/schedules/stop/next-passages';
import { TranslatePipe } from '@ngx-translate/core';
import { NearbyElementsService } from './nearby-elements.service';
import { NearbyMapComponent } from './nearby-map.component';
import { listNearbyTabs } from './nearby-tabs';

/** Surroundings older than this aren't shown: the passenger may be elsewhere, and the times are out of date. */
const KEPT_MS = 600_000;
const OLD_MS = 60_000;
/** Limit for the first position: the phone's permission prompt may stay unanswered. */
const PATIENCE_MS = 10_000;

interface Surroundings {
  elements: NearestElement[];
  /** When the elements were loaded, in milliseconds since 1970. */
  at: number;
}

/** Stops and stations around the passenger with their next departures, as cards and on a small map. */
@Component({
  selector: 'app-swiper-home',
  imports: [
    CardCarouselComponent,
    CardingSwiperHomeComponent,
    DsTabsCardingComponent,
    IconComponent,
    NearbyMapComponent,
    NoDataComponent,
    TranslatePipe,
    WidgetTitleComponent,
  ],
  templateUrl: './swiper-home.component.html',
  styleUrl: './swiper-home.component.scss',
})
export class SwiperHomeComponent {
  private readonly config = inject(ConfigService);
  private readonly pages = inject(PagesService);
  private readonly link = injectAsync(() => import('@core/home/cards/home-card-link.service').then((m) => m.HomeCardLinkService));
  private readonly analytics = inject(AnalyticsService);
  private readonly nearby = inject(NearbyElementsService);
  private readonly geolocation = inject(GeolocationService);
  private readonly lastSeen = inject(LastSeenService);
  private readonly tabMemory = inject(TabMemoryService);
  private readonly tick = toSignal(inject(ClockService).tick);
  protected readonly network = inject(NetworkService).current;

  /** Has no effect. */
  readonly allowTTS = input(false);
  readonly withTitle = input(false);
  /** Whether the page is in view. Nothing is loaded while it isn't. */
  readonly inScreen = input(false);

  /** Whether the cards and the map are drawn, not only the title and the tabs. */
  readonly isWhole = input(true);

  protected readonly iconEnum = IconEnum;
  protected readonly noStopPicture = this.config.getConfig('global.image.zibo').ZIBO_NO_STOP;
  private readonly hasFilters = this.config.getConfig('global.show_mobility_filters');
  private readonly tabOptions = {
    hasOwnIcons: this.config.getConfig('mobility.icon.specific-network'),
    withBikes: this.config.getConfig('bypass-vls-filters'),
  };

  /** The filters. When the network's record is loaded again, the selected one stays. */
  protected readonly tabs = linkedSignal<Network | null, TabDefinition[]>({
    source: this.network,
    computation: (network, before) => {
      const isSame = before?.source?.id === network?.id;
      const chosen = isSame && before ? activeId(before.value) : undefined;
      return withStoredTab(listNearbyTabs(network, this.tabOptions), chosen);
    },
  });
  protected readonly showsTabs = computed(() => this.hasFilters && this.tabs().length > 2);
  private readonly selectedTab = computed(() => this.tabs().find(({ active }) => active) ?? this.tabs()[0]);
  private readonly wasShown = wasShown(this.inScreen);

  protected readonly place = placeOfPassenger(this.inScreen);
  /** First position, asked for only while none is known. Later ones come from the home page, which follows the passenger. */
  protected readonly position = loaded(
    () => (this.wasShown() && !this.place() ? 'position' : undefined),
    () => this.geolocation.getCurrentPosition(),
    { limitMs: PATIENCE_MS },
  );
  private readonly asked = loaded(
    () => {
      const [place, networkId] = [this.place(), this.network()?.id];
      return this.wasShown() && place && networkId ? { networkId, tab: this.selectedTab().id, place } : undefined;
    },
    ({ tab, place }) => this.getElementsFromTabsSelected(tab, place),
    { keepsOld: (former, current) => former.tab === current.tab && former.networkId === current.networkId },
  );
  /** Results by network and tab, so that a return to a tab shows them at once. */
  private readonly seen = new Map<string, Surroundings>();
  private readonly key = computed(() => `${this.network()?.id} ${this.selectedTab().id}`);
  private readonly latest = lastStanding(
    this.key,
    () => this.asked.value(),
    () => this.lastSeen.get<Surroundings>('nearest', KEPT_MS),
  );
  protected readonly elements = computed(
    () => {
      this.tick();
      const latest = this.latest() ?? this.seen.get(this.key());
      if (!latest || isOlderThan(latest.at, KEPT_MS)) return undefined;
      const { elements } = latest;
      // A card stays when its vehicles have left: otherwise the next card would slide into its place. Only when all cards are
      // empty do skeletons replace them, until newer departures arrive.
      const isOver = elements.length > 0 && elements.every((element) => !isPoi(element) && departuresOf(element).every(hasLeft));
      return isOver && this.asked.state() !== 'loaded' ? undefined : elements;
    },
    { equal: isSameList },
  );
  protected readonly around = untilRunOut(this.asked, () => !!this.asked.value() && !this.elements());
  /** Whether the departures are old and newer ones are being loaded. */
  protected readonly isOld = computed(() => {
    this.tick();
    return this.around.state() !== 'failed' && isOlderThan(this.latest()?.at ?? 0, OLD_MS);
  });
  protected readonly problem = computed(() => {
    if (this.elements()?.length) return undefined;
    if (this.elements()) return 'empty';
    if (!this.place() && this.position.state() === 'failed') return 'position';
    return this.around.state() === 'failed' ? 'answer' : undefined;
  });
  /** The cards; without `element`, a skeleton. */
  protected readonly slides = computed<{ id: string; element?: HomeElement }[]>(
    () => this.elements()?.map((element) => ({ id: element.id, element })) ?? [{ id: 'first' }, { id: 'second' }],
  );

  protected readonly hasMap = signal(true);
  private readonly mapPlace = viewChild<ElementRef<HTMLElement>>('map');
  protected readonly isMapThere = arrived(() => import('./nearby-map.component'), inView(this.mapPlace, '200px'), {
    isExtra: true,
  });
  private readonly carousel = viewChild<CardCarouselComponent<{ id: string; element?: HomeElement }>>(CardCarouselComponent);
  protected readonly active = computed(() => this.carousel()?.active()?.element);

  private readonly markAsked = keepFresh(this.inScreen, () => this.around.refresh());

  async returnCallBackTabs(tabs: TabDefinition[]): Promise<void> {
    this.tabs.set(tabs);
    await this.tabMemory.store(TabStorageKey.NEAREST_HOME, this.selectedTab().id);
  }

  async interactiveMap(): Promise<void> {
    void this.analytics.sendEvent(AnalyticsEvents.HOME.CLICK_HOME_GOTO_PLAN);
    await this.pages.open(mapLink, {});
  }

  /** Opens the map at the stop or station whose card is in view. */
  async clickMap(): Promise<void> {
    await (await this.link()).openOnMap(this.active());
  }

  protected readonly askForPosition = busy(async () => {
    await this.geolocation.getIfGPSisAvailable().catch(() => false); // rejects when the phone's location is switched off
    this.position.more();
  });

  toggleMap(): void {
    this.hasMap.update((isShown) => !isShown);
  }

  protected categoryOf(element: HomeElement): string {
    return isPoi(element) ? element.poiCategory.category : '';
  }

  private async getElementsFromTabsSelected(
    tabId: TabDefinition['id'],
    place: Parameters<NearbyElementsService['find']>[1],
  ): Promise<Surroundings | null> {
    this.markAsked();
    const key = this.key();
    const tab = this.tabs().find(({ id }) => id === tabId);
    const elements = tab && (await this.nearby.find(tab, place));
    if (!elements) return null;
    const surroundings = { elements, at: Date.now() };
    this.seen.set(key, surroundings);
    if (tabId === this.tabs()[0].id) this.lastSeen.keep('nearest', surroundings);
    return surroundings;
  }
}
