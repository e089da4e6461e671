/*
 * Prepares the inputs for the personal data a service needs, looked up by name in the parent's
 * form. `shown` settles which names count, `fields` turns them into display entries, and
 * `hasPicture` covers the picture, which has no entry in `FIELDS`. `missing` comes from the parent
 * and doesn't change the list of fields; `note` turns it into a message.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { PictureProfileComponent } from '@core/account/pictures/picture-profile.component';
import type { Icon } from '@core/design/icons/icon';
import { IconEnum } from '@core/design/icons/icon-enum';
import { PickedAddressComponent } from '@core/design/inputs/address/picked-address.component';
import { birthdateOptions } from '@core/design/inputs/date/date-options';
import { DsInputDatepickerComponent } from '@core/design/inputs/date/ds-input-datepicker.component';
import type { FormInputType } from '@core/design/inputs/form-input-type';
import { FormInputComponent } from '@core/design/inputs/form-input.component';
import { DsInputFieldComponent } from '@core/design/inputs/frame/ds-input-field.component';
import { FieldErrorComponent } from '@core/design/inputs/frame/field-error.component';
import { I18nService } from '@core/foundation/language/i18n.service';
import { ProfileField } from '@core/identity/user/profile-field';

interface Field {
  label: string;
  type: FormInputType;
  icon: Icon;
  position?: 'left' | 'right';
}

const { FAS, FAR } = IconEnum;
const REGISTER = 'account.authentification.partials.register.';

/**
 * Keyed by control name. A name without an entry, such as the picture or the secret code, is left
 * out of `fields`.
 */
const FIELDS: Partial<Record<string, Field>> = {
  [ProfileField.EMAIL]: { label: `${REGISTER}email`, type: 'text', icon: FAS.faUser },
  [ProfileField.PHONE]: { label: 'account.adress.numberPhone', type: 'selectPhone', icon: FAS.faUser },
  [ProfileField.GENDER]: { label: 'other.gender', type: 'select', icon: FAS.faVenusMars },
  [ProfileField.ADDRESS]: { label: 'itinerary.addressHome', type: 'address', icon: FAR.faCity },
  [ProfileField.BIRTHDATE]: { label: 'account.formBirthday', type: 'text', icon: FAR.faCalendarAlt },
  [ProfileField.LASTNAME]: { label: `${REGISTER}name`, type: 'text', icon: FAS.faUser, position: 'left' },
  [ProfileField.FIRSTNAME]: { label: `${REGISTER}firstName`, type: 'text', icon: FAS.faUser, position: 'right' },
};

const NOTES: Partial<Record<string, string>> = {
  [ProfileField.PICTURE]: 'form.missing.picture',
  [ProfileField.ADDRESS]: 'form.missing.address',
  [ProfileField.GENDER]: 'form.errors.required',
  [ProfileField.SECRETCODE]: 'form.errors.required',
};

/** The personal data that a service asks for. What is known already can't be changed here. */
@Component({
  selector: 'app-required-fields',
  imports: [
    DsInputDatepickerComponent,
    DsInputFieldComponent,
    FieldErrorComponent,
    FormInputComponent,
    PickedAddressComponent,
    PictureProfileComponent,
    TranslatePipe,
  ],
  templateUrl: './required-fields.component.html',
  styleUrl: './required-fields.component.scss',
})
export class RequiredFieldsComponent {
  private readonly i18n = inject(I18nService);

  readonly form = input.required<FormGroup>();
  /** Names of the fields to show. By default all controls of the form. */
  readonly names = input<readonly string[]>();
  readonly withSecretCode = input(false);
  /** Names of the controls that are marked as missing. */
  readonly missing = input<readonly string[]>([]);
  readonly pictureChange = output<boolean>();

  protected readonly hasPicture = computed(() => this.shown().includes(ProfileField.PICTURE));
  /** Options of the date picker for a missing date of birth. */
  protected readonly birthdateOptions = birthdateOptions();

  /**
   * An explicit empty list shows nothing; only an absent one falls back to the form. Since a
   * computed runs on its first read, `hasPicture` may refer to it from above.
   */
  private readonly shown = computed(() => this.names() ?? Object.keys(this.form().controls));
  protected readonly fields = computed(() => {
    const form = this.form();
    // With only one of the names, it keeps its place and gets no side.
    const haveBothNames = [ProfileField.LASTNAME, ProfileField.FIRSTNAME].every((name) => this.shown().includes(name));
    // Both names share a row, with the last name on the left. The row stands at the place of the first name.
    const names = this.shown().flatMap((name) => {
      if (!haveBothNames) return [name];
      // Last name, e-mail, first name becomes e-mail, last name, first name.
      return name === ProfileField.LASTNAME ? [] : name === ProfileField.FIRSTNAME ? [ProfileField.LASTNAME, name] : [name];
    });
    return names.flatMap((name) => {
      const field = FIELDS[name];
      if (!field) return [];
      // Form values aren't signals, so this is settled when the form or the names change, not
      // while typing. Otherwise a field would count as known from its first character.
      const isKnown = !!form.get(name)?.value;
      return [{ name, ...field, isKnown, position: haveBothNames ? field.position : undefined }];
    });
  });

  /** Returns the message for a missing field that shows none itself. */
  protected note(name: string): string {
    // An unverified number is reported under another control, so it is looked up apart from the
    // field's own name.
    const isUnverified = name === ProfileField.PHONE && this.missing().includes(ProfileField.PHONE_CERTIFIED);
    // With only `PHONE` missing the key is undefined, as `NOTES` has no entry for it, and the
    // result is empty. With `PHONE_CERTIFIED` missing it is `form.missing.phone`.
    const key = isUnverified ? 'form.missing.phone' : this.missing().includes(name) && NOTES[name];
    return key ? this.i18n.instant(key) : '';
  }
}
