/*
 * Supplies the two values that `FieldFrame` leaves open, the icon of the label and the duration of
 * the lock message. By providing itself as `FieldFrame`, it lets the input inside inject it and
 * read its label and description.
 */
import { Component, input, ViewEncapsulation } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DsSpinnerComponent } from '@core/design/buttons/ds-spinner.component';
import type { Icon } from '@core/design/icons/icon';
import { IconComponent } from '@core/design/icons/icon.component';
import { FieldFrame } from './field-frame.base';
import { FieldLabelComponent } from './field-label.component';

/** The frame around `app-ds-input-text` or `app-ds-input-datepicker`. */
@Component({
  selector: 'app-ds-input-field',
  imports: [DsSpinnerComponent, FieldLabelComponent, IconComponent, TranslatePipe],
  templateUrl: './field-frame.html',
  styleUrl: './field-frame.scss',
  encapsulation: ViewEncapsulation.None,
  providers: [{ provide: FieldFrame, useExisting: DsInputFieldComponent }],
})
export class DsInputFieldComponent extends FieldFrame {
  readonly icon = input<Icon | null>();
  /** `shadowStyle`, `hasLabel`, `bordered` and `labelOffset` have no effect. They are kept for future editions. */
  readonly shadowStyle = input<string | null | undefined>('no-shadow');
  readonly hasLabel = input<boolean | null>();
  readonly bordered = input<boolean | null>(true);
  readonly labelOffset = input<number | null>(0);

  /**
   * Passes on the signal itself, so later icon changes reach the base class. Must stand after
   * `icon`, since class fields are initialised in order.
   */
  protected override readonly labelIcon = this.icon;
  /**
   * `handleLockClick` passes this as `time` of its toast.
   */
  protected override readonly lockToastMs = 5000;
}
