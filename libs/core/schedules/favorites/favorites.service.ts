import { inject, Service } from '@angular/core';
import { combineLatest, distinctUntilChanged, map } from 'rxjs';
import type { FavoritesQuery } from '@core/api/favorites/favorites.generated';
import { FavoritesFetchService } from '@core/api/favorites/favorites-fetch.service';
import { LinesFetchService } from '@core/api/lines/lines-fetch.service';
import { FavoritePtObject } from '@core/api/schema.generated';
import { StopsFetchService } from '@core/api/stops/stops-fetch.service';
import { ALL_TAB, MAP_FILTER_TABS } from '@core/design/tabs/screen-tabs';
import { TabStorageKey, withStoredTab } from '@core/design/tabs/stored-tab';
import type { TabDefinition } from '@core/design/tabs/tab-definition';
import {
  AddressMapSource,
  AddressMapType,
  type AddressMap,
  type FavoriteFullValue,
} from '@core/foundation/addresses/address-map';
import { describeCategory, readCoord, type LinePlace, type StopPlace } from '@core/foundation/addresses/convert-place';
import { NetworkService } from '@core/foundation/network/network.service';
import { PoisStateService } from '@core/foundation/points-of-interest/pois-state.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { UserService } from '@core/identity/user/user.service';
import { lineCalled, type Line } from '@core/schedules/timetable/line';
import type { StopAreaById } from '@core/schedules/timetable/stop-area';
import { FavoriteContext } from './favorite-kinds';

export type Favorite = NonNullable<FavoritesQuery['user']>['favorites']['favorites'][number];

const { name: STORE, keys } = StorageKeys.DEFAULT;
const PAGE_SIZE = 25;

/** The signed-in passenger's favourites on the current network, as the places that they stand for. */
@Service()
export class FavoritesService {
  private readonly fetch = inject(FavoritesFetchService);
  private readonly stops = inject(StopsFetchService);
  private readonly lines = inject(LinesFetchService);
  private readonly owner = inject(TokenStoreService).owner;
  private readonly users = inject(UserService);
  private readonly networks = inject(NetworkService);
  private readonly pois = inject(PoisStateService);
  private readonly localDb = inject(LocalDbService);
  private cache: AddressMap[] = [];
  private loading?: Promise<AddressMap[]>;
  /** Counts what happened to the favourites, so that a list loaded meanwhile is known to be old. */
  private changes = 0;

  constructor() {
    combineLatest([this.users.getState(), this.networks.getState()])
      .pipe(
        map(([user, network]) => `${user?.id} ${network?.id}`),
        distinctUntilChanged(),
      )
      .subscribe(() => this.change([]));
  }

  async getFavorites(type?: AddressMapType, force = false): Promise<AddressMap[]> {
    const favorites = this.cache.length && !force ? this.cache : await (force ? this.refreshFavorites() : this.load());
    return type ? favorites.filter((favorite) => favorite.type === type) : favorites;
  }

  async refreshFavorites(): Promise<AddressMap[]> {
    const { changes } = this;
    const places: AddressMap[] = [];
    for (const favorite of await this.getUserFavorites()) {
      const place = await this.findPlace(favorite);
      if (place) places.push({ ...place, favoriteId: favorite.id });
    }
    // Another passenger or network, or a favourite more or less: this list is of before.
    if (changes !== this.changes) return this.refreshFavorites();
    this.cache = places;
    return places;
  }

  addFavorite(favorite: AddressMap): void {
    this.change([...this.cache, favorite]);
  }

  removeFavorite(favoriteId: string): void {
    this.change(this.cache.filter((favorite) => favorite.favoriteId !== favoriteId));
  }

  getFavoriteId({ id }: Pick<AddressMap, 'id'>): string {
    const favoriteId = this.cache.find((favorite) => favorite.id === id)?.favoriteId;
    if (!favoriteId) throw new Error(`No favorite found with ID: ${id}`);
    return favoriteId;
  }

  convertStopAreaToAddressMap({ id, name, coord }: StopPlace): AddressMap {
    return { ...FAVORITE, type: AddressMapType.StopArea, id, name, coord: coord && readCoord(coord) };
  }

  convertLineToAddressMap(line: LinePlace): AddressMap {
    return { ...FAVORITE, type: AddressMapType.Line, id: line.id, name: line.name, line };
  }

  convertItineraryToAddressMap({ id, fullValue }: Favorite): AddressMap {
    return { ...FAVORITE, type: AddressMapType.Itinerary, id, fullValue: fullValue as FavoriteFullValue };
  }

  convertPoiToAddressMap({ value, label, coords, type = '', source = '' }: FavoriteFullValue): AddressMap {
    const poiCategory = describeCategory({ source, category: type }, this.pois.getValue());
    return { ...FAVORITE, type: AddressMapType.POI, id: value, name: label, coord: coords && readCoord(coords), poiCategory };
  }

  async getStopAreaById(stopAreaId: string): Promise<StopAreaById | undefined> {
    const answer = await this.stops.getById({ networkId: this.networkId(), stopAreaId });
    return answer.data?.network?.navitia.stopArea ?? undefined;
  }

  async getLineByName(name: string): Promise<Line | undefined> {
    const answer = await this.lines.getAllCached({ networkId: this.networkId(), search: name, limit: PAGE_SIZE, offset: 0 });
    return lineCalled(name, answer.data?.network?.navitia.lines.lines);
  }

  /** All pages, always from the server. */
  async getUserFavorites(offset = 0, limit = PAGE_SIZE, gathered: Favorite[] = []): Promise<Favorite[]> {
    const userId = this.owner();
    if (!userId) return [];
    const answer = await this.fetch.getAll({ userId, offset, limit, search: { network: { eq: this.networkId() } } });
    const page = answer.data?.user?.favorites;
    if (!page) throw new Error('The favourites have no answer');
    const favorites = [...gathered, ...page.favorites];
    return page.pagination.hasNextPage ? this.getUserFavorites(offset + limit, limit, favorites) : favorites;
  }

  /** Only kinds of which the passenger has a favourite; on the home page none has a tab of its own. */
  async getFavoritesTabs(context = FavoriteContext.HOME): Promise<TabDefinition[]> {
    if (context === FavoriteContext.HOME) return [{ ...ALL_TAB }];
    const kinds = (await this.getUserFavorites()).map(({ ptObject }) => TAB_OF_KIND[ptObject] ?? ptObject);
    const tabs = MAP_FILTER_TABS.filter(({ id }) => [ALL_TAB.id, ...kinds].includes(id)).map((tab) => ({ ...tab }));
    const chosen = await this.localDb.get<Partial<Record<TabStorageKey, unknown>>>(STORE, keys.TABS);
    return withStoredTab(tabs, chosen?.[TabStorageKey.FAVORITES_MAP]);
  }

  /** Nothing for a place that the network no longer has, or can't show now; its favourite stays on the server. */
  private async findPlace(favorite: Favorite): Promise<AddressMap | undefined> {
    const fullValue = (favorite.fullValue ?? {}) as FavoriteFullValue;
    if (favorite.ptObject === FavoritePtObject.STOP) {
      const stop = await this.getStopAreaById(fullValue.value).catch(() => undefined);
      return stop && this.convertStopAreaToAddressMap(stop);
    }
    if (favorite.ptObject === FavoritePtObject.LINE) {
      const line = await this.getLineByName(fullValue.value).catch(() => undefined);
      return line && this.convertLineToAddressMap(line);
    }
    return favorite.ptObject === FavoritePtObject.POI
      ? this.convertPoiToAddressMap(fullValue)
      : this.convertItineraryToAddressMap(favorite);
  }

  /** A list of places asks for each of them at once: all wait for the same answer. */
  private load(): Promise<AddressMap[]> {
    this.loading ??= this.refreshFavorites().finally(() => (this.loading = undefined));
    return this.loading;
  }

  private change(cache: AddressMap[]): void {
    this.cache = cache;
    this.changes++;
  }

  private networkId(): string {
    return this.networks.current()?.id ?? '';
  }
}

const FAVORITE = { source: AddressMapSource.Favorite, isFavorite: true, defaultIti: false };
const TAB_OF_KIND: Partial<Record<FavoritePtObject, string>> = { [FavoritePtObject.STOP]: AddressMapType.StopArea };
