import { ProfileField } from '@core/identity/user/profile-field';

export const DEFAULT_COMMON_PROFILE_FIELDS: ProfileField[] = [
  ProfileField.FIRSTNAME,
  ProfileField.LASTNAME,
  ProfileField.EMAIL,
  ProfileField.PICTURE,
  ProfileField.ADDRESS,
  ProfileField.PHONE,
  ProfileField.BIRTHDATE,
  ProfileField.GENDER,
];

/** The two names share a row. */
const NAMES: ProfileField[] = [ProfileField.LASTNAME, ProfileField.FIRSTNAME];

/** Returns the fields that every service asks for, in the order in which they are shown. Without services, all fields. */
export function initCommonFields(requiredByServices: ProfileField[][]): ProfileField[] {
  const common = DEFAULT_COMMON_PROFILE_FIELDS.filter((field) => requiredByServices.every((fields) => fields.includes(field)));
  return [...NAMES.filter((name) => common.includes(name)), ...common.filter((field) => !NAMES.includes(field)).toSorted()];
}
