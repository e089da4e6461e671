import { inject, Service, signal } from '@angular/core';
import { FavoritePtObject } from '@core/api/schema.generated';
import type { AddressMap } from '@core/foundation/addresses/address-map';
import { inTime } from '@core/foundation/connectivity/in-time';
import { NetworkService } from '@core/foundation/network/network.service';
import { PoisStateService } from '@core/foundation/points-of-interest/pois-state.service';
import { LookUpService } from '@core/schedules/timetable/look-up.service';
import {
  convertItineraryToAddressMap,
  convertLineToAddressMap,
  convertPoiToAddressMap,
  convertStopAreaToAddressMap,
  keyOf,
  type SavedFavorite,
} from './saved-favorite';

const { LINE, POI, ITINERARY } = FavoritePtObject;
/** One slow answer doesn't hold up the others: it is kept for the next time. */
const PATIENCE_MS = 5000;

/** Finds the places that favourites stand for, as the network has them by now. */
@Service()
export class FavoritePlacesService {
  private readonly finder = inject(LookUpService);
  private readonly networks = inject(NetworkService);
  private readonly categories = inject(PoisStateService).current;
  private readonly known = signal<ReadonlyMap<string, AddressMap | null>>(new Map());

  /** Undefined until it was looked up; null when the network no longer has it, or it can't be had now. */
  get(favorite: SavedFavorite): AddressMap | null | undefined {
    if (favorite.ptObject === POI) return convertPoiToAddressMap(favorite, this.categories());
    if (favorite.ptObject === ITINERARY) return convertItineraryToAddressMap(favorite);
    return this.known().get(this.keyHere(favorite));
  }

  /** Looks up, side by side, those that are missing. Rejects when an answer got lost; what came is there all the same. */
  async find(favorites: SavedFavorite[]): Promise<true> {
    const missing = favorites.filter((favorite) => !this.get(favorite));
    const keys = missing.map((favorite) => this.keyHere(favorite));
    const answers = await Promise.allSettled(missing.map((favorite) => inTime(this.lookUp(favorite), PATIENCE_MS)));
    const places = answers.map((answer) => (answer.status === 'fulfilled' && answer.value) || null);
    this.known.update((known) => new Map([...known, ...keys.map((key, index) => [key, places[index]] as const)]));
    const lost = answers.find((answer) => answer.status === 'rejected');
    if (lost) throw lost.reason;
    return true;
  }

  /** One that is known already, as from the list in which it was tapped. */
  remember(favorite: SavedFavorite, place: AddressMap): void {
    this.known.update((known) => new Map(known).set(this.keyHere(favorite), place));
  }

  private async lookUp({ ptObject, fullValue }: SavedFavorite): Promise<AddressMap | undefined> {
    if (ptObject === LINE) {
      const line = await this.finder.getLineByName(fullValue.value);
      return line && convertLineToAddressMap(line);
    }
    const stop = await this.finder.getStopAreaById(fullValue.value);
    return stop && convertStopAreaToAddressMap(stop);
  }

  private keyHere(favorite: SavedFavorite): string {
    return `${this.networks.getId()} ${keyOf(favorite)}`;
  }
}
