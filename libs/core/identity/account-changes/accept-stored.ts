import type { ValidatorFn } from '@angular/forms';

/** Rules are for what is written here: whoever is called otherwise than they expect can still change the rest. */
export const acceptStored =
  (stored: string | null, rules: ValidatorFn[]): ValidatorFn =>
  (control) =>
    control.value === stored ? null : (rules.map((rule) => rule(control)).find((errors) => errors) ?? null);
