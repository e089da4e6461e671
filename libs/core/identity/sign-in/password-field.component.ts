/*
 * Draws a labelled password input for a control of the parent's form. It creates no control of its
 * own: the parent hands in the group and the control's name. The only state kept here is whether
 * the password is readable.
 */
import { Component, input, signal } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { DsInputFieldComponent } from '@core/design/inputs/frame/ds-input-field.component';
import { DsInputTextComponent } from '@core/design/inputs/text/ds-input-text.component';

/** A password, hidden until the passenger asks to see it. */
@Component({
  selector: 'app-password-field',
  imports: [DsInputFieldComponent, DsInputTextComponent, TranslatePipe],
  template: `
    <app-ds-input-field
      [label]="label()"
      [icon]="icon"
      [caption]="(showPassword() ? 'other.hide' : 'other.show') | translate"
      (onCaptionClick)="showPassword.set(!showPassword())"
    >
      <app-ds-input-text
        [formName]="formName()"
        [type]="showPassword() ? 'text' : type()"
        [showErrors]="showErrors()"
        [required]="true"
        [formGroup]="formGroup()"
      />
    </app-ds-input-field>
  `,
})
export class PasswordFieldComponent {
  readonly label = input.required<string>();
  readonly formGroup = input.required<FormGroup>();
  readonly formName = input.required<string>();
  readonly showErrors = input(true);
  /** Decides what the phone's password manager offers. */
  readonly type = input<'password' | 'new-password'>('password');
  protected readonly icon = IconEnum.FAR.faLock;
  /**
   * While true, the input has the type 'text', whatever the parent chose. A field of type
   * 'new-password' becomes 'text' at the first click on the caption and 'new-password' again at
   * the second.
   */
  protected readonly showPassword = signal(false);
}
