/*
 * Shows the card image of the current network from the CDN, and removes it from the page if it
 * fails to load, so that no broken picture appears.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { EnvService } from '@core/foundation/environment/env.service';
import { NetworkService } from '@core/foundation/network/network.service';

/** Picture of the current network's card. */
@Component({
  selector: 'app-card-picture',
  template: `
    @if (!isMissing()) {
      <img alt="" [src]="address()" (error)="isMissing.set(true)" />
    }
  `,
  styles: `
    img {
      display: block;
      width: 100%;
      max-width: 320px;
      margin: 0 auto;
      aspect-ratio: 1.586;
    }
  `,
})
export class CardPictureComponent {
  private readonly networks = inject(NetworkService);
  private readonly env = inject(EnvService);

  protected readonly isMissing = signal(false);
  /**
   * The base address must end with a slash, since `services/` is appended directly.
   */
  protected readonly address = computed(
    () => `${this.env.getEnv().url_cdn_azure}services/${this.networks.current()?.id}/card.png`,
  );
}
