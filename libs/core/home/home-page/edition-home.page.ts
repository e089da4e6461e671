import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { NetworkService } from '@core/foundation/network/network.service';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import { HeaderHomeComponent } from '@core/shell/headers/header-home.component';

@Component({
  selector: 'app-edition-home',
  imports: [HeaderHomeComponent, IonContent],
  template: `
    <ion-content>
      @if (network(); as network) {
        <div class="top">
          <app-header-home [currentNetwork]="network" />
          <h1>{{ network.name }}</h1>
        </div>
      }
    </ion-content>
  `,
  styles: `
    .top {
      padding: 16px 0 32px;
      border-radius: 0 0 32px 32px;
      background: var(--yd-header);
      color: var(--yd-white);
    }
    h1 {
      margin: 8px 16px 0;
      font-size: 1.625rem;
      font-weight: 900;
      line-height: 1.1;
    }
  `,
})
export class EditionHomePage {
  private readonly geolocation = inject(GeolocationService);
  protected readonly network = inject(NetworkService).current;

  async ionViewDidEnter(): Promise<void> {
    await this.geolocation.watchPosition();
    await this.geolocation.checkAccuracy();
  }
}
