/*
 * Shows the phone field in three settings for a signed-in account: with the certification check,
 * without it, and not editable. The constructor starts the sign-in, and the template stays empty
 * until `isSignedIn` turns true, so the fields are created only once the account is loaded and a
 * certified number stands in the form. The two lower fields share one form, so they show the same
 * control.
 */
import { Component, inject, signal } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { AuthService } from '@core/identity/token/auth.service';
import { UserService } from '@core/identity/user/user.service';
import { IconEnum } from '@core/design/icons/icon-enum';
import { FormInputComponent } from '@core/design/inputs/form-input.component';

/** Signs in, since codes go to the number of an account. The stand-in backend lists them at /control/outbox. */
@Component({
  selector: 'app-phone-check-demo',
  imports: [FormInputComponent],
  template: `
    @if (isSignedIn()) {
      <section>
        <h2>A number to check</h2>
        <app-form-input
          [inputForm]="form"
          inputModel="phone"
          inputType="selectPhone"
          inputLabel="Téléphone"
          [inputIcon]="icons.FAR.faPhone"
          [checkIsCertif]="true"
        />
      </section>
      <section>
        <h2>Never checked, fixed</h2>
        <app-form-input
          [inputForm]="other"
          inputModel="phone"
          inputType="selectPhone"
          inputLabel="Téléphone"
          [withoutVerif]="true"
        />
        <app-form-input
          [inputForm]="other"
          inputModel="phone"
          inputType="selectPhone"
          inputLabel="Téléphone"
          [editable]="false"
        />
      </section>
    }
  `,
})
export class PhoneCheckDemo {
  protected readonly icons = IconEnum;
  protected readonly isSignedIn = signal(false);
  protected readonly form = new FormGroup({ phone: new FormControl(''), phone_certified: new FormControl(false) });
  protected readonly other = new FormGroup({ phone: new FormControl('+393331234567') });

  constructor() {
    // `inject` works only during construction, so both services are fetched here and handed over.
    void this.signIn(inject(AuthService), inject(UserService));
  }

  private async signIn(auth: AuthService, users: UserService): Promise<void> {
    await auth.login('watched@example.org', 'Trajet-2027!');
    await users.getUser();
    const user = users.current();
    // `setValue` needs a value for each control of the group, hence both keys. Without a certified
    // number, the form keeps '' and false.
    if (user?.certificationAttributes?.['phone'])
      this.form.setValue({ phone: user.attributes.phone ?? '', phone_certified: true });
    this.isSignedIn.set(true);
  }
}
