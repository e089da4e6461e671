/*
 * Shows a sheet without a close button that says the app needs a connection, with a picture from
 * the configuration. The opener passes a reason as `type`, which is turned into a translation key
 * for a second paragraph; without a known reason, that paragraph is left out.
 */
import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ModalComponent } from '@core/design/frames/modal.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { ReasonOfModalConnection } from './connectivity-state';

/**
 * Partial, so that looking up '' is allowed and gives undefined.
 */
const REASONS: Partial<Record<string, string>> = {
  [ReasonOfModalConnection.NO_NETWORK]: 'noNetwork.no_network',
  [ReasonOfModalConnection.NO_TERMS]: 'noNetwork.no_terms',
  [ReasonOfModalConnection.NO_CONNECTED]: 'noNetwork.no_connected',
};

/** Tells why the app can't be used without a connection. The passenger can't close this sheet. */
@Component({
  selector: 'app-rgpd',
  imports: [ModalComponent, TranslatePipe],
  template: `
    <app-modal [closeButton]="false">
      <h1>{{ 'noNetwork.title' | translate }}</h1>
      <p>{{ 'noNetwork.text1' | translate }}</p>
      @if (reason(); as reason) {
        <p>{{ reason | translate }}</p>
      }
      <img [src]="picture" alt="" />
    </app-modal>
  `,
  styles: `
    h1 {
      margin: 24px 16px 8px;
    }
    p {
      margin: 0 16px 8px;
    }
    img {
      display: block;
      width: 220px;
      margin: 16px auto 0;
    }
  `,
})
export class NetworkAlertComponent {
  readonly type = input<ReasonOfModalConnection | ''>('');
  /**
   * Read once, when the sheet is created.
   */
  protected readonly picture = inject(ConfigService).getConfig('global.image.zibo').ZIBO_DISCONNECT;
  protected readonly reason = computed(() => REASONS[this.type()]);
}
