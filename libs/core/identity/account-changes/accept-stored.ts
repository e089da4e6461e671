import type { ValidatorFn } from '@angular/forms';

/**
 * Applies the rules only once the value is changed: a stored name that breaks them must not keep a passenger from changing the
 * rest.
 */
export const acceptStored =
  (stored: string | null, rules: ValidatorFn[]): ValidatorFn =>
  (control) =>
    control.value === stored ? null : (rules.map((rule) => rule(control)).find((errors) => errors) ?? null);
