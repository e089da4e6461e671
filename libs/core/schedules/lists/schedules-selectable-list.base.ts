import { computed, DestroyRef, inject, signal } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { TabStorageKey, withStoredTab } from '@core/design/tabs/stored-tab';
import type { TabDefinition } from '@core/design/tabs/tab-definition';
import { AddressMapType } from '@core/foundation/addresses/address-map';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import { SelectableFavoritesList } from './selectable-favorites-list.base';
import { ELMT_PER_PAGE, type ListKind, type ListPage, TimetableListsService } from './timetable-lists.service';

export const NO_DATA_REQUEST = 'no_data_request';
/** Filter that lets everything through. */
export const ALL_MODES = 'all';

const SEARCH_PAUSE_MS = 300;
const { Line, StopArea } = AddressMapType;
const { name: STORE, keys } = StorageKeys.DEFAULT;

type StoredTabs = Partial<Record<TabStorageKey, unknown>>;
const storageKeyOf = (kind: ListKind) => (kind === StopArea ? TabStorageKey.STOPS_SCHEDULES : TabStorageKey.LINES_SCHEDULES);

/** Base of the pages that list the network's lines or stops: page by page, searched by text, narrowed to one mode. */
export abstract class SchedulesSelectableList extends SelectableFavoritesList {
  private readonly lists = inject(TimetableListsService);
  private readonly destroyRef = inject(DestroyRef);

  readonly searchForm = new FormGroup({
    [Line]: new FormControl<string | null>(null),
    [StopArea]: new FormControl<string | null>(null),
  });
  /** The kind shown; lines where a page offers no choice. */
  readonly kind = computed(() => (this.tabs().find(({ active }) => active)?.id ?? Line) as ListKind);
  /** The modes offered as filters; the active one is in force. */
  readonly arrayFilter = signal<TabDefinition[]>([]);
  readonly filterElements = computed(() => String(this.arrayFilter().find(({ active }) => active)?.id ?? ALL_MODES));
  /** False while the first page of the kind shown is on its way. */
  readonly isDataLoaded = signal(false);
  readonly isLoadingMore = signal(false);
  readonly hasPagination = signal(false);
  /** The last page asked for never came. */
  readonly hasFailed = signal(false);
  /** A search or a filter left nothing over. */
  readonly hasNoResult = signal(false);
  /** Places of what is on its way. */
  readonly loadingArray = Array.from({ length: 8 }, () => ({}));
  readonly loadingArrayFavorites = Array.from({ length: 3 }, () => ({}));

  private paginationOffset = 0;
  /** Counts the requests: only the answer to the newest one is shown. */
  private requests = 0;
  /** One pause for both search fields. */
  private pendingSearch?: ReturnType<typeof setTimeout>;

  initSchedules(): void {
    this.initSelectableList();
    const subscriptions = ([Line, StopArea] as const).map((kind) =>
      this.searchForm.controls[kind].valueChanges.subscribe(() => this.search(kind)),
    );
    this.destroyRef.onDestroy(() => {
      clearTimeout(this.pendingSearch);
      subscriptions.forEach((subscription) => subscription.unsubscribe());
    });
  }

  setTabs(tabs: TabDefinition[]): void {
    this.tabs.set(tabs);
  }

  /** Lists the kind shown anew, from its first page. */
  async filterList(filters = this.arrayFilter()): Promise<void> {
    this.isDataLoaded.set(false);
    this.arrayFilter.set(filters);
    const [kind, filter] = [this.kind(), this.filterElements()];
    void this.getFavorites(kind);
    await this.loadData(kind, true);
    await this.updateTabDb(kind, filter);
  }

  /** The next page, or the first one again. */
  async loadData(kind: ListKind = this.kind(), reset = false): Promise<void> {
    if (!reset && this.isLoadingMore()) return;
    const request = ++this.requests;
    const offset = reset ? 0 : this.paginationOffset + ELMT_PER_PAGE;
    const mode = this.filterElements().toLowerCase() === ALL_MODES ? null : this.filterElements();
    const search = this.searchForm.value[kind] ?? null;
    this.hasFailed.set(false);
    this.isLoadingMore.set(true);
    const page = await this.lists
      .getPage(kind, { networkId: this.currentNetwork?.id ?? '', offset, search, mode })
      .catch((error: unknown) => error as Error);
    if (request !== this.requests) return;
    this.isLoadingMore.set(false);
    if ('elements' in page) this.showPage(kind, page, offset);
    else {
      // What was listed before doesn't answer what is asked now.
      if (reset) this.clearlinesAndStopsLists();
      this.manageErrors(page);
    }
    this.isDataLoaded.set(true);
  }

  /** Waits until the passenger pauses. */
  search(kind: ListKind = Line): void {
    clearTimeout(this.pendingSearch);
    this.pendingSearch = setTimeout(() => void this.loadData(kind, true), SEARCH_PAUSE_MS);
  }

  /** The filter that the new kind was left with comes first, so that its strip is drawn with it. */
  override async returnCallBackTabs(tabs: TabDefinition[]): Promise<void> {
    clearTimeout(this.pendingSearch);
    const kind = tabs.find(({ active }) => active)?.id as ListKind;
    this.arrayFilter.set(await this.getTabDb(kind, this.arrayFilter()));
    this.clearlinesAndStopsLists();
    this.arFavoritesElements.set([]);
    this.tabs.set(tabs);
    await this.filterList();
  }

  async getTabDb(kind: ListKind, filters: TabDefinition[]): Promise<TabDefinition[]> {
    return withStoredTab(filters, (await this.readTabs())[storageKeyOf(kind)]);
  }

  async updateTabDb(kind: ListKind, filterId: string): Promise<void> {
    await this.localDb.set(STORE, keys.TABS, { ...(await this.readTabs()), [storageKeyOf(kind)]: filterId });
  }

  clearlinesAndStopsLists(): void {
    this.arElements.set({});
    this.arElementsFiltered.set([]);
    this.hasNoResult.set(false);
  }

  /** After a failure the page offers to ask again. */
  manageErrors(error: unknown): void {
    if (error === NO_DATA_REQUEST) {
      this.clearlinesAndStopsLists();
      this.arFavoritesElements.set([]);
      this.hasNoResult.set(true);
      this.toaster.enabled({ content: 'other.noResult' });
      return;
    }
    console.error(error);
    this.hasFailed.set(true);
    if (this.arElementsFiltered().length) this.toaster.enabled({ content: 'errors.errorGraphQL' });
  }

  private showPage(kind: ListKind, { elements, hasNextPage }: ListPage, offset: number): void {
    this.paginationOffset = offset;
    this.hasPagination.set(hasNextPage && elements.length > 0);
    if (!elements.length && !offset) return this.manageErrors(NO_DATA_REQUEST);
    this.hasNoResult.set(false);
    void this.getAllElements(kind, offset ? [...this.arElementsFiltered(), ...elements] : elements);
  }

  private async readTabs(): Promise<StoredTabs> {
    return (await this.localDb.get<StoredTabs>(STORE, keys.TABS)) ?? {};
  }
}
