import { Component, computed, inject, resource } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { NetworkService } from '../../foundation/network/network.service';
import { GeolocationService } from '../../foundation/position/geolocation.service';

@Component({
  selector: 'app-edition-home',
  imports: [IonContent],
  template: `
    <ion-content>
      @if (network(); as network) {
        <header>
          <img [src]="logo.value()" alt="" />
          <h1>{{ network.name }}</h1>
        </header>
      }
    </ion-content>
  `,
  styles: `
    header {
      display: flex;
      flex-direction: column;
      gap: 24px;
      padding: 32px 16px;
      border-radius: 0 0 32px 32px;
      background: var(--yd-header);
      color: var(--yd-white);
    }
    img {
      align-self: flex-start;
      height: 48px;
    }
    h1 {
      margin: 0;
      font-size: 1.625rem;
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
