import { computed, inject, Service, signal, type Signal } from '@angular/core';
import { TabStorageKey, withStoredTab } from '@core/design/tabs/stored-tab';
import type { TabDefinition } from '@core/design/tabs/tab-definition';
import { TabMemoryService } from '@core/design/tabs/tab-memory.service';
import { AddressMapType, type AddressMap } from '@core/foundation/addresses/address-map';
import { loaded, type Loaded } from '@core/foundation/loading/loaded.base';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import type { DevicePosition } from '@core/foundation/position/device-position';
import { departuresOf, distanceOf, isLine, withoutShapes } from '@core/home/cards/home-element';
import { keepFresh } from '@core/home/cards/keep-fresh.base';
import { lastStanding } from '@core/home/cards/last-standing.base';
import { placeOfPassenger } from '@core/home/cards/place-of-passenger.base';
import type { FavoriteLine, FavoriteStop } from '@core/map/nearby/nearest-element';
import { NearestService } from '@core/map/nearby/nearest.service';
import { FavoritesService } from '@core/schedules/favorites/favorites.service';

/** A favourite stop or line, with its departures. */
export interface FavoriteCard {
  /** Of the favourite: a line's card changes its stop as the passenger walks. */
  id: string;
  element: FavoriteStop | FavoriteLine;
}

const SHOWN = [AddressMapType.StopArea, AddressMapType.Line] as const;
const idOf = ({ type, id }: AddressMap) => `${type} ${id}`;
const byDistance = (a: FavoriteCard, b: FavoriteCard) => metresTo(a) - metresTo(b);
/** What is nowhere near comes last; without a position, the favourites keep their order. */
const metresTo = ({ element }: FavoriteCard) => distanceOf(element) ?? Number.MAX_SAFE_INTEGER;

/** What leaves next from the passenger's favourites. */
@Service()
export class FavoriteDeparturesService {
  private readonly favorites = inject(FavoritesService);
  private readonly nearest = inject(NearestService);
  private readonly tabMemory = inject(TabMemoryService);
  private readonly passenger = thisPassenger();

  /** The home page is in view: only then is anything asked for. */
  readonly isShown = signal(true);
  /** Cards on the screen: only these are brought up to date. */
  readonly idsInView = signal<readonly string[]>([]);

  private readonly place = placeOfPassenger(this.isShown);
  private readonly list = this.favorites.getFavorites();
  private readonly wanted = computed(() =>
    this.list.value()?.filter(({ type }) => (SHOWN as readonly AddressMapType[]).includes(type)),
  );

  private readonly departures: Loaded<FavoriteCard[]> = loaded(
    () => {
      const [passenger, favorites] = [this.passenger(), this.wanted()];
      return passenger && favorites ? { passenger, place: this.place(), favorites } : undefined;
    },
    ({ passenger, place, favorites }) => this.ask(passenger.networkId ?? '', favorites, place),
    { keepsOld: (former, current) => former.passenger.id === current.passenger.id },
  );
  private readonly latest: Signal<FavoriteCard[] | undefined> = lastStanding(
    () => JSON.stringify(this.passenger()),
    () => this.departures.value(),
    () => undefined,
  );
  /** Undefined until the first answer. */
  readonly cards = this.latest;
  readonly hasFailed = computed(() => this.list.state() === 'failed' || this.departures.state() === 'failed');

  private askedFrom?: DevicePosition | null;
  private readonly markAsked = keepFresh(
    () => this.isShown() && this.idsInView().length > 0,
    () => this.departures.refresh(),
  );

  async getTabs(): Promise<TabDefinition[]> {
    return withStoredTab(await this.favorites.getFavoritesTabs(), await this.tabMemory.read(TabStorageKey.FAVORITES_HOME));
  }

  /** Of what got lost, or after another device may have changed the list. */
  askAgain(): void {
    if (this.list.state() === 'failed') this.list.more();
    else this.favorites.refreshFavorites();
    this.departures.more();
  }

  /** From the same place, only what is new or in view is asked for; what gets lost stays as it was. */
  private async ask(networkId: string, favorites: AddressMap[], place: DevicePosition | null): Promise<FavoriteCard[] | null> {
    this.markAsked();
    const cards = new Map(this.latest()?.map((card) => [card.id, card]));
    const hasMoved = place !== this.askedFrom;
    this.askedFrom = place;
    const inView = this.idsInView();
    const due = favorites.map(idOf).filter((id) => hasMoved || !cards.has(id) || inView.includes(id));
    const all = SHOWN.flatMap((type) => favorites.filter((favorite) => favorite.type === type));
    const asked = all.filter((favorite) => due.includes(idOf(favorite)));
    const found = await this.nearest.getFavorites({ id: networkId }, asked, place, cards.size > 0);
    const elements = [...found[AddressMapType.StopArea], ...found[AddressMapType.Line]];
    for (const [index, favorite] of asked.entries()) {
      const [id, element] = [idOf(favorite), elements[index]];
      if (element) cards.set(id, { id, element: strip(element) });
    }
    const shown = all.map((favorite) => cards.get(idOf(favorite))).filter((card) => !!card);
    return shown.length || !all.length ? shown.sort(byDistance) : null;
  }
}

function strip(element: FavoriteCard['element']): FavoriteCard['element'] {
  const departures = withoutShapes(departuresOf(element));
  if (!isLine(element)) return { ...element, departures } as FavoriteStop;
  return element.stopArea ? ({ ...element, stopArea: { ...element.stopArea, departures } } as FavoriteLine) : element;
}
