/*
 * Draws the message with its icon, or with an exclamation mark if there is none; null and empty
 * text draw nothing. The host element stays in the page even then, because a live region should
 * exist before its content changes.
 */
import { Component, input } from '@angular/core';
import type { Icon } from '@core/design/icons/icon';
import { IconComponent } from '@core/design/icons/icon.component';

/** The error message below a field. Screen readers announce it when it appears. */
@Component({
  selector: 'app-field-error',
  imports: [IconComponent],
  template: `
    @if (message(); as text) {
      <p [class]="kind()">
        @if (icon(); as icon) {
          <app-icon [icon]="icon" />
        } @else {
          <i aria-hidden="true">!</i>
        }
        {{ text }}
      </p>
    }
  `,
  styleUrl: './field-error.component.scss',
  host: { 'aria-live': 'polite' },
})
export class FieldErrorComponent {
  readonly message = input<string | null>();
  readonly kind = input('form-error');
  readonly icon = input<Icon | null>();
}
