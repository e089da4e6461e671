/*
 * Asks the passenger for a message, and for as much contact data as the account lacks, then sends
 * it to support. The request is loaded first: it bundles the user, the visible fields and the
 * matching form group, so that all three rest on the same record. On submit, validation reads that
 * bundle, takes the sender from the record or else from the form, and passes the message to
 * HelpService through ChangesService. Success shows a toast and closes the sheet, while a failure
 * leaves it open.
 */
import { Component, inject, input } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators, type ValidatorFn } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { DsButtonLightComponent } from '@core/design/buttons/button-light.component';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { ModalComponent } from '@core/design/frames/modal.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { FormInputComponent } from '@core/design/inputs/form-input.component';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { ChangesService } from '@core/foundation/connectivity/changes.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { busy } from '@core/foundation/loading/busy.base';
import { loaded } from '@core/foundation/loading/loaded.base';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { ValidationPatterns } from '@core/foundation/patterns/validation-patterns';
import type { UserState } from '@core/foundation/passenger/user-state';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { UserService } from '@core/identity/user/user.service';
import { HelpService } from './help.service';

/**
 * Creates a new control for each use. Being non-nullable, it returns to its initial text on a
 * reset, and its value stays a string for the code that sends it.
 */
const field = (...validators: ValidatorFn[]) => new FormControl('', { nonNullable: true, validators });

/** Removes the spaces, dots and dashes with which people write phone numbers. */
const toCompactNumber = (phone: string) => phone.replace(/[\s.-]/g, '');
/**
 * Validators.pattern accepts an empty value. The phone number is therefore optional, and the
 * control doesn't block the form when its field is hidden because the account already has a
 * number.
 */
const checkDigits = Validators.pattern(ValidationPatterns.PHONE_NO_PREFIX);
/**
 * Checks a cleaned copy in a temporary control, so the passenger's typing stays as it is. For
 * example, "+12 34-56.78" becomes "+12345678" and is checked as "12345678". The plus is dropped
 * just for this check; the number that is sent keeps it.
 */
const checkPhone: ValidatorFn = ({ value }) => checkDigits(new FormControl(toCompactNumber(value as string).replace(/^\+/, '')));

/**
 * Each model is the name of a control in createRequest, which adds these three controls under the
 * same condition as the fields. Change both together: a required control without a visible field
 * would keep the form invalid for good.
 */
const WHO = [
  { model: 'lastName', type: 'text', label: 'account.formName', icon: IconEnum.FAS.faUser },
  { model: 'firstName', type: 'text', label: 'account.formFirstname', icon: IconEnum.FAS.faUser },
  { model: 'email', type: 'email', label: 'account.formMail', icon: IconEnum.FAR.faAt },
];
/**
 * Kept apart from WHO because a signed-in passenger is asked for it too if the account has no
 * number.
 */
const PHONE = { model: 'phone', type: 'tel', label: 'account.adress.numberPhone', icon: IconEnum.FAS.faUser };

/** Creates the form with the fields that the account doesn't fill: for a visitor, with all of them. */
const createRequest = (user: UserState | null) => ({
  user,
  fields: [...(user ? [] : WHO), ...(user?.attributes.phone ? [] : [PHONE])],
  form: new FormGroup({
    comment: field(Validators.required),
    phone: field(checkPhone),
    ...(user
      ? {}
      : {
          email: field(Validators.required, Validators.email),
          lastName: field(Validators.required),
          firstName: field(Validators.required),
        }),
  }),
});

/** The contact form. */
@Component({
  selector: 'app-help-message',
  imports: [
    DsButtonComponent,
    DsButtonLightComponent,
    FormInputComponent,
    LoadedComponent,
    ModalComponent,
    ReactiveFormsModule,
    TranslatePipe,
  ],
  templateUrl: './help-message.component.html',
  styleUrl: './help-message.component.scss',
})
export class HelpMessageComponent {
  private readonly config = inject(ConfigService);
  private readonly help = inject(HelpService);
  private readonly i18n = inject(I18nService);
  private readonly browser = inject(BrowserService);
  /**
   * Closed only from the done step below, so a failed message doesn't take the passenger's text
   * with it.
   */
  private readonly sheet = thisSheet();
  private readonly toaster = inject(ToasterService);
  private readonly changes = inject(ChangesService);
  private readonly users = inject(UserService);

  /** Id of the service that answers. Without one, the app's support does. */
  readonly service = input<string | null>();

  protected readonly icons = IconEnum;
  protected readonly zibo = this.config.getConfig('global.image.zibo');
  /** The form, shown once the passenger's record is loaded: otherwise a field could vanish while the passenger taps it. */
  protected readonly request = loaded(
    () => true,
    async () => createRequest(this.users.isConnected() ? await this.users.getReady().catch(() => null) : null),
    { limitMs: Infinity },
  );

  /** Sends the message. Stays busy until the sheet has closed, so that a hasty second tap sends nothing. */
  protected readonly validation = busy(async () => {
    // Until the request is loaded there is no form, and the next line returns just as for an
    // invalid one. The user is null for visitors and also when the record couldn't be loaded; the
    // sender then comes from the form. A number in the account takes precedence over a typed one,
    // which is sent without spaces, dots and dashes.
    const { form, user } = this.request.value() ?? {};
    if (!form?.valid) return;
    const { comment, phone, email = '', lastName = '', firstName = '' } = form.getRawValue();
    const from = user ?? { email, lastName, firstName, attributes: { phone: null } };
    const number = from.attributes.phone || toCompactNumber(phone);
    await this.changes.make({
      what: 'message to the helpers',
      // The order matters: message, phone, email, last name, first name, service. Nearly all are
      // strings, so the compiler wouldn't notice two that were swapped.
      send: () => this.help.createMessage(comment, number, from.email, from.lastName, from.firstName, this.service()),
      done: () => {
        this.toaster.enabled({ content: 'help.success' });
        return this.sheet.close();
      },
      failed: { content: 'errors.sendReport' }, // the text stays in the form for another try
    });
  });

  protected openPrivacyPolicy(): void {
    this.browser.open(this.i18n.returnLegalUrlAccordingToLanguage('rgpd'));
  }
}
