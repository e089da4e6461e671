import { Component, input } from '@angular/core';
import type { Icon } from '@core/design/icons/icon';
import { IconComponent } from '@core/design/icons/icon.component';
import { TranslatePipe } from '@ngx-translate/core';

/** The distance of a walk or a ride. */
@Component({
  selector: 'app-step-distance',
  imports: [IconComponent, TranslatePipe],
  template: `
    @if (icon(); as icon) {
      <app-icon [icon]="icon" />
    }
    <span class="spoken-only">{{ mode() | translate }}, </span>
    <span aria-hidden="true"><ng-content /></span>
    {{ distance() }}
  `,
  styles: `
    :host {
      display: flex;
      gap: 10px;
      align-items: center;
      min-height: 28px;
      color: var(--soft);
      font-size: var(--t14);
    }
    app-icon {
      font-size: 22px;
    }
  `,
})
export class StepDistanceComponent {
  readonly distance = input<string>();
  readonly icon = input<Icon>();
  /** Translation key of the means of transport, for screen readers only. */
  readonly mode = input.required<string>();
}
