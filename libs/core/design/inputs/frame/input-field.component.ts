/*
 * Fills the open parts of `FieldFrame` with its own icon input and a longer lock message, and is
 * found by the input inside under the token `FieldFrame`.
 */
import { Component, input, ViewEncapsulation } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DsSpinnerComponent } from '@core/design/buttons/ds-spinner.component';
import type { Icon } from '@core/design/icons/icon';
import { IconComponent } from '@core/design/icons/icon.component';
import { FieldFrame } from './field-frame.base';
import { FieldLabelComponent } from './field-label.component';

/** The frame of `app-form-input`. */
@Component({
  selector: 'app-input-field',
  imports: [DsSpinnerComponent, FieldLabelComponent, IconComponent, TranslatePipe],
  templateUrl: './field-frame.html',
  styleUrl: './field-frame.scss',
  encapsulation: ViewEncapsulation.None,
  providers: [{ provide: FieldFrame, useExisting: InputFieldComponent }],
})
export class InputFieldComponent extends FieldFrame {
  readonly fontAwesomeIcon = input<Icon | null>();

  /**
   * The base class knows the icon only by this name. The assignment has to follow
   * `fontAwesomeIcon`, which would still be undefined further up.
   */
  protected override readonly labelIcon = this.fontAwesomeIcon;
  /**
   * Read at each click on the lock, as `time` of the toast.
   */
  protected override readonly lockToastMs = 8000;
}
