/*
 * Shows a widely spaced input for a one-time code and writes what is typed or pasted to the form's
 * control. A pasted text is reduced to its digits before it reaches the control. Once the input
 * commits its value, a code of full length also makes the field lose focus, and then the event
 * goes on to the parent.
 */
import { Component, computed, inject, input, viewChild } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { FormatErrorPipe } from '@core/design/display/format-error.pipe';
import { KeyboardService } from '@core/foundation/device/keyboard.service';
import type { InputCustomEvent } from '@ionic/angular';
import { IonInput } from '@ionic/angular/ion-input';
import { FieldControlDirective } from '@core/design/inputs/frame/field-control.directive';
import { FieldErrorComponent } from '@core/design/inputs/frame/field-error.component';
import { FieldInput } from '@core/design/inputs/frame/field-input.base';

/** A field for a code of fixed length. `onChange` emits once the passenger has pressed Enter or left the field. */
@Component({
  selector: 'app-input-code',
  imports: [FieldControlDirective, FieldErrorComponent, FormatErrorPipe, IonInput, ReactiveFormsModule],
  template: `
    @if (control(); as control) {
      <ion-input
        class="always-open code"
        [appFieldControl]="this"
        [formControl]="control"
        [name]="formControlName() ?? ''"
        [inputmode]="type() === 'number' ? 'numeric' : 'text'"
        [maxlength]="length()"
        [minlength]="length()"
        [placeholder]="placeholder()"
        [readonly]="!!isReadOnly()"
        [attr.required]="required() ? '' : null"
        autocomplete="one-time-code"
        enterkeyhint="enter"
        (ionChange)="commit($event)"
        (paste)="paste($event)"
        (ionFocus)="onFocus.emit($event)"
        (ionBlur)="onBlur.emit($event)"
      />
    }
    <app-field-error [id]="errorId" [message]="shownErrors() | formatError" />
  `,
  styles: `
    .field__input.always-open.code {
      --padding-start: 0;
      --padding-end: 0;
      --value-size: 25px;
      line-height: 1.1;
      letter-spacing: 20px;
      text-align: center;
      text-indent: 20px; // balances the space after the last character
    }
  `,
})
export class InputCodeComponent extends FieldInput {
  private readonly keyboard = inject(KeyboardService);

  readonly formControlName = input<string | null>();
  readonly length = input(4);
  readonly type = input<string | null>('text');

  override readonly controlName = this.formControlName;
  /**
   * One X for each expected character: a length of 4 gives "XXXX".
   */
  protected readonly placeholder = computed(() => 'X'.repeat(this.length()));
  private readonly element = viewChild(FieldControlDirective);

  /**
   * Pastes only the digits. In e-mails, codes stand among blanks and words, and the field would keep just the first characters.
   */
  protected paste(event: ClipboardEvent): void {
    // From "Code: 12 34", this leaves "1234".
    const digits = event.clipboardData?.getData('text').replace(/\D/g, '');
    // For other types, or if the clipboard has no digits, the browser's own paste goes ahead, as
    // the event hasn't been cancelled yet.
    if (this.type() !== 'number' || !digits) return;
    // Otherwise the browser would insert the original text as well.
    event.preventDefault();
    // Replaces the whole value, wherever the cursor is. The cut is needed because `maxlength`
    // doesn't limit values set by code: with a length of 4, "123456" becomes "1234".
    this.control()?.setValue(digits.slice(0, this.length()));
  }

  protected commit(event: InputCustomEvent): void {
    // A missing value counts as length 0. With a length of 4, "123" skips this block, so the
    // passenger can go on typing.
    if ((event.detail.value ?? '').length >= this.length()) {
      // Not awaited: `onChange` emits without waiting for the field to be left.
      void this.element()?.leave();
      this.keyboard.showAccessoryBar(false);
    }
    // Emits for codes that are too short as well, so a receiver can't take the length for granted.
    this.onChange.emit(event);
  }
}
