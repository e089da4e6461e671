/*
 * Shows the details of a single use that the opening page hands over through the page link;
 * nothing is loaded here. On each entry the handed data is copied into two signals, from which the
 * template takes the use and the target of the back button.
 */
import { Component, inject, signal } from '@angular/core';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { HeaderPageClassicComponent } from '@core/shell/headers/header-page-classic.component';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import type { Consumption } from './consumption';
import { ConsumptionDetailComponent } from './consumption-detail.component';
import { consumptionLink } from './consumption-link';

/** One use of the passenger, or of a member of their community. */
@Component({
  selector: 'app-detail-consumption',
  imports: [ConsumptionDetailComponent, HeaderPageClassicComponent, IonContent, TranslatePipe],
  template: `
    <app-header-page-classic
      [backTo]="isOfMember() ? 'back' : '/account/consumption'"
      [title]="'quenvo.core.account.consumption.title' | translate"
      [surtitle]="'quenvo.core.account.consumption.surtitle' | translate"
    />
    <ion-content>
      <div class="page">
        <h2>{{ 'quenvo.core.account.consumption.detail' | translate }}</h2>
        @if (consumption(); as consumption) {
          <app-consumption-detail [consumption]="consumption" />
        }
      </div>
    </ion-content>
  `,
  styles: `
    :host {
      --ground: var(--yd-back);
    }
    h2 {
      margin-bottom: var(--s16);
      font-size: var(--t26);
    }
  `,
})
export class ConsumptionDetailPage {
  private readonly pages = inject(PagesService);

  protected readonly consumption = signal<Consumption | undefined>(undefined);
  /**
   * Decides where the header leads: back to the previous page for a member's use, to the
   * passenger's own list otherwise.
   */
  protected readonly isOfMember = signal(false);

  /**
   * Ionic keeps pages alive and calls this before each appearance, whereas a constructor would run
   * just once and leave an earlier use on display.
   */
  ionViewWillEnter(): void {
    const { data, specificUser } = this.pages.enter(consumptionLink);
    this.consumption.set(data);
    // Set on every entry, also to false, so that a member's use seen before doesn't affect the
    // passenger's own.
    this.isOfMember.set(!!specificUser);
  }
}
