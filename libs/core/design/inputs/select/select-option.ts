import { Gender } from '@core/api/schema.generated';

export interface SelectOption {
  /** The value. */
  id: string | number;
  /** A translation key or a text. */
  name: string;
}

/** What a caller may offer: options, or the choices that a mobility service asks for. */
export type FormInputOption = SelectOption | { inputChoice: string };

export const toOption = (value: FormInputOption): SelectOption =>
  'inputChoice' in value ? { id: value.inputChoice, name: value.inputChoice } : value;

export const GENDERS: SelectOption[] = [
  { id: Gender.MALE, name: 'other.male' },
  { id: Gender.FEMALE, name: 'other.female' },
  { id: Gender.OTHER, name: 'other.other' },
];
