import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ConfigService } from '../config/config.service';
import { ReasonOfModalConnection } from './connectivity-state';

const REASONS: Partial<Record<string, string>> = {
  [ReasonOfModalConnection.NO_NETWORK]: 'noNetwork.no_network',
  [ReasonOfModalConnection.NO_TERMS]: 'noNetwork.no_terms',
  [ReasonOfModalConnection.NO_CONNECTED]: 'noNetwork.no_connected',
};

/** Tells why the app can't be used without a connection; it offers no way out. */
@Component({
  selector: 'app-rgpd',
  imports: [TranslatePipe],
  template: `
    <img [src]="picture" alt="disconnect" />
    <h1>{{ 'noNetwork.title' | translate }}</h1>
    <p>{{ 'noNetwork.text1' | translate }}</p>
    @if (reason(); as reason) {
      <p>{{ reason | translate }}</p>
    }
  `,
  styles: `
    :host {
      display: block;
      padding: 24px 16px;
      background: var(--yd-back);
      text-align: center;
    }
    img {
      width: 150px;
    }
    h1 {
      font-size: 1.625rem;
      font-weight: 900;
    }
  `,
})
export class NetworkAlertComponent {
  readonly type = input<ReasonOfModalConnection | ''>('');
  protected readonly picture = inject(ConfigService).getConfig('global.image.zibo').ZIBO_DISCONNECT;
  protected readonly reason = computed(() => REASONS[this.type()]);
}
