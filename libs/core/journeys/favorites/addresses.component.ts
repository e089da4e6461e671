/*
 * Draws tiles for home and work, and reports a chosen address to the parent. Both tiles are built
 * by createTile: the stored address leads to a time of arrival, which is loaded again once the way
 * there is missed, and a tap emits the address, asks for one or opens the sign-in. The phone's
 * position goes out through the same output.
 */
import { Component, computed, effect, inject, input, output, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { PlaceAddressService } from '@core/account/addresses/place-address.service';
import { AddressType } from '@core/api/schema.generated';
import { DsButtonLightComponent } from '@core/design/buttons/button-light.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import type { AddressMap } from '@core/foundation/addresses/address-map';
import { AddressService } from '@core/foundation/addresses/address.service';
import { ClockService } from '@core/foundation/language/clock.service';
import { toLocalTime } from '@core/foundation/language/local-time';
import { busy } from '@core/foundation/loading/busy.base';
import { loaded } from '@core/foundation/loading/loaded.base';
import { ModalService } from '@core/foundation/modals/modal.service';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import type { DevicePosition } from '@core/foundation/position/device-position';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { placeOfPassenger } from '@core/home/cards/place-of-passenger.base';
import { AuthService } from '@core/identity/token/auth.service';
import { JourneyService } from '@core/journeys/planners/journey.service';
import { ANOTHER_WAY_METRES, hasLeft, isAway } from '@core/journeys/planners/way-to-address';
import { TranslatePipe } from '@ngx-translate/core';
import { TRIPS_FAVORIS } from './trips-favoris.sheet';

/** Buttons for home, work and the phone's position. Those for home and work can show when the passenger would arrive there. */
@Component({
  selector: 'app-addresses',
  imports: [DsButtonLightComponent, IconComponent, TranslatePipe],
  templateUrl: './addresses.component.html',
  styleUrl: './addresses.component.scss',
})
export class AddressesComponent {
  private readonly addresses = inject(AddressService);
  private readonly journeys = inject(JourneyService);
  private readonly modals = inject(ModalService);
  private readonly toaster = inject(ToasterService);
  private readonly auth = inject(AuthService);
  private readonly placing = inject(PlaceAddressService);
  private readonly passenger = thisPassenger();
  /**
   * With requireSync this throws unless the source emits at once on subscription, so the service
   * has to hold a value from the start, even an empty one.
   */
  private readonly currentPosition = toSignal(inject(GeolocationService).currentPosition, { requireSync: true });
  private readonly start = placeOfPassenger(() => true, ANOTHER_WAY_METRES);
  private readonly tick = toSignal(inject(ClockService).tick);

  /** Place of the passenger, if it isn't the phone's position. Kept for future editions; none uses it. */
  readonly position = input<DevicePosition | null>();
  /** Whether the times of arrival show. */
  readonly withItinerary = input(false);
  readonly withPosition = input(false);

  readonly callbackClickAddress = output<AddressMap>();

  protected readonly iconEnum = IconEnum;
  /**
   * Built in a field initializer, because the effect in createTile needs an injection context.
   */
  protected readonly tiles = [
    this.createTile(AddressType.HOME, {
      icon: IconEnum.FAR.faHome,
      define: 'itinerary.defineAddrDomicile',
      arrival: 'itinerary.addrDomicile',
      name: 'itinerary.atHome',
      planned: 'itinerary.atHome',
      spoken: 'aria.itinerary.goToHouse',
    }),
    this.createTile(AddressType.WORK, {
      icon: IconEnum.FAR.faBriefcase,
      define: 'itinerary.defineAddrTravail',
      arrival: 'itinerary.addrTravail',
      name: 'itinerary.atWork',
      planned: 'itinerary.myWork',
      spoken: 'aria.itinerary.goToWork',
    }),
  ];

  protected addPosition(): void {
    const position = this.currentPosition();
    if (position) this.callbackClickAddress.emit(this.addresses.generateAddressPosition(position));
    else this.toaster.enabled({ content: 'interactiveMap.activeGeolocation' });
  }

  protected async openModalFav(): Promise<void> {
    await this.modals.ask(TRIPS_FAVORIS);
  }

  private createTile<Texts extends object>(type: AddressType, texts: Texts) {
    // Empty for a visitor and for an address without coordinates, so the rest of the tile has just
    // one case for a missing address.
    const address = computed(() => {
      const found = this.passenger() && this.addresses.getAddressForMap(type);
      return found?.coord && found;
    });
    // The loader uses only the type, and the object with both ends names what the time depends on.
    // Undefined means no request, as when the times are switched off or the passenger is already
    // near the address: at 99 m nothing is asked for, at 101 m it is.
    const arrival = loaded(
      () =>
        this.withItinerary() && isAway(this.position() ?? this.currentPosition(), address()?.coord)
          ? { to: address()?.coord, from: this.start()?.coords }
          : undefined,
      () => this.journeys.calulateJourneyTravelTime(type),
    );
    const isMissed = computed(() => {
      // Read for the dependency alone, since the passing of time changes none of the other signals
      // here.
      this.tick();
      const { travelTime, journey } = arrival.value() ?? {};
      return !!travelTime && hasLeft(travelTime, journey?.departureDateTime);
    });
    // Without untracked, signals read inside refresh would become dependencies of the effect and
    // could set it off again.
    effect(() => isMissed() && untracked(arrival.refresh));
    // A missed arrival is hidden at once and not only when the new one has loaded. An arrival at
    // 2026-03-18T14:05:00 shows as 14:05.
    const time = computed(() => {
      const travelTime = arrival.value()?.travelTime;
      return travelTime && !isMissed() && toLocalTime(travelTime).toFormat('HH:mm');
    });
    // The address is read at the tap, so one that was saved after the tile was drawn is used.
    return { ...texts, address, time, place: busy(() => this.placeModalOptions(type, address())) };
  }

  private async placeModalOptions(type: AddressType, address?: AddressMap): Promise<void> {
    // Has to come first: a visitor's address is empty, so the last step would otherwise ask for an
    // address with nobody signed in.
    if (!this.passenger()) return void (await this.auth.openCredentials());
    if (address) return this.callbackClickAddress.emit(address);
    await this.placing.place(type);
  }
}
