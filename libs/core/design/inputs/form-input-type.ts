/** The kinds of form field. Any other text is the type of a text input. */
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
  // Accepts any text, while editors still suggest the names above.
  | (string & Record<never, never>);
