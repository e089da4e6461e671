import { Component, input } from '@angular/core';
import type { Network } from '@core/foundation/network/network';

/** What leaves from the passenger's favourites. */
@Component({ selector: 'app-home-favorites', template: '' })
export class HomeFavoritesComponent {
  readonly currentNetwork = input<Network | null>();
  /** The page around it is in view: only then is anything asked for. */
  readonly inScreen = input(false);
}
