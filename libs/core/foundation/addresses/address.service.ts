import { inject, Service } from '@angular/core';
import type { CreateFavoriteMutation } from '@core/api/favorites/favorites.generated';
import { FavoritesFetchService } from '@core/api/favorites/favorites-fetch.service';
import { AddressType, FavoritePtObject } from '@core/api/schema.generated';
import { AuthService } from '@core/identity/token/auth.service';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { FavoritesService } from '@core/schedules/favorites/favorites.service';
import type { GeocoderResult } from '@core/foundation/geocoding/geocoder-result';
import { I18nService } from '@core/foundation/language/i18n.service';
import { formatDistanceUnit } from '@core/foundation/lists/format-distance';
import { NetworkService } from '@core/foundation/network/network.service';
import { PoisStateService } from '@core/foundation/points-of-interest/pois-state.service';
import type { DevicePosition } from '@core/foundation/position/device-position';
import { GeoUtilsService } from '@core/foundation/position/geo-utils.service';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import { AddressMapSource, AddressMapType, type AddressMap, type FavoriteFullValue, type Trip } from './address-map';
import {
  convertHit,
  convertLine,
  convertPoi,
  convertStop,
  convertUserAddress,
  type Places,
  type PointOfInterest,
  type UserAddress,
} from './convert-place';
import { describeFavorite, type FavoritePlace } from './describe-favorite';
import { UserAddressesService } from './user-addresses.service';

/** Brings every kind of place into one form, and keeps the passenger's favourites and addresses. */
@Service()
export class AddressService {
  private readonly fetch = inject(FavoritesFetchService);
  private readonly favorites = inject(FavoritesService);
  private readonly userAddresses = inject(UserAddressesService);
  private readonly owner = inject(TokenStoreService).owner;
  private readonly auth = inject(AuthService);
  private readonly networks = inject(NetworkService);
  private readonly pois = inject(PoisStateService);
  private readonly i18n = inject(I18nService);
  private readonly geolocation = inject(GeolocationService);
  private readonly geoUtils = inject(GeoUtilsService);

  private readonly conversions: { [T in keyof Places]: (place: Places[T]) => Partial<AddressMap> } = {
    [AddressMapType.StopArea]: convertStop,
    [AddressMapType.Line]: convertLine,
    [AddressMapType.UserAddress]: convertUserAddress,
    [AddressMapType.Geocoder]: convertHit,
    [AddressMapType.POI]: (poi) => convertPoi(poi, this.pois.getValue()),
  };
  /** The last tap on each place's star. */
  private readonly toggles = new Map<string | undefined, Promise<void>>();

  /** Without a place, a record that only tells what is missing; nothing for a type that no place is made into. */
  async convertAddressForMap<T extends keyof Places>(
    place: Places[T] | null | undefined,
    type: T,
    source: AddressMapSource,
    defaultIti?: boolean,
  ): Promise<AddressMap>;
  async convertAddressForMap(
    place: unknown,
    type: AddressMapType,
    source: AddressMapSource,
    defaultIti?: boolean,
  ): Promise<AddressMap | undefined>;
  async convertAddressForMap(
    place: unknown,
    type: AddressMapType,
    source: AddressMapSource,
    defaultIti = false,
  ): Promise<AddressMap | undefined> {
    const record = { defaultIti, source, type, isFavorite: false };
    if (!place) return record;
    const convert = (this.conversions as Partial<Record<AddressMapType, (place: unknown) => Partial<AddressMap>>>)[type];
    const own = convert?.(place);
    if (!own) return undefined;
    // Without an answer about the favourites, the place is there all the same.
    const isFavorite = await this.getFavoriteAddress({ id: own.line?.id ?? own.id }, type).catch(() => false);
    return { ...record, ...own, isFavorite };
  }

  convertPOIAddressForMap(poi: PointOfInterest, source: AddressMapSource, defaultIti = false): Promise<AddressMap> {
    return this.convertAddressForMap(poi, AddressMapType.POI, source, defaultIti);
  }

  generateAddressPosition({ coords: { longitude, latitude } }: DevicePosition): AddressMap {
    const name = this.i18n.instant('itinerary.myPosition');
    return { type: AddressMapType.Position, source: AddressMapSource.Map, coord: [longitude, latitude], name };
  }

  /** A place without an id, such as an address, is never a favourite. */
  async getFavoriteAddress({ id }: { id?: string }, type: AddressMapType): Promise<boolean> {
    if (!id) return false;
    return (await this.favorites.getFavorites()).some((favorite) => favorite.id === id && favorite.type === type);
  }

  getFavoritesByType(force = false, type?: AddressMapType): Promise<AddressMap[]> {
    return this.favorites.getFavorites(type, force);
  }

  /**
   * A second tap waits for the answer to the first, and takes it back. `isWanted` is what the star shows from this tap on:
   * drawn before the favourites were known, it may ask for what is already so.
   */
  setFavoriteAddress(place: FavoritePlace, type: AddressMapType, isWanted?: boolean): Promise<void> {
    const isHere = this.followWhereabouts();
    const toggle = () => this.toggleFavorite(place, type, isHere, isWanted);
    const last = (this.toggles.get(place.id) ?? Promise.resolve()).then(toggle, toggle);
    this.toggles.set(place.id, last);
    return last;
  }

  async createFavorite(place: FavoritePlace | Trip, kind: FavoritePtObject): Promise<CreateFavoriteMutation['createFavorite']> {
    const fullValue = describeFavorite(place, kind);
    const network = this.networks.current()?.id ?? '';
    const userId = this.owner() ?? '';
    const answer = await this.fetch.create({ input: { network, ptObject: kind, userId, value: fullValue.value, fullValue } });
    if (!answer.data) throw new Error('The favourite was not created');
    return answer.data.createFavorite;
  }

  async deleteFavorite(favoriteId: string): Promise<void> {
    await this.fetch.delete({ deleteBookmarkId: favoriteId });
  }

  readonly getAllAddress = this.userAddresses.getAll;
  readonly createUserAddress: UserAddressesService['create'] = (...address) => this.userAddresses.create(...address);
  readonly setDefault = (address: UserAddress, type: AddressType) => this.userAddresses.setDefault(address, type);
  readonly deleteAddress = (id: string) => this.userAddresses.delete(id);
  readonly setAddressToAccountFromString = (hit: GeocoderResult, type = AddressType.HOME) =>
    this.userAddresses.createFromHit(hit, type);

  async getAddressUser(type: AddressType): Promise<UserAddress | null> {
    return this.userAddresses.getDefault(type);
  }

  getAddressForMap(type: AddressType): Promise<AddressMap> {
    const address = this.userAddresses.getDefault(type);
    return this.convertAddressForMap(address, AddressMapType.UserAddress, AddressMapSource.Map);
  }

  static formatDistance({ distance }: { distance?: number | null }): string | null {
    if (!distance) return null;
    return distance > 1000 ? `${(distance / 1000).toFixed(1)} km` : `${Math.round(distance)} m`;
  }

  distanceByAddress({ coord }: AddressMap): string {
    const position = this.geolocation.currentPosition.value?.coords;
    if (!position || !coord) return '';
    return formatDistanceUnit(this.geoUtils.getDistanceBetweenTwoPointNew(coord, [position.longitude, position.latitude]));
  }

  /** Tells, later on, whether the same passenger still travels on the same network: favourites belong to both. */
  private followWhereabouts(): () => boolean {
    const isSameUser = this.auth.followSession();
    const networkId = this.networks.current()?.id;
    return () => isSameUser() && networkId === this.networks.current()?.id;
  }

  private async toggleFavorite(
    place: FavoritePlace,
    type: AddressMapType,
    isHere: () => boolean,
    isWanted?: boolean,
  ): Promise<void> {
    if (!place.id) throw new Error('Only a place with an id can be a favourite');
    const isFavorite = (await this.favorites.getFavorites()).some(({ id }) => id === place.id);
    if (!isHere() || isFavorite === isWanted) return;
    if (isFavorite) return this.removeFavorite(this.favorites.getFavoriteId(place));
    const kind = place.poiCategory ? AddressMapType.POI : type;
    const serverKind = SERVER_KINDS[kind] ?? FavoritePtObject.STOP;
    const saved = await this.findSaved(place, serverKind);
    if (!isHere()) return;
    const { id: favoriteId } = saved ?? (await this.createFavorite(place, serverKind));
    const favorite = this.convertFavorite(place, kind);
    if (favorite && isHere()) this.favorites.addFavorite({ ...favorite, favoriteId });
  }

  /** Another device may have saved it, or its place could not be looked up for the list: a second one would outlive the first. */
  private async findSaved(place: FavoritePlace, kind: FavoritePtObject): Promise<{ id: string } | undefined> {
    const { value } = describeFavorite(place, kind);
    const saved = await this.favorites.getUserFavorites();
    return saved.find(({ ptObject, fullValue }) => ptObject === kind && (fullValue as FavoriteFullValue | null)?.value === value);
  }

  /** Another device may have removed it before, which the server takes for a mistake. */
  private async removeFavorite(favoriteId: string): Promise<void> {
    await this.deleteFavorite(favoriteId).catch(async (error: unknown) => {
      const left = await this.favorites.getUserFavorites();
      if (left.some(({ id }) => id === favoriteId)) throw error;
    });
    this.favorites.removeFavorite(favoriteId);
  }

  /** As the favourite will come back from the server. */
  private convertFavorite(place: FavoritePlace, type: AddressMapType): AddressMap | undefined {
    if (type === AddressMapType.StopArea) return this.favorites.convertStopAreaToAddressMap(place);
    if (type === AddressMapType.POI) return this.favorites.convertPoiToAddressMap(describeFavorite(place, FavoritePtObject.POI));
    if (type !== AddressMapType.Line) return undefined;
    const { id, name, line } = place;
    return this.favorites.convertLineToAddressMap(line ? { ...line, id, name } : place);
  }
}

const SERVER_KINDS: Partial<Record<AddressMapType, FavoritePtObject>> = {
  [AddressMapType.Line]: FavoritePtObject.LINE,
  [AddressMapType.POI]: FavoritePtObject.POI,
};
