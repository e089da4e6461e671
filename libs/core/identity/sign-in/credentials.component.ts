import { Component, inject, input } from '@angular/core';
import { ModalController } from '@ionic/angular/modal-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { AuthService } from '../token/auth.service';
import { UserService } from '../user/user.service';
import type { CredentialsTab } from './credentials-tab';

/** The window in which a passenger signs in. */
@Component({
  selector: 'app-credentials',
  imports: [TranslatePipe],
  template: `
    <form (submit)="submitLogin($event, email.value, password.value)">
      <label>{{ 'account.auth.login.fields.email' | translate }}<input #email type="email" autocomplete="username" /></label>
      <label>
        {{ 'account.auth.login.fields.password' | translate }}
        <input #password type="password" autocomplete="current-password" />
      </label>
      <button>{{ 'account.auth.login.button' | translate }}</button>
    </form>
  `,
})
export class CredentialsComponent {
  private readonly auth = inject(AuthService);
  private readonly users = inject(UserService);
  private readonly modals = inject(ModalController);
  readonly activeTab = input<CredentialsTab>('login');

  protected async submitLogin(event: Event, email: string, password: string): Promise<void> {
    event.preventDefault();
    if (!(await this.auth.login(email, password)) || !(await this.auth.checkIfUserHaveEmailVerified())) return;
    await this.users.getUser();
    await this.modals.dismiss({ dismissed: true, success: true }, undefined, 'credentials');
    await this.users.checkAgreementsAndDebts();
  }
}
