/** The kinds of form field; any other one is a text input of that type. */
export type FormInputType =
  | 'select'
  | 'selectMob'
  | 'textarea'
  | 'number'
  | 'emailCode'
  | 'secretCode'
  | 'selectPhone'
  | 'address'
  | 'text'
  | 'email'
  | 'password'
  | 'button'
  // Keeps the names above in an editor's list.
  | (string & Record<never, never>);
