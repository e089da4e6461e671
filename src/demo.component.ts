import { Component, effect, inject } from '@angular/core';
import { NetworkService } from '@core/foundation/network/network.service';
import { ToasterComponent } from '@core/foundation/toasts/toaster.component';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { IonApp } from '@ionic/angular/ion-app';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';

/** The app's frame without what needs a phone. A component finds a network there, as on the pages of the app. */
@Component({
  selector: 'app-root',
  imports: [IonApp, IonRouterOutlet, ToasterComponent],
  template: `
    <ion-app class="main-wrapper">
      @if (network()) {
        <ion-router-outlet id="main" [swipeGesture]="false" />
      }
      <app-toaster />
    </ion-app>
  `,
})
export class DemoComponent {
  protected readonly network = inject(NetworkService).current;

  constructor() {
    const toaster = inject(ToasterService);
    const start = effect(() => {
      if (!this.network()) return;
      // The greeting of a first start would stand before the toasts of a demo.
      toaster.disable();
      start.destroy();
    });
  }
}
