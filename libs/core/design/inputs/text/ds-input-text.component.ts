/*
 * Fits the shared text input to the design system's fields: the control's name is required, errors
 * show by default and have a kind of their own. Template, attributes and focus handling are shared
 * with the other text input.
 */
import { Component, computed, input, output } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { FormatErrorPipe } from '@core/design/display/format-error.pipe';
import type { InputCustomEvent } from '@ionic/angular';
import { IonInput } from '@ionic/angular/ion-input';
import { FieldControlDirective } from '@core/design/inputs/frame/field-control.directive';
import { FieldErrorComponent } from '@core/design/inputs/frame/field-error.component';
import { FieldLabelComponent } from '@core/design/inputs/frame/field-label.component';
import { TextInput } from './text-input.base';

/** A text input for `app-ds-input-field`. If that has no label, the placeholder becomes the label. */
@Component({
  selector: 'app-ds-input-text',
  imports: [FieldControlDirective, FieldErrorComponent, FieldLabelComponent, FormatErrorPipe, IonInput, ReactiveFormsModule],
  templateUrl: './text-input.html',
})
export class DsInputTextComponent extends TextInput {
  readonly formName = input.required<string>();
  override readonly showErrors = input<boolean | null | undefined>(true);

  /** Never emits. Kept for future editions. */
  readonly onInput = output<InputCustomEvent>();

  /**
   * The same signal under the name that the base class reads. Fields are initialised in order, so
   * `formName` has to stand above.
   */
  override readonly controlName = this.formName;
  /**
   * Null leaves the label to the frame, so that it isn't there twice. Without a frame, or if its
   * label is empty, the placeholder is used.
   */
  override readonly ownLabel = computed(() => (this.frame?.label() ? null : this.placeholder()));
  protected override readonly errorKind = 'form-error-ds';
}
