import { computed, inject, Service, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { AddressMapType, type AddressMap, type Trip } from '@core/foundation/addresses/address-map';
import { AddressService } from '@core/foundation/addresses/address.service';
import { GeolocationService } from '@core/foundation/position/geolocation.service';

export type TripEnd = 'departure' | 'arrival';

interface Chosen {
  departure: AddressMap | null;
  arrival: AddressMap | null;
}

const { Position } = AddressMapType;
const NOTHING: Chosen = { departure: null, arrival: null };

/** From where to where. Unless told otherwise one starts where one stands, and "my position" moves along. */
@Service({ autoProvided: false })
export class TripEndsService {
  private readonly addresses = inject(AddressService);
  private readonly position = toSignal(inject(GeolocationService).currentPosition, { requireSync: true });

  private readonly chosen = signal(NOTHING);
  readonly arrivalAddress = computed(() => this.toPresent(this.chosen().arrival));
  readonly departureAddress = computed(() => {
    const { departure, arrival } = this.chosen();
    if (departure) return this.toPresent(departure);
    return arrival?.type === Position ? null : this.here();
  });
  /** Once both ends are known. */
  readonly trip = computed<Trip | null>(() => {
    const [departure, arrival] = [this.departureAddress(), this.arrivalAddress()];
    return departure?.coord && arrival?.coord ? { departure, arrival } : null;
  });

  /** Nobody travels from where one stands to where one stands: the former "my position" gives way. */
  update(end: TripEnd, address: AddressMap): void {
    this.chosen.update((chosen) => {
      const other = end === 'departure' ? 'arrival' : 'departure';
      const isTwice = address.type === Position && chosen[other]?.type === Position;
      return { ...chosen, [end]: address, ...(isTwice && { [other]: null }) };
    });
  }

  choose({ departure, arrival }: Trip): void {
    this.chosen.set({ departure, arrival });
  }

  inversePoints(): void {
    this.chosen.set({ departure: this.arrivalAddress(), arrival: this.departureAddress() });
  }

  /** Back to where the passenger stands, without a destination. */
  reset(): void {
    this.chosen.set(NOTHING);
  }

  private here(): AddressMap | null {
    const position = this.position();
    return position && this.addresses.generateAddressPosition(position);
  }

  private toPresent(address: AddressMap | null): AddressMap | null {
    return address?.type === Position ? (this.here() ?? address) : address;
  }
}
