import { inject, Service, signal } from '@angular/core';
import { DeparturesFetchService } from '@core/api/departures/departures-fetch.service';
import { isAnswer } from '@core/api/is-answer';
import { FavoritePtObject } from '@core/api/schema.generated';
import type { AddressMap, Coord } from '@core/foundation/addresses/address-map';
import { readCoord, type StopPlace } from '@core/foundation/addresses/convert-place';
import { inTime } from '@core/foundation/connectivity/in-time';
import { localNow } from '@core/foundation/language/local-time';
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
/**
 * Limit for each look-up, so that a slow answer doesn't hold up the whole list. An answer that comes later goes into the gateway
 * client's cache, where the next look-up finds it.
 */
const PATIENCE_MS = 5000;

/** Finds the stop, line, place or trip that a favourite stands for, with the network's current data. */
@Service()
export class FavoritePlacesService {
  private readonly finder = inject(LookUpService);
  private readonly departures = inject(DeparturesFetchService);
  private readonly networks = inject(NetworkService);
  private readonly categories = inject(PoisStateService).current;
  private readonly known = signal<ReadonlyMap<string, AddressMap | null>>(new Map());

  /** Undefined before the first look-up. Null when that failed, or when the network no longer has the place. */
  get(favorite: SavedFavorite): AddressMap | null | undefined {
    if (favorite.ptObject === POI) return convertPoiToAddressMap(favorite, this.categories());
    if (favorite.ptObject === ITINERARY) return convertItineraryToAddressMap(favorite);
    return this.known().get(this.keyHere(favorite));
  }

  /**
   * Looks up all favourites without a known place at the same time. Rejects if one look-up fails; the places that the others
   * found are kept.
   */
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

  /** Keeps a place that is already known, for example from the list in which its star was tapped. It then needs no look-up. */
  remember(favorite: SavedFavorite, place: AddressMap): void {
    this.known.update((known) => new Map(known).set(this.keyHere(favorite), place));
  }

  private async lookUp({ ptObject, fullValue }: SavedFavorite): Promise<AddressMap | undefined> {
    if (ptObject === LINE) {
      const line = await this.finder.getLineByName(fullValue.value);
      return line && { ...convertLineToAddressMap(line), fullValue }; // the line may have another name by now
    }
    const { value: id, coords } = fullValue;
    // Some gateways answer with an error for a stop that they don't know, but also when their look-up by id fails.
    const known = await this.finder.getStopAreaById(id).catch((error: unknown) => {
      if (!coords || !isAnswer(error)) throw error;
      return undefined;
    });
    const stop = known ?? (coords && (await this.findAt(coords, id)));
    return stop && convertStopAreaToAddressMap(stop);
  }

  /** Finds a stop by its coordinates. Undefined if it isn't there any more. */
  private async findAt(coords: Coord, id: string): Promise<StopPlace | undefined> {
    const coord = readCoord(coords) as [number, number];
    const asked = { networkId: this.networks.getId(), coord, limit: 1, fromDatetime: localNow().toISO() };
    const { data } = await this.departures.getStopAreas(asked);
    return data?.network?.navitia?.stopAreas.stopAreas.find((stop) => stop.id === id);
  }

  private keyHere(favorite: SavedFavorite): string {
    return `${this.networks.getId()} ${keyOf(favorite)}`;
  }
}
