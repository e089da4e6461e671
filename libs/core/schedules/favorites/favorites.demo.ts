import { Component, computed, inject, resource, signal } from '@angular/core';
import { LinesFetchService } from '@core/api/lines/lines-fetch.service';
import { PoiFetchService } from '@core/api/poi/poi-fetch.service';
import { StopsFetchService } from '@core/api/stops/stops-fetch.service';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { ListComponent } from '@core/design/lists/list.component';
import { AddressMapType } from '@core/foundation/addresses/address-map';
import { AddressService } from '@core/foundation/addresses/address.service';
import type { FavoritePlace } from '@core/foundation/addresses/describe-favorite';
import { NetworkService } from '@core/foundation/network/network.service';
import { AuthService } from '@core/identity/token/auth.service';
import { SignOutService } from '@core/identity/token/sign-out.service';
import { UserService } from '@core/identity/user/user.service';
import { FavoritesService } from './favorites.service';

/** Stops, lines and stations to keep; sign in as another passenger, and their favourites are gone. */
@Component({
  selector: 'app-favorites-demo',
  imports: [DsButtonComponent, ListComponent],
  template: `
    <section>
      <h2>Signed in: {{ users.current()?.email ?? 'nobody' }}</h2>
      @if (users.current()) {
        <app-ds-button text="Sign out" background="var(--yd-primary)" (clickElement)="signOut.signOut()" />
      } @else {
        <app-ds-button text="Sign in" background="var(--yd-primary)" (clickElement)="auth.openCredentials('login')" />
      }
      <ul aria-label="Favourites">
        @for (favorite of favorites.value(); track favorite.favoriteId) {
          <li>{{ favorite.type }}: {{ favorite.name ?? favorite.fullValue?.label }}</li>
        }
      </ul>
      <p role="status">{{ favorites.isLoading() ? 'Loading' : outcome() }}</p>
    </section>
    <section>
      <h2>Stops</h2>
      <app-list
        type="StopArea"
        [elements]="stops()"
        [isFavorite]="true"
        (callBackClickToggleSelected)="toggle($event.element, types.StopArea)"
      />
    </section>
    <section>
      <h2>Lines</h2>
      <app-list type="Line" [elements]="lines()" (callBackClickToggleSelected)="toggle($event.element, types.Line)" />
    </section>
    <section>
      <h2>Stations</h2>
      <app-list
        type="bicycle_rental"
        [elements]="stations()"
        [isFavorite]="true"
        (callBackClickToggleSelected)="toggle($event.element, types.POI)"
      />
    </section>
  `,
})
export class FavoritesDemo {
  private readonly addresses = inject(AddressService);
  private readonly list = inject(FavoritesService);
  private readonly stopsFetch = inject(StopsFetchService);
  private readonly linesFetch = inject(LinesFetchService);
  private readonly poiFetch = inject(PoiFetchService);
  private readonly network = inject(NetworkService).current();
  protected readonly users = inject(UserService);
  protected readonly auth = inject(AuthService);
  protected readonly signOut = inject(SignOutService);
  protected readonly types = AddressMapType;
  protected readonly outcome = signal('');
  private readonly userId = computed(() => this.users.current()?.id ?? null);

  protected readonly favorites = resource({ params: () => ({ user: this.userId() }), loader: () => this.list.getFavorites() });
  private readonly places = resource({
    loader: async () => {
      const page = { networkId: this.network?.id ?? '', limit: 8, offset: 0 };
      const [stops, lines, stations] = await Promise.all([
        this.stopsFetch.get(page),
        this.linesFetch.getAll(page),
        this.poiFetch.getPOIStations({
          ...page,
          coord: this.network?.region.center.coordinates ?? [0, 0],
          poiTypes: ['bicycle_rental'],
        }),
      ]);
      return {
        stops: stops.data?.network?.navitia.stopAreas.stopAreas ?? [],
        lines: lines.data?.network?.navitia.lines.lines ?? [],
        stations: stations.data?.network?.pois.pois ?? [],
      };
    },
  });
  protected readonly stops = computed(() => this.mark(this.places.value()?.stops));
  protected readonly lines = computed(() => this.mark(this.places.value()?.lines));
  protected readonly stations = computed(() => this.mark(this.places.value()?.stations));

  constructor() {
    void this.restoreUser();
  }

  /** In the app, a guard does it at the first page. */
  private async restoreUser(): Promise<void> {
    if (this.users.isConnected()) await this.users.getReady();
  }

  protected async toggle(place: FavoritePlace, type: AddressMapType): Promise<void> {
    try {
      await this.addresses.setFavoriteAddress(place, type);
      this.outcome.set(`Kept: ${await this.addresses.getFavoriteAddress(place, type)}`);
    } catch (error) {
      this.outcome.set(String(error));
    }
    this.favorites.reload();
  }

  private mark<T extends { id: string }>(places: T[] = []) {
    const kept = new Set(this.favorites.value()?.map(({ id }) => id));
    return places.map((place) => ({ ...place, isSelectedElement: kept.has(place.id) }));
  }
}
