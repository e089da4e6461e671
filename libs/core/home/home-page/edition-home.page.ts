import { Component, effect, inject, injectAsync, signal, untracked } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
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
  private readonly orders = injectAsync(() => import('@core/shop/order/order.service').then((m) => m.OrderService));
  private readonly ticketing = injectAsync(() =>
    import('@core/tickets/ticketing/ticketing.service').then((m) => m.TicketingService),
  );
  protected readonly network = inject(NetworkService).current;
  private readonly connection = inject(InternetService).current;
  private readonly passenger = thisPassenger();
  private readonly isShown = signal(false);

  constructor() {
    let former: string | undefined;
    effect(() => {
      const id = this.network()?.id;
      const hasMoved = former && id && former !== id;
      former = id ?? former;
      if (hasMoved) untracked(() => this.emptyCart()).catch((error: unknown) => console.error(error));
    });
    effect(() => {
      const canSend = this.isShown() && this.passenger() && this.connection().networkAvailable;
      if (canSend) untracked(() => this.sendOfflineTrips()).catch((error: unknown) => console.error(error));
    });
  }

  async ionViewDidEnter(): Promise<void> {
    this.isShown.set(true);
    await this.geolocation.watchPosition();
    await this.geolocation.checkAccuracy();
  }

  ionViewWillLeave(): void {
    this.isShown.set(false);
  }

  private async sendOfflineTrips(): Promise<void> {
    await (await this.ticketing()).cleanTicketsQueue();
  }

  /** Nothing that an earlier visit left is bought on a network that the passenger has moved to. */
  private async emptyCart(): Promise<void> {
    await (await this.orders()).removeAllOrderLines();
  }
}
