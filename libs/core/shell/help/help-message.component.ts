import { Component, inject, input, signal, type OnInit } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { DsButtonLightComponent } from '@core/design/buttons/button-light.component';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { ModalComponent } from '@core/design/frames/modal.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { FormInputComponent } from '@core/design/inputs/form-input.component';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { ValidationPatterns } from '@core/foundation/patterns/validation-patterns';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { UserService } from '@core/identity/user/user.service';
import { HelpService } from './help.service';

const field = (...validators: (typeof Validators.required)[]) => new FormControl('', { nonNullable: true, validators });

const WHO = [
  { model: 'lastName', type: 'text', label: 'account.formName', icon: IconEnum.FAS.faUser },
  { model: 'firstName', type: 'text', label: 'account.formFirstname', icon: IconEnum.FAS.faUser },
  { model: 'email', type: 'email', label: 'account.formMail', icon: IconEnum.FAR.faAt },
];
const PHONE = { model: 'phone', type: 'number', label: 'account.adress.numberPhone', icon: IconEnum.FAS.faUser };

/** The contact form. It asks for no more than the account doesn't tell. */
@Component({
  selector: 'app-help-message',
  imports: [DsButtonComponent, DsButtonLightComponent, FormInputComponent, ModalComponent, ReactiveFormsModule, TranslatePipe],
  templateUrl: './help-message.component.html',
  styleUrl: './help-message.component.scss',
})
export class HelpMessageComponent implements OnInit {
  private readonly config = inject(ConfigService);
  private readonly help = inject(HelpService);
  private readonly env = inject(EnvService);
  private readonly i18n = inject(I18nService);
  private readonly browser = inject(BrowserService);
  private readonly modals = inject(ModalService);
  private readonly toaster = inject(ToasterService);

  /** The service that answers; the app's own people when there is none. */
  readonly service = input<string | null>();

  protected readonly icons = IconEnum;
  protected readonly zibo = this.config.getConfig('global.image.zibo');
  protected readonly isExternalContact = this.config.getConfig('global.header.help.redirect_external');
  /** As they were when the form opened: a field must not vanish under the finger. */
  protected readonly user = inject(UserService).current();
  protected readonly fields = [...(this.user ? [] : WHO), ...(this.user?.attributes.phone ? [] : [PHONE])];
  protected readonly sendMessage = signal(false);
  protected readonly form = new FormGroup({
    comment: field(Validators.required),
    phone: field(Validators.pattern(ValidationPatterns.PHONE_NO_PREFIX)),
    ...(this.user
      ? {}
      : {
          email: field(Validators.required, Validators.email),
          lastName: field(Validators.required),
          firstName: field(Validators.required),
        }),
  });

  ngOnInit(): void {
    if (!this.isExternalContact) return;
    void this.modals.disable();
    this.browser.open(this.env.getEnv().customContactUrl);
  }

  protected async validation(): Promise<void> {
    if (this.form.invalid || this.sendMessage()) return;
    const { comment, phone, email = '', lastName = '', firstName = '' } = this.form.getRawValue();
    const from = this.user ?? { email, lastName, firstName, attributes: { phone: null } };
    this.sendMessage.set(true);
    const isSent = await this.help
      .createMessage(comment, from.attributes.phone || phone, from.email, from.lastName, from.firstName, this.service())
      .then(
        () => true,
        (error: unknown) => console.error(error),
      );
    this.toaster.enabled({ content: isSent ? 'help.success' : 'errors.sendReport' });
    this.sendMessage.set(false);
    // What was written stays for another try.
    if (isSent) await this.modals.disable();
  }

  protected openPrivacyPolicy(): void {
    this.browser.open(this.i18n.returnLegalUrlAccordingToLanguage('rgpd'));
  }
}
