/*
 * Gives the shared text input its control under the input name `formControlName`. Label, errors,
 * attributes and focus handling come from the base class and the common template.
 */
import { Component, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { FormatErrorPipe } from '@core/design/display/format-error.pipe';
import { IonInput } from '@ionic/angular/ion-input';
import { FieldControlDirective } from '@core/design/inputs/frame/field-control.directive';
import { FieldErrorComponent } from '@core/design/inputs/frame/field-error.component';
import { FieldLabelComponent } from '@core/design/inputs/frame/field-label.component';
import { TextInput } from './text-input.base';

@Component({
  selector: 'app-input-text',
  imports: [FieldControlDirective, FieldErrorComponent, FieldLabelComponent, FormatErrorPipe, IonInput, ReactiveFormsModule],
  templateUrl: './text-input.html',
})
export class InputTextComponent extends TextInput {
  readonly formControlName = input<string | null>();
  /**
   * Also selects the attributes for names: without a type, "firstName" gets the autocomplete value
   * "given-name" and capitals for each word.
   */
  override readonly controlName = this.formControlName;
}
