/*
 * Tells how personal data is drawn: a table from a kind of profile field to its icon, translation
 * key and input type. Code that draws a field looks its entry up and must cope with a miss, since
 * the table is partial.
 */
import type { Icon } from '@core/design/icons/icon';
import { IconEnum } from '@core/design/icons/icon-enum';
import type { FormInputType } from '@core/design/inputs/form-input-type';
import { ProfileField } from '@core/identity/user/profile-field';

interface FieldDisplay {
  /**
   * Absent for the phone number, whose entry gives only a label and a type.
   */
  icon?: Icon;
  /** Translation key. */
  label: string;
  type: FormInputType;
}

const { FAS, FAR, FAL } = IconEnum;

/** Icon, label and type of each profile field. The picture is missing, as it isn't drawn as a field. */
export const PROFILE_FIELD_DISPLAY: Partial<Record<ProfileField, FieldDisplay>> = {
  [ProfileField.FIRSTNAME]: { icon: FAS.faUser, label: 'account.formFirstname', type: 'text' },
  [ProfileField.LASTNAME]: { icon: FAS.faUser, label: 'account.formName', type: 'text' },
  [ProfileField.EMAIL]: { icon: FAR.faAt, label: 'account.formMail', type: 'text' },
  [ProfileField.ADDRESS]: { icon: FAR.faCity, label: 'account.formAddress', type: 'address' },
  [ProfileField.BIRTHDATE]: { icon: FAL.faBirthdayCake, label: 'account.formBirthday', type: 'text' },
  [ProfileField.PHONE]: { label: 'account.formTelephoneNumber', type: 'selectPhone' },
  [ProfileField.GENDER]: { icon: FAS.faVenusMars, label: 'account.formGender', type: 'select' },
};
