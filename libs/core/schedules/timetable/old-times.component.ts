import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/** Notice that the times shown can't be updated, with the time of the last update. */
@Component({
  selector: 'app-old-times',
  imports: [TranslatePipe],
  template: `{{ 'schedule.loadedAt' | translate: { time: at() } }}`,
  styles: `
    :host {
      display: block;
      padding: 10px 16px;
      border-radius: var(--yd-radius);
      background: var(--warn-back);
      color: var(--warn);
      font-weight: 700;
    }
  `,
  host: { role: 'status' },
})
export class OldTimesComponent {
  /** Time of the last update, such as "17:42". */
  readonly at = input.required<string>();
}
