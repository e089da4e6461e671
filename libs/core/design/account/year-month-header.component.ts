import { Component, input } from '@angular/core';
import { CapitalizePipe } from '@core/design/display/capitalize.pipe';

/** The heading of each month in a list. */
@Component({
  selector: 'app-ds-year-month-header',
  imports: [CapitalizePipe],
  template: `
    <h3>
      {{ text() | capitalize }} <span>{{ backgroundText() }}</span>
    </h3>
  `,
  styles: `
    h3 {
      margin: 0;
      font-size: var(--t20);
      font-weight: 900;
      line-height: 1.2;
    }
    span {
      color: var(--soft);
      font-weight: 400;
    }
  `,
})
export class DsYearMonthHeaderComponent {
  /** Name of the month. */
  readonly text = input<string | null>();
  /** Number of the year. */
  readonly backgroundText = input<string | null>();
}
