import { Gender } from '@core/api/schema.generated';

export interface SelectOption {
  /** Value of the form's control once this option is chosen. */
  id: string | number;
  /** A translation key or a text. */
  name: string;
}

/** An option, or a choice as a mobility service sends it. */
export type FormInputOption = SelectOption | { inputChoice: string };

export const toOption = (value: FormInputOption): SelectOption =>
  'inputChoice' in value ? { id: value.inputChoice, name: value.inputChoice } : value;

export const GENDERS: SelectOption[] = [
  { id: Gender.MALE, name: 'other.male' },
  { id: Gender.FEMALE, name: 'other.female' },
  { id: Gender.OTHER, name: 'other.other' },
];
