/*
 * Shows stops, lines and stations with their stars next to the signed-in passenger's favourites,
 * to try both together. A tap goes through the star service, which changes the favourite or asks a
 * visitor to sign in. The lists of places and the list of favourites share no data of their own:
 * both read the favourites service, so a tap shows in both at once. The places are loaded apart
 * from this, once for the page.
 */
import { Component, inject, resource } from '@angular/core';
import { LinesFetchService } from '@core/api/lines/lines-fetch.service';
import { PoiFetchService } from '@core/api/poi/poi-fetch.service';
import { StopsFetchService } from '@core/api/stops/stops-fetch.service';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { ListComponent } from '@core/design/lists/list.component';
import { AddressMapType } from '@core/foundation/addresses/address-map';
import { NetworkService } from '@core/foundation/network/network.service';
import { AuthService } from '@core/identity/token/auth.service';
import { SignOutService } from '@core/identity/token/sign-out.service';
import { UserService } from '@core/identity/user/user.service';
import { FavoriteStarService } from './favorite-star.service';
import { FavoritesService } from './favorites.service';
import type { FavoritePlace } from './saved-favorite';

/** Stops, lines and stations with their stars. Signing in as another passenger shows that the favourites change. */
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
        @for (favorite of favorites.value(); track $index) {
          <li>{{ favorite.type }}: {{ favorite.name ?? favorite.fullValue?.label }}</li>
        }
      </ul>
      <p role="status">{{ favorites.state() }}</p>
    </section>
    <section>
      <h2>Stops</h2>
      <app-list
        type="StopArea"
        [elements]="places.value()?.stops"
        [isFavorite]="true"
        [isSelected]="isStop"
        (callBackClickToggleSelected)="star.toggle($event.element, types.StopArea)"
      />
    </section>
    <section>
      <h2>Lines</h2>
      <app-list
        type="Line"
        [elements]="places.value()?.lines"
        [isSelected]="isLine"
        (callBackClickToggleSelected)="star.toggle($event.element, types.Line)"
      />
    </section>
    <section>
      <h2>Stations</h2>
      <app-list
        type="bicycle_rental"
        [elements]="places.value()?.stations"
        [isFavorite]="true"
        [isSelected]="isStation"
        (callBackClickToggleSelected)="star.toggle($event.element, types.POI)"
      />
    </section>
  `,
})
export class FavoritesDemo {
  private readonly stopsFetch = inject(StopsFetchService);
  private readonly linesFetch = inject(LinesFetchService);
  private readonly poiFetch = inject(PoiFetchService);
  /**
   * The network is read once, when the page is created. The places keep belonging to it even if
   * another network is chosen later.
   */
  private readonly network = inject(NetworkService).current();
  protected readonly users = inject(UserService);
  protected readonly auth = inject(AuthService);
  protected readonly signOut = inject(SignOutService);
  /**
   * A template reaches only members of its component, so the enum needs a field here.
   */
  protected readonly types = AddressMapType;
  protected readonly star = inject(FavoriteStarService);
  /**
   * getFavorites() sets up effects and therefore needs an injection context, which a field
   * initialiser has. Without a type it returns favourites of all kinds.
   */
  protected readonly favorites = inject(FavoritesService).getFavorites();
  /**
   * An arrow function keeps `this` when the list calls it. It reads signals, so the star follows a
   * tap before the server has answered.
   */
  protected readonly isStop = (stop: FavoritePlace) => this.star.isFavorite(stop, AddressMapType.StopArea);
  protected readonly isLine = (line: FavoritePlace) => this.star.isFavorite(line, AddressMapType.Line);
  /**
   * Stations are saved as places of type POI, although their list has the type 'bicycle_rental'.
   * The template passes the same type to toggle(); with another one, the star would look for a
   * different key than the one saved.
   */
  protected readonly isStation = (station: FavoritePlace) => this.star.isFavorite(station, AddressMapType.POI);
  /**
   * The loader has no parameters to follow, so signing in or out doesn't load the places again.
   * Only the stars change then.
   */
  protected readonly places = resource({
    loader: async () => {
      const page = { networkId: this.network?.id ?? '', limit: 8, offset: 0 };
      // The three requests don't need each other and run at the same time. The lists fill
      // together, when the slowest answer is in.
      const [stops, lines, stations] = await Promise.all([
        this.stopsFetch.get(page),
        this.linesFetch.getAll(page),
        this.poiFetch.getPOIStations({
          ...page,
          coord: this.network?.region.center.coordinates ?? [0, 0],
          poiTypes: ['bicycle_rental'],
        }),
      ]);
      // An answer without data gives an empty list. Stops and lines are found under `navitia`,
      // stations directly under the network.
      return {
        stops: stops.data?.network?.navitia?.stopAreas.stopAreas ?? [],
        lines: lines.data?.network?.navitia?.lines.lines ?? [],
        stations: stations.data?.network?.pois.pois ?? [],
      };
    },
  });
  constructor() {
    // A constructor can't wait, so the page appears first and the passenger's record follows.
    void this.restoreUser();
  }

  /** Loads the signed-in passenger's record. In the app, a guard does this before the first page. */
  private async restoreUser(): Promise<void> {
    // For a visitor there is no record to load.
    if (this.users.isConnected()) await this.users.getReady();
  }
}
