/*
 * Shows which address was asked for, with a button back, so that links inside a demo can be
 * followed although their target isn't among the demo routes.
 */
import { Component, inject } from '@angular/core';
import { Location } from '@angular/common';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';

/** Takes the place of the app's pages to which a demo leads. */
@Component({
  selector: 'app-demo-elsewhere',
  imports: [IonContent],
  template: `
    <ion-content class="ion-padding">
      <p>
        In the app, this leads to <b>{{ address }}</b>
      </p>
      <button type="button" (click)="location.back()">Back</button>
    </ion-content>
  `,
  styles: `
    ion-content {
      --padding-top: 24px;
      --padding-start: 16px;
    }
    button {
      min-height: 44px;
      background: none;
      color: var(--yd-primary);
      font: inherit;
      font-weight: 700;
    }
  `,
})
export class DemoElsewherePage {
  /**
   * Angular's Location, which hides the browser's global of that name; its back() takes one step
   * back in the history.
   */
  protected readonly location = inject(Location);
  /**
   * A plain string, read once when the page is created, so it doesn't follow later navigations.
   */
  protected readonly address = inject(Router).url;
}
