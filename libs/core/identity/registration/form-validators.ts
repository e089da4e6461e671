/*
 * Builds a validator that reports `mismatch` on the group when the values of two named controls
 * differ.
 */
import type { ValidatorFn } from '@angular/forms';

/** Validators for a whole form. */
export const FormValidators = {
  MatchValidator:
    (first: string, second: string): ValidatorFn =>
    (form) => {
      const [one, other] = [form.get(first), form.get(second)];
      return one && other && one.value !== other.value ? { mismatch: true } : null;
    },
};
