import type { IonInput } from '@ionic/angular/ion-input';

export type TextField = Pick<IonInput, 'type' | 'inputmode' | 'autocomplete'>;

const FIELDS: Record<string, TextField> = {
  email: { type: 'email', inputmode: 'email', autocomplete: 'email' },
  // With the type "number", browsers drop zeros at the beginning.
  number: { type: 'text', inputmode: 'numeric', autocomplete: 'on' },
  password: { type: 'password', inputmode: 'text', autocomplete: 'current-password' },
  tel: { type: 'tel', inputmode: 'tel', autocomplete: 'tel' },
  'new-password': { type: 'password', inputmode: 'text', autocomplete: 'new-password' },
};

/** What the phone may fill in, by the name of the control. Forms ask only for the passenger's own name, so this is safe. */
const KNOWN: Record<string, TextField['autocomplete']> = { firstName: 'given-name', lastName: 'family-name' };

/** Returns the attributes for a kind of field. A kind that isn't listed is used as the type. */
export const toTextField = (kind: string | null | undefined, name?: string | null): TextField =>
  FIELDS[kind ?? ''] ?? {
    type: (kind || 'text') as IonInput['type'],
    inputmode: 'text',
    autocomplete: KNOWN[name ?? ''] ?? 'on',
  };
