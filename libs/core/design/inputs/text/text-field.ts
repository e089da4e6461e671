import type { IonInput } from '@ionic/angular/ion-input';

export type TextField = Pick<IonInput, 'type' | 'inputmode' | 'autocomplete'>;

const FIELDS: Record<string, TextField> = {
  email: { type: 'email', inputmode: 'email', autocomplete: 'email' },
  // A browser's own number field would drop the zeros that begin a number.
  number: { type: 'text', inputmode: 'numeric', autocomplete: 'on' },
  password: { type: 'password', inputmode: 'text', autocomplete: 'current-password' },
  tel: { type: 'tel', inputmode: 'tel', autocomplete: 'tel' },
  'new-password': { type: 'password', inputmode: 'text', autocomplete: 'new-password' },
};

/** What a phone fills in by itself, by the control's name: forms ask for the passenger's own name only. */
const KNOWN: Record<string, TextField['autocomplete']> = { firstName: 'given-name', lastName: 'family-name' };

/** How a browser shows a field of that kind; a kind that is not listed passes as it is. */
export const toTextField = (kind: string | null | undefined, name?: string | null): TextField =>
  FIELDS[kind ?? ''] ?? {
    type: (kind || 'text') as IonInput['type'],
    inputmode: 'text',
    autocomplete: KNOWN[name ?? ''] ?? 'on',
  };
