/*
 * Brings stops, lines, account addresses, search hits and points of interest into one form, and
 * passes work on the passenger's addresses to UserAddressesService. A conversion picks a function
 * from a table by type and lays its result over the common fields. getAddressForMap joins both
 * halves, as it converts the default address of a type. The service holds no place or address
 * itself.
 */
import { inject, Service } from '@angular/core';
import { AddressType, type UserAdressInput } from '@core/api/schema.generated';
import type { GeocoderResult } from '@core/foundation/geocoding/geocoder-result';
import { I18nService } from '@core/foundation/language/i18n.service';
import { formatDistanceUnit } from '@core/foundation/lists/format-distance';
import { PoisStateService } from '@core/foundation/points-of-interest/pois-state.service';
import { toCoord, type DevicePosition } from '@core/foundation/position/device-position';
import { GeoUtilsService } from '@core/foundation/position/geo-utils.service';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import { AddressMapSource, AddressMapType, type AddressMap } from './address-map';
import {
  convertHit,
  convertLine,
  convertPoi,
  convertStop,
  convertUserAddress,
  readHit,
  type Places,
  type PointOfInterest,
  type UserAddress,
} from './convert-place';
import { UserAddressesService } from './user-addresses.service';

/** Converts every kind of place to an `AddressMap`, and stores the passenger's addresses. */
@Service()
export class AddressService {
  private readonly userAddresses = inject(UserAddressesService);
  private readonly pois = inject(PoisStateService);
  private readonly i18n = inject(I18nService);
  private readonly geolocation = inject(GeolocationService);
  private readonly geoUtils = inject(GeoUtilsService);

  /**
   * The mapped type demands a function for each key of Places, so a kind added there doesn't
   * compile until it is converted here.
   */
  private readonly conversions: { [T in keyof Places]: (place: Places[T]) => Partial<AddressMap> } = {
    [AddressMapType.StopArea]: convertStop,
    [AddressMapType.Line]: convertLine,
    [AddressMapType.UserAddress]: convertUserAddress,
    [AddressMapType.Geocoder]: convertHit,
    // Reads the categories at each call, so a conversion uses the list as it is then.
    [AddressMapType.POI]: (poi) => convertPoi(poi, this.pois.getValue()),
  };

  /**
   * Converts a place. Without one, the result has only type, source and `defaultIti`. Undefined for a type that has no
   * conversion.
   */
  convertAddressForMap<T extends keyof Places>(
    place: Places[T] | null | undefined,
    type: T,
    source: AddressMapSource,
    defaultIti?: boolean,
  ): AddressMap;
  /**
   * For callers that know the type only at run time, and so must handle undefined.
   */
  convertAddressForMap(
    place: unknown,
    type: AddressMapType,
    source: AddressMapSource,
    defaultIti?: boolean,
  ): AddressMap | undefined;
  convertAddressForMap(
    place: unknown,
    type: AddressMapType,
    source: AddressMapSource,
    defaultIti = false,
  ): AddressMap | undefined {
    const record = { defaultIti, source, type };
    // Comes before the lookup, so a missing place gives the common fields even for a type without
    // a conversion.
    if (!place) return record;
    // The cast admits types that the table lacks. For Itinerary the lookup finds nothing, own
    // stays undefined, and so does the result.
    const convert = (this.conversions as Partial<Record<AddressMapType, (place: unknown) => Partial<AddressMap>>>)[type];
    const own = convert?.(place);
    // The converted fields are spread last and win over the common ones.
    return own && { ...record, ...own };
  }

  convertPOIAddressForMap(poi: PointOfInterest, source: AddressMapSource, defaultIti = false): AddressMap {
    return this.convertAddressForMap(poi, AddressMapType.POI, source, defaultIti);
  }

  /** The passenger's own position as a place. It has no coordinates until the phone knows the position. */
  generateAddressPosition(position: DevicePosition | null): AddressMap {
    const name = this.i18n.instant('itinerary.myPosition');
    const coord = position ? toCoord(position) : undefined;
    return { type: AddressMapType.Position, source: AddressMapSource.Map, coord, name };
  }

  /**
   * Read while the service is constructed, so userAddresses must be initialised above. The
   * function is passed on unbound, so it must not rely on being called on UserAddressesService.
   */
  readonly getAllAddress = this.userAddresses.getAll;
  readonly createUserAddress: UserAddressesService['create'] = (...address) => this.userAddresses.create(...address);
  readonly setDefault: UserAddressesService['setDefault'] = (...change) => this.userAddresses.setDefault(...change);
  readonly deleteAddress = (id: string) => this.userAddresses.delete(id);
  readonly saveAddress = (address: UserAdressInput, type = AddressType.HOME, mustBeDefault = false) =>
    this.userAddresses.save(address, type, mustBeDefault);
  /** Kept for future editions; none uses it. */
  readonly setAddressToAccountFromString = (hit: GeocoderResult, type = AddressType.HOME) => this.saveAddress(readHit(hit), type);

  /**
   * The address is found synchronously; the promise only wraps it. Null means that there is none
   * of this type.
   */
  async getAddressUser(type: AddressType): Promise<UserAddress | null> {
    return this.userAddresses.getDefault(type);
  }

  /**
   * Without such an address the place has no coordinates, so callers must check coord before they
   * use it.
   */
  getAddressForMap(type: AddressType): AddressMap {
    const address = this.userAddresses.getDefault(type);
    return this.convertAddressForMap(address, AddressMapType.UserAddress, AddressMapSource.Map);
  }

  /** Kept for future editions; none uses it. The app writes its distances with `formatDistanceUnit`. */
  static formatDistance({ distance }: { distance?: number | null }): string | null {
    if (!distance) return null;
    // Only distances above 1000 are written in kilometres: 2340 gives '2.3 km', while 640.7 gives
    // '641 m'.
    return distance > 1000 ? `${(distance / 1000).toFixed(1)} km` : `${Math.round(distance)} m`;
  }

  /** Kept for future editions; none uses it. */
  distanceByAddress({ coord }: AddressMap): string {
    const position = this.geolocation.currentPosition.value;
    // The text is empty while the phone's position is unknown, and for places without coordinates,
    // such as lines.
    if (!position || !coord) return '';
    return formatDistanceUnit(this.geoUtils.getDistanceBetweenTwoPointNew(coord, toCoord(position)));
  }
}
