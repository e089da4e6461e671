import { computed, inject, Service, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { AddressMapType, type AddressMap, type Trip } from '@core/foundation/addresses/address-map';
import { AddressService } from '@core/foundation/addresses/address.service';
import type { DevicePosition } from '@core/foundation/position/device-position';
import { GeolocationService } from '@core/foundation/position/geolocation.service';

export type TripEnd = 'departure' | 'arrival';

interface Chosen {
  departure: AddressMap | null;
  arrival: AddressMap | null;
}

const { Position } = AddressMapType;
const NOTHING: Chosen = { departure: null, arrival: null };

const isPlace = (end: AddressMap | null): end is AddressMap => end?.type === Position || !!end?.coord;

/** From where to where. As long as no start is chosen it is "my position", which moves along with the passenger. */
@Service({ autoProvided: false })
export class TripEndsService {
  private readonly addresses = inject(AddressService);
  private readonly geolocation = inject(GeolocationService);
  private readonly position = toSignal(this.geolocation.currentPosition, { requireSync: true });

  private readonly chosen = signal(NOTHING);
  /**
   * The position that was known when the phone could no longer find the passenger: until another one comes, "my position" is no
   * end.
   */
  private readonly lost = signal<DevicePosition | null | undefined>(undefined);
  private readonly here = computed(() =>
    this.lost() === this.position() ? null : this.addresses.generateAddressPosition(this.position()),
  );
  readonly arrivalAddress = computed(() => this.toPresent(this.chosen().arrival));
  private readonly start = computed(() => {
    const { departure, arrival } = this.chosen();
    if (departure) return this.toPresent(departure);
    return arrival?.type === Position ? null : this.here();
  });
  /** The start as it is shown. "My position" stands there only once the phone has told one: it may never do so. */
  readonly departureAddress = computed(() => (this.chosen().departure || this.position() ? this.start() : null));
  /** Both ends, once there are two; the coordinates of "my position" may still have to be looked for. */
  readonly trip = computed<Trip | null>(() => {
    const [departure, arrival] = [this.start(), this.arrivalAddress()];
    return isPlace(departure) && isPlace(arrival) ? { departure, arrival } : null;
  });

  /** Both ends can't be "my position": when one becomes it, the other one is emptied. */
  update(end: TripEnd, address: AddressMap): void {
    const other = end === 'departure' ? 'arrival' : 'departure';
    const isTwice = address.type === Position && this.chosen()[other]?.type === Position;
    this.choose({ ...this.chosen(), [end]: address, ...(isTwice && { [other]: null }) });
  }

  /** Forgets that the passenger couldn't be found: who chooses "my position" again wants it looked for again. */
  choose({ departure, arrival }: Chosen): void {
    this.lost.set(undefined);
    this.chosen.set({ departure, arrival });
  }

  inversePoints(): void {
    this.chosen.set({ departure: this.arrivalAddress(), arrival: this.departureAddress() });
  }

  /** Back to where the passenger stands, without a destination. */
  reset(): void {
    this.choose(NOTHING);
  }

  /** The trip with the coordinates of now. Null when the phone can't tell where the passenger is. */
  async locate({ departure, arrival }: Trip): Promise<Trip | null> {
    if (departure.type !== Position && arrival.type !== Position) return { departure, arrival };
    const position = await this.geolocation.getPresentPosition();
    if (!position) return null;
    const here = this.addresses.generateAddressPosition(position);
    return { departure: departure.type === Position ? here : departure, arrival: arrival.type === Position ? here : arrival };
  }

  /** "My position" is no end any more, until the phone knows it again. */
  losePosition(): void {
    this.lost.set(this.position());
  }

  /** A kept "my position" has the coordinates of then: it is replaced by that of now. */
  private toPresent(address: AddressMap | null): AddressMap | null {
    return address?.type === Position ? this.here() : address;
  }
}
