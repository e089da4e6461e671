/**
 * The user fields that a mobility service can ask for: each value is the name of a form control,
 * each member the backend's name of a certification attribute.
 */
export const ProfileField = {
  FIRSTNAME: 'firstName',
  LASTNAME: 'lastName',
  EMAIL: 'email',
  ADDRESS: 'address',
  BIRTHDATE: 'birthdate',
  PHONE: 'phone',
  PHONE_CERTIFIED: 'phone_certified',
  PICTURE: 'picture',
  PROFILE: 'picture',
  GENDER: 'gender',
  SECRETCODE: 'secretCode',
  NUMBER: 'number',
  DATE: 'date',
  /** The account password of a partner service. */
  TOBRIK_CODE: 'tobrikAccountPassword',
  MOB: 'mob',
  IBAN: 'iban',
  BIC: 'bic',
} as const;

export type ProfileField = (typeof ProfileField)[keyof typeof ProfileField];
