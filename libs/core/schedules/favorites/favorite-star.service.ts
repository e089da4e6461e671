import { inject, Service, signal } from '@angular/core';
import type { AddressMapType } from '../../foundation/addresses/address-map';
import { AddressService } from '../../foundation/addresses/address.service';
import type { FavoritePlace } from '../../foundation/addresses/describe-favorite';
import { ToasterService } from '../../foundation/toasts/toaster.service';
import { AuthService } from '../../identity/token/auth.service';
import { UserService } from '../../identity/user/user.service';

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

  /** Without an answer the star stays empty. */
  async read(place: FavoritePlace, type: AddressMapType): Promise<void> {
    const turn = ++this.turns;
    const isFavorite = await this.addresses.getFavoriteAddress(place, type).catch(() => false);
    if (turn === this.turns) this.isFavorite.set(isFavorite);
  }

  /** The star turns at once; after a failure it goes back to what it was. */
  async toggle(place: FavoritePlace, type: AddressMapType): Promise<void> {
    if (!this.users.isConnected()) {
      if (await this.auth.openCredentials()) await this.read(place, type);
      return;
    }
    const turn = ++this.turns;
    this.isFavorite.update((isFavorite) => !isFavorite);
    await this.addresses.setFavoriteAddress(place, type).catch(() => this.toaster.enabled({ content: 'errors.errorGraphQL' }));
    if (turn === this.turns) await this.read(place, type);
  }
}
