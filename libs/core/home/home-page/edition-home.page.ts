import { Component, computed, inject, resource } from '@angular/core';
import { NetworkService } from '../../foundation/network/network.service';
import { GeolocationService } from '../../foundation/position/geolocation.service';
import { IonContent } from '@ionic/angular/ion-content';

@Component({
  selector: 'app-edition-home',
  imports: [IonContent],
  template: `
    <ion-content>
      <main>
        @if (network(); as network) {
          <img [src]="logo.value() ?? 'assets/images/icons/network.svg'" alt="" />
          <h1>{{ network.name }}</h1>
        }
      </main>
    </ion-content>
  `,
  styles: `
    main {
      display: grid;
      gap: 24px;
      place-content: center;
      justify-items: center;
      min-height: 100%;
      padding: 32px 16px;
      background: var(--yd-back1);
      text-align: center;
    }
    img {
      max-width: 240px;
      height: 96px;
    }
    h1 {
      margin: 0;
      font-size: 2.5rem;
      font-weight: 900;
      line-height: 1.1;
    }
  `,
})
export class EditionHomePage {
  private readonly networks = inject(NetworkService);
  private readonly geolocation = inject(GeolocationService);
  protected readonly network = this.networks.current;
  private readonly networkId = computed(() => this.network()?.id);
  protected readonly logo = resource({
    params: () => this.networkId(),
    loader: ({ params }) => this.networks.getLogoNetwork(params),
  });

  async ionViewDidEnter(): Promise<void> {
    await this.geolocation.watchPosition();
    await this.geolocation.checkAccuracy();
  }
}
