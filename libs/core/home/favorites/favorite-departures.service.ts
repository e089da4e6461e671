import { computed, effect, inject, Service, signal, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FavoritePtObject } from '@core/api/schema.generated';
import { TabStorageKey, withStoredTab } from '@core/design/tabs/stored-tab';
import type { TabDefinition } from '@core/design/tabs/tab-definition';
import { TabMemoryService } from '@core/design/tabs/tab-memory.service';
import { AddressMapType, type AddressMap, type Coord } from '@core/foundation/addresses/address-map';
import { readCoord } from '@core/foundation/addresses/convert-place';
import { whenBackOnline } from '@core/foundation/connectivity/back-online.base';
import { ClockService } from '@core/foundation/language/clock.service';
import { isOlderThan } from '@core/foundation/language/is-older-than';
import { perPassenger, thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { toCoord, type DevicePosition } from '@core/foundation/position/device-position';
import { metresBetween } from '@core/foundation/position/metres-between';
import { departuresOf, isLine, withoutShapes } from '@core/home/cards/home-element';
import { placeOfPassenger } from '@core/home/cards/place-of-passenger.base';
import { LastSeenService } from '@core/home/home-page/last-seen.service';
import type { FavoriteLine, FavoriteStop } from '@core/map/nearby/nearest-element';
import { NearestService } from '@core/map/nearby/nearest.service';
import { FavoritePlacesService } from '@core/schedules/favorites/favorite-places.service';
import { FavoritesService } from '@core/schedules/favorites/favorites.service';
import { convertStopAreaToAddressMap, keyOf, type SavedFavorite } from '@core/schedules/favorites/saved-favorite';

/** A favourite stop or line, with its departures. */
export interface FavoriteCard {
  /** Key of the favourite, not of its stop: a line's card may change its stop as the passenger moves. */
  id: string;
  /** Undefined until its departures are first loaded. */
  element?: FavoriteStop | FavoriteLine;
  /** Position of the passenger when the departures were asked for. */
  from?: number[] | null;
}

interface Known extends Omit<FavoriteCard, 'id'> {
  /** When the departures were last asked for since the app's start, in milliseconds since 1970. */
  at?: number;
  /** Whether the last answer got lost. If it didn't and there is no `element`, the network no longer has this stop or line. */
  isLost?: boolean;
}

const { STOP, LINE } = FavoritePtObject;
const FRESH_MS = 25_000;
const OLD_MS = 60_000;
/** After this time, a stop or line that the network no longer had is asked for again. */
const GONE_MS = 10 * 60_000;
/**
 * Number of favourites that are loaded at the same time. With dozens of favourites, more requests at once would hold up the cards
 * in view and other pages.
 */
const AT_ONCE = 2;
/** After a move of this length, another stop of a favourite line may be the nearest. */
const ANOTHER_STOP_METRES = 500;

/** Whether the network no longer had this stop or line when it was last asked. */
const isGone = (known?: Known): boolean => !!known && !known.element && !known.isLost;

/** Next departures of the passenger's favourites. Each card is loaded when it comes into view. */
@Service()
export class FavoriteDeparturesService {
  private readonly favorites = inject(FavoritesService);
  private readonly places = inject(FavoritePlacesService);
  private readonly nearest = inject(NearestService);
  private readonly tabMemory = inject(TabMemoryService);
  private readonly lastSeen = inject(LastSeenService);
  private readonly passenger = thisPassenger();
  private readonly tick = toSignal(inject(ClockService).tick);

  /** Whether the home page is in view. Nothing is loaded while it isn't. */
  readonly isShown = signal(true);
  /** Keys of the cards on the screen. Only these are updated. */
  readonly idsInView = signal<readonly string[]>([]);

  private readonly place = placeOfPassenger(this.isShown);
  private readonly list = this.favorites.getSaved();
  private readonly wanted = computed(() => {
    const ofKind = (wanted: FavoritePtObject) => this.list.value()?.filter(({ ptObject }) => ptObject === wanted) ?? [];
    return this.list.value() && [...ofKind(STOP), ...ofKind(LINE)];
  });
  /** Loaded cards by the favourite's key. Starts with those of the last visit. */
  private readonly known = perPassenger<ReadonlyMap<string, Known>>(
    () => new Map(this.lastSeen.get<FavoriteCard[]>('favorites')?.map(({ id, element, from }) => [id, { element, from }])),
  );
  private readonly asking = perPassenger<readonly string[]>(() => []);

  private readonly listed = computed<FavoriteCard[]>(() => {
    const [known, wanted] = [this.known(), this.wanted()];
    const listed = wanted?.map((favorite) => ({ id: keyOf(favorite), coord: favorite.fullValue.coords }));
    const cards = (listed ?? [...known.keys()].map((id) => ({ id, coord: undefined })))
      .filter(({ id }) => !isGone(known.get(id)))
      .map(({ id, coord }) => this.describe(id, coord));
    return cards.sort((a, b) => a.metres - b.metres).map(({ card }) => card);
  });
  private readonly areAllLost = computed(() =>
    this.listed().every(({ id, element }) => !element && this.known().get(id)?.isLost),
  );
  /** Cards sorted by distance. Undefined until the favourites are known, and when none of them can be loaded. */
  readonly cards = computed<FavoriteCard[] | undefined>(() => {
    const hasNone = !!this.wanted() && !this.listed().length;
    return this.areAllLost() && !hasNone ? undefined : this.listed();
  });
  readonly hasFailed = computed(() => this.list.state() === 'failed' || (!!this.wanted() && !this.cards()));

  /**
   * Keys of the favourites to load, in this order: the cards in view, the card next to them, and lines, whose nearest stop and
   * distance only the answer tells. Last come those that were gone.
   */
  private readonly due = computed(() => {
    this.tick();
    const [known, asking, place] = [this.known(), this.asking(), this.place()];
    const wanted = this.wanted()?.map(keyOf) ?? [];
    const ids = wanted.length ? this.listed().map(({ id }) => id) : [];
    const inView = this.areAllLost() ? ids.slice(0, AT_ONCE) : this.idsInView();
    const beside = ids.slice(ids.indexOf(inView.at(-1) ?? '') + 1).find((id) => !known.get(id)?.isLost);
    const isStale = (id: string) => isOlderThan(known.get(id)?.at ?? 0, FRESH_MS);
    const isElsewhere = (id: string) => {
      const { from, isLost } = known.get(id) ?? {};
      if (!known.has(id) || isLost) return isStale(id);
      return !!place && (!from || metresBetween(from, toCoord(place)) >= ANOTHER_STOP_METRES);
    };
    const due = [
      ...ids.filter((id) => inView.includes(id) && isStale(id)),
      ...ids.filter((id) => id === beside && !known.get(id)?.at),
      ...ids.filter((id) => id.startsWith(LINE) && isElsewhere(id)),
      ...wanted.filter((id) => isGone(known.get(id)) && isOlderThan(known.get(id)?.at ?? 0, GONE_MS)),
    ];
    return [...new Set(due)].filter((id) => !asking.includes(id));
  });

  constructor() {
    // With the connection back, asks at once for answers that got lost, instead of half a minute after the last attempt.
    whenBackOnline(() =>
      this.known.update((known) => new Map([...known].map(([id, one]) => [id, one.isLost ? { ...one, at: 0 } : one]))),
    );
    effect(() => this.isShown() && untracked(this.favorites.catchUp));
    effect(() => {
      const due = this.isShown() ? this.due() : [];
      const next = due.slice(0, Math.max(AT_ONCE - this.asking().length, 0));
      untracked(() => next.forEach((id) => void this.ask(id)));
    });
  }

  /**
   * Whether a card's departures are old and newer ones are being loaded. False after the list of favourites has failed, since
   * nothing is loaded then.
   */
  readonly isOld = (id: string): boolean => {
    this.tick();
    const isAwaited = !!this.wanted() || this.list.state() !== 'failed';
    return isAwaited && isOlderThan(this.known().get(id)?.at ?? 0, OLD_MS);
  };

  async getTabs(): Promise<TabDefinition[]> {
    return withStoredTab(await this.favorites.getFavoritesTabs(), await this.tabMemory.read(TabStorageKey.FAVORITES_HOME));
  }

  /** Loads the list of favourites again, which another device may have changed, and the departures that got lost. */
  askAgain(): void {
    if (this.list.state() === 'failed') this.list.more();
    else this.list.refresh();
    this.known.update((known) => new Map([...known].filter(([, { element }]) => element)));
  }

  private describe(id: string, coord?: Coord): { card: FavoriteCard; metres: number } {
    const { element, from } = this.known().get(id) ?? {};
    const place = this.place();
    const metresTo = (to?: Coord) => (place && to ? metresBetween(toCoord(place), readCoord(to)) : null);
    if (!element) return { card: { id }, metres: metresTo(coord) ?? Infinity };
    const distance = metresTo(isLine(element) ? element.stopArea?.coord : element.coord);
    const isNowhere = isLine(element) && !element.stopArea;
    const card = { id, from, element: isNowhere ? element : ({ ...element, distance } as FavoriteStop | FavoriteLine) };
    return { card, metres: distance ?? Number.MAX_SAFE_INTEGER };
  }

  /**
   * Loads the departures of a favourite. If the answer gets lost, the card stays and is asked for again; if the network no longer
   * has the stop or line, the card is removed until the network has it again.
   */
  private async ask(id: string): Promise<void> {
    const favorite = this.wanted()?.find((one) => keyOf(one) === id);
    if (!favorite) return;
    const [passenger, place] = [this.passenger(), this.place()];
    this.asking.update((ids) => [...ids, id]);
    const found = await this.find(favorite, place).catch((error: unknown) => void console.warn(error));
    if (passenger !== this.passenger()) return;
    this.asking.update((ids) => ids.filter((one) => one !== id));
    this.known.update((known) => {
      const former = known.get(id);
      const element = found === null ? undefined : found ? strip(found) : former?.element;
      return new Map(known).set(id, {
        element,
        from: place && toCoord(place),
        at: Date.now(),
        isLost: found === undefined && !isGone(former),
      });
    });
  }

  /**
   * Finds a stop by the coordinates stored with the favourite. Lines, and stops that aren't found there, are looked up first.
   * Null if the network no longer has the place.
   */
  private async find(favorite: SavedFavorite, position: DevicePosition | null): Promise<FavoriteCard['element'] | null> {
    const { label: name, value: id, coords: coord } = favorite.fullValue;
    if (favorite.ptObject === STOP && coord) {
      const stop = await this.getDepartures(convertStopAreaToAddressMap({ id, name, coord }), favorite, position);
      if (stop === undefined || stop?.id === id) return stop;
    }
    await this.places.find([favorite]);
    const place = this.places.get(favorite);
    return place ? this.getDepartures(place, favorite, position) : null;
  }

  private async getDepartures(place: AddressMap, favorite: SavedFavorite, position: DevicePosition | null) {
    const isQuiet = this.known().has(keyOf(favorite)); // later failures need no message
    const network = { id: this.passenger()?.networkId ?? '' };
    const found = await this.nearest.getFavorites(network, [place], position, isQuiet);
    const { [AddressMapType.StopArea]: stops, [AddressMapType.Line]: lines } = found;
    return [...stops, ...lines][0];
  }
}

function strip(element: FavoriteStop | FavoriteLine): FavoriteStop | FavoriteLine {
  const departures = withoutShapes(departuresOf(element));
  if (!isLine(element)) return { ...element, departures } as FavoriteStop;
  return element.stopArea ? { ...element, stopArea: { ...element.stopArea, departures } } : element;
}
