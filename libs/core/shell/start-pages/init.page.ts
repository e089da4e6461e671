import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';

/** A blank screen in the network's colour. */
@Component({
  selector: 'app-init',
  imports: [IonContent],
  template: `<ion-content />`,
  styles: `
    ion-content {
      --background: var(--yd-primary);
    }
  `,
})
export class InitPage {}
