/*
 * Shows an offline message and listens to the connection state while the page is in view. The
 * first state with a network available sends the passenger to the home page. Listening starts and
 * stops with Ionic's enter and leave hooks, so each visit has its own subscription.
 */
import { Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, type Subscription } from 'rxjs';
import { ContentComponent } from '@core/design/frames/content.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { InternetService } from '@core/foundation/connectivity/internet.service';

/** Waits for the connection, then leads to the home page by itself. */
@Component({
  selector: 'app-no-networks',
  imports: [ContentComponent, IonContent, TranslatePipe],
  template: `
    <ion-content [scrollY]="false">
      <app-content backgroundContainer="var(--yd-back)">
        <div class="page">
          <img alt="" [src]="zibo.ZIBO_OFFLINE" />
          <section class="card">
            <h1>{{ 'noNetwork.title' | translate }}</h1>
            <p>{{ 'noNetwork.text3' | translate }}</p>
            <p>{{ 'noNetwork.text4' | translate }}</p>
          </section>
        </div>
      </app-content>
    </ion-content>
  `,
  styles: `
    .page {
      display: flex;
      flex-direction: column;
      align-items: center;
      justify-content: center;
      min-height: calc(100vh - 140px);
      padding: 0 16px;
    }
    img {
      z-index: 1;
      width: 200px;
      margin-bottom: -6px;
    }
    section {
      align-self: stretch;
      padding: 24px 16px 12px;
    }
    h1 {
      margin: 0 0 12px;
    }
    p {
      margin: 0 0 12px;
    }
  `,
})
export class NoNetworksPage {
  private readonly router = inject(Router);
  private readonly internet = inject(InternetService);
  protected readonly zibo = inject(ConfigService).getConfig('global.image.zibo');
  /**
   * Undefined until the page is first entered, hence the optional call on leaving.
   */
  private connection?: Subscription;

  /**
   * Not done in the constructor, which would not run again when Ionic shows a kept page a second
   * time.
   */
  ionViewWillEnter(): void {
    this.connection = this.internet
      .getState()
      .pipe(filter(({ networkAvailable }) => !!networkAvailable))
      .subscribe(() => void this.router.navigateByUrl('/home'));
  }

  /**
   * Without this, a page kept alive in the background would pull the passenger to the home page
   * whenever a later state reports a network.
   */
  ionViewWillLeave(): void {
    this.connection?.unsubscribe();
  }
}
