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

/** How a browser shows a field of that kind; a kind that is not listed passes as it is. */
export const toTextField = (kind: string | null | undefined): TextField =>
  FIELDS[kind ?? ''] ?? { type: (kind || 'text') as IonInput['type'], inputmode: 'text', autocomplete: 'on' };
