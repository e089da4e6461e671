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

/** From where to where. Unless told otherwise one starts where one stands, and "my position" moves along. */
@Service({ autoProvided: false })
export class TripEndsService {
  private readonly addresses = inject(AddressService);
  private readonly geolocation = inject(GeolocationService);
  private readonly position = toSignal(this.geolocation.currentPosition, { requireSync: true });

  private readonly chosen = signal(NOTHING);
  /** The last fix when the phone couldn't tell anew: until the next one nobody knows where the passenger is. */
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
  /** Nobody is promised a position that this phone may never tell. */
  readonly departureAddress = computed(() => (this.chosen().departure || this.position() ? this.start() : null));
  /** Once both ends are told; "my position" may still have to be looked for. */
  readonly trip = computed<Trip | null>(() => {
    const [departure, arrival] = [this.start(), this.arrivalAddress()];
    return isPlace(departure) && isPlace(arrival) ? { departure, arrival } : null;
  });

  /** Nobody travels from where one stands to where one stands: the former "my position" gives way. */
  update(end: TripEnd, address: AddressMap): void {
    const other = end === 'departure' ? 'arrival' : 'departure';
    const isTwice = address.type === Position && this.chosen()[other]?.type === Position;
    this.choose({ ...this.chosen(), [end]: address, ...(isTwice && { [other]: null }) });
  }

  /** Whoever chooses "my position" once more has it looked for once more. */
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

  /** What was kept of "my position" is where the passenger stood then. */
  private toPresent(address: AddressMap | null): AddressMap | null {
    return address?.type === Position ? this.here() : address;
  }
}
