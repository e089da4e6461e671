import { Component, inject } from '@angular/core';
import { ToasterComponent } from '@core/foundation/toasts/toaster.component';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { IonApp } from '@ionic/angular/ion-app';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';

/** The app's frame without what needs a phone. */
@Component({
  selector: 'app-root',
  imports: [IonApp, IonRouterOutlet, ToasterComponent],
  template: `
    <ion-app class="main-wrapper">
      <ion-router-outlet id="main" [swipeGesture]="false" />
      <app-toaster />
    </ion-app>
  `,
})
export class DemoComponent {
  constructor() {
    // The greeting of a first start would stand before the toasts of a demo.
    inject(ToasterService).disable();
  }
}
