import { inject, Service, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { skip } from 'rxjs';
import type { AddressMapType } from '@core/foundation/addresses/address-map';
import { AddressService } from '@core/foundation/addresses/address.service';
import type { FavoritePlace } from '@core/foundation/addresses/describe-favorite';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { AuthService } from '@core/identity/token/auth.service';
import { UserService } from '@core/identity/user/user.service';

/** The star of the one place that a page is about. */
@Service({ autoProvided: false })
export class FavoriteStarService {
  private readonly addresses = inject(AddressService);
  private readonly users = inject(UserService);
  private readonly auth = inject(AuthService);
  private readonly toaster = inject(ToasterService);

  readonly isFavorite = signal(false);
  /** Counts taps and questions: only what follows the newest one is shown. */
  private turns = 0;
  private place?: Parameters<FavoriteStarService['read']>;

  constructor() {
    // Whoever signs in or out above the page sees the own star at once.
    this.users.$isConnected.pipe(skip(1), takeUntilDestroyed()).subscribe(() => this.place && void this.read(...this.place));
  }

  /** Without an answer the star stays empty. */
  async read(place: FavoritePlace, type: AddressMapType): Promise<void> {
    this.place = [place, type];
    const turn = ++this.turns;
    const isFavorite = await this.addresses.getFavoriteAddress(place, type).catch(() => false);
    if (turn === this.turns) this.isFavorite.set(isFavorite);
  }

  /** The star turns at once; after a failure it goes back to what it was. */
  async toggle(place: FavoritePlace, type: AddressMapType): Promise<void> {
    if (!this.users.isConnected()) return void (await this.auth.openCredentials());
    const turn = ++this.turns;
    const isWanted = !this.isFavorite();
    this.isFavorite.set(isWanted);
    await this.addresses
      .setFavoriteAddress(place, type, isWanted)
      .catch(() => this.toaster.enabled({ content: 'errors.errorGraphQL' }));
    if (turn === this.turns) await this.read(place, type);
  }
}
