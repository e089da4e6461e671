/*
 * Shows a modal with a title, a text and one picture, whose address is put together from the
 * environment and the current network.
 */
import { Component, computed, inject } from '@angular/core';
import { ModalComponent } from '@core/design/frames/modal.component';
import { EnvService } from '@core/foundation/environment/env.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { TranslatePipe } from '@ngx-translate/core';

/** A small map of the places between which the network's fares apply. */
@Component({
  selector: 'app-fare-areas',
  imports: [ModalComponent, TranslatePipe],
  template: `
    <app-modal>
      <section>
        <h1>{{ 'fareAreas.title' | translate }}</h1>
        <p>{{ 'fareAreas.text' | translate }}</p>
        <img [src]="map()" [alt]="'fareAreas.map' | translate" />
      </section>
    </app-modal>
  `,
  styles: `
    section {
      padding: var(--s24) var(--s16) var(--s32);
    }
    p {
      margin: var(--s8) 0 var(--s16);
    }
    img {
      display: block;
      width: 100%;
      aspect-ratio: 1;
      border-radius: var(--yd-radius);
      background: var(--yd-loading);
    }
  `,
})
export class FareAreasComponent {
  private readonly env = inject(EnvService);
  private readonly networks = inject(NetworkService);

  protected readonly map = computed(() => {
    // The folder's name follows `url_cdn_azure` directly, so that value has to end in a slash. For
    // the network "ydv2-aubrane", the picture is "fare-areas/ydv2-aubrane.svg" below it, so each
    // network that offers this map needs a file named after its id.
    const folder = `${this.env.getEnv().url_cdn_azure}fare-areas/`;
    return `${folder}${this.networks.current()?.id}.svg`;
  });
}
