/*
 * Shows a checkbox for the consent together with a privacy line. The checkbox and the model signal
 * are kept equal in both directions, so the parent can bind its own signal and read the choice
 * when the test ends.
 */
import { Component, model } from '@angular/core';
import { PrivacyLineComponent } from '@core/account/documents/privacy-line.component';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import { TranslatePipe } from '@ngx-translate/core';

/** Asks whether the report of a failed test may be sent. */
@Component({
  selector: 'app-diagnostic-consent',
  imports: [IonCheckbox, PrivacyLineComponent, TranslatePipe],
  template: `
    <ion-checkbox labelPlacement="end" justify="start" [checked]="checked()" (ionChange)="checked.set($event.detail.checked)">
      {{ 'diagnostic.useData' | translate }}
    </ion-checkbox>
    <app-privacy-line text=" " link="account.authentification.partials.login.cgv" />
  `,
  styles: `
    ion-checkbox::part(label) {
      white-space: normal;
    }
    app-privacy-line {
      margin-top: var(--s4);
    }
  `,
})
export class ConsentComponent {
  /**
   * Starts unticked: consent has to be given actively.
   */
  readonly checked = model(false);
}
