/*
 * Draws a labelled toggle whose position comes from the parent through `isChecked`, and hands each
 * change back through `switched`. The component stores nothing itself, so the parent has to update
 * `isChecked` once it has acted on the event.
 */
import { Component, input, output } from '@angular/core';
import { IonToggle } from '@ionic/angular/ion-toggle';
import { TranslatePipe } from '@ngx-translate/core';

/** Switch to list favourite services first. */
@Component({
  selector: 'app-favorites-switch',
  imports: [IonToggle, TranslatePipe],
  template: `
    <span>{{ 'favoriteService.toggle' | translate }}</span>
    <ion-toggle
      [aria-label]="'favoriteService.toggle' | translate"
      [checked]="isChecked()"
      (ionChange)="switched.emit($event.detail.checked)"
    />
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      justify-content: space-between;
      min-height: 44px;
      font-weight: 700;
    }
  `,
})
export class FavoritesSwitchComponent {
  readonly isChecked = input(false);
  readonly switched = output<boolean>();
}
