/*
 * Shows the position, address and distance as signals, and its buttons drive the geolocation
 * service that those signals read from. A new position changes `here`, which makes the address
 * load again and the distance be computed again. A change of network affects the distance and the
 * name, but not the address. The button handlers write no state of their own: their effect comes
 * back through the streams of the geolocation service.
 */
import { Component, computed, inject, resource } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { GeocoderService } from '@core/foundation/geocoding/geocoder.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { GeoUtilsService } from './geo-utils.service';
import { GeolocationService } from './geolocation.service';

/** Shows the position. The browser's developer tools can allow, refuse and simulate it, too. */
@Component({
  selector: 'app-position-demo',
  imports: [DsButtonComponent],
  template: `
    <section>
      <h2>{{ isSimulated() ? 'Simulated' : 'Real' }}</h2>
      <p role="status">
        @if (position(); as here) {
          {{ here.coords.latitude.toFixed(5) }}, {{ here.coords.longitude.toFixed(5) }}, to {{ here.coords.accuracy.toFixed() }} m
          <br />
          {{ address.value() ?? 'No address near' }}
          <br />
          {{ distance() }} m from the centre of {{ network()?.name }}
        } @else {
          No position yet
        }
      </p>
    </section>
    <section>
      <h2>As a page that is entered</h2>
      <app-ds-button text="Watch, then check" background="var(--yd-primary)" (clickElement)="enter()" />
    </section>
    <section>
      <h2>Without moving</h2>
      <app-ds-button text="Simulate a place in town" background="var(--yd-primary)" (clickElement)="simulate()" />
      <app-ds-button
        text="Back to the real one"
        background="var(--yd-white)"
        textColor="var(--yd-primary)"
        (clickElement)="geolocation.removeFakePosition()"
      />
    </section>
  `,
  styles: `
    section {
      display: grid;
      gap: 12px;
      align-content: start;
    }
  `,
})
export class PositionDemo {
  private readonly geocoder = inject(GeocoderService);
  private readonly geoUtils = inject(GeoUtilsService);
  protected readonly geolocation = inject(GeolocationService);
  protected readonly network = inject(NetworkService).current;
  /**
   * `requireSync` makes `toSignal` throw unless the stream emits during subscription, so this
   * stream and the next must hold a current value.
   */
  protected readonly position = toSignal(this.geolocation.currentPosition, { requireSync: true });
  protected readonly isSimulated = toSignal(this.geolocation.fakePositionIsActivate, { requireSync: true });

  /**
   * Puts longitude first, the order of the network's centre and of the calls below. It is
   * undefined until there is a position, and the address and the distance then stay undefined too.
   */
  private readonly here = computed(() => {
    const coords = this.position()?.coords;
    return coords && ([coords.longitude, coords.latitude] as const);
  });
  /**
   * With undefined `params` the loader doesn't run. An answer without addresses also gives
   * undefined, so the template shows the same text for both.
   */
  protected readonly address = resource({
    params: () => this.here(),
    loader: async ({ params }) => (await this.geocoder.reverse_address(...params)).addresses.at(0)?.address.freeformAddress,
  });
  protected readonly distance = computed(() => {
    const [here, centre] = [this.here(), this.network()?.region.center.coordinates];
    return here && centre && this.geoUtils.getDistanceBetweenTwoPointNew(here, centre);
  });

  /**
   * The accuracy is checked only after the watch call has resolved; if that call rejects, the
   * check is skipped.
   */
  protected async enter(): Promise<void> {
    await this.geolocation.watchPosition();
    await this.geolocation.checkAccuracy();
  }

  protected simulate(): void {
    // Without a network the place is derived from [0, 0]. Adding 0.003 degrees to the latitude
    // moves it about 330 m north, so the distance shown isn't zero.
    const [longitude, latitude] = this.network()?.region.center.coordinates ?? [0, 0];
    const coords = {
      latitude: latitude + 0.003,
      longitude,
      accuracy: 250,
      altitude: 0,
      altitudeAccuracy: 0,
      heading: 0,
      speed: 0,
    };
    this.geolocation.setFakePosition({ coords, timestamp: Date.now() });
  }
}
