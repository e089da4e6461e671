/*
 * Shows a text area for one control of a form, with the error text below it. Control lookup and
 * errors come from the shared field base, while this component adds the template and the number of
 * rows.
 */
import { Component, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { FormatErrorPipe } from '@core/design/display/format-error.pipe';
import type { TextareaCustomEvent } from '@ionic/angular';
import { IonTextarea } from '@ionic/angular/ion-textarea';
import { FieldControlDirective } from '@core/design/inputs/frame/field-control.directive';
import { FieldErrorComponent } from '@core/design/inputs/frame/field-error.component';
import { FieldInput } from '@core/design/inputs/frame/field-input.base';

/**
 * `onChange` is bound to `ionInput`, so it emits while the passenger is typing, not just on
 * leaving the field as with a code. The form directive updates the control itself, so receivers
 * needn't write the value back.
 */
@Component({
  selector: 'app-input-textarea',
  imports: [FieldControlDirective, FieldErrorComponent, FormatErrorPipe, IonTextarea, ReactiveFormsModule],
  template: `
    @if (control(); as control) {
      <ion-textarea
        [appFieldControl]="this"
        [formControl]="control"
        [name]="formControlName() ?? ''"
        [rows]="rows() ?? 1"
        [readonly]="!!isReadOnly()"
        [attr.required]="required() ? '' : null"
        autocapitalize="sentences"
        (ionInput)="onChange.emit($event)"
        (ionFocus)="onFocus.emit($event)"
        (ionBlur)="onBlur.emit($event)"
      />
    }
    <app-field-error [id]="errorId" [message]="shownErrors() | formatError" />
  `,
})
export class InputTextareaComponent extends FieldInput<TextareaCustomEvent> {
  readonly formControlName = input<string | null>();
  /**
   * Null or undefined gives a single row.
   */
  readonly rows = input<number | null>();

  override readonly controlName = this.formControlName;
}
