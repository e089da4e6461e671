import { Component, input } from '@angular/core';
import type { Icon } from '@core/design/icons/icon';
import { IconComponent } from '@core/design/icons/icon.component';

/** Stands in the middle of an empty field and above the value of a filled one. */
@Component({
  selector: 'app-field-label',
  imports: [IconComponent],
  template: `
    @if (icon(); as icon) {
      <app-icon [icon]="icon" [style.font-size.px]="iconSize()" />
    }
    <span [id]="labelId()">{{ text() }}</span>
  `,
  // Hidden from screen readers: the input is named by this text, which would be read twice.
  host: { 'aria-hidden': 'true' },
})
export class FieldLabelComponent {
  readonly text = input<string | null>();
  readonly labelId = input<string>();
  readonly icon = input<Icon | null>();
  /** Pixels. */
  readonly iconSize = input<number | null>();
}
