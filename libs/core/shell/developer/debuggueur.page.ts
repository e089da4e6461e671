/*
 * Takes the number from the state of the link when the page is entered and keeps it in a signal on
 * which the whole content depends. The passenger can copy it or go home from here. The page sends
 * and loads no report itself, since the sheet has done so before opening it.
 */
import { Component, inject, signal } from '@angular/core';
import { DsButtonLightComponent } from '@core/design/buttons/button-light.component';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { ConfigService } from '@core/foundation/config/config.service';
import { pageLink } from '@core/foundation/navigation/page-link';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { debuggueurLink } from './debuggueur-link';

/** Confirms that a report was sent, and shows the number for which support asks. */
@Component({
  selector: 'app-debuggueur',
  imports: [DsButtonComponent, DsButtonLightComponent, IonContent, TranslatePipe],
  template: `
    <ion-content>
      @if (uuid(); as uuid) {
        <div class="page">
          <img alt="" [src]="picture" />
          <h1>{{ 'debuggueur.validated' | translate }}</h1>
          <p>{{ 'debuggueur.validatedText' | translate }}</p>
          <app-ds-button background="var(--yd-white)" textColor="var(--yd-primary)" [text]="uuid" (clickElement)="copy(uuid)" />
          <footer>
            <p>{{ 'debuggueur.working' | translate }}</p>
            <app-ds-button-light
              subText=" "
              [text]="'debuggueur.goHome' | translate"
              [icon]="iconEnum.FAC.BTN_AFTER"
              (clickElement)="goHome()"
            />
          </footer>
        </div>
      }
    </ion-content>
  `,
  styles: `
    ion-content {
      --background: var(--yd-success);
    }
    .page {
      display: flex;
      flex-direction: column;
      gap: var(--s16);
      min-height: 100%;
      padding: var(--s32) var(--s16);
      color: var(--yd-white);
    }
    img {
      width: 220px;
      margin: 0 auto;
    }
    h1,
    p {
      margin: 0;
    }
    app-ds-button {
      overflow-wrap: anywhere;
    }
    footer {
      margin-top: auto;
    }
  `,
})
export class DebuggueurPage {
  private readonly pages = inject(PagesService);

  protected readonly iconEnum = IconEnum;
  /**
   * Read once when the page is created; the template uses it as the image source.
   */
  protected readonly picture = inject(ConfigService).getConfig('global.image.zibo').ZIBO_OK;
  /** Number of the report. Missing if a link opens this page without one. */
  protected readonly uuid = signal<string | undefined>(undefined);

  ionViewWillEnter(): void {
    this.uuid.set(this.pages.enter(debuggueurLink).uuid);
  }

  /**
   * Writing to the clipboard is asynchronous and rejects when permission is denied. The catch
   * keeps that from becoming an unhandled rejection, and the number stays on screen.
   */
  protected copy(uuid: string): void {
    navigator.clipboard.writeText(uuid).catch(() => null); // the passenger can also read the number out
  }

  /**
   * Builds its link on the spot and passes an empty state, as the home page is given no data here.
   */
  protected async goHome(): Promise<void> {
    await this.pages.open(pageLink('/home'), {});
  }
}
