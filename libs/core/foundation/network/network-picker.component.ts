/*
 * Lists the transport networks page by page and hands the one that is tapped to the switch
 * service. A change of tab or search text goes through `searchNetwork`, which empties the list and
 * loads from offset 0; later pages continue from the offset that the last applied page left. A
 * counter is raised at each restart, and an answer is applied only if the counter is still the one
 * it started with. The position is read once, so the sorting by distance and the queries use the
 * same coordinates throughout.
 */
import { Component, computed, inject, input, signal, type OnInit } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import type { InfiniteScrollCustomEvent } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { IonInfiniteScroll } from '@ionic/angular/ion-infinite-scroll';
import { IonInfiniteScrollContent } from '@ionic/angular/ion-infinite-scroll-content';
import { TranslatePipe } from '@ngx-translate/core';
import { Sort } from '@core/api/schema.generated';
import { DsTabsCardingComponent } from '@core/design/cards/tabs-carding.component';
import { DistanceFormatPipe } from '@core/design/display/distance-format.pipe';
import { ModalComponent } from '@core/design/frames/modal.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { FormInputComponent } from '@core/design/inputs/form-input.component';
import { NETWORK_LEVEL_TABS, NETWORK_SORT_TABS } from '@core/design/tabs/screen-tabs';
import type { TabDefinition } from '@core/design/tabs/tab-definition';
import { DsTabsComponent } from '@core/design/tabs/tabs.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { NetworkSwitchService } from './network-switch.service';
import { NetworkService } from './network.service';
import { addNetworks, type ListedNetwork } from './picked-networks';

/**
 * Both the limit of a request and the step of the offset. With two different values, pages would
 * overlap or leave gaps.
 */
const PAGE_SIZE = 50;
/** A shorter list can't be scrolled, and only scrolling asks for more. */
const FILLS_SCREEN = 15;

/**
 * Undefined if no tab is active.
 */
const activeId = (tabs: TabDefinition[]) => tabs.find(({ active }) => active)?.id;

/** The choice of the transport network. */
@Component({
  selector: 'app-network-picker',
  imports: [
    DistanceFormatPipe,
    DsTabsCardingComponent,
    DsTabsComponent,
    FormInputComponent,
    IconComponent,
    IonContent,
    IonInfiniteScroll,
    IonInfiniteScrollContent,
    ModalComponent,
    TranslatePipe,
  ],
  templateUrl: './network-picker.component.html',
  styleUrl: './network-picker.component.scss',
})
export class NetworkPickerComponent implements OnInit {
  private readonly networks = inject(NetworkService);
  private readonly switcher = inject(NetworkSwitchService);
  private readonly toaster = inject(ToasterService);

  /** The passenger has a network already and changes it. */
  readonly isSwitchingNetwork = input(false);
  /** Id of the sheet that shows the picker. */
  readonly modalId = input<string>();

  protected readonly icons = IconEnum;
  protected readonly skeletonRows = [1, 2, 3, 4, 5, 6];
  protected readonly picture = inject(ConfigService).getConfig('global.image.zibo').ZIBO_ITI_TITLE;
  /** As known at the opening: a later fix must not turn the list over under the finger. */
  protected readonly coords = inject(GeolocationService).currentPosition.value?.coords;
  protected readonly tabs = signal(NETWORK_LEVEL_TABS);
  protected readonly sortTabs = signal(NETWORK_SORT_TABS);
  /**
   * `nonNullable` makes a reset return to '' instead of null, so the query gets a string.
   */
  protected readonly filterForm = new FormGroup({ search: new FormControl('', { nonNullable: true }) });
  protected readonly networksList = signal<ListedNetwork[]>([]);
  /**
   * Comes from the last page applied, and is false from a restart until its first page arrives.
   */
  protected readonly hasNextValue = signal(false);
  protected readonly isLoading = signal(false);
  /**
   * Set while a change of network is under way; further taps are ignored until it is null again.
   */
  protected readonly pickedNetworkId = signal<string | null>(null);
  /**
   * Should a page leave the list empty while others follow, `hasNextValue` keeps this false.
   */
  protected readonly isEmpty = computed(() => !this.isLoading() && !this.hasNextValue() && !this.networksList().length);
  /**
   * Where the next page starts. It moves only when a page has been applied, so a failed page is
   * asked for again from the same place.
   */
  private offset = 0;
  /** Counts the restarts: the answer to an older search is dropped. */
  private search = 0;

  ngOnInit(): void {
    // Must come before the first request, whose sort order is read from the active tab.
    this.updateSortTab();
    void this.getNetworksList();
  }

  updateSortTab(): void {
    if (!this.coords) return;
    // Copies the tabs, since the signal starts with the shared constant `NETWORK_SORT_TABS`, which
    // must stay as it is.
    this.sortTabs.update((tabs) => tabs.map((tab) => ({ ...tab, active: tab.id === Sort.DISTANCE_ASC })));
  }

  /**
   * Loads one page, then calls itself while the list is too short to scroll. If the first 50 leave
   * 8 networks shown and more follow, 8 is below 15, so the page at offset 50 is loaded at once. A
   * failed page ends the chain.
   */
  async getNetworksList(event?: InfiniteScrollCustomEvent): Promise<void> {
    const { search } = this;
    this.isLoading.set(true);
    // A page that fails changes nothing: the next scroll asks for it again.
    const page = await this.networks.getAllNetworks(this.getQuery()).catch(() => undefined);
    // Done for a failed or outdated answer too: until `complete` is called, Ionic's infinite
    // scroll stays in its loading state and doesn't fire again.
    await event?.target.complete();
    // Leaves before `isLoading` is cleared, because the search that replaced this one has a
    // request of its own under way.
    if (search !== this.search) return;
    this.isLoading.set(false);
    if (!page) return;
    this.networksList.update((shown) => addNetworks(shown, page.networks, this.filterForm.getRawValue().search));
    this.hasNextValue.set(page.pagination.hasNextPage);
    // Counts the networks asked for, not the rows shown, whose number `addNetworks` decides.
    this.offset += PAGE_SIZE;
    if (page.pagination.hasNextPage && this.networksList().length < FILLS_SCREEN) await this.getNetworksList();
  }

  protected clickOnTab(tabs: TabDefinition[]): void {
    this.tabs.set(tabs);
    this.searchNetwork();
  }

  protected clickOnSortTab(tabs: TabDefinition[]): void {
    this.sortTabs.set(tabs);
    this.searchNetwork();
  }

  /**
   * The reset has to come first: the request reads the counter and the offset as soon as it
   * starts.
   */
  protected searchNetwork(): void {
    this.resetNetworksList();
    void this.getNetworksList();
  }

  resetNetworksList(): void {
    this.search++;
    this.offset = 0;
    this.networksList.set([]);
    this.hasNextValue.set(false);
  }

  protected async selectNetwork({ id }: ListedNetwork): Promise<void> {
    if (this.pickedNetworkId()) return;
    this.pickedNetworkId.set(id);
    // A failed change ends in a toast. Since the error is caught here, the line below still runs
    // and the list can be tapped again.
    await this.switcher.pick(id, this.isSwitchingNetwork(), this.modalId()).catch((error: unknown) => {
      console.error(error);
      this.toaster.enabled({ content: 'errors.errorGraphQL' });
    });
    this.pickedNetworkId.set(null);
  }

  /**
   * Reads tabs, search text and offset afresh for each page. `coord` has the longitude first, and
   * is [null, null] without a position.
   */
  private getQuery() {
    return {
      offset: this.offset,
      limit: PAGE_SIZE,
      sort: activeId(this.sortTabs()) as Sort,
      search: this.filterForm.getRawValue().search,
      coord: [this.coords?.longitude ?? null, this.coords?.latitude ?? null] as [number | null, number | null],
      osmLevel: activeId(this.tabs()) as number,
    };
  }
}
