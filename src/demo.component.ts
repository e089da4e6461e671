import { Component, effect, inject } from '@angular/core';
import { NetworkService } from '@core/foundation/network/network.service';
import { ToasterComponent } from '@core/foundation/toasts/toaster.component';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { IonApp } from '@ionic/angular/ion-app';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';

/** The app's frame without what needs a phone. Shows the demo once a network is loaded, since components rely on one. */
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
      // Removes the greeting of a first start, which would delay the toasts of a demo.
      toaster.disable();
      start.destroy();
    });
  }
}
