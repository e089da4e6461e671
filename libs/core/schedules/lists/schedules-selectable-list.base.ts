/*
 * Combines the network, the active tab, the search text and the active mode filter into one
 * request for a paged list. All four are signals, so a change to one of them changes the request.
 * The chosen filter is also stored by kind and read back when the tab changes.
 */
import { computed, effect, inject, signal, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup } from '@angular/forms';
import type { PhysicalMode } from '@core/api/schema.generated';
import { TabStorageKey, withStoredTab } from '@core/design/tabs/stored-tab';
import { TabMemoryService } from '@core/design/tabs/tab-memory.service';
import { activeId, type TabDefinition } from '@core/design/tabs/tab-definition';
import { AddressMapType } from '@core/foundation/addresses/address-map';
import { paged } from '@core/foundation/loading/loaded.base';
import { NetworkService } from '@core/foundation/network/network.service';
import { SelectableFavoritesList } from './selectable-favorites-list.base';
import { type ListKind, TimetableListsService } from './timetable-lists.service';

/** Id of the filter that shows all modes. */
export const ALL_MODES = 'all';

const SEARCH_PAUSE_MS = 300;
const { Line, StopArea } = AddressMapType;
/**
 * Separate keys keep a mode chosen for lines from replacing the one chosen for stops.
 */
const storageKeyOf = (kind: ListKind) => (kind === StopArea ? TabStorageKey.STOPS_SCHEDULES : TabStorageKey.LINES_SCHEDULES);

/** Base of the components that list the network's lines or stops page by page, with a search and a filter by mode. */
export abstract class SchedulesSelectableList extends SelectableFavoritesList {
  private readonly lists = inject(TimetableListsService);
  private readonly tabMemory = inject(TabMemoryService);
  protected readonly network = inject(NetworkService).current;

  readonly searchForm = new FormGroup({
    [Line]: new FormControl<string | null>(null),
    [StopArea]: new FormControl<string | null>(null),
  });
  /**
   * Form values aren't signals. Without this conversion the computed search wouldn't notice
   * typing.
   */
  private readonly typed = toSignal(this.searchForm.valueChanges, { initialValue: this.searchForm.value });
  /**
   * An emptied field gives null, like an untouched one. Each kind has its own field, so changing
   * tabs also changes the search text.
   */
  readonly search = computed(() => this.typed()[this.kind()] || null);
  /** The filters by mode, one of them active. */
  readonly arrayFilter = signal<TabDefinition[]>([]);
  /**
   * Falls back to all modes while no filters are set or none is active.
   */
  readonly filterElements = computed(() => String(activeId(this.arrayFilter()) ?? ALL_MODES));

  /**
   * Former rows may stay during a new search, but not when the kind or mode differs, as they would
   * then be of the wrong sort.
   */
  readonly elements = paged(
    () => {
      const networkId = this.network()?.id;
      const mode = this.filterElements() === ALL_MODES ? null : (this.filterElements() as PhysicalMode);
      return networkId ? { networkId, kind: this.kind(), mode, search: this.search() } : undefined;
    },
    (page, asked) => this.lists.getPage(page, asked),
    undefined,
    { keepsOld: (former, { kind, mode }) => former.kind === kind && former.mode === mode, pauseMs: SEARCH_PAUSE_MS },
  );
  /** Whether the rows belong to the current search and filter, not to the former ones. */
  readonly isDataLoaded = computed(() => !!this.elements.value() && !this.elements.isOld());
  /**
   * A failed search has no value, so it isn't taken for an empty result.
   */
  readonly hasNoResult = computed(() => this.isDataLoaded() && !this.elements.items().length);

  constructor() {
    super();
    effect(() => {
      // Untracked, so that signals read by the toaster can't make this effect run again.
      if (this.hasNoResult()) untracked(() => this.toaster.enabled({ content: 'other.noResult' }));
    });
  }

  setTabs(tabs: TabDefinition[]): void {
    this.tabs.set(tabs);
  }

  async filterList(filters: TabDefinition[]): Promise<void> {
    // Must precede the storing, which reads the active filter back from this signal.
    this.arrayFilter.set(filters);
    await this.updateTabDb(this.kind(), this.filterElements());
  }

  /** Switches between lines and stops, with the filter last chosen for that kind. */
  async returnCallBackTabs(tabs: TabDefinition[]): Promise<void> {
    const kind = activeId(tabs) as ListKind;
    // Read before the tabs change: tabs and filters are then set without a wait between them, so
    // no request pairs the new kind with the former mode.
    const filters = await this.getTabDb(kind, this.arrayFilter());
    this.tabs.set(tabs);
    await this.filterList(filters);
  }

  async getTabDb(kind: ListKind, filters: TabDefinition[]): Promise<TabDefinition[]> {
    return withStoredTab(filters, await this.tabMemory.read(storageKeyOf(kind)));
  }

  async updateTabDb(kind: ListKind, filterId: string): Promise<void> {
    await this.tabMemory.store(storageKeyOf(kind), filterId);
  }
}
