/*
 * Puts the lists of addresses and trips on one page, in the variants that their inputs allow, and
 * writes whatever is chosen as JSON into a status line. The lists and the address sheet all report
 * through the same function. The position is faked before the lists are created, so that they find
 * one from the start.
 */
import { Component, inject, signal } from '@angular/core';
import { ADDRESS_MAP } from '@core/account/addresses/address-map.sheet';
import { AddressType } from '@core/api/schema.generated';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { ModalService } from '@core/foundation/modals/modal.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import { AuthService } from '@core/identity/token/auth.service';
import { UserService } from '@core/identity/user/user.service';
import { AddressesComponent } from './addresses.component';
import { FavoriteAddressesComponent } from './favorite-addresses.component';
import { FavoriteRoutesComponent } from './favorite-routes.component';

/** The places and trips that the planner proposes, and the sheet that picks an address. */
@Component({
  selector: 'app-places-demo',
  imports: [AddressesComponent, DsButtonComponent, FavoriteAddressesComponent, FavoriteRoutesComponent],
  template: `
    <section>
      <app-addresses [withItinerary]="true" (callbackClickAddress)="tell($event)" />
      <app-favorite-routes [isFavorites]="true" (callbackClickTrip)="tell($event)" />
    </section>
    <section><app-favorite-addresses (callbackClickAddress)="tell($event)" /></section>
    <section><app-favorite-routes (callbackClickTrip)="tell($event)" /></section>
    <section>
      <h2>While an end is searched for</h2>
      <app-addresses [withPosition]="true" (callbackClickAddress)="tell($event)" />
    </section>
    <section>
      <h2>Signed in: {{ users.current()?.email ?? 'nobody' }}</h2>
      <app-ds-button text="Sign in" background="var(--yd-primary)" (clickElement)="auth.openCredentials('login')" />
      <br />
      <app-ds-button text="Pick an address" background="var(--yd-primary)" (clickElement)="pick()" />
      <p role="status">{{ told() }}</p>
    </section>
  `,
  styles: `
    p {
      overflow-wrap: anywhere;
    }
  `,
})
export class PlacesDemo {
  private readonly modals = inject(ModalService);
  protected readonly users = inject(UserService);
  protected readonly auth = inject(AuthService);
  protected readonly told = signal('');

  constructor() {
    // Coordinates come with the longitude first. Without a network or a centre, the empty array
    // makes both defaults apply, and the position becomes 0, 0.
    const [longitude = 0, latitude = 0] = inject(NetworkService).current()?.region.center.coordinates ?? [];
    // This has to run in the constructor: inject works only while the component is being created,
    // and the children in the template are created after it.
    inject(GeolocationService).setFakePosition({ coords: { longitude, latitude, accuracy: 10 }, timestamp: Date.now() });
  }

  /**
   * An arrow function in a field keeps its this. The argument is optional because a sheet can end
   * without a choice; JSON.stringify then gives undefined, which the template shows as empty text.
   */
  protected readonly tell = (chosen?: object) => this.told.set(JSON.stringify(chosen));

  /**
   * Waits until the sheet has closed, then reports its result like a tap in a list.
   */
  protected async pick(): Promise<void> {
    this.tell(await this.modals.ask(ADDRESS_MAP, { type: AddressType.HOME }));
  }
}
