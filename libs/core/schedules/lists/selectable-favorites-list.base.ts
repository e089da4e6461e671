import { inject, signal } from '@angular/core';
import type { ListElement } from '@core/design/lists/list-element';
import type { TabDefinition } from '@core/design/tabs/tab-definition';
import type { AddressLine, AddressMapType, Coord } from '@core/foundation/addresses/address-map';
import { AddressService } from '@core/foundation/addresses/address.service';
import type { StopPlace } from '@core/foundation/addresses/convert-place';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import type { Network } from '@core/foundation/network/network';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { UserService } from '@core/identity/user/user.service';
import { lineLink } from '@core/schedules/line/line-link';
import { stopLink } from '@core/schedules/stop/stop-link';
import type { Line } from '@core/schedules/timetable/line';

/** Anything that a passenger can mark in a list: a line, a stop, a station, a widget. */
export interface SelectableElement extends Omit<ListElement, 'data'> {
  id?: string | number;
  favoriteId?: string | null;
  coord?: Coord;
  /** Of a favourite line. */
  line?: AddressLine;
}

const toPlace = (element: SelectableElement) => ({ ...element, id: String(element.id), name: element.name ?? undefined });

/** Base of the pages that list things to be marked. What a template shows is a signal. */
export abstract class SelectableFavoritesList<T extends SelectableElement = SelectableElement> {
  protected readonly pages = inject(PagesService);
  protected readonly localDb = inject(LocalDbService);
  protected readonly addresses = inject(AddressService);
  protected readonly toaster = inject(ToasterService);
  protected readonly networks = inject(NetworkService);
  private readonly users = inject(UserService);

  readonly tabs = signal<TabDefinition[]>([]);
  /** All loaded elements by kind. */
  readonly arElements = signal<Partial<Record<string, T[]>>>({});
  /** The marked ones of the kind shown. */
  readonly arFavoritesElements = signal<T[]>([]);
  /** The list shown; each element carries its mark. */
  readonly arElementsFiltered = signal<T[]>([]);
  /** Null when they can't be had. */
  readonly areFavoritesKnown = signal<boolean | null>(false);
  protected currentNetwork: Network | null = null;
  /** Counts the questions about favourites: only the answer to the newest one is shown. */
  private questions = 0;

  resetTabs(): void {
    this.tabs.set([]);
    this.initSelectableList();
  }

  initSelectableList(): void {
    this.currentNetwork = this.networks.current();
  }

  returnCallBackTabs(tabs: TabDefinition[]): void | Promise<void> {
    this.tabs.set(tabs);
  }

  /** Shows the list, and its marks as soon as the favourites are known. */
  async getAllElements(kind: string, list: T[]): Promise<true> {
    this.arElements.update((elements) => ({ ...elements, [kind]: list }));
    this.arElementsFiltered.set(list);
    this.filterUserFavoritesElements();
    void this.getFavorites(kind);
    return true;
  }

  async getFavorites(kind: string): Promise<void> {
    const question = ++this.questions;
    // Without an answer the marks stay as they are.
    const favorites = await this.addresses.getFavoritesByType(false, kind as AddressMapType).catch(() => null);
    if (question !== this.questions) return;
    if (!favorites) return this.areFavoritesKnown.update((areKnown) => areKnown || null);
    this.arFavoritesElements.set(favorites as SelectableElement[] as T[]);
    this.areFavoritesKnown.set(true);
    this.filterUserFavoritesElements();
  }

  /** The star turns at once; after a failure it goes back to what it was. */
  async toggleSelected(kind: string, element: T): Promise<void> {
    if (!this.users.isConnected()) {
      this.toaster.enabled({ content: 'favoriteService.needConnected' });
      return;
    }
    const question = ++this.questions;
    const isWanted = this.markAtOnce(element);
    await this.addresses
      .setFavoriteAddress(toPlace(element), kind as AddressMapType, isWanted)
      .catch(() => this.toaster.enabled({ content: 'errors.errorGraphQL' }));
    // A later tap has its own answer to wait for.
    if (question === this.questions) await this.getFavorites(kind);
  }

  /** Elements whose mark is right stay the same records: in a long list only the others are drawn again. */
  filterUserFavoritesElements(): void {
    const favorites = new Map(this.arFavoritesElements().map((favorite) => [favorite.id, favorite.favoriteId ?? null]));
    const elements = this.arElementsFiltered();
    const marked = elements.map((element) => {
      const isSelectedElement = favorites.has(element.id);
      const favoriteId = favorites.get(element.id) ?? null;
      const isRight = !!element.isSelectedElement === isSelectedElement && (element.favoriteId ?? null) === favoriteId;
      return isRight ? element : { ...element, isSelectedElement, favoriteId };
    });
    if (marked.some((element, index) => element !== elements[index])) this.arElementsFiltered.set(marked);
  }

  async openDetailLine(element: T): Promise<void> {
    const line = element.line ? { id: element.id, ...element.line } : { ...element };
    await this.pages.open(lineLink, { line: line as Line });
  }

  async openDetailStop(element: T): Promise<void> {
    await this.pages.open(stopLink, { stop: toPlace(element) as StopPlace });
  }

  /** Whether the element is a favourite from now on. */
  private markAtOnce(element: T): boolean {
    const favorites = this.arFavoritesElements();
    const others = favorites.filter(({ id }) => id !== element.id);
    const isFavorite = others.length === favorites.length;
    this.arFavoritesElements.set(isFavorite ? [...others, { ...element, line: element.code ? element : undefined }] : others);
    this.filterUserFavoritesElements();
    return isFavorite;
  }
}
