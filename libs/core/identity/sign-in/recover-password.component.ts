/*
 * Asks UserService to send the mail for a new password to the address typed in a form of its own.
 * Nothing here closes the form or empties it after sending, so the passenger can change the
 * address and send again. Going back is left to the parent, through backToLogin.
 */
import { Component, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { map } from 'rxjs';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { DsInputFieldComponent } from '@core/design/inputs/frame/ds-input-field.component';
import { DsInputTextComponent } from '@core/design/inputs/text/ds-input-text.component';
import { busy } from '@core/foundation/loading/busy.base';
import { UserService } from '@core/identity/user/user.service';

/** Sends a mail with a link to choose a new password. Stays open, so that a mistyped address can be corrected. */
@Component({
  selector: 'app-recover-password',
  imports: [DsButtonComponent, DsInputFieldComponent, DsInputTextComponent, IconComponent, ReactiveFormsModule, TranslatePipe],
  templateUrl: './recover-password.component.html',
  styleUrl: './login.component.scss',
})
export class RecoverPasswordComponent {
  private readonly users = inject(UserService);
  readonly backToLogin = output();
  protected readonly icons = IconEnum;
  protected readonly formRecoverPassword = new FormGroup({
    email: new FormControl('', { nonNullable: true, validators: [Validators.required, Validators.email] }),
  });
  /**
   * Undefined until the form's status is first reported, as nothing fills in the address at the
   * start. The template must treat undefined like false.
   */
  protected readonly isValid = toSignal(this.formRecoverPassword.statusChanges.pipe(map((status) => status === 'VALID')));

  protected readonly resetPassword = busy(async () => {
    // With an empty or malformed address, this ends without a request and without a message.
    if (this.formRecoverPassword.valid) await this.users.resetPassword(this.formRecoverPassword.getRawValue().email);
  });
}
