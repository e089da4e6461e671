import { computed, effect, inject, Service, signal, type Signal } from '@angular/core';
import { FavoritePtObject } from '@core/api/schema.generated';
import { FavoritesFetchService } from '@core/api/favorites/favorites-fetch.service';
import { ALL_TAB, MAP_FILTER_TABS } from './favorite-tabs';
import { TabStorageKey, withStoredTab } from '@core/design/tabs/stored-tab';
import { TabMemoryService } from '@core/design/tabs/tab-memory.service';
import type { TabDefinition } from '@core/design/tabs/tab-definition';
import type { AddressMap, AddressMapType, Trip } from '@core/foundation/addresses/address-map';
import { ChangesService } from '@core/foundation/connectivity/changes.service';
import { keepInStep, whenAppReturns } from '@core/foundation/device/app-returns.base';
import { ClockService } from '@core/foundation/language/clock.service';
import { inTurn } from '@core/foundation/loading/in-turn';
import { loaded, type Loaded } from '@core/foundation/loading/loaded.base';
import { perPassenger, thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { throttleTime } from 'rxjs';
import { FavoriteContext } from './favorite-kinds';
import { FavoritePlacesService } from './favorite-places.service';
import { convertTapped, describeFavorite, keyOf, TYPES, type FavoritePlace, type SavedFavorite } from './saved-favorite';

const PAGE_SIZE = 25;
const LIMIT_MS = 20_000;

/** Last tap on a place's star, and whether it adds or removes the favourite. */
interface Tap {
  favorite: SavedFavorite;
  isWanted: boolean;
}

/** Favourites with their places. `count` is known before the places are looked up, so that skeleton rows can keep their room. */
export type FavoritesList = Loaded<AddressMap[]> & { count: Signal<number | undefined> };

/** The signed-in passenger's favourites on the current network. All stars and lists of favourites read them here. */
@Service()
export class FavoritesService {
  private readonly fetch = inject(FavoritesFetchService);
  private readonly places = inject(FavoritePlacesService);
  private readonly tabMemory = inject(TabMemoryService);
  private readonly clock = inject(ClockService);
  private readonly changes = inject(ChangesService);
  private readonly passenger = thisPassenger();

  private readonly saved = loaded(
    () => (this.passenger()?.networkId ? this.passenger() : undefined),
    () => this.getUserFavorites(),
  );
  /** Asks for the favourites again, at most once a minute. Pages that show them call this when they are entered. */
  readonly catchUp = keepInStep(() => this.saved.catchUp());
  /** Taps on stars that the server hasn't answered yet, by the favourite's key. */
  private readonly taps = perPassenger<ReadonlyMap<string, Tap>>(() => new Map());
  /**
   * Favourites shown in lists. A favourite that is being removed stays until the server confirms: otherwise the next row would
   * move under the finger.
   */
  private readonly listed = computed(() => {
    const listed = new Map(this.saved.value()?.map((favorite) => [keyOf(favorite), favorite]));
    for (const [key, { favorite, isWanted }] of this.taps()) if (isWanted && !listed.has(key)) listed.set(key, favorite);
    return listed;
  });
  /** Sends changes one after another, so that each one starts from the list that the former one left. */
  private readonly inTurn = inTurn();

  constructor() {
    this.keepAsking(this.saved);
  }

  /** Whether the star of a place or trip is on. Changes at once with a tap, before the server answers. */
  readonly isFavorite = (place: FavoritePlace | Trip, type: AddressMapType): boolean => {
    const key = keyOf(this.describe(place, type));
    return this.taps().get(key)?.isWanted ?? this.listed().has(key);
  };

  /** Whether the outcome of the last tap on the star is still unknown. */
  readonly isChanging = (place: FavoritePlace | Trip, type: AddressMapType): boolean =>
    this.changes.isPending(nameOf(this.describe(place, type)));

  /** Favourites without their places, for code that looks these up one by one. */
  readonly getSaved = (): Loaded<SavedFavorite[]> => ({
    ...this.saved,
    value: computed(() => (this.saved.value() ? [...this.listed().values()] : undefined)),
  });

  /** Favourites of one type, or all of them, with their places, for `<app-loaded>`. Has to be called in an injection context. */
  getFavorites(type: () => AddressMapType | undefined = () => undefined): FavoritesList {
    const wanted = computed(() => [...this.listed().values()].filter(({ ptObject }) => !type() || TYPES[ptObject] === type()));
    const lookUp = loaded(
      () => this.saved.value() && wanted(),
      (favorites) => this.places.find(favorites),
    );
    this.keepAsking(lookUp);
    whenAppReturns(lookUp.catchUp); // the network may have a place again that was gone
    const value = computed(() => {
      if (!this.passenger()) return [];
      const places = wanted().map((favorite) => this.places.get(favorite));
      if (!this.saved.value() || places.includes(undefined)) return undefined;
      const found = places.filter((place) => !!place);
      return found.length || lookUp.state() === 'loaded' ? found : undefined;
    });
    const missing = () => (this.saved.value() ? lookUp : this.saved);
    return {
      count: computed(() => this.saved.value() && wanted().length),
      value,
      state: computed(() => (value() ? 'loaded' : missing().state())),
      isOld: signal(false),
      more: () => missing().more(),
      refresh: () => this.saved.refresh(),
      catchUp: () => this.saved.catchUp(),
    };
  }

  /**
   * Adds or removes a favourite; without `isWanted`, does the opposite of what the star shows. The star changes at once. After a
   * failure it changes back, and a toast says so. Returns whether the change was made.
   */
  async setFavoriteAddress(
    place: FavoritePlace | Trip,
    type: AddressMapType,
    isWanted = !this.isFavorite(place, type),
  ): Promise<boolean> {
    const favorite = this.describe(place, type);
    if (!favorite.fullValue.value) throw new Error('Only a place with an id can be a favourite');
    const [key, tap] = [keyOf(favorite), { favorite, isWanted }];
    if (!('departure' in place) && !this.places.get(favorite)) this.places.remember(favorite, convertTapped(place, favorite));
    this.taps.update((taps) => new Map(taps).set(key, tap));
    const isHere = this.followPassenger();
    const isDone = await this.changes.make({
      what: nameOf(favorite),
      send: () => this.inTurn(() => this.save(tap, isHere)),
      look: () => this.isSaved(tap),
      failed: { content: 'itinerary.favoriteNotChanged' },
    });
    // A later tap on the same star stays until its own answer comes.
    if (this.taps().get(key) === tap) this.taps.update((taps) => new Map([...taps].filter(([other]) => other !== key)));
    return isDone;
  }

  async createFavorite({ ptObject, fullValue }: SavedFavorite): Promise<SavedFavorite> {
    const { id: userId = '', networkId: network = '' } = this.passenger() ?? {};
    const answer = await this.fetch.create({ input: { network, ptObject, userId, value: fullValue.value, fullValue } });
    if (!answer.data) throw new Error('The favourite was not created');
    return { id: answer.data.createFavorite.id, ptObject, fullValue };
  }

  async deleteFavorite(favoriteId: string): Promise<void> {
    await this.fetch.delete({ deleteBookmarkId: favoriteId });
  }

  /** Loads all pages of the passenger's favourites from the server. */
  async getUserFavorites(offset = 0, limit = PAGE_SIZE, gathered: SavedFavorite[] = []): Promise<SavedFavorite[]> {
    const { id: userId, networkId } = this.passenger() ?? {};
    if (!userId) return [];
    const answer = await this.fetch.getAll({ userId, offset, limit, search: { network: { eq: networkId } } });
    const page = answer.data?.user?.favorites;
    if (!page) throw new Error('The favourites have no answer');
    const favorites = [...gathered, ...(page.favorites as SavedFavorite[])];
    return page.pagination.hasNextPage ? this.getUserFavorites(offset + limit, limit, favorites) : favorites;
  }

  /** Filters for the kinds of which the passenger has a favourite. The home page has only "all". */
  async getFavoritesTabs(context = FavoriteContext.HOME): Promise<TabDefinition[]> {
    if (context === FavoriteContext.HOME) return [{ ...ALL_TAB }];
    const kinds: unknown[] = [ALL_TAB.id, ...(await this.getUserFavorites()).map(({ ptObject }) => TYPES[ptObject])];
    const tabs = MAP_FILTER_TABS.filter(({ id }) => kinds.includes(id)).map((tab) => ({ ...tab }));
    return withStoredTab(tabs, await this.tabMemory.read(TabStorageKey.FAVORITES_MAP));
  }

  /** Returns the record of a place in the passenger's favourites. That of a renamed line has the former name, so its id counts. */
  private describe(place: FavoritePlace | Trip, type: AddressMapType): SavedFavorite {
    const favorite = describeFavorite(place, type);
    if (favorite.ptObject !== FavoritePtObject.LINE || this.listed().has(keyOf(favorite))) return favorite;
    const { id } = place as FavoritePlace;
    const isFoundHere = (one: SavedFavorite) => one.ptObject === FavoritePtObject.LINE && this.places.get(one)?.id === id;
    return (id && [...this.listed().values()].find(isFoundHere)) || favorite;
  }

  private async isSaved({ favorite, isWanted }: Tap): Promise<boolean> {
    const saved = await this.getUserFavorites();
    const isSaved = isWanted === saved.some((one) => keyOf(one) === keyOf(favorite));
    if (isSaved) await this.saved.change(async () => saved);
    return isSaved;
  }

  /** Sends the change only if it is still needed: another device may have made it already. */
  private async save({ favorite, isWanted }: Tap, isHere: () => boolean): Promise<void> {
    if (!isHere()) return;
    await this.saved.change(async () => {
      const saved = await this.getUserFavorites();
      const same = saved.filter((one) => keyOf(one) === keyOf(favorite));
      if (!isHere() || isWanted === !!same.length) return saved;
      if (isWanted) return [...saved, await this.createFavorite(favorite)];
      await Promise.all(same.map(({ id = '' }) => this.deleteFavorite(id)));
      return saved.filter((one) => !same.includes(one));
    });
  }

  /** Returns a function that checks whether passenger and network are still the same. Favourites belong to both. */
  private followPassenger(): () => boolean {
    const passenger = this.passenger();
    return () => passenger === this.passenger();
  }

  /**
   * After a failure, asks again every 20 seconds while the app is in view. That is the time limit of a request: a new one earlier
   * would drop the answer of the one before.
   */
  private keepAsking(source: Loaded<unknown>): void {
    effect((onCleanup) => {
      if (source.state() !== 'failed') return;
      const ticks = this.clock.tick.pipe(throttleTime(LIMIT_MS)).subscribe(() => source.refresh());
      onCleanup(() => ticks.unsubscribe());
    });
  }
}

const nameOf = (favorite: SavedFavorite): string => `favourite ${keyOf(favorite)}`;
