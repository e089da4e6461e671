import { Component, inject, input } from '@angular/core';
import { ConfigService } from '@core/foundation/config/config.service';
import { TranslatePipe } from '@ngx-translate/core';

/** Shown in place of the journeys while they are being searched, or if there are none. */
@Component({
  selector: 'app-loader',
  imports: [TranslatePipe],
  template: `
    @if (type() === 'loading') {
      <img alt="" src="assets/images/itinerary/loading.gif" />
      <p>{{ 'itinerary.loadingSearch' | translate }}</p>
    } @else {
      <img alt="" [src]="zibo" />
      <p>
        <b>{{ 'other.oups' | translate }} !</b>
        {{ 'itinerary.noResult' | translate }}
      </p>
    }
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: 16px;
      box-sizing: border-box;
      min-height: 161px; /* a journey's card */
      padding: 16px;
      border-radius: var(--yd-radius);
      background: var(--yd-carding);
      box-shadow:
        var(--card-shadow),
        0 10px 24px var(--yd-dark-shadow);
    }
    img {
      flex: none;
      width: 110px;
      height: 110px;
      object-fit: contain;
    }
    b {
      display: block;
      font-size: var(--t20);
      font-weight: 900;
    }
  `,
})
export class LoaderComponent {
  readonly type = input.required<'loading' | 'noResult'>();
  protected readonly zibo = inject(ConfigService).getConfig('global.image.zibo').ZIBO_NO_RESULT;
}
