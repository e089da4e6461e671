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

/** The two ends of a trip. Until a start is chosen, it is "my position", which moves with the passenger. */
@Service({ autoProvided: false })
export class TripEndsService {
  private readonly addresses = inject(AddressService);
  private readonly geolocation = inject(GeolocationService);
  private readonly position = toSignal(this.geolocation.currentPosition, { requireSync: true });

  private readonly chosen = signal(NOTHING);
  /**
   * The latest position at the time when the phone could no longer find the passenger. Until there is a newer one, "my position"
   * doesn't count as an end.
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
  /** The start, as it is shown. "My position" only shows once the phone has found the passenger, which may never happen. */
  readonly departureAddress = computed(() => (this.chosen().departure || this.position() ? this.start() : null));
  /** Both ends, once there are two. "My position" may still be without coordinates. */
  readonly trip = computed<Trip | null>(() => {
    const [departure, arrival] = [this.start(), this.arrivalAddress()];
    return isPlace(departure) && isPlace(arrival) ? { departure, arrival } : null;
  });

  /** Replaces one end. If both would then be "my position", the other one is emptied. */
  update(end: TripEnd, address: AddressMap): void {
    const other = end === 'departure' ? 'arrival' : 'departure';
    const isTwice = address.type === Position && this.chosen()[other]?.type === Position;
    this.choose({ ...this.chosen(), [end]: address, ...(isTwice && { [other]: null }) });
  }

  /**
   * Replaces both ends. If one is "my position", the phone looks for the passenger again, even if it couldn't find them before.
   */
  choose({ departure, arrival }: Chosen): void {
    this.lost.set(undefined);
    this.chosen.set({ departure, arrival });
  }

  inversePoints(): void {
    this.chosen.set({ departure: this.arrivalAddress(), arrival: this.departureAddress() });
  }

  /** Makes "my position" the start, and removes the destination. */
  reset(): void {
    this.choose(NOTHING);
  }

  /** Returns the trip with the present coordinates of "my position". Null if the phone can't find the passenger. */
  async locate({ departure, arrival }: Trip): Promise<Trip | null> {
    if (departure.type !== Position && arrival.type !== Position) return { departure, arrival };
    const position = await this.geolocation.getPresentPosition();
    if (!position) return null;
    const here = this.addresses.generateAddressPosition(position);
    return { departure: departure.type === Position ? here : departure, arrival: arrival.type === Position ? here : arrival };
  }

  /** Removes "my position" from the ends until the phone has found the passenger again. */
  losePosition(): void {
    this.lost.set(this.position());
  }

  /** Replaces "my position" by the present one: the chosen address has the coordinates of an earlier moment. */
  private toPresent(address: AddressMap | null): AddressMap | null {
    return address?.type === Position ? this.here() : address;
  }
}
