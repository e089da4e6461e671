import type { IonInput } from '@ionic/angular/ion-input';

export type TextField = Pick<IonInput, 'type' | 'inputmode' | 'autocomplete'> & Partial<Pick<IonInput, 'autocapitalize'>>;

const FIELDS: Record<string, TextField> = {
  email: { type: 'email', inputmode: 'email', autocomplete: 'email' },
  // With the type "number", browsers drop zeros at the beginning.
  number: { type: 'text', inputmode: 'numeric', autocomplete: 'on' },
  password: { type: 'password', inputmode: 'text', autocomplete: 'current-password' },
  tel: { type: 'tel', inputmode: 'tel', autocomplete: 'tel' },
  'new-password': { type: 'password', inputmode: 'text', autocomplete: 'new-password' },
};

/**
 * Names, by the name of the control. The phone may fill them in, as forms ask only for the passenger's own, and its keyboard
 * begins each word with a capital.
 */
const NAMES: Record<string, Pick<TextField, 'autocomplete' | 'autocapitalize'> | undefined> = {
  firstName: { autocomplete: 'given-name', autocapitalize: 'words' },
  lastName: { autocomplete: 'family-name', autocapitalize: 'words' },
};

/** Returns the attributes for a kind of field. A kind that isn't listed is used as the type. */
export const toTextField = (kind: string | null | undefined, name?: string | null): TextField =>
  FIELDS[kind ?? ''] ?? {
    type: (kind || 'text') as IonInput['type'],
    inputmode: 'text',
    autocomplete: 'on',
    ...NAMES[name ?? ''],
  };
