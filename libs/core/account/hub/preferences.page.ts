import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { TravelPreferencesComponent } from '@core/journeys/preferences/travel-preferences.component';
import { HeaderPageClassicComponent } from '@core/shell/headers/header-page-classic.component';

/** The passenger's travel preferences. */
@Component({
  selector: 'app-preferences',
  imports: [HeaderPageClassicComponent, IonContent, TranslatePipe, TravelPreferencesComponent],
  template: `
    <ion-content>
      <app-header-page-classic
        backTo="/account"
        [title]="'account.preferences.pageTitle' | translate"
        [surtitle]="'account.preferences.pageSubtitle' | translate"
      />
      <app-travel-preferences />
    </ion-content>
  `,
  styles: `
    app-travel-preferences {
      display: block;
      max-width: 600px;
      margin: 0 auto;
      padding: var(--s24) var(--s16) var(--s32);
    }
  `,
})
export class PreferencesPage {}
